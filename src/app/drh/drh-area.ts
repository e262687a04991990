import { ChangeDetectionStrategy, Component, DOCUMENT, inject } from '@angular/core';
import { CompanyRecord } from '@app/core/session/company-record';
import { Frame } from '@app/frame/frame/frame';
import { RhFooter } from './frame/rh-footer';
import { RhHeaderOnline } from './frame/rh-header-online';

/** The frame of the HR managers' space. */
@Component({
  selector: 'quorvane-drh-area',
  imports: [Frame, RhFooter, RhHeaderOnline],
  template: `
    <quorvane-frame>
      <quorvane-rh-header-online header />
      <quorvane-rh-footer />
    </quorvane-frame>
  `,
  styles: ':host { --title-size: 24px; }',
  host: { '(window:focus)': 'company.putBack()', '(click)': 'company.putBack()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhArea {
  protected readonly company = inject(CompanyRecord);

  constructor() {
    // The end of a session has emptied the storage, and whoever comes back may open a new tab next.
    if (inject(DOCUMENT).visibilityState === 'visible') this.company.putBack();
  }
}
