import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, type Observable, catchError, map, merge, scan, startWith, switchMap } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { PlatformService } from '@app/core/platform/platform-service';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import {
  type ImageAddresses,
  type ImageReference,
  type ServicePlus,
  type ServicePlusPage,
  type ServicePlusRecord,
  imagesOf,
  withImages,
} from './service-plus';

const path = '/backoffice/api/services';

/**
 * The "Services +" articles for HR managers. Every operation hands out its articles at once, and again
 * each time that the address of a picture has come; a failed call ends it with the failure.
 */
@Injectable({ providedIn: 'root' })
export class ServicePlusService {
  private readonly http = inject(HttpClient);
  private readonly translate = inject(TranslateService);
  private readonly storage = inject(LocalStorageService);
  private readonly platform = inject(PlatformService);
  private readonly user = inject(UserService);

  /** The articles to show first. */
  getDrhServicesPlusTop(): Observable<ServicePlus[]> {
    const query = this.query(this.platform.isBenefitsUrl());
    return this.get<ServicePlusRecord[] | null>(`${path}/highlighted?${query}`).pipe(
      switchMap((articles) => this.resolveImages(articles ?? [])),
    );
  }

  /** `offset` counts pages of `limit` articles, from 0. */
  getDrhServicePlusList(offset: number, limit: number): Observable<ServicePlusPage> {
    const isBenefits = this.platform.isDrhPlatform()
      ? this.user.isBenefitsHierarchy()
      : this.user.isBenefitsUser();
    return this.get<ServicePlusPage<ServicePlusRecord>>(
      `${path}/offset/${offset}/limit/${limit}?${this.query(isBenefits)}`,
    ).pipe(
      switchMap(({ content, last }) =>
        this.resolveImages(content).pipe(map((articles) => ({ content: articles, last }))),
      ),
    );
  }

  getDrhServicesPlusSingle(id: string): Observable<ServicePlus> {
    return this.get<ServicePlusRecord>(`${path}/${pathSegment(id)}`).pipe(
      switchMap((article) => this.resolveImages([article])),
      map(([article]) => article),
    );
  }

  private resolveImages(articles: ServicePlusRecord[]): Observable<ServicePlus[]> {
    const ids = new Set(articles.flatMap(imagesOf).map(({ id }) => id));
    return merge(...[...ids].map((id) => this.getAddress(id))).pipe(
      scan(
        (addresses: ImageAddresses, { id, resourcePath }) =>
          new Map(addresses).set(String(id), resourcePath),
        new Map(),
      ),
      startWith(new Map<string, string>()),
      map((addresses) => articles.map((article) => withImages(article, addresses))),
    );
  }

  /** A picture that cannot be had is left out. */
  private getAddress(id: ImageReference['id']) {
    return this.http
      .get<ImageReference & { resourcePath: string }>(
        `/backoffice/api/amazonS3/file/${id}`,
        apiOptions({ quiet: true }),
      )
      .pipe(catchError(() => EMPTY));
  }

  private get<Answer>(address: string): Observable<Answer> {
    return this.http.get<Answer>(address, apiOptions());
  }

  /** Part of the path, since calls send no parameters of their own. */
  private query(isBenefits: boolean): string {
    return new URLSearchParams({
      languageId: this.translate.getCurrentLang() ?? '',
      hierarchyId: this.storage.getData('idMeq'),
      brandId: this.platform.isSandrel() ? 'Sd' : 'Qa',
      isBenefits: String(isBenefits),
    }).toString();
  }
}
