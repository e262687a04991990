import { HttpClient } from '@angular/common/http';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, firstValueFrom, map } from 'rxjs';
import { SETTINGS } from '@app/core/configuration/settings';
import { apiOptions } from '@app/core/http/api-options';
import { withoutGaps } from '@app/core/load/read-records';
import { PlatformService } from '@app/core/platform/platform-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { selectUserRight } from '@app/records/store/slices';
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
 * and on a site for appointments. An operation that cannot build its addresses rejects.
 */
@Injectable({ providedIn: 'root' })
export class GeoLocationService {
  private readonly http = inject(HttpClient);
  private readonly store = inject(Store);
  private readonly storage = inject(LocalStorageService);
  private readonly translate = inject(TranslateService);
  private readonly partners = inject(SETTINGS).partners;
  private readonly platform = inject(PlatformService);
  private readonly document = inject(DOCUMENT);

  async getSpecialityList(partnerId: string | number): Promise<SpecialityLists> {
    const partner = Number(partnerId);
    if (partner === 3) return this.getSpecialityLinkItelis();

    const records = await this.getRecords();
    if (!partner) return { doctolibList: this.appointments(records) };

    const link = await this.loadLink(partner);
    if (!link) throw new Error('The partner network has no address.');
    const { specialityList, doctolibList } = this.formatSpecialityList(records, link, partner);
    if (partner === 1 && hasTeleconsultation(link)) {
      specialityList.unshift(this.teleconsultation());
    }
    return { specialityList, doctolibList, geolocAppMobileUrl: link };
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
  async getSpecialityLinkItelis(): Promise<SpecialityLists> {
    const { platform, accessToken, webDomain } = this.partners.network3;
    const codes = await firstValueFrom(
      this.http.get<string[]>(`${platform}/api-content/v1/networks/codes`, {
        params: { token: accessToken, origin: webDomain },
      }),
    );
    const search = (code: string) =>
      `${platform}/recherche_praticien/redirection_recherche?` +
      new URLSearchParams({ origin: webDomain, reseau: code });
    return {
      doctolibList: this.appointments(await this.getRecords()),
      specialityList: codes.map((code) => ({
        category: this.label('isPopular'),
        name: code,
        slug: code,
        url: search(code),
        firstUrl: this.thirdNetworkUrl(),
      })),
    };
  }

  /** The network's entry address, kept in the browser as well; null when it cannot be had. */
  getSpecialityLink(partnerId: string | number): Promise<string | null> {
    return this.loadLink(partnerId).catch(() => null);
  }

  async getUrlRedirection(partnerId: string | number): Promise<string | null> {
    switch (Number(partnerId)) {
      case 1:
        return this.getFirstNetworkLink();
      case 2:
        return this.secondNetworkUrl();
      case 3:
        return this.thirdNetworkUrl();
      default:
        return null;
    }
  }

  /** Key to the second network's map, a new one for each subscriber. */
  getKaliviaApiKey(): Observable<string> {
    return this.http.get<string>(`${geolocation}/kalivia/key`, apiOptions());
  }

  /** `access` is an address of the network, or the key to the second one's map. */
  openNetwork(partnerId: string | undefined, access: string | null | undefined): void {
    if (partnerId === '2') this.openNetworkMap(access);
    else if (access) this.platform.openUrlInExternalBrowser(access, true);
  }

  /** Opens the second network's map in a new tab; it takes its key from a form, not from an address. */
  openNetworkMap(key: string | null | undefined): void {
    if (!key) return;
    const form = this.document.createElement('form');
    Object.assign(form, {
      id: 'kaliviaForm',
      method: 'post',
      target: '_blank',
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
  }

  /** It comes with the services for glasses, and carries the member's token at the network. */
  private async getFirstNetworkLink(): Promise<string> {
    const { userRight } = await firstValueFrom(this.store.select(selectUserRight));
    if (!userRight) throw new Error("The member's rights are not known.");
    const isOffered = userRight.success && userRight.data.hasTeleconsultation === 'O';
    const lang = this.language();
    const category = lang === 'fr' ? 'opf' : 'ope';
    const { reseauSante } = await firstValueFrom(
      this.http.get<{ reseauSante: { lienGeolocalisation: string } }>(
        `/backoffice/api/categorie/type/${category}/langue/${lang}` +
          (isOffered ? '/hasTeleconsultation/true' : ''),
        apiOptions(),
      ),
    );
    return reseauSante.lienGeolocalisation;
  }

  private async loadLink(partnerId: string | number): Promise<string | null> {
    const link = await this.getUrlRedirection(partnerId);
    this.storage.saveData('urlRedirection', link);
    return link;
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

  private getRecords(): Promise<SpecialityRecord[]> {
    const request = this.http.get<(SpecialityRecord | null)[] | null>(
      `${geolocation}/speciality/${this.language()}/get`,
      apiOptions(),
    );
    return firstValueFrom(request.pipe(map(withoutGaps)));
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
