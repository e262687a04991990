/*
 * Gathers what the blocks of the home page need and starts the checks that belong to an arrival.
 * Signals from the store are narrowed into computed values, which stay empty or false until their
 * data has come. The constructor starts the booklet check, follows the member and asks about the
 * contract without waiting for one to finish before the next. The resulting notices meet in the
 * queue of ArrivalNotices.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { from } from 'rxjs';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { Welcome } from '@app/frame/welcome/welcome';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectReimbursements, selectUserRight } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { Page } from '@app/ui/page/page';
import { BookletCheck } from '../../documents/booklet-check';
import { RefundService } from '../../refund/refund-service';
import { PhoneDashboard } from '../phone/phone-dashboard';
import { ArrivalNotices } from './arrival-notices';
import { Geoloc } from './geoloc';
import { lastRefunds } from './last-refund-item';
import { LastRefunds } from './last-refunds';
import { MyReimbursements } from './my-reimbursements';
import { networkDisplay } from './network-display';
import { partnerPortal } from './partner-portal';
import { PortailAxaUnip } from './portail-axa-unip';
import { Raccourcis } from './raccourcis';
import { Services } from './services';
import { SlideActu } from './slide-actu';

/** The member's home. Its blocks load on their own, each in a place that is kept for it. */
@Component({
  selector: 'quorvane-dashboard',
  imports: [
    Geoloc,
    LastRefunds,
    MyReimbursements,
    Page,
    PhoneDashboard,
    PortailAxaUnip,
    Raccourcis,
    Services,
    SlideActu,
    TranslatePipe,
    Welcome,
  ],
  templateUrl: './dashboard.html',
  styleUrl: './dashboard.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Dashboard {
  private readonly store = inject(Store);
  private readonly platform = inject(PlatformService);
  private readonly insurerPortal = inject(SETTINGS).partners.insurerPortal;
  private readonly member = this.store.selectSignal(selectMember);
  private readonly reimbursements = this.store.selectSignal(selectReimbursements);
  private readonly rights = this.store.selectSignal(selectUserRight);

  protected readonly isAppMobile = this.platform.isAppMobile();
  protected readonly isLoadingRefunds = inject(RefundService).isLoadingLast;
  /** Null until they have come, and when they could not be had. */
  readonly owlItems = computed(() => {
    const list = this.reimbursements().reimbursements;
    return list && lastRefunds(list.data);
  });
  /**
   * An empty id stands for a member who is not there yet or has no partner.
   */
  readonly reseau = networkDisplay(computed(() => this.member()?.user.partnerId ?? ''));

  /**
   * Undefined both while the rights are on their way and after they failed, so the values built on
   * it treat the two alike.
   */
  private readonly compagnie = computed(() => {
    const { userRight } = this.rights();
    return userRight?.success ? userRight.data.compagnie : undefined;
  });
  readonly axaunip = computed(() =>
    partnerPortal(this.compagnie(), {
      site: this.insurerPortal,
      isSandrel: this.platform.isSandrel(),
    }),
  );
  readonly insuranceIsPromotingTeleconsult = computed(() => this.compagnie() === 'HARMONIE');

  /** Whether the contract is closed: undefined until it is known. A failed check counts as no. */
  protected readonly isRadie = signal<boolean | undefined>(undefined);
  /**
   * Only a definite false lets the list through. While the check runs, or when the contract is
   * closed, this is undefined, and a null list becomes undefined too.
   */
  protected readonly chartedReimbursements = computed(() =>
    this.isRadie() === false ? (this.reimbursements().reimbursements ?? undefined) : undefined,
  );

  constructor() {
    const notices = inject(ArrivalNotices);
    const errors = inject(ErrorService);
    void inject(BookletCheck).run();

    // The store emits the current member at once and later ones as they change, so a member who
    // arrives after the page is still asked for an account.
    this.store
      .select(selectMember)
      .pipe(takeUntilDestroyed())
      .subscribe((member) => {
        if (!member || member.user.bank.refund.bankNumber) return;
        notices.askForRefundAccount(member.user.isInsured);
      });
    // Not awaited, so the page does not wait for its requests. The DestroyRef lets the method
    // notice afterwards that the page has gone.
    void notices.showPopupMfaSms(inject(DestroyRef));
    // Wrapped in an observable so that takeUntilDestroyed can drop an answer that comes after the
    // page has gone; neither the signal nor a notice follows then.
    from(inject(EmployeeAreaUserService).isRadie())
      .pipe(takeUntilDestroyed())
      .subscribe((check) => {
        // Set before the outcome is looked at, so a failed check gives false and still releases
        // the charted list.
        this.isRadie.set(check.success && check.data === true);
        if (errors.isDone(check) && check.data) notices.tellOfClosedContract();
      });
  }
}
