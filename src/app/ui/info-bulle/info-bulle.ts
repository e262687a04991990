import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

let count = 0;

/**
 * A help pictogram right of the control written inside, and the bubble that it opens. Several may
 * stand open side by side; the host can open, close and redden each of them.
 *
 *     <quorvane-info-bulle message="rh.help.date"><input formControlName="date" /></quorvane-info-bulle>
 */
@Component({
  selector: 'quorvane-info-bulle',
  imports: [TranslatePipe],
  templateUrl: './info-bulle.html',
  styleUrl: './info-bulle.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfoBulle {
  /** Translation key or text. */
  readonly message = input('');
  /** What the help is about, for those who only hear its button: translation key or text. */
  readonly subject = input('');
  readonly isMessageHTML = input(false);
  readonly openInfoBulleObj = input<boolean | null>(null);
  /** Stands open in red; the pictogram cannot close it. */
  readonly errorInfoBulleObj = input<boolean | null>(null);
  /** Of the place where the bubble opens, for what it describes. */
  readonly placeId = input(`info-bulle-${++count}`);

  /** What the person chose, until the host changes something. */
  protected readonly isOpen = linkedSignal({
    source: () => [this.openInfoBulleObj(), this.errorInfoBulleObj(), this.message()],
    computation: ([open]) => open !== false,
  });

  protected toggleOpen(): void {
    if (!this.errorInfoBulleObj()) this.isOpen.update((isOpen) => !isOpen);
  }
}
