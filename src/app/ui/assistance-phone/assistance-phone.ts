/*
 * Shows a phone number as a link that dials it, or a translated notice when there is none.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** The number to call for help abroad, or where to find it. */
@Component({
  selector: 'quorvane-assistance-phone',
  imports: [TranslatePipe],
  template: `
    @if (phone(); as number) {
      <a class="btn btn-secondary" [href]="'tel:' + number">
        <span class="im- im-telephone"></span>
        {{ number }}
      </a>
    } @else {
      {{ 'employeeArea.contact.no_phone' | translate }}
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssistancePhone {
  readonly phone = input.required<string>();
}
