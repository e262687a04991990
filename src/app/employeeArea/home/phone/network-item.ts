/*
 * Shows the partner network as one line and opens it on a press. The network comes from the home's
 * data, and from it the access is worked out; both must be there, and the user must not be a
 * benefits user, for the line to appear. The wording of the detail depends on the member's rights.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectUserRight } from '@app/records/store/slices';
import { networkAccess } from '../dashboard/network-display';
import { GeoLocationService } from '../network/geo-location-service';
import type { HomeData } from './home-data';
import { Row } from './row';

/** The member's partner network; away when it cannot be opened. */
@Component({
  selector: 'quorvane-app-dashboard-network',
  imports: [Row],
  template: `
    @if (isShown()) {
      <button
        type="button"
        quorvaneRow
        icon="im-reseau"
        [heading]="reseau()!.reseauDisplayTitle"
        [detail]="detail()"
        (click)="openNetworkLink()"
      ></button>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NetworkItem {
  readonly contextChild = input.required<HomeData>();

  private readonly locations = inject(GeoLocationService);
  private readonly isBenefitsUser = inject(PlatformService).isBenefits();
  private readonly rights = inject(Store).selectSignal(selectUserRight);

  /**
   * Reads two signals in a row, the input and the one inside it, so a change of either is noticed.
   */
  protected readonly reseau = computed(() => this.contextChild().reseau());
  private readonly access = computed(() => networkAccess(this.reseau()));
  protected readonly isShown = computed(
    () => !!this.reseau() && !this.isBenefitsUser && this.access() !== null,
  );
  /**
   * Only a successful answer with the value 'O' gives the key ending in
   * show_network_advantages_teleconsultation. Rights that are absent, failed or different give the
   * key without that ending.
   */
  protected readonly detail = computed(() => {
    const { userRight } = this.rights();
    const hasTeleconsultation = userRight?.success && userRight.data.hasTeleconsultation === 'O';
    return `employeeArea.app.dashboard.show_network_advantages${hasTeleconsultation ? '_teleconsultation' : ''}`;
  });

  /**
   * The assertion holds because the button calling this exists only while isShown is true, which
   * requires a network. The same condition ensures the access is not null.
   */
  protected openNetworkLink(): void {
    void this.locations.openNetwork(this.reseau()!.partnerId, this.access());
  }
}
