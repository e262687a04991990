import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyRecord } from '@app/core/session/company-record';
import { Frame } from '@app/frame/frame/frame';
import { DrhService } from '@app/records/company/drh-service';
import { RhFooter } from './frame/rh-footer';
import { RhHeaderOnline } from './frame/rh-header-online';

/** The frame of the HR managers' space. All tabs follow a change of company. */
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
  host: { '(window:storage)': 'followOtherTab($event)' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhArea {
  private readonly company = inject(CompanyRecord);
  private readonly drh = inject(DrhService);

  protected followOtherTab({ key }: StorageEvent): void {
    if (key === 'DrhCurrentHierarchy' && this.company.isOutdated()) this.drh.reload();
  }
}
