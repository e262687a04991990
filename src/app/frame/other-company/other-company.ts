import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { oneAtATime } from '@app/core/load/one-at-a-time';
import { screenLoad } from '@app/core/load/screen-load';
import { LoaderService } from '@app/core/popup/loader-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhService } from '@app/records/company/drh-service';
import { ListState } from '@app/ui/list-state/list-state';

/** Stands in place of a record of another company than the one that is open, and offers to open that one. */
@Component({
  selector: 'quorvane-other-company',
  imports: [ListState, TranslatePipe],
  template: `
    <quorvane-list-state [load]="companies" />
    @if (companies.answer()) {
      <h1 id="page-title">{{ 'drh.otherCompany.title' | translate }}</h1>
      @if (company(); as company) {
        <p>{{ 'drh.otherCompany.text' | translate: { company: company.nom } }}</p>
        <button type="button" class="btn btn-primary" (click)="open()">
          {{ 'drh.otherCompany.open' | translate: { company: company.nom } }}
        </button>
      } @else {
        <p>{{ 'drh.otherCompany.unknown' | translate }}</p>
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OtherCompany {
  readonly id = input.required<string>();

  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly drh = inject(DrhService);
  private readonly loader = inject(LoaderService);

  protected readonly companies = screenLoad(
    () => true,
    () => this.hierarchies.getHierarchiesList(),
  );
  protected readonly company = computed(() =>
    this.companies.answer()?.find(({ id }) => Number(id) === Number(this.id())),
  );
  protected readonly open = oneAtATime(async () => {
    const company = this.company();
    if (company) await this.loader.withLoader(() => this.drh.openCompany(company));
  });
}
