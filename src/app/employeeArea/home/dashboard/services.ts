/*
 * Shows the member's network when one is passed in, and otherwise the service categories from the
 * store. What opens the network is derived from the input and handed to GeoLocationService,
 * whereas ordinary pages go straight to the external browser.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectServices } from '@app/records/store/slices';
import { GeoLocationService } from '../network/geo-location-service';
import { type NetworkDisplay, networkAccess } from './network-display';

/** The member's partner network; for those without one, the services that everybody has. */
@Component({
  selector: 'quorvane-services',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './services.html',
  styleUrl: './services.scss',
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Services {
  readonly reseau = input<NetworkDisplay>();

  private readonly locations = inject(GeoLocationService);
  private readonly platform = inject(PlatformService);
  private readonly services = inject(Store).selectSignal(selectServices);

  /**
   * An empty list as long as the store holds no services, so the template can loop without a
   * check.
   */
  protected readonly categories = computed(() => this.services().services?.data ?? []);
  protected readonly access = computed(() => networkAccess(this.reseau()));

  /**
   * Needs a network, so the template may call it only when the input is set. The access may still
   * be undefined or null: the service then fetches a new one.
   */
  protected openNetwork(): void {
    void this.locations.openNetwork(this.reseau()!.partnerId, this.access());
  }

  protected openPage(address: string): void {
    this.platform.openUrlInExternalBrowser(address, true);
  }
}
