import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { ReimbursementItem, ReimbursementList } from '@app/core/store/reimbursement-list';
import { MonthBlock } from './month-block';
import { MonthWindow } from './month-window';
import { type MonthGroups, groupByMonth, monthOfDisplayDate, monthOfIsoDate } from './months';
import { RefundActs } from './refund-acts';
import { type RefundFilter, keepBeneficiaries } from './refund-filter';
import { RefundService } from './refund-service';

/** Rows that reach the page at once; more would hold up a slow phone. */
const PORTION = 100;

/** The reimbursements of the current filter, month by month. */
@Component({
  selector: 'quorvane-refund-list',
  imports: [MonthBlock, RefundActs, RouterLink, TranslatePipe],
  templateUrl: './refund-list.html',
  styleUrl: './refund-list.scss',
  providers: [MonthWindow],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundList {
  private readonly refunds = inject(RefundService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);

  protected readonly window = inject(MonthWindow);
  /** Nothing until a list has arrived. */
  protected readonly actList = signal<MonthGroups<ReimbursementItem> | null>(null);
  protected readonly isLoading = signal(false);
  /** Key of the act whose detail is open. */
  protected readonly currentAct = signal<number | null>(null);
  protected readonly showDetailModal = signal(false);

  private readonly rowsInPage = signal(PORTION);
  private readonly rowsInMonths = computed(() =>
    this.window.months().reduce((sum, month) => sum + (this.actList()?.get(month)?.length ?? 0), 0),
  );

  protected readonly blocks = computed(() => {
    let room = this.rowsInPage();
    return this.window.months().map((month) => {
      const all = this.actList()?.get(month);
      const acts = all && all.length > room ? all.slice(0, room) : all;
      room -= acts?.length ?? 0;
      const isOpenHere = acts?.some(({ key }) => key === this.currentAct());
      return { month, acts, currentAct: isOpenHere ? this.currentAct() : null };
    });
  });

  constructor() {
    this.window.open();
    this.refunds.filters$
      .pipe(
        // The reset that the filters publish on leaving finds another page current.
        filter(() => this.router.url.split(/[?#;]/)[0] === '/mon-espace/mes-remboursements'),
        // A newer filter drops the answer to an older one.
        switchMap(async (refundFilter) => {
          const list = await this.applyFilter(refundFilter);
          return { refundFilter, list };
        }),
        takeUntilDestroyed(),
      )
      .subscribe(({ refundFilter, list }) => this.show(refundFilter, list));
    effect(() => {
      if (this.rowsInPage() < this.rowsInMonths()) {
        requestAnimationFrame(() => this.rowsInPage.update((rows) => rows + PORTION));
      }
    });
    inject(DestroyRef).onDestroy(() => this.isLoading() && this.loader.hide());
  }

  /** Opens the detail of an act, or closes it when it is the one that shows. */
  protected togglePrestationDetail(key: number): void {
    const isShown = this.currentAct() === key && this.showDetailModal();
    this.currentAct.set(isShown ? null : key);
    this.showDetailModal.set(!isShown);
  }

  private applyFilter({ tiersPayant }: Partial<RefundFilter>) {
    void this.loader.show();
    this.isLoading.set(true);
    this.actList.set(null);
    this.rowsInPage.set(PORTION);
    return this.refunds.getAll(null, null, null, tiersPayant, 'locale');
  }

  private show(
    { beneficiary, startAt, endAt }: Partial<RefundFilter>,
    list?: ReimbursementList,
  ): void {
    this.isLoading.set(false);
    this.loader.hide();
    if (!list) return this.errors.httpError(null);

    const acts = keepBeneficiaries(list.data, beneficiary).filter((act) => act.dateRemboursement);
    this.actList.set(
      groupByMonth(
        acts,
        (act) => monthOfDisplayDate(act.dateRemboursement),
        (a, b) => b.timestamp - a.timestamp,
      ),
    );
    const firstDay = startAt || endAt;
    if (firstDay) this.window.scrollToMonth(monthOfIsoDate(firstDay));
  }
}
