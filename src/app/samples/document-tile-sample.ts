/*
 * Shows a plain link tile beside two document tiles, one that only opens and one with a long
 * heading that can also be downloaded.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SaveFile } from '@app/core/platform/save-file';
import { DocumentTile } from '@app/ui/document-tile/document-tile';

@Component({
  selector: 'quorvane-document-tile-sample',
  imports: [DocumentTile],
  template: `
    <h2>Tiles</h2>
    <div class="tiles">
      <a class="tile" href="#/samples"><span class="im-livret"></span>Mon livret de garanties</a>
      <quorvane-document-tile heading="Carte de tiers payant" [open]="wait" />
      <quorvane-document-tile
        heading="Notice d'information de l'assureur sur les garanties de prévoyance et leurs exclusions"
        [open]="wait"
        [download]="save"
      />
    </div>
  `,
  styles: '.tiles { margin-bottom: 22px; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DocumentTileSample {
  private readonly files = inject(SaveFile);
  /**
   * Resolves after two seconds, which leaves time to see the tile while it waits.
   */
  protected readonly wait = () => new Promise((resolve) => setTimeout(resolve, 2000));
  /**
   * An arrow function, because the tile calls it detached from this class and this.files must
   * still be found.
   */
  protected readonly save = () => this.files.save(new Blob(['Notice']), 'notice.txt');
}
