/*
 * Asks the back office for articles and hands each answer out as a signal. All three readings go
 * through `resolveImages`, which returns at once with empty addresses and fills them in as the
 * picture requests finish. The shared query adds the language, company, brand and edition, taken
 * at the moment of the call. A change of language therefore reaches the articles only through a
 * new call.
 */
import { Injectable, type Signal, computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { withoutGaps } from '@app/core/load/read-records';
import { PlatformService } from '@app/core/platform/platform-service';
import { UserService } from '@app/core/session/user-service';
import { CompanyRecord } from '@app/core/session/company-record';
import {
  type ImageAddresses,
  type ServicePlus,
  type ServicePlusPage,
  type ServicePlusRecord,
  imagesOf,
  withImages,
} from './service-plus';

const path = '/backoffice/api/services';

/**
 * The "Services +" articles for HR managers. They come as signals: the texts are there at once, and each
 * picture as soon as its address has come.
 */
@Injectable({ providedIn: 'root' })
export class ServicePlusService {
  private readonly backOffice = inject(BackOffice);
  private readonly translate = inject(TranslateService);
  private readonly company = inject(CompanyRecord);
  private readonly platform = inject(PlatformService);
  private readonly user = inject(UserService);

  /** The articles to show first. */
  getDrhServicesPlusTop(): Promise<ServiceResult<Signal<ServicePlus[]>>> {
    return readAnswer(
      this.backOffice.get<ServicePlusRecord[] | null>(`${path}/highlighted`, {
        query: this.query(this.platform.isBenefitsUrl()),
      }),
      (articles) => this.resolveImages(withoutGaps(articles)),
    );
  }

  /** `offset` counts pages of `limit` articles, from 0. */
  getDrhServicePlusList(
    offset: number,
    limit: number,
  ): Promise<ServiceResult<Signal<ServicePlusPage>>> {
    // On the HR platform the user's company decides on the edition, elsewhere the platform itself.
    const isBenefits = this.platform.isDrhPlatform()
      ? this.user.isBenefitsHierarchy()
      : this.platform.isBenefits();
    return readAnswer(
      this.backOffice.get<ServicePlusPage<ServicePlusRecord>>(
        `${path}/offset/${offset}/limit/${limit}`,
        { query: this.query(isBenefits) },
      ),
      ({ content, last }) => {
        const articles = this.resolveImages(withoutGaps(content));
        // `last` is fixed by the answer, while the content follows the pictures.
        return computed(() => ({ content: articles(), last }));
      },
    );
  }

  getDrhServicesPlusSingle(id: string): Promise<ServiceResult<Signal<ServicePlus>>> {
    return readAnswer(
      this.backOffice.get<ServicePlusRecord>(`${path}/${pathSegment(id)}`),
      (record) => {
        // Wrapped in a list of one to share the picture handling, and unwrapped again below.
        const articles = this.resolveImages([record]);
        return computed(() => articles()[0]);
      },
    );
  }

  /** A picture that cannot be had is left out. */
  private resolveImages(articles: ServicePlusRecord[]): Signal<ServicePlus[]> {
    // Each call has a map of its own, so addresses are not shared between answers.
    const addresses = signal<ImageAddresses>(new Map());
    // The set asks once for a picture that several articles or links use.
    const ids = new Set(articles.flatMap(imagesOf).map(({ id }) => id));
    // `forEach` does not wait for the async callbacks: the requests run side by side and the
    // signal is returned before any of them ends.
    ids.forEach(async (id) => {
      const { success, data } = await this.backOffice.get<{ resourcePath: string } | null>(
        `/backoffice/api/amazonS3/file/${id}`,
      );
      // Without an entry in the map, `withImages` leaves the address empty.
      if (!success || !data) return;
      // A new map is needed because a signal compares by identity and would not notice a change
      // inside the old one. The key is text because `withImages` looks it up as text, so 3 is
      // stored as '3'.
      addresses.update((known) => new Map(known).set(String(id), data.resourcePath));
    });
    return computed(() => articles.map((article) => withImages(article, addresses())));
  }

  private query(isBenefits: boolean) {
    return {
      languageId: this.translate.getCurrentLang() ?? '',
      hierarchyId: this.company.read('idMeq'),
      brandId: this.platform.isSandrel() ? 'Sd' : 'Qa',
      isBenefits,
    };
  }
}
