import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, firstValueFrom, map, tap } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UserService } from '@app/core/session/user-service';
import type { ServiceCategory, ServiceCategoryList } from '@app/records/store/service-category';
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
  private readonly http = inject(HttpClient);
  private readonly store = inject(Store);
  private readonly translate = inject(TranslateService);
  private readonly userService = inject(UserService);
  private readonly platform = inject(PlatformService);
  private readonly errors = inject(ErrorService);

  /** The categories in the current language; the store keeps them for the menus. */
  getList(): Observable<ServiceCategoryList> {
    const categories = this.userService.isBenefitsUser()
      ? this.getBenefitsCategories()
      : this.getCategories();
    return categories.pipe(
      map((data): ServiceCategoryList => ({ success: true, data })),
      tap((list) => this.store.dispatch(services.set(list))),
    );
  }

  /** An empty record for a slug that no category has, nothing after a failure, which is told here. */
  async getCategoryTypeBySlug(slug: string): Promise<Partial<ServiceCategory> | undefined> {
    const result = await toServiceResult(firstValueFrom(this.getList()));
    if (result.success) return result.data.data.findLast((entry) => entry.slug === slug) ?? {};
    this.errors.httpError(result.data);
    return undefined;
  }

  /** A category that is not published counts as a failure. */
  async getContentByCategoryType({
    id,
  }: Pick<ServiceCategory, 'id'>): Promise<ServiceResult<ServiceCategoryContent>> {
    const lang = this.translate.getCurrentLang() ?? 'fr';
    const { success, data } = await this.get<ServiceCategoryRecord>(
      `/backoffice/api/categorie/type/${pathSegment(id)}/langue/${lang}/`,
    );
    if (!success || !data?.active) return { success: false, data };
    const partnerCode = this.platform.isSandrel() ? 'SANDREL' : 'QUORVANE';
    return { success: true, data: readServiceContent(data, partnerCode) };
  }

  /** The same for the expatriate edition, where several records make one page. */
  async getContentByCategoryTypeForBenefits({
    id,
  }: Pick<ServiceCategory, 'id'>): Promise<ServiceResult<ServiceCategoryContent>> {
    const { success, data } = await this.get<(BenefitsServiceRecord | null)[]>(
      `/backoffice/api/categorie/qb/services/${pathSegment(id)}`,
    );
    const records = success && data ? data.filter((record) => !!record?.active) : [];
    if (records.length === 0) return { success: false, data };
    return { success: true, data: readBenefitsContent(records as BenefitsServiceRecord[]) };
  }

  /** Members without a partner network have none. A failed call rejects. */
  async getReseauSanteDescription(): Promise<ServiceResult<HealthNetworkDescription>> {
    const lang = this.translate.getCurrentLang() ?? this.translate.getBrowserLang();
    const data = await firstValueFrom(
      this.http.get<Record<'titre' | 'soustitre' | 'description' | 'urlLogo', string> | null>(
        `/backoffice/api/description/reseau/langue/${lang}`,
        apiOptions(),
      ),
    );
    if (!data) return { success: false, data };
    const { titre: title, soustitre: intro, description: content, urlLogo } = data;
    return { success: true, data: { title, intro, content, urlLogo } };
  }

  private getCategories(): Observable<ServiceCategory[]> {
    const lang = this.translate.getCurrentLang() ?? this.translate.getBrowserLang();
    return this.http.get<ServiceCategory[]>(`/assets/api_json/services/${lang}.json`);
  }

  private get<Answer>(path: string) {
    return toServiceResult(firstValueFrom(this.http.get<Answer | null>(path, apiOptions())));
  }

  private getBenefitsCategories(): Observable<ServiceCategory[]> {
    return this.http.get<string[]>('/backoffice/api/categorie/qb/assisteur', apiOptions()).pipe(
      map((codes) =>
        Object.entries(benefitsLabels)
          .filter(([code]) => codes.includes(code))
          .map(([code, label]) => ({
            id: code,
            name: this.translate.instant(label),
            slug: code,
            svg: `/assets/images/ico/mes_services/benefits/${code}.svg`,
          })),
      ),
    );
  }
}
