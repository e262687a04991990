/*
 * Draws a cancel and a submit button that follow the running state of the form around them.
 * Cancelling is only emitted; submitting goes through the form's own submit event.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SendForm } from './send-form';

/** Cancel and Save, inside a form that `quorvaneSend` sends. */
@Component({
  selector: 'quorvane-form-buttons',
  imports: [TranslatePipe],
  template: `
    <button
      type="button"
      class="btn btn-secondary"
      [disabled]="sending.isRunning()"
      (click)="cancelled.emit()"
    >
      {{ 'employeeArea.account.btn.cancel' | translate }}
    </button>
    <button
      type="submit"
      class="btn btn-primary"
      [attr.aria-disabled]="sending.isRunning() || null"
    >
      {{ submitLabel() | translate }}
    </button>
  `,
  host: { class: 'btn-row' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FormButtons {
  readonly submitLabel = input('employeeArea.account.form.submit');
  readonly cancelled = output();
  /**
   * Comes from an enclosing form; without one, creating the component fails. `aria-disabled`
   * doesn't block a press, so `send` ignores it itself.
   */
  protected readonly sending = inject(SendForm);
}
