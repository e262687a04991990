import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, map, tap } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { UserService } from '@app/core/session/user-service';
import type { ServiceCategory, ServiceCategoryList } from '@app/core/store/service-category';
import { services } from '@app/core/store/slices';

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

  private getCategories(): Observable<ServiceCategory[]> {
    const lang = this.translate.getCurrentLang() ?? this.translate.getBrowserLang();
    return this.http.get<ServiceCategory[]>(`/assets/api_json/services/${lang}.json`);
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
