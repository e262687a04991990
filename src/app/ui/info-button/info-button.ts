import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { NgbTooltip } from '@ng-bootstrap/ng-bootstrap/tooltip';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * A pictogram that tells more while the pointer or the focus is on it, or after a tap. The text shows
 * above: beside the pictogram stands what it explains.
 */
@Component({
  selector: 'quorvane-info-button',
  imports: [NgbTooltip, TranslatePipe],
  template: `
    <button
      type="button"
      class="btn btn-icon"
      triggers="hover focus"
      placement="top top-end top-start bottom"
      [ngbTooltip]="text() | translate"
      [attr.aria-label]="text() | translate"
    >
      <span class="im-info"></span>
    </button>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfoButton {
  /** A translation key. */
  readonly text = input.required<string>();
}
