import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Page } from '@app/shell/page/page';

/** `/mon-espace-drh/prevoyance/fiche-sinistre/joindre-justificatif/…`: sends the documents that a claim waits for. */
@Component({
  selector: 'quorvane-justificatif-sinistre',
  imports: [Page],
  template: `<quorvane-page heading="drh.sinister.info.title" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class JustificatifSinistre {}
