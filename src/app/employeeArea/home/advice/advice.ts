/*
 * Settles the category once and gives it to both the heading and the list. The loop over a single
 * element tracks the category itself, so a new one replaces the list component instead of changing
 * its input.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { Page } from '@app/ui/page/page';
import { adviceTitle } from './advice-title';
import { ArticleList } from './article-list';

/** The articles of one category; "ActuSante" when the address names none. */
@Component({
  selector: 'quorvane-advice',
  imports: [ArticleList, Page],
  template: `
    <quorvane-page [heading]="heading()">
      <!-- Each category starts with a list of its own. -->
      @for (category of [category()]; track category) {
        <quorvane-article-list [category]="category" />
      }
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Advice {
  readonly categorySlug = input<string>();

  /**
   * Only a missing slug falls back; an empty one stays and gives an empty heading.
   */
  protected readonly category = computed(() => this.categorySlug() ?? 'ActuSante');
  protected readonly heading = computed(() => adviceTitle(this.category()));
}
