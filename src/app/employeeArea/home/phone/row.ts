import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * One line of the phone app's lists, wherever it leads. What stands at its end, in place of the arrow, is
 * its content.
 *
 *     <quorvane-rows>
 *       <a quorvaneRow icon="im-info" heading="employeeArea.app.account.about" routerLink="…"></a>
 *     </quorvane-rows>
 */
@Component({
  // Links, buttons and labels stay what they are.
  // eslint-disable-next-line @angular-eslint/component-selector
  selector: '[quorvaneRow]',
  imports: [TranslatePipe],
  template: `
    @if (picture()) {
      <img [src]="picture()" alt="" />
    } @else if (icon()) {
      <span [class]="'disc ' + icon()" aria-hidden="true"></span>
    }
    <span class="words">
      <strong>{{ heading() | translate }}</strong>
      @if (detail()) {
        <span class="soft">{{ detail() | translate }}</span>
      }
    </span>
    <ng-content><span class="arrow"></span></ng-content>
  `,
  styleUrl: './row.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Row {
  /** Class of the pictogram. */
  readonly icon = input('');
  /** Address of a picture in its place. */
  readonly picture = input('');
  /** Translation keys or texts. */
  readonly heading = input.required<string>();
  readonly detail = input('');
}
