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
  styles: `
    :host {
      display: block;
      margin-bottom: 20px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestSubmit {
  protected readonly sending = inject(SendForm);
}
