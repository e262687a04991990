import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SaveFile } from '@app/core/platform/save-file';
import { DocumentTile } from '@app/ui/document-tile/document-tile';

@Component({
  selector: 'quorvane-document-tile-sample',
  imports: [DocumentTile],
  template: `
    <h2>Document tiles</h2>
    <div class="tiles">
      <quorvane-document-tile heading="Carte de tiers payant" [open]="wait" />
      <quorvane-document-tile
        heading="Notice d'information de l'assureur sur les garanties de prévoyance et leurs exclusions"
        [open]="wait"
        [download]="save"
      />
    </div>
  `,
  styles: `
    .tiles {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 300px), 1fr));
      gap: 16px;
      margin-bottom: 22px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DocumentTileSample {
  private readonly files = inject(SaveFile);
  protected readonly wait = () => new Promise((resolve) => setTimeout(resolve, 2000));
  protected readonly save = () => this.files.save(new Blob(['Notice']), 'notice.txt');
}
