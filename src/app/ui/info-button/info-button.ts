/*
 * A click on the button opens the tooltip, whose own `shown` and `hidden` events write one signal.
 * That signal sets `aria-expanded` and fills the hidden status element, so that screen readers
 * hear the text when the bubble opens.
 */
import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { NgbTooltip } from '@ng-bootstrap/ng-bootstrap/tooltip';
import { TranslatePipe } from '@ngx-translate/core';

/** A pictogram that tells more once it is pressed, until the next press anywhere, or Escape. */
@Component({
  selector: 'quorvane-info-button',
  imports: [NgbTooltip, TranslatePipe],
  template: `
    <button
      type="button"
      class="btn btn-icon"
      triggers="click"
      placement="end top top-end bottom"
      [ngbTooltip]="text() | translate"
      [attr.aria-label]="'Aide' | translate"
      [attr.aria-expanded]="isOpen()"
      (shown)="isOpen.set(true)"
      (hidden)="isOpen.set(false)"
    >
      <span class="im-info"></span>
    </button>
    <span class="visually-hidden" role="status">{{ isOpen() ? (text() | translate) : '' }}</span>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfoButton {
  /** A translation key. */
  readonly text = input.required<string>();

  /**
   * Follows the tooltip's events and not the click itself, so a bubble closed by Escape or by a
   * press elsewhere is recorded too.
   */
  protected readonly isOpen = signal(false);
}
