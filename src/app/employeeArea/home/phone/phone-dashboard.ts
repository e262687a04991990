/*
 * Puts the phone's home together: refunds on top, then quick access and the menu inside the page.
 * The refunds get the current list taken out of its signal, while the menu gets the whole data
 * object.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { UIService } from '@app/core/popup/ui-service';
import { Page } from '@app/ui/page/page';
import { EmployeeAreaService } from '../../documents/employee-area-service';
import { DashboardMenu } from './dashboard-menu';
import type { HomeData } from './home-data';
import { PhoneRefunds } from './phone-refunds';
import { QuickAccess } from './quick-access';

/** The member's home in the phone app: what matters most, under one thumb. */
@Component({
  selector: 'quorvane-app-dashboard',
  imports: [DashboardMenu, Page, PhoneRefunds, QuickAccess],
  template: `
    <quorvane-app-last-refunds [owlItems]="contextChild().owlItems()" />
    <quorvane-page>
      <quorvane-app-quick-access />
      <quorvane-app-dashboard-menu [contextChild]="contextChild()" />
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneDashboard {
  readonly contextChild = input.required<HomeData>();

  /**
   * Both inject calls need the injection context that a constructor provides. The required input
   * must not be read here, as it has no value yet.
   */
  constructor() {
    inject(UIService).iosStatusBarTextStyle('light');
    void inject(EmployeeAreaService).getLoginInSS();
  }
}
