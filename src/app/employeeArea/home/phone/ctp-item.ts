/*
 * Shows the line that opens the member's card and, depending on how that request ends, a second
 * line leading to the offers. Pressing the first calls getCTP, whose answer sets hasOffers, and
 * the template follows. The two lines are independent conditions, one read from the store, the
 * other kept here.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectMember } from '@app/records/store/user-slice';
import { EmployeeAreaService } from '../../documents/employee-area-service';
import { Row } from './row';

/** The member's card. Whoever has asked for it meets the partner offers below. */
@Component({
  selector: 'quorvane-app-dashboard-ctp',
  imports: [RouterLink, Row],
  template: `
    @if (hasCard()) {
      <button
        type="button"
        quorvaneRow
        icon="im-carte-tiers-payant"
        [heading]="texts.heading"
        [detail]="texts.detail"
        (click)="getCTP()"
      ></button>
    }
    @if (hasOffers()) {
      <a
        quorvaneRow
        icon="im-livret"
        heading="employeeArea.app.dashboard.offers"
        detail="employeeArea.app.dashboard.discover_offers"
        routerLink="/mon-espace/offres"
      ></a>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CtpItem {
  private readonly service = inject(EmployeeAreaService);
  /**
   * While the store holds no member, isAlmerys reads as undefined and the card's line is shown.
   */
  private readonly member = inject(Store).selectSignal(selectMember);

  /** Some cards come from the third-party-payment operator. */
  protected readonly hasCard = computed(() => !this.member()?.user.isAlmerys);
  /**
   * Local to this component: a newly created one starts without the offers until the card is asked
   * for again.
   */
  protected readonly hasOffers = signal(false);
  /**
   * Chosen once at creation, as the platform's answer is a plain value. Both variants hold
   * translation keys, which the row translates.
   */
  protected readonly texts = inject(PlatformService).isBenefits()
    ? {
        heading: 'employeeArea.benefits.documents.U',
        detail: 'employeeArea.benefits.documents.displayCardAssistance',
      }
    : {
        heading: 'employeeArea.app.dashboard.third_party_payment_card',
        detail: 'employeeArea.app.dashboard.show_third_party_payment_card',
      };

  /**
   * The answer is turned round: true hides the offers, false shows them. Each press decides anew,
   * so a later true takes the line away again.
   */
  protected async getCTP(): Promise<void> {
    const hasAssisterCard = await this.service.getCTP();
    this.hasOffers.set(!hasAssisterCard);
  }
}
