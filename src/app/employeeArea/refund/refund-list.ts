import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  computed,
  effect,
  inject,
  linkedSignal,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { screenLoad } from '@app/core/load/screen-load';
import { afterPaint } from '@app/core/platform/after-paint';
import { pathOf } from '@app/core/platform/path-of';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { ListState } from '@app/ui/list-state/list-state';
import { MonthBlock } from '../months/month-block';
import { MonthWindow } from '../months/month-window';
import { type MonthKey, monthOfIsoDate } from '../months/months';
import { RefundActs } from './refund-acts';
import { type RefundFilter, filteredMonths } from './refund-filter';
import { RefundService } from './refund-service';

/** Rows that are drawn together, and skipped together while they are out of sight. */
const GROUP = 10;
/** What each frame adds, once a screenful is there, without holding up a slow phone. */
const MORE_ROWS = 20;
/** What a row mostly takes: its place is kept until it is drawn, so that scrolling ends where it should. */
const ROW_HEIGHT = 70;
/** The same for the head of a month's card, with the room around the card. */
const HEAD_HEIGHT = 80;
/** What stands above the first row, at least. */
const ABOVE_ROWS = 250;

/** The reimbursements of the current filter, month by month. */
@Component({
  selector: 'quorvane-refund-list',
  imports: [ListState, MonthBlock, RefundActs, RouterLink, TranslatePipe],
  templateUrl: './refund-list.html',
  styleUrl: './refund-list.scss',
  providers: [MonthWindow],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundList {
  private readonly refunds = inject(RefundService);
  private readonly router = inject(Router);
  private readonly screenful =
    (inject(DOCUMENT).defaultView!.innerHeight - ABOVE_ROWS) / ROW_HEIGHT;

  protected readonly window = inject(MonthWindow);
  private readonly filter = toSignal(
    this.refunds.filters$.pipe(
      // The reset that the filters publish on leaving finds another page current.
      filter(() => pathOf(this.router.url) === '/mon-espace/mes-remboursements'),
    ),
  );
  protected readonly reimbursements = screenLoad(
    this.filter,
    (chosen) => this.applyFilter(chosen),
    { fresh: true },
  );
  protected readonly count = computed(() =>
    this.window.count(this.reimbursements.answer()?.actList),
  );

  /** Key of the act whose detail is open; keys say nothing in the next list. */
  protected readonly currentAct = linkedSignal<unknown, number | null>({
    source: this.reimbursements.answer,
    computation: () => null,
  });
  protected readonly showDetailModal = signal(false);

  private readonly rowsInPage = linkedSignal({
    source: this.reimbursements.answer,
    computation: () => this.screenful,
  });
  private readonly groups = computed(() => {
    const months = this.reimbursements.answer()?.actList ?? [];
    return new Map(Array.from(months, ([month, acts]) => [month, inGroups(acts)]));
  });
  protected readonly blocks = computed(() => {
    let room = this.rowsInPage();
    const hasRoom = (group: ReimbursementItem[]) => {
      room -= group.length;
      return room > -group.length;
    };
    const months = this.window.months();
    const drawn = (month: MonthKey) => {
      const all = this.groups().get(month) ?? [];
      // Its head takes the room of a row. A month without rows is no work, and as high as its sentence.
      const isDrawn = !all.length || room-- > 0;
      const groups = all.filter(hasRoom);
      const missingRows = all.slice(groups.length).flat().length;
      const missingHeight = missingRows * ROW_HEIGHT + (isDrawn ? 0 : HEAD_HEIGHT);
      return { month, isDrawn, groups, missingHeight };
    };
    // The month that was asked for does not wait for those on the way to it.
    const asked = this.reimbursements.answer()?.firstMonth ?? '';
    const inOrder = new Set([months[0], asked, ...months]);
    const blocks = new Map(Array.from(inOrder, (month) => [month, drawn(month)]));
    return months.map((month) => blocks.get(month)!);
  });

  constructor() {
    effect(() => {
      const month = this.reimbursements.answer()?.firstMonth;
      if (month) this.window.scrollToMonth(month);
    });
    effect((onCleanup) => {
      if (!this.blocks().some(({ missingHeight }) => missingHeight)) return;
      const next = afterPaint(() => this.rowsInPage.update((rows) => rows + MORE_ROWS));
      onCleanup(() => next.cancel());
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

  private async applyFilter(chosen: Partial<RefundFilter>) {
    const { tiersPayant, refundCurrency = 'locale', startAt, endAt } = chosen;
    const result = await this.refunds.getAll(null, null, null, tiersPayant, refundCurrency);
    if (!result.success) return result;
    const firstDay = startAt || endAt;
    const data = {
      actList: filteredMonths(result.data, chosen),
      firstMonth: firstDay && monthOfIsoDate(firstDay),
    };
    return { success: true as const, data };
  }
}

function inGroups<Item>(items: Item[]): Item[][] {
  return Array.from({ length: Math.ceil(items.length / GROUP) }, (_, index) =>
    items.slice(index * GROUP, (index + 1) * GROUP),
  );
}
