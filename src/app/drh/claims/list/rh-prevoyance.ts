import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Page } from '@app/shell/page/page';

/** `/mon-espace-drh/prevoyance`: the disability and death claims of the company. */
@Component({
  selector: 'quorvane-rh-prevoyance',
  imports: [Page],
  template: `<quorvane-page heading="Liste des sinistres" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhPrevoyance {}
