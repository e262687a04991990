import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, JSON_UTF8 } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { withoutGaps } from '@app/core/load/read-records';
import { PlatformService } from '@app/core/platform/platform-service';
import type { MemberUser } from '@app/records/member/member-user';
import type { ServiceCategory } from '@app/records/store/service-category';
import { services } from '@app/records/store/slices';
import {
  type ServiceCategoryContent,
  readBenefitsContent,
  readServiceContent,
} from './service-category-content';
import type { BenefitsServiceRecord, ServiceCategoryRecord } from './service-category-record';

/** The member's partner health network, in its own words. */
export interface HealthNetworkDescription {
  title: string;
  intro: string;
  /** HTML */
  content: string;
  urlLogo?: string;
}

/** Label and order of the expatriate edition's categories, by the back office's codes. */
const benefitsLabels: Record<string, string> = {
  assistor: 'employeeArea.benefits.service.assistor',
  expatriation: 'employeeArea.benefits.service.departure_and_expatriation',
  medical: 'employeeArea.benefits.service.medical_charge',
  hospitalisation: 'employeeArea.benefits.service.hospitalization',
  evacuation: 'employeeArea.benefits.service.evacuation_and_repatriation',
  psychological: 'employeeArea.benefits.service.psychological_support',
};

/** The services that members are offered beside their cover. */
@Injectable({ providedIn: 'root' })
export class ServiceService {
  private readonly backOffice = inject(BackOffice);
  private readonly store = inject(Store);
  private readonly translate = inject(TranslateService);
  private readonly platform = inject(PlatformService);

  /** The categories in the current language; the store keeps them for the menus. */
  async getList(): Promise<ServiceResult<ServiceCategory[]>> {
    const lang = this.language();
    const list = await (this.platform.isBenefits()
      ? this.getBenefitsCategories()
      : this.backOffice.get<ServiceCategory[]>(`/assets/api_json/services/${lang}.json`));
    // A list in the language before comes too late.
    if (list.success && lang === this.language()) this.store.dispatch(services.set(list));
    return list;
  }

  /** An empty record for a slug that no category has. */
  getCategoryTypeBySlug(slug: string): Promise<ServiceResult<Partial<ServiceCategory>>> {
    return readAnswer(
      this.getList(),
      (list): Partial<ServiceCategory> => list.findLast((entry) => entry.slug === slug) ?? {},
    );
  }

  /** Nothing for a category that is not published. */
  getContentByCategoryType({
    id,
  }: Pick<ServiceCategory, 'id'>): Promise<ServiceResult<ServiceCategoryContent | undefined>> {
    const lang = this.translate.getCurrentLang() ?? 'fr';
    const partnerCode = this.platform.isSandrel() ? 'SANDREL' : 'QUORVANE';
    return readAnswer(
      this.backOffice.get<ServiceCategoryRecord | null>(
        `/backoffice/api/categorie/type/${pathSegment(id)}/langue/${lang}/`,
      ),
      (record) => (record?.active ? readServiceContent(record, partnerCode) : undefined),
    );
  }

  /** The same for the expatriate edition, where several records make one page. */
  getContentByCategoryTypeForBenefits({
    id,
  }: Pick<ServiceCategory, 'id'>): Promise<ServiceResult<ServiceCategoryContent | undefined>> {
    return readAnswer(
      this.backOffice.get<(BenefitsServiceRecord | null)[] | null>(
        `/backoffice/api/categorie/qb/services/${pathSegment(id)}`,
      ),
      (records) => {
        const published = withoutGaps(records).filter(({ active }) => active);
        return published.length ? readBenefitsContent(published) : undefined;
      },
    );
  }

  /** Members without a partner network have none. */
  async getReseauSanteDescription(): Promise<ServiceResult<HealthNetworkDescription>> {
    const reply = await this.backOffice.get<Record<
      'titre' | 'soustitre' | 'description' | 'urlLogo',
      string
    > | null>(`/backoffice/api/description/reseau/langue/${this.language()}`);
    if (!reply.success || !reply.data) return { success: false, data: reply.data };
    const { titre: title, soustitre: intro, description: content, urlLogo } = reply.data;
    return { success: true, data: { title, intro, content, urlLogo } };
  }

  /** Lets the member into the teleconsultation. */
  getTokenForLinkTeleConsult({ civility }: Partial<MemberUser>) {
    const { firstname: firstName = '', lastname: lastName = '' } = civility ?? {};
    return this.backOffice.post(
      '/backoffice/api/teleconsultation',
      { firstName, lastName },
      { contentType: JSON_UTF8 },
    );
  }

  /** What a level of a company's structure is offered. */
  getServiceContent(hierarchyId: string, nodeId: string) {
    return this.backOffice.get(
      `/backoffice/api/categorie/hierarchieId/${pathSegment(hierarchyId)}/noeudId/${pathSegment(nodeId)}`,
    );
  }

  /** The partner network that the categories name. */
  getPartnerId(records: Pick<ServiceCategoryRecord, 'reseauSante'>[]): string | undefined {
    return records.find(({ reseauSante }) => reseauSante?.id)?.reseauSante?.id;
  }

  private getBenefitsCategories() {
    return readAnswer(
      this.backOffice.get<string[]>('/backoffice/api/categorie/qb/assisteur'),
      (codes) =>
        Object.entries(benefitsLabels)
          .filter(([code]) => codes.includes(code))
          .map(([code, label]): ServiceCategory => ({
            id: code,
            name: this.translate.instant(label),
            slug: code,
            svg: `/assets/images/ico/mes_services/benefits/${code}.svg`,
          })),
    );
  }

  private language(): string | undefined {
    return this.translate.getCurrentLang() ?? this.translate.getBrowserLang();
  }
}
