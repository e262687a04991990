import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, JSON_UTF8 } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { withoutGaps } from '@app/core/load/read-records';
import { PlatformService } from '@app/core/platform/platform-service';
import type { Article, SlideArticle } from './article';

const path = '/backoffice/api/infosante/article';

/** News about health and about the member's contract. */
@Injectable({ providedIn: 'root' })
export class AdviceService {
  private readonly backOffice = inject(BackOffice);
  private readonly translate = inject(TranslateService);
  private readonly platform = inject(PlatformService);

  /** Any category but "ActuSante" is the contract's. `offset` counts pages of `limit` articles, from 0. */
  getAllArticleByCategory(
    category: string,
    offset: number,
    limit: number,
  ): Promise<ServiceResult<Article[]>> {
    const type = category === 'ActuSante' ? category : 'InfoQuorvane';
    const lang = this.translate.getCurrentLang() ?? 'fr';
    return readAnswer(
      this.backOffice.get<(Article | null)[] | null>(
        `${path}/type/${type}/langue/${lang}/offset/${offset}/limit/${limit}`,
      ),
      withoutGaps,
    );
  }

  /** An answer that is no article counts as a failure. */
  async getArticle(id: number | string): Promise<ServiceResult<Article>> {
    const result = await this.backOffice.get<Article | null>(
      `${path}/id/${pathSegment(String(id))}`,
      { contentType: JSON_UTF8 },
    );
    if (!result.success) return result;
    const { data } = result;
    return data?.id ? { success: true, data } : { success: false, data };
  }

  /** Stands in for the health news where the insurer offers the teleconsultation. */
  getTeleconsultArticle(): [SlideArticle] {
    const text = (name: string): string =>
      this.translate.instant(`employeeArea.teleconsultation.${name}`, {
        brand: this.platform.getBrandName(),
      });
    return [
      {
        titre: text('title'),
        accroche: text('description'),
        urlImage: 'assets/images/service/teleconsultation-medicale.jpg',
        removeSubtitle: true,
        buttonText: text('button'),
      },
    ];
  }
}
