import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import {
  NgbDropdown,
  NgbDropdownItem,
  NgbDropdownMenu,
  NgbDropdownToggle,
} from '@ng-bootstrap/ng-bootstrap/dropdown';
import { TranslatePipe } from '@ngx-translate/core';
import { type ActionId, type RowAction, isFinal } from './row-actions';

/** What can be done about a row's employee, behind a button at its end. */
@Component({
  selector: 'quorvane-row-menu',
  imports: [
    NgbDropdown,
    NgbDropdownItem,
    NgbDropdownMenu,
    NgbDropdownToggle,
    RouterLink,
    TranslatePipe,
  ],
  templateUrl: './row-menu.html',
  styleUrl: './row-menu.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RowMenu {
  readonly actions = input.required<readonly RowAction[]>();
  /** The employee's name, for screen readers. */
  readonly person = input.required<string>();
  /** The employee's sheet, which opens in a tab of its own. */
  readonly sheet = input.required<readonly (string | number)[]>();
  readonly company = input<string>();
  readonly chosen = output<ActionId>();

  protected readonly isOpen = signal(false);
  protected readonly isFinal = isFinal;

  /** The entry leaves with the menu: a popup that closes would not know where to lead the focus. */
  protected choose(action: ActionId, toggle: HTMLElement): void {
    toggle.focus();
    this.chosen.emit(action);
  }
}
