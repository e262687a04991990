/*
 * Holds the period that the charts of the expense page have in common, and the member's data from
 * the store. A choice of period goes into one private signal, from which the period record and its
 * text are derived. The same choice also starts reading the date up to which the statistics reach.
 * The constructor makes the first choice, so there is a period before anything is rendered.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { convertDate, convertInDateObject } from '@app/core/reference/dates';
import { PropertyService } from '@app/core/reference/property-service';
import { selectMember } from '@app/records/store/user-slice';
import { Page } from '@app/ui/page/page';
import { ActGraph } from './act-graph';
import { ExpenseService } from './expense-service';
import { RefundGraph } from './refund-graph';
import type { StatisticsPeriod } from './statistics';
import { TotalGraph } from './total-graph';

/**
 * The keys have to match the period ids of ExpenseService; an id without an entry here would leave
 * the page without a text.
 */
const periodTexts: Record<string, string> = {
  SinceBeginning: 'employeeArea.expense.24months',
  Last12Months: 'employeeArea.expense.12months',
  SinceStartOfYear: 'employeeArea.expense.currentYear',
};

/** Where the money for the family's care went, over a period. */
@Component({
  selector: 'quorvane-expense',
  imports: [ActGraph, Page, RefundGraph, TotalGraph, TranslatePipe],
  templateUrl: './expense.html',
  styleUrl: './expense.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Expense {
  private readonly expense = inject(ExpenseService);
  private readonly properties = inject(PropertyService);
  private readonly entry = inject(Store).selectSignal(selectMember);

  protected readonly user = computed(() => this.entry()?.user);
  /**
   * Empty as long as the store holds no member, so the charts can rely on a list.
   */
  protected readonly beneficiaryList = computed(() => this.entry()?.beneficiaryList ?? []);

  /**
   * An object and not the bare id, because signals compare with Object.is: setting the same text
   * twice would notify nobody, whereas a new object does.
   */
  private readonly choice = signal({ id: '' });
  protected readonly periodList = computed(() => this.expense.getPeriodList());
  /** A new record for each choice: the same period again asks again. */
  protected readonly currentPeriod = computed((): StatisticsPeriod => {
    const { id } = this.choice();
    // The copy is what makes a repeated choice count. `find` returns the very same record from the
    // cached list, and the computed signal would then look unchanged to the charts. An unknown id
    // falls back to the first period.
    return { ...(this.periodList().find((period) => period.id === id) ?? this.periodList()[0]) };
  });
  protected readonly periodText = computed(() => periodTexts[this.currentPeriod().id]);
  /** Last day that the statistics cover, or the empty text. */
  protected readonly dateStats = signal('');

  constructor() {
    this.choosePeriod(this.periodList()[0]);
  }

  choosePeriod(period: StatisticsPeriod): void {
    this.choice.set({ id: period.id });
    // Not awaited: the period changes at once, and the date keeps its former text until the new
    // one has been read.
    void this.readDateStats();
  }

  private async readDateStats(): Promise<void> {
    const day = convertInDateObject(String(await this.properties.get('dateAnalyseDepense')));
    this.dateStats.set(convertDate(day, 'DD-MM-YYYY', '/'));
  }
}
