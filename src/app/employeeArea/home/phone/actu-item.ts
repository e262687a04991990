/*
 * Offers one line that depends on the member: assistance for benefits users, contract news for
 * members without a partner, and nothing for the others. The choice is a single computed, and the
 * template draws a row only when it yields one.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectMember } from '@app/records/store/user-slice';
import { Row } from './row';

/**
 * Has the same three fields as contractNews, so the template can draw either without knowing which
 * it got.
 */
const assistance = {
  heading: 'employeeArea.app.dashboard.assistance_benefits',
  detail: 'employeeArea.app.dashboard.assistance_benefits_text',
  route: '/mon-espace/mes-services/assistor',
};
const contractNews = {
  heading: 'employeeArea.app.dashboard.contract_news',
  detail: 'employeeArea.app.dashboard.discover_contract_news',
  route: '/mon-espace/offres-et-actualites',
};

/** What members without a partner network have in its place. */
@Component({
  selector: 'quorvane-app-dashboard-actu',
  imports: [RouterLink, Row],
  template: `
    @if (row(); as row) {
      <a
        quorvaneRow
        icon="im-actualites"
        [heading]="row.heading"
        [detail]="row.detail"
        [routerLink]="row.route"
      ></a>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActuItem {
  private readonly member = inject(Store).selectSignal(selectMember);
  private readonly isBenefitsUser = inject(PlatformService).isBenefits();

  /**
   * The benefits check comes first, so there the partner plays no part. Otherwise a partnerId of
   * '2' gives undefined and no line, while an empty one, or a member not yet in the store, gives
   * the contract news.
   */
  protected readonly row = computed(() => {
    if (this.isBenefitsUser) return assistance;
    return this.member()?.user.partnerId ? undefined : contractNews;
  });
}
