import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, switchMap } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { ReimbursementItem } from '@app/core/store/reimbursement-list';
import { MonthBlock } from '@app/shell/months/month-block';
import { MonthWindow } from '@app/shell/months/month-window';
import {
  type MonthGroups,
  groupByMonth,
  monthOfDisplayDate,
  monthOfIsoDate,
} from '@app/shell/months/months';
import { RefundActs } from './refund-acts';
import { type RefundFilter, keepBeneficiaries } from './refund-filter';
import { RefundService } from './refund-service';

/** Rows that are drawn together, and skipped together while they are out of sight. */
const GROUP = 20;
/** Groups that come with the answer, and that each later frame adds without holding up a slow phone. */
const FIRST_GROUPS = 15;
const MORE_GROUPS = 2;
/** What a row mostly takes: its place is kept until it is drawn, so that scrolling ends where it should. */
const ROW_HEIGHT = 70;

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
  /** Each month's acts in groups; nothing until a list has arrived. */
  protected readonly actList = signal<MonthGroups<ReimbursementItem[]> | null>(null);
  protected readonly isLoading = signal(false);
  /** Key of the act whose detail is open. */
  protected readonly currentAct = signal<number | null>(null);
  protected readonly showDetailModal = signal(false);

  private readonly groupsInPage = signal(FIRST_GROUPS);
  protected readonly blocks = computed(() => {
    let room = this.groupsInPage();
    return this.window.months().map((month) => {
      const groups = this.actList()?.get(month);
      const drawn = Math.max(room, 0);
      room -= groups?.length ?? 0;
      const missingRows = groups?.slice(drawn).flat().length ?? 0;
      return { month, groups: groups?.slice(0, drawn), missingHeight: missingRows * ROW_HEIGHT };
    });
  });

  constructor() {
    this.window.open();
    this.refunds.filters$
      .pipe(
        // The reset that the filters publish on leaving finds another page current.
        filter(() => this.router.url.split(/[?#;]/)[0] === '/mon-espace/mes-remboursements'),
        // A newer filter drops the answer to an older one.
        switchMap((refundFilter) =>
          this.loader
            .during(() => this.applyFilter(refundFilter))
            .pipe(map((list) => ({ refundFilter, list }))),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(({ refundFilter, list }) => this.show(refundFilter, list));
    effect(() => {
      if (this.blocks().some(({ missingHeight }) => missingHeight)) {
        requestAnimationFrame(() => this.groupsInPage.update((groups) => groups + MORE_GROUPS));
      }
    });
  }

  /** The open act, for the group that holds it; the others need not know. */
  protected openActIn(group: ReimbursementItem[]): number | null {
    return group.some(({ key }) => key === this.currentAct()) ? this.currentAct() : null;
  }

  /** Opens the detail of an act, or closes it when it is the one that shows. */
  protected togglePrestationDetail(key: number): void {
    const isShown = this.currentAct() === key && this.showDetailModal();
    this.currentAct.set(isShown ? null : key);
    this.showDetailModal.set(!isShown);
  }

  private applyFilter({ tiersPayant }: Partial<RefundFilter>) {
    this.isLoading.set(true);
    this.actList.set(null);
    this.groupsInPage.set(FIRST_GROUPS);
    return this.refunds.getAll(null, null, null, tiersPayant, 'locale');
  }

  private show(
    { beneficiary, startAt, endAt }: Partial<RefundFilter>,
    list: ServiceResult<ReimbursementItem[]>,
  ): void {
    this.isLoading.set(false);
    if (!list.success) return this.errors.httpError(list.data);

    const acts = keepBeneficiaries(list.data, beneficiary).filter((act) => act.dateRemboursement);
    const months = groupByMonth(
      acts,
      (act) => monthOfDisplayDate(act.dateRemboursement),
      (a, b) => b.timestamp - a.timestamp,
    );
    this.actList.set(new Map(Array.from(months, ([month, list]) => [month, inGroups(list)])));
    const firstDay = startAt || endAt;
    if (firstDay) this.window.scrollToMonth(monthOfIsoDate(firstDay));
  }
}

function inGroups<Item>(items: Item[]): Item[][] {
  return Array.from({ length: Math.ceil(items.length / GROUP) }, (_, index) =>
    items.slice(index * GROUP, (index + 1) * GROUP),
  );
}
