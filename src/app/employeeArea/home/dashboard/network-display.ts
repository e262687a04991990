import { type Signal, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { screenLoad } from '@app/core/load/screen-load';
import { selectUserRight } from '@app/records/store/slices';
import { GeoLocationService, hasTeleconsultation } from '../network/geo-location-service';
import { mapKey } from '../network/map-key';
import { networkName } from '../network/member-network';
import { ServiceService } from '../services/service-service';

/** What the home tells of the member's partner health network. */
export interface NetworkDisplay {
  partnerId: string;
  reseauDisplayTitle: string;
  /** Translation key */
  reseauDisplayDesc: string;
  /** The network's entry address: undefined until it is there, null when there is none. */
  reseauDisplayLink1: string | null | undefined;
  /** Page of the first network that checks quotes. */
  reseauDisplayLinkSanteclair?: string;
  hasTeleconsultation: boolean;
  /** Opens the second network's map; undefined and null as for the address. */
  kaliviaApiKey: string | null | undefined;
  reseauDisplayImage?: string;
}

/** What opens the network: undefined while it is on its way, null when it cannot be had. */
export const networkAccess = (reseau: NetworkDisplay | undefined) =>
  reseau?.partnerId === '2' ? reseau.kaliviaApiKey : reseau?.reseauDisplayLink1;

const descriptions: Record<string, string> = {
  1: 'reseauSanteClair',
  2: 'reseauKalivia',
  3: 'reseauItelis',
};

/** The network of a member, as far as its parts have come; undefined without one. Failures are quiet. */
export function networkDisplay(partnerId: Signal<string>): Signal<NetworkDisplay | undefined> {
  const locations = inject(GeoLocationService);
  const services = inject(ServiceService);
  const { network1 } = inject(SETTINGS).partners;
  const language = inject(TranslateService).currentLang;
  const question = computed(() =>
    partnerId() ? { partner: partnerId(), language: language() } : undefined,
  );
  const rights = inject(Store).selectSignal(selectUserRight);
  const options = { spinner: false, quiet: true };

  const link = screenLoad(question, ({ partner }) => locations.getSpecialityLink(partner), options);
  const description = screenLoad(question, () => services.getReseauSanteDescription(), options);
  const key = mapKey(partnerId);

  return computed(() => {
    const partner = partnerId();
    const name = networkName(partner);
    if (!name) return undefined;
    const address = link.state() === 'failed' ? null : link.answer();
    const { userRight } = rights();
    // Until the address tells, the member's rights do: the texts keep their length.
    const isOffered = userRight?.success && userRight.data.hasTeleconsultation === 'O';
    return {
      partnerId: partner,
      reseauDisplayTitle: name,
      reseauDisplayDesc: `employeeArea.dashboard.expense.myservicesquorva.${descriptions[partner]}`,
      reseauDisplayLink1: address,
      reseauDisplayLinkSanteclair:
        partner === '1' ? `${network1.site}/pu/mysanteclair/devis` : undefined,
      hasTeleconsultation: address === undefined ? !!isOffered : hasTeleconsultation(address),
      kaliviaApiKey: key(),
      reseauDisplayImage: description.answer()?.urlLogo,
    };
  });
}
