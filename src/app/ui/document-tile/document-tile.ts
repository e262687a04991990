import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

type Work = () => Promise<unknown>;

/**
 * A document to open, and to download where the host can do that. The host does the work; the tile
 * shows that it runs and takes no second press meanwhile. What is written inside stands under
 * the heading. Where tiles are narrow, their host sets `--tile-direction: column`.
 *
 *     <quorvane-document-tile heading="Carte de tiers payant" [open]="openCard" />
 */
@Component({
  selector: 'quorvane-document-tile',
  imports: [TranslatePipe],
  templateUrl: './document-tile.html',
  styleUrl: './document-tile.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DocumentTile {
  /** Translation key or text. */
  readonly heading = input.required<string>();
  /** Class of the pictogram. */
  readonly icon = input('im-acrobat_doc');
  readonly open = input.required<Work>();
  readonly download = input<Work>();

  protected readonly isBusy = signal(false);

  protected async run(work: Work): Promise<void> {
    if (this.isBusy()) return;
    this.isBusy.set(true);
    try {
      await work();
    } finally {
      this.isBusy.set(false);
    }
  }
}
