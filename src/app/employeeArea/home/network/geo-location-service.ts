import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { BackOffice } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { withoutGaps } from '@app/core/load/read-records';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { selectUserRight } from '@app/records/store/slices';
import type { ServiceCategoryRecord } from '../services/service-category-record';
import type { Speciality, SpecialityLists, SpecialityRecord } from './speciality';

const labels = 'employeeArea.geolocation.category';

/** Labels of the first network's domains. */
const domainLabels: Record<string, string> = {
  DOMAINE_OPTIQUE: 'optiqueSanteclair',
  DOMAINE_DENTAIRE: 'dentaireSanteclair',
  DOMAINE_AUDITION: 'audioSanteclair',
  DOMAINE_GENERALISTE: 'generalisteSanteclair',
  DOMAINE_MEDECINE_DOUCE: 'medecineDouce',
  DOCTOLIB: 'others',
  DOMAINE_TELECONSULTATION: 'teleconsultationSanteclair',
};

/** In the first network's link for members who have the teleconsultation, one a brand. */
const teleconsultationCodes = /QUORVATC|SANDRELTC/;

/** Whether the first network's link leads to its teleconsultation as well. */
export const hasTeleconsultation = (link: string | null | undefined): boolean =>
  !!link && teleconsultationCodes.test(link);

const geolocation = '/backoffice/api/geolocation';

/**
 * Where members find health professionals: on the pages of their partner network, numbered "1" to "3",
 * and on a site for appointments.
 */
@Injectable({ providedIn: 'root' })
export class GeoLocationService {
  private readonly backOffice = inject(BackOffice);
  private readonly rights = inject(Store).selectSignal(selectUserRight);
  private readonly storage = inject(LocalStorageService);
  private readonly translate = inject(TranslateService);
  private readonly partners = inject(SETTINGS).partners;
  private readonly platform = inject(PlatformService);
  private readonly document = inject(DOCUMENT);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);

  async getSpecialityList(partnerId: string | number): Promise<ServiceResult<SpecialityLists>> {
    const partner = Number(partnerId);
    if (partner === 3) return this.getSpecialityLinkItelis();

    const records = await this.getRecords();
    if (!records.success) return records;
    if (!partner) return { success: true, data: { doctolibList: this.appointments(records.data) } };

    const link = await this.getSpecialityLink(partner);
    if (!link.success) return link;
    const lists = this.formatSpecialityList(records.data, link.data, partner);
    if (partner === 1 && hasTeleconsultation(link.data)) {
      lists.specialityList.unshift(this.teleconsultation());
    }
    return { success: true, data: { ...lists, geolocAppMobileUrl: link.data } };
  }

  /** Label of a domain of the first network; empty for an unknown one. */
  getSpecialityName(code: string): string {
    const label = domainLabels[code];
    return label ? this.label(label) : '';
  }

  /** Parts the records into what the network finds and what the site for appointments finds. */
  formatSpecialityList(
    records: readonly SpecialityRecord[],
    link: string,
    partnerId: string | number,
  ): Required<Pick<SpecialityLists, 'specialityList' | 'doctolibList'>> {
    const isFirst = Number(partnerId) === 1;
    const isOfNetwork = ({ category }: SpecialityRecord) =>
      isFirst ? category !== 'DOCTOLIB' : category === 'networdSpelciality';
    const category = (record: SpecialityRecord) => {
      if (isFirst) return this.getSpecialityName(record.category);
      if (isOfNetwork(record)) return this.label('networkSpelciality');
      return this.label(record.category === 'popularSpelciality' ? 'popularSpelciality' : 'other');
    };
    const suffix = isFirst ? '-resultat' : '';

    return {
      specialityList: records
        .filter(isOfNetwork)
        .map((record) =>
          speciality(record, category(record), `${link}&options=${record.slug}${suffix}`),
        ),
      doctolibList: records
        .filter((record) => !isOfNetwork(record))
        .map((record) => speciality(record, category(record), this.appointmentUrl(record))),
    };
  }

  /** The third network tells itself what it can search for. */
  async getSpecialityLinkItelis(): Promise<ServiceResult<SpecialityLists>> {
    const { platform, accessToken, webDomain } = this.partners.network3;
    const codes = await this.backOffice.get<string[]>(`${platform}/api-content/v1/networks/codes`, {
      open: true,
      query: { token: accessToken, origin: webDomain },
    });
    if (!codes.success) return codes;
    const records = await this.getRecords();
    if (!records.success) return records;
    const search = (code: string) =>
      `${platform}/recherche_praticien/redirection_recherche?` +
      new URLSearchParams({ origin: webDomain, reseau: code });
    return {
      success: true,
      data: {
        doctolibList: this.appointments(records.data),
        specialityList: codes.data.map((code) => ({
          category: this.label('isPopular'),
          name: code,
          slug: code,
          url: search(code),
          firstUrl: this.thirdNetworkUrl(),
        })),
      },
    };
  }

  /** The network's entry address, kept in the browser as well. */
  async getSpecialityLink(partnerId: string | number): Promise<ServiceResult<string>> {
    const link = await this.getUrlRedirection(partnerId);
    if (link.success) this.storage.saveData('urlRedirection', link.data);
    return link;
  }

  async getUrlRedirection(partnerId: string | number): Promise<ServiceResult<string>> {
    switch (Number(partnerId)) {
      case 1:
        return this.getFirstNetworkLink();
      case 2:
        return { success: true, data: this.secondNetworkUrl() };
      case 3:
        return { success: true, data: this.thirdNetworkUrl() };
      default:
        return { success: false };
    }
  }

  /** Key to the second network's map, a new one for each call. */
  getKaliviaApiKey(): Promise<ServiceResult<string>> {
    return this.backOffice.get<string>(`${geolocation}/kalivia/key`);
  }

  /**
   * `access` is an address of the network, or the key to the second one's map. Whoever presses before it is
   * there, or after it could not be had, waits for a new one.
   */
  async openNetwork(partnerId: string, access: string | null | undefined): Promise<void> {
    const isSecond = partnerId === '2';
    const known = access
      ? { success: true as const, data: access }
      : await this.loader.withLoader(() =>
          isSecond ? this.getKaliviaApiKey() : this.getSpecialityLink(partnerId),
        );
    if (!this.errors.isDone(known)) return;
    if (isSecond) this.openNetworkMap(known.data);
    else this.platform.openUrlInExternalBrowser(known.data, true);
  }

  /**
   * Opens the second network's map in a new tab, or in this one where the browser refuses another, as Safari does after
   * a choice in a list. The map takes its key from a form, not from an address.
   */
  private openNetworkMap(key: string): void {
    const isApp = this.platform.isAppMobile();
    const name = `network-${Date.now()}`;
    const tab = isApp ? null : this.document.defaultView!.open('', name);
    const form = this.document.createElement('form');
    Object.assign(form, {
      id: 'kaliviaForm',
      method: 'post',
      target: isApp ? '_blank' : tab ? name : '_self',
      action: this.secondNetworkUrl(),
      hidden: true,
    });
    const fields = { API_KEY: key, NUM_OMC: this.partners.network2.numOmc };
    for (const [name, value] of Object.entries(fields)) {
      const field = this.document.createElement('input');
      form.append(Object.assign(field, { type: 'hidden', name, value }));
    }
    this.document.body.append(form);
    form.submit();
    form.remove();
    // Another site could put a false login page into this tab. Any earlier, Safari would not find the new one by name.
    if (tab) tab.opener = null;
  }

  /** It comes with the services for glasses, and carries the member's token at the network. */
  private async getFirstNetworkLink(): Promise<ServiceResult<string>> {
    const { userRight } = this.rights();
    if (!userRight) return { success: false };
    const isOffered = userRight.success && userRight.data.hasTeleconsultation === 'O';
    const lang = this.language();
    const category = lang === 'fr' ? 'opf' : 'ope';
    const reply = await this.backOffice.get<Pick<ServiceCategoryRecord, 'reseauSante'> | null>(
      `/backoffice/api/categorie/type/${category}/langue/${lang}` +
        (isOffered ? '/hasTeleconsultation/true' : ''),
    );
    const link = reply.success && reply.data?.reseauSante?.lienGeolocalisation;
    return link ? { success: true, data: link } : { success: false, data: reply.data };
  }

  private secondNetworkUrl(): string {
    return `${this.partners.network2.site}/commons/cartographie/secured_kalixia`;
  }

  private thirdNetworkUrl(): string {
    const { site, accessToken } = this.partners.network3;
    return `${site}/partners?access_token=${accessToken}`;
  }

  private teleconsultation(): Speciality {
    return {
      category: this.getSpecialityName('DOMAINE_TELECONSULTATION'),
      name: this.label('teleconsultationWithDoctor'),
      slug: 'TELECONSULTATION',
      url: `${this.partners.network1.site}/pu/mysanteclair/teleconsultation`,
      position: 0,
    };
  }

  private getRecords(): Promise<ServiceResult<SpecialityRecord[]>> {
    return readAnswer(
      this.backOffice.get<(SpecialityRecord | null)[] | null>(
        `${geolocation}/speciality/${this.language()}/get`,
      ),
      withoutGaps,
    );
  }

  private appointments(records: readonly SpecialityRecord[]): Speciality[] {
    return records.map((record) =>
      speciality(
        record,
        this.label(record.popular ? 'isPopular' : 'other'),
        this.appointmentUrl(record),
      ),
    );
  }

  private appointmentUrl({ slug }: SpecialityRecord): string {
    return `${this.partners.booking}/${slug}`;
  }

  private language(): string {
    return this.translate.getCurrentLang() ?? 'fr';
  }

  private label(name: string): string {
    return this.translate.instant(`${labels}.${name}`);
  }
}

const speciality = (
  { name, slug, position }: SpecialityRecord,
  category: string,
  url: string,
): Speciality => ({ category, name, slug, url, position });
