/*
 * Offers the specialities of a partner network and opens that network's pages for the one chosen.
 * The partner id and the language make up the request of the load, whose grouped answer and state
 * decide whether the finder is shown. The same partner id then decides how a speciality opens:
 * through the location service with a map key, with the device's position added, or by its plain
 * address.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  input,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { readAnswer } from '@app/core/http/read-answer';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { devicePosition } from '../network/device-position';
import { GeoLocationService } from '../network/geo-location-service';
import { mapKey } from '../network/map-key';
import { type Speciality, groupSpecialities } from '../network/speciality';
import { SpecialitySelect } from '../network/speciality-select';

/** Searches the member's partner network for health professionals, on its own pages. */
@Component({
  selector: 'quorvane-service-finder',
  imports: [SpecialitySelect, TranslatePipe],
  templateUrl: './finder.html',
  styleUrl: './finder.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Finder {
  readonly partnerId = input.required<string>();

  private readonly locations = inject(GeoLocationService);
  private readonly platform = inject(PlatformService);
  private readonly language = inject(TranslateService).currentLang;
  private readonly destroyRef = inject(DestroyRef);

  /**
   * The default for `specialityList` covers an answer that leaves the field out: the grouping then
   * gets an empty list and not undefined.
   */
  private readonly load = screenLoad(
    () => ({ partnerId: this.partnerId(), language: this.language() }),
    ({ partnerId }) =>
      readAnswer(this.locations.getSpecialityList(partnerId), ({ specialityList = [] }) =>
        groupSpecialities(specialityList),
      ),
    { spinner: false, quiet: true },
  );
  /** Undefined while they load. */
  protected readonly groups = this.load.answer;
  /** Without its lists the page does without the finder. */
  protected readonly isShown = computed(
    () => this.load.state() !== 'failed' && this.groups()?.length !== 0,
  );
  private readonly mapKey = mapKey(this.partnerId);

  /**
   * Network "3" in the mobile app falls through to the last branch, so no position is asked for
   * there and the address goes out unchanged.
   */
  protected async changeSpecialityGeoloc({ url }: Speciality): Promise<void> {
    if (this.partnerId() === '2') {
      await this.locations.openNetwork('2', this.mapKey());
    } else if (this.partnerId() === '3' && !this.platform.isAppMobile()) {
      const position = await devicePosition();
      // The browser's question may be answered long after the page was left.
      if (this.destroyRef.destroyed) return;
      // Without a position the address opens as it is. With one, the coordinates are joined on
      // with "&": "/search" at 45.76 and 4.83 becomes "/search&lat=45.76&lon=4.83".
      const place = position ? `&lat=${position.latitude}&lon=${position.longitude}` : '';
      this.platform.openUrlInExternalBrowser(url + place, true);
    } else {
      this.platform.openUrlInExternalBrowser(url, true);
    }
  }
}
