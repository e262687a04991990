/*
 * Gathers what the dashboard's template shows: the brand, the company's level, two loads and the
 * values computed from them. The company, its hierarchy path and the manager's edition are read
 * once, when the component is created. Both loads take the company's id as their key and run apart
 * from each other. The pension answer decides on the chart, and the counters give the figures that
 * need attention with their date.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { UserService } from '@app/core/session/user-service';
import { Welcome } from '@app/frame/welcome/welcome';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { PrevoyanceService } from '@app/records/company/prevoyance-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { CampagneAdhesion } from './campagne-adhesion';
import { DrhDashboardService } from './drh-dashboard-service';
import { HealthCareSystem } from './health-care-system';
import { PointInterest } from './point-interest';
import { PresentState } from './present-state';
import { RhRaccourcis } from './rh-raccourcis';

/** The HR manager's home: a company's cover on one screen. Its blocks load on their own. */
@Component({
  selector: 'quorvane-rh-dashboard',
  imports: [
    CampagneAdhesion,
    HealthCareSystem,
    ListState,
    Page,
    PointInterest,
    PresentState,
    RhRaccourcis,
    TranslatePipe,
    Welcome,
  ],
  templateUrl: './rh-dashboard.html',
  styleUrl: './rh-dashboard.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhDashboard {
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly dashboard = inject(DrhDashboardService);
  private readonly pension = inject(PrevoyanceService);
  private readonly hierarchyCurrent = this.hierarchies.getCurrentHierarchy();
  private readonly path = this.hierarchies.getInitialHierarchyTree();

  protected readonly brand = inject(PlatformService).isQuorvane() ? 'Quorvane' : 'Sandrel';
  private readonly isBenefits = inject(UserService).isBenefitsHierarchy();
  /**
   * An empty path is allowed for: there is then no dispense, and the level is undefined.
   */
  protected readonly isDispense = !!this.path[0]?.dispense;
  protected readonly level = this.path.at(-1);

  protected readonly pensionOnly = screenLoad(
    () => this.hierarchyCurrent?.id,
    () => this.pension.isPrevoyanceOnly(),
    { spinner: false, quiet: true },
  );
  protected readonly loadPrevoyance = computed(() => this.pensionOnly.state() === 'loading');
  /**
   * Compared with true, so that a missing answer does not count as disability and death cover
   * alone.
   */
  protected readonly prevoyance = computed(() => this.pensionOnly.answer() === true);
  /**
   * The chart waits for the pension answer instead of showing first and vanishing later. Once
   * nothing is loading, anything but a true answer lets it appear, for the Quorvane brand outside
   * the benefits edition.
   */
  protected readonly hasChart = computed(
    () =>
      this.brand === 'Quorvane' && !this.isBenefits && !this.loadPrevoyance() && !this.prevoyance(),
  );

  protected readonly counters = screenLoad(
    () => this.hierarchyCurrent?.id,
    (id) => this.dashboard.counterDashboard(id),
    { spinner: false },
  );
  protected readonly attention = computed(() => this.counters.answer());
  /**
   * The text '0' stands in until the counters have come, and also when they come without a date.
   */
  protected readonly enDate = computed(() => this.attention()?.counterRefreshDate ?? '0');
}
