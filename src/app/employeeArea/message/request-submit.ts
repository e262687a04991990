/*
 * Shows the submit button and marks it `aria-disabled` while the injected `SendForm` is running.
 * The button is not natively disabled, so it keeps its focus meanwhile.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SendForm } from '@app/ui/forms/send-form';

/** The button that ends a request form. */
@Component({
  selector: 'quorvane-request-submit',
  imports: [TranslatePipe],
  template: `
    <button
      type="submit"
      class="btn btn-primary"
      [attr.aria-disabled]="sending.isRunning() || null"
    >
      {{ 'employeeArea.message.form.submit' | translate }}
    </button>
  `,
  host: { class: 'btn-row' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestSubmit {
  /**
   * When idle, the template passes null, which removes the attribute; false would be written out
   * as text.
   */
  protected readonly sending = inject(SendForm);
}
