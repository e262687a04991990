/*
 * Loads the refund figures of the current company and turns them into the points of a doughnut
 * chart. The company is read once at construction; its id is the key of the load, and points is
 * worked out from the answer.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DoughnutChart } from '@app/ui/chart/doughnut-chart';
import { DrhDashboardService } from './drh-dashboard-service';
import { refundPoints } from './refund-points';

/** Who paid for the employees' care in the last 24 months. */
@Component({
  selector: 'quorvane-health-care-system',
  imports: [DoughnutChart, TranslatePipe],
  templateUrl: './health-care-system.html',
  styleUrl: './health-care-system.scss',
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HealthCareSystem {
  private readonly dashboard = inject(DrhDashboardService);
  private readonly company = inject(DrhHierarchyService).getCurrentHierarchy();

  /**
   * The empty act family makes the service leave that field out of the request.
   */
  protected readonly load = screenLoad(
    () => this.company?.id,
    (id) => this.dashboard.counterReimbursements(id, 'SinceBeginning', ''),
    { spinner: false },
  );
  /**
   * Stays undefined until there are figures to draw.
   */
  protected readonly points = computed(() => {
    const figures = this.load.answer();
    return figures && refundPoints(this.company?.id ?? '', figures);
  });
}
