/*
 * Loads the lists of specialities or, in the benefits edition, the contact details instead. The
 * two loads have opposite conditions: the one that does not apply gets an undefined key. A chosen
 * speciality then leads either to the network's own opening or to an address in the external
 * browser.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { readAnswer } from '@app/core/http/read-answer';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { AssistancePhone } from '@app/ui/assistance-phone/assistance-phone';
import { GeoLocationService } from '../network/geo-location-service';
import { hasStarted } from '../network/member-network';
import { type Speciality, groupSpecialities } from '../network/speciality';
import { SpecialitySelect } from '../network/speciality-select';
import type { NetworkDisplay } from './network-display';

/**
 * Finds health professionals, in the member's network and for appointments; expatriates have a number to
 * call. Leaves the page when the lists cannot be had.
 */
@Component({
  selector: 'quorvane-geoloc',
  imports: [AssistancePhone, SpecialitySelect, TranslatePipe],
  templateUrl: './geoloc.html',
  styleUrl: './geoloc.scss',
  host: { class: 'card', '[hidden]': 'lists.state() === "failed"' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Geoloc {
  readonly reseau = input<NetworkDisplay>();

  private readonly locations = inject(GeoLocationService);
  private readonly platform = inject(PlatformService);
  private readonly member = inject(Store).selectSignal(selectMember);
  private readonly language = inject(TranslateService).currentLang;
  private readonly userService = inject(EmployeeAreaUserService);
  /**
   * Remembers specialities by object identity for as long as this component lives. A new object
   * for the same speciality counts as unopened, and the weak references do not keep replaced lists
   * in memory.
   */
  private readonly opened = new WeakSet<Speciality>();

  protected readonly isBenefits = this.platform.isBenefits();
  /** Before the contract starts, the network does not count yet. */
  protected readonly partnerId = computed(() => {
    const member = this.member()?.user;
    return member && hasStarted(member, new Date()) ? member.partnerId : '';
  });

  /**
   * The language is part of the key although the request does not pass it on, so that a change of
   * language changes the key. A missing specialityList counts as empty.
   */
  protected readonly lists = screenLoad(
    () =>
      this.isBenefits ? undefined : { partnerId: this.partnerId(), language: this.language() },
    ({ partnerId }) =>
      readAnswer(
        this.locations.getSpecialityList(partnerId),
        ({ specialityList = [], doctolibList }) => ({
          network: groupSpecialities(specialityList),
          booking: groupSpecialities(doctolibList),
        }),
      ),
    { spinner: false, quiet: true },
  );
  /**
   * The key is a constant, so no signal changes it during the life of the component.
   */
  protected readonly contact = screenLoad(
    () => (this.isBenefits ? 'contact' : undefined),
    () => this.userService.getContactInfo(),
    { spinner: false },
  );

  /**
   * For partner "2" the chosen speciality plays no part: the network opens with the partner and
   * the key from reseau, which is undefined while that input is unset.
   */
  protected search(speciality: Speciality): void {
    const partnerId = this.partnerId();
    if (partnerId === '2') void this.locations.openNetwork(partnerId, this.reseau()?.kaliviaApiKey);
    else this.open(speciality);
  }

  /** The third network wants to know the member before its first search. */
  protected open(speciality: Speciality): void {
    const { url, firstUrl } = speciality;
    // Must be read before the speciality is added, or no opening would count as the first. With
    // firstUrl A and url B, the first call opens A and later ones B; without a firstUrl it is B
    // each time.
    const isFirst = !this.opened.has(speciality);
    this.opened.add(speciality);
    this.platform.openUrlInExternalBrowser((isFirst && firstUrl) || url, true);
  }
}
