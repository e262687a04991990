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
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { RichText } from '@app/ui/rich-text/rich-text';
import { AdviceService } from '../news/advice-service';
import { Story } from '../story/story';
import { adviceTitle } from './advice-title';

/** One article, in the member's language if it was published in it. */
@Component({
  selector: 'quorvane-advice-single',
  imports: [ListState, Page, RichText, RouterLink, Story, TranslatePipe],
  templateUrl: './advice-single.html',
  styleUrl: './advice-single.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AdviceSingle {
  readonly categorySlug = input.required<string>();
  /** The article's number. */
  readonly slug = input.required<string>();

  private readonly service = inject(AdviceService);
  private readonly router = inject(Router);
  private readonly destroyRef = inject(DestroyRef);
  private readonly openedIn = inject(TranslateService).getCurrentLang();
  /** The article that stands in for another one. It moves on to none, or two could take turns for ever. */
  private counterpart = '';

  protected readonly load = screenLoad(this.slug, async (slug) => ({
    success: true,
    data: { slug, article: await this.read(slug) },
  }));
  /** Empty while another article is on its way. */
  protected readonly article = computed(() => {
    const answer = this.load.answer();
    return answer?.slug === this.slug() ? answer.article : undefined;
  });
  protected readonly heading = computed(() => adviceTitle(this.categorySlug()));

  /** Without an article to show, the page gives way to the one that has something. */
  private async read(slug: string) {
    const { success, data } = await this.service.getArticle(slug);
    // Whoever has gone elsewhere meanwhile stays there.
    if (slug !== this.slug() || this.destroyRef.destroyed) return undefined;
    if (!success) return this.replaceBy();
    const { langueId, otherLangueId } = data;
    if (langueId === this.openedIn || !otherLangueId || slug === this.counterpart) return data;
    this.counterpart = String(otherLangueId);
    return this.replaceBy(this.counterpart);
  }

  private async replaceBy(...article: string[]): Promise<undefined> {
    const page = ['/mon-espace/nos-conseils', this.categorySlug(), ...article];
    await this.router.navigate(page, { replaceUrl: true });
  }
}
