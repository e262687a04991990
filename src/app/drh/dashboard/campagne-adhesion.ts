import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { ListState } from '@app/ui/list-state/list-state';
import { DrhSinisterService } from '../claims/drh-sinister-service';
import { HierarchyFilter } from '../hierarchy/hierarchy-filter';
import { campaignBars } from './campaign-bars';
import { DrhDashboardService } from './drh-dashboard-service';

/** Where the company's enrolments stand, for those whose settings ask for it. */
@Component({
  selector: 'quorvane-campagne-adhesion',
  imports: [HierarchyFilter, ListState, RouterLink, TranslatePipe],
  templateUrl: './campagne-adhesion.html',
  styleUrls: ['./figures-block.scss', './campagne-adhesion.scss'],
  host: { '[hidden]': '!isShown() && !isAwaited()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CampagneAdhesion {
  /** Whether the company has health costs is still to be told. */
  readonly loadPrevoyance = input(false);
  /** The level whose figures come first. */
  readonly firmeTreeCampagneLast = input<HierarchyPathEntry>();
  readonly enDate = input('');

  private readonly dashboard = inject(DrhDashboardService);
  private readonly sinisters = inject(DrhSinisterService);
  private readonly company = inject(DrhHierarchyService).getCurrentHierarchy();

  // Asked for in any case: it brings the number under which the company's articles are found.
  private readonly settings = screenLoad(
    () => this.company?.id,
    () => this.sinisters.getConsoleParameter(),
    { spinner: false },
  );
  /** Whether the company has a campaign is the last that is told. Its place is kept until then. */
  readonly isAwaited = computed(
    () => !this.loadPrevoyance() && this.settings.state() === 'loading',
  );
  protected readonly isShown = computed(
    () =>
      !this.loadPrevoyance() &&
      this.settings.answer()?.allData.affichageGraphCampagneAdhesion === true,
  );

  protected readonly domain = inject(DrhUserService).isPrevoyance() ? '12' : '';
  protected readonly level = linkedSignal(this.firmeTreeCampagneLast);
  /** The lists of employees know no firm, so that they hold the people of the whole company's figures alone. */
  protected readonly list = computed(() =>
    this.level()?.value === this.firmeTreeCampagneLast()?.value ? '/mon-espace-drh/frais' : null,
  );
  protected readonly load = screenLoad(
    () => this.level() ?? null,
    (level) => this.dashboard.campagneDashboard(this.company?.id ?? '', level ?? undefined),
    { spinner: false, fresh: true },
  );
  protected readonly bars = computed(() => {
    const counters = this.load.answer();
    return counters && campaignBars(counters, !!this.company?.isSurvalidation);
  });
}
