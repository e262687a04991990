/*
 * Loads the specialities for the member's partner network, groups them by category and draws each
 * group as a heading with a button for each speciality. Everything starts from partnerId: it feeds
 * the load and the map key, and decides what a press opens. The count is derived from the loaded
 * groups and given to the list state along with the load.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { readAnswer } from '@app/core/http/read-answer';
import { screenLoad } from '@app/core/load/screen-load';
import { selectMember } from '@app/records/store/user-slice';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { GeoLocationService } from '../network/geo-location-service';
import { mapKey } from '../network/map-key';
import { type Speciality, groupByCategory } from '../network/speciality';
import { Row } from './row';
import { Rows } from './rows';

/** Whom the member's partner network finds; without one, with whom appointments can be made. */
@Component({
  selector: 'quorvane-health-professionals',
  imports: [ListState, Page, Row, Rows],
  template: `
    <quorvane-page heading="employeeArea.appMobile.title.healthProfessionals">
      <quorvane-list-state [load]="specialists" [count]="count()" />
      @for (group of specialists.answer(); track group.category) {
        <h2>{{ group.category }}</h2>
        <quorvane-rows>
          @for (speciality of group.options; track $index) {
            <button
              type="button"
              quorvaneRow
              [heading]="speciality.name"
              (click)="goToSpecialistUrl(speciality)"
            ></button>
          }
        </quorvane-rows>
      }
    </quorvane-page>
  `,
  styles: `
    h2 {
      margin-bottom: 10px;
      font-size: 16px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HealthProfessionals {
  private readonly locations = inject(GeoLocationService);
  private readonly member = inject(Store).selectSignal(selectMember);
  /**
   * A missing member or partner becomes an empty string, so the load and the map key are handed a
   * string in either case.
   */
  private readonly partnerId = computed(() => this.member()?.user.partnerId ?? '');
  private readonly kaliviaApiKey = mapKey(this.partnerId);

  /**
   * The partner's list wins whenever it is there, even if empty; the other is used only when it is
   * null or undefined. Categories are compared as plain strings, so capitals come before small
   * letters and 'É' after 'Z'. The template tracks groups by category, which calls for one group
   * per category.
   */
  protected readonly specialists = screenLoad(this.partnerId, (partnerId) =>
    readAnswer(this.locations.getSpecialityList(partnerId), ({ specialityList, doctolibList }) =>
      groupByCategory(specialityList ?? doctolibList).sort((one, other) =>
        one.category < other.category ? -1 : 1,
      ),
    ),
  );

  /**
   * Counts specialities, not groups: two groups with 3 and 2 options give 5. Without an answer it
   * is undefined, which keeps that case apart from an empty list with 0.
   */
  protected readonly count = computed(() =>
    this.specialists.answer()?.reduce((sum, { options }) => sum + options.length, 0),
  );

  /** The second network has one map for all of them. */
  protected goToSpecialistUrl({ url }: Speciality): void {
    // For partner '2' the pressed speciality's own url is ignored and the map key is passed
    // instead; for other partners the url is passed.
    const partnerId = this.partnerId();
    void this.locations.openNetwork(partnerId, partnerId === '2' ? this.kaliviaApiKey() : url);
  }
}
