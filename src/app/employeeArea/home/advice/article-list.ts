/*
 * Lists the articles of one category page by page and shapes them into cards. The category and
 * language signals form the key of the list, the service fetches each page, and the cards are
 * recomputed from the items of the answer.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { ListState } from '@app/ui/list-state/list-state';
import { longList } from '../long-list/long-list';
import { MoreButton } from '../long-list/more-button';
import { AdviceService } from '../news/advice-service';
import { StoryCards } from '../story/story-cards';

@Component({
  selector: 'quorvane-article-list',
  imports: [ListState, MoreButton, StoryCards],
  template: `
    <quorvane-list-state
      [load]="articles"
      [count]="cards().length"
      empty="employeeArea.advice.noResult"
    />
    <quorvane-story-cards [cards]="cards()" />
    <quorvane-more-button [pages]="articles.answer()" label="employeeArea.refund.btn.seeMore" />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ArticleList {
  readonly category = input.required<string>();

  private readonly service = inject(AdviceService);
  private readonly language = inject(TranslateService).currentLang;
  private readonly pageSize = inject(PlatformService).isAppMobile() ? 3 : 6;

  /**
   * The fetch makes no use of the language. It is read here so that the key differs once the
   * language changes.
   */
  protected readonly articles = longList(
    () => ({ category: this.category(), language: this.language() }),
    ({ category }, page) => this.service.getAllArticleByCategory(category, page, this.pageSize),
  );
  /**
   * Without an answer there are no cards and the count is 0. Article 7 of "ActuSante" links to
   * /mon-espace/nos-conseils/ActuSante/7.
   */
  protected readonly cards = computed(() =>
    (this.articles.answer()?.items() ?? []).map(({ id, name, urlImage, titre, accroche }) => ({
      id,
      route: ['/mon-espace/nos-conseils', this.category(), id],
      picture: urlImage,
      pictureName: name,
      title: titre,
      teaser: accroche,
    })),
  );
}
