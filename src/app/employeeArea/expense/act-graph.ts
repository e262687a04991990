import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import type { MemberBeneficiary, MemberUser } from '@app/core/member/member-user';
import { capitalizeFirstLetter } from '@app/core/reference/texts';
import { DoughnutChart, type DoughnutPoint } from '@app/shell/chart/doughnut-chart';
import { ExpenseService } from './expense-service';
import { GraphCard } from './graph-card';
import { GraphFilter } from './graph-filter';
import type { Choice, StatisticsPeriod } from './statistics';
import { StatisticsLoad } from './statistics-load';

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
  readonly reloadGraph = input.required<Observable<StatisticsPeriod>>();
  readonly user = input<MemberUser>();
  readonly beneficiaryList = input.required<MemberBeneficiary[]>();

  private readonly expense = inject(ExpenseService);
  private readonly translate = inject(TranslateService);
  protected readonly currentBeneficiary = signal('all');
  protected readonly people = computed((): Choice[] => {
    const named = (id: string, text: string) => ({ id, name: this.translate.instant(text) });
    const firstname = this.user()?.civility.firstname;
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
  protected readonly totalActs = signal(0);
  protected readonly hasActGraph = signal(false);
  protected readonly points = signal<DoughnutPoint[]>([]);

  protected readonly load = new StatisticsLoad(
    this,
    (period) => this.expense.getAllActs(this.currentBeneficiary(), period),
    ({ data }) => {
      this.graphAct(data.depensesParActes);
      this.totalActs.set(data.montantTotal);
    },
  );

  chooseBeneficiary(firstname: string): void {
    this.currentBeneficiary.set(firstname);
    this.refreshBeneficiaryActStats();
  }

  refreshBeneficiaryActStats(): void {
    this.load.refresh();
  }

  graphAct(amounts: Record<string, number>): void {
    const points = slices
      .filter(([actFamily]) => amounts[actFamily] > 0)
      .map(([actFamily, color]) => ({
        amount: amounts[actFamily],
        label: `employeeArea.expense.act.legend.${actFamily}`,
        color,
      }));
    this.hasActGraph.set(points.length > 0);
    this.points.set(points);
  }
}
