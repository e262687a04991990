/*
 * Draws the spending by family of acts as a ring, for one person or for everybody. The chosen
 * person and the period given by the parent feed `load`, which asks ExpenseService. Its answer
 * passes through `newestAnswer`, which holds on to the former figures when there is no new answer,
 * and `graphAct` turns the amounts into slices. Filter and chart meet only in these signals, so a
 * choice merely sets one of them.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { capitalizeFirstLetter } from '@app/core/reference/texts';
import type { MemberBeneficiary, MemberUser } from '@app/records/member/member-user';
import { DoughnutChart, type DoughnutPoint } from '@app/ui/chart/doughnut-chart';
import { ExpenseService } from './expense-service';
import { GraphCard } from './graph-card';
import { GraphFilter } from './graph-filter';
import { newestAnswer } from './newest-answer';
import type { Choice, StatisticsPeriod } from './statistics';

/**
 * The first item is both the key looked up in the answer and the end of the legend's translation
 * key. The slices keep this order, and a family that is not listed here is not drawn.
 */
const slices: [actFamily: string, color: string][] = [
  ['Autres', 'var(--accent-soft)'],
  ['Dentaire', 'var(--brand)'],
  ['Hospitalisation', 'var(--brand-bright)'],
  ['Optique', 'var(--accent)'],
  ['Pharmacie', 'var(--brand-soft)'],
  ['MedecineDeVille', 'var(--ink-soft)'],
];

/** What the member's family spent its money on. */
@Component({
  selector: 'quorvane-act-graph',
  imports: [DoughnutChart, GraphCard, GraphFilter, TranslatePipe],
  templateUrl: './act-graph.html',
  styleUrl: './graph.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActGraph {
  readonly currentPeriod = input.required<StatisticsPeriod>();
  readonly user = input<MemberUser>();
  readonly beneficiaryList = input.required<MemberBeneficiary[]>();

  private readonly expense = inject(ExpenseService);
  private readonly translate = inject(TranslateService);
  /**
   * The first name of the person, or "all", for which the service sends no name.
   */
  protected readonly currentBeneficiary = signal('all');
  protected readonly people = computed((): Choice[] => {
    const named = (id: string, text: string) => ({ id, name: this.translate.instant(text) });
    const firstname = this.user()?.civility.firstname;
    // Everybody comes first, then the member once the user is known, then the beneficiaries that
    // are attached. The ids are first names as recorded, because they go into the request; only
    // the shown name is capitalized.
    return [
      named('all', 'employeeArea.expense.act.btn.all'),
      ...(firstname ? [named(firstname, 'employeeArea.expense.act.btn.myself')] : []),
      ...this.beneficiaryList()
        .filter(({ isAttached }) => isAttached)
        .map(({ civility }) => ({
          id: civility.firstname,
          name: capitalizeFirstLetter(civility.firstname),
        })),
    ];
  });

  /**
   * The first function reads both signals, so a change of either asks again; the second gets the
   * pair that the first returned.
   */
  protected readonly load = screenLoad(
    () => ({ person: this.currentBeneficiary(), period: this.currentPeriod() }),
    ({ person, period }) => this.expense.getAllActs(person, period),
    { spinner: false },
  );
  protected readonly statistics = newestAnswer(this.load);
  protected readonly points = computed(() => graphAct(this.statistics()?.depensesParActes));

  protected chooseBeneficiary(firstname: string): void {
    this.currentBeneficiary.set(firstname);
  }
}

function graphAct(amounts: Record<string, number> = {}): DoughnutPoint[] {
  return slices
    .filter(([actFamily]) => amounts[actFamily] > 0)
    .map(([actFamily, color]) => ({
      amount: amounts[actFamily],
      label: `employeeArea.expense.act.legend.${actFamily}`,
      color,
    }));
}
