import { HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  input,
} from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { ErrorService } from '@app/core/popup/error-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { RichText } from '@app/ui/rich-text/rich-text';
import { AdviceService } from '../news/advice-service';
import type { Article } from '../news/article';
import { Story } from '../story/story';
import { adviceTitle } from './advice-title';

/** One article, in the member's language if it was published in it. */
@Component({
  selector: 'quorvane-advice-single',
  imports: [ListState, Page, RichText, RouterLink, Story, TranslatePipe],
  templateUrl: './advice-single.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AdviceSingle {
  readonly categorySlug = input.required<string>();
  /** The article's number. */
  readonly slug = input.required<string>();

  private readonly service = inject(AdviceService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  private readonly openedIn = inject(TranslateService).getCurrentLang();
  /** The article that stands in for another one. It moves on to none, or two could take turns for ever. */
  private counterpart = '';

  protected readonly load = screenLoad(
    this.slug,
    async (slug) => {
      const result = await this.service.getArticle(slug);
      const isUnknown = !(result.data instanceof HttpErrorResponse) || result.data.status === 404;
      if (!result.success && !isUnknown) return result;
      const data = await this.choose(slug, result.success ? result.data : undefined);
      return { success: true, data };
    },
    { fresh: true },
  );
  protected readonly heading = computed(() => adviceTitle(this.categorySlug()));

  /** Without an article to show, the page gives way to the one that has something. */
  private async choose(slug: string, article?: Article): Promise<Article | undefined> {
    // Whoever has gone elsewhere meanwhile stays there.
    if (slug !== this.slug() || this.destroyRef.destroyed) return undefined;
    if (!article) {
      await this.replaceBy();
      this.errors.httpError(undefined, 'responseInterceptor.TypeErreurClient.NOT_FOUND.title');
      return undefined;
    }
    const { langueId, otherLangueId } = article;
    if (langueId === this.openedIn || !otherLangueId || slug === this.counterpart) return article;
    this.counterpart = String(otherLangueId);
    return this.replaceBy(this.counterpart);
  }

  private async replaceBy(...article: string[]): Promise<undefined> {
    const page = ['/mon-espace/nos-conseils', this.categorySlug(), ...article];
    await this.router.navigate(page, { replaceUrl: true });
  }
}
