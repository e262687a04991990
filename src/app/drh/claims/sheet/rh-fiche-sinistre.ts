import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Page } from '@app/shell/page/page';

/** `/mon-espace-drh/prevoyance/fiche-sinistre/…`: one claim, which the address holds. */
@Component({
  selector: 'quorvane-rh-fiche-sinistre',
  imports: [Page],
  template: `<quorvane-page heading="drh.sinister.info.title" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhFicheSinistre {}
