/*
 * Shows the highlights in one load and the full list of articles in another, both asked anew for
 * each language. The list grows page by page: the first page starts it and `viewMore` adds the
 * next one. Answers are signals inside signals, so pictures that arrive late show up without
 * another load.
 */
import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { Carousel } from '@app/ui/carousel/carousel';
import { Slide } from '@app/ui/carousel/slide';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { RichText } from '@app/ui/rich-text/rich-text';
import { CategoryLabel } from './category-label';
import { ServicePlusService } from './service-plus-service';

const perPage = 4;

/** What the broker offers and tells the company's HR managers: the highlights, then all articles. */
@Component({
  selector: 'quorvane-rh-services',
  imports: [Carousel, CategoryLabel, ListState, Page, RichText, RouterLink, Slide, TranslatePipe],
  templateUrl: './rh-services.html',
  styleUrl: './rh-services.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhServices {
  private readonly service = inject(ServicePlusService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly language = inject(TranslateService).currentLang;

  protected readonly highlights = screenLoad(
    this.language,
    () => this.service.getDrhServicesPlusTop(),
    { spinner: false },
  );
  /**
   * The first call reads the load, the second the signal it brought, which changes as pictures
   * arrive.
   */
  protected readonly owlItems = computed(() => this.highlights.answer()?.() ?? []);

  protected readonly firstPage = screenLoad(this.language, () => this.getPage(0));
  /**
   * Writable, so that `viewMore` can add pages, yet it starts over whenever the first page
   * changes.
   */
  private readonly pages = linkedSignal(() => {
    const first = this.firstPage.answer();
    return first ? [first] : [];
  });
  protected readonly servicesPlusList = computed(() =>
    this.pages().flatMap((page) => page().content),
  );
  /**
   * Only an explicit `false` on the newest page offers more; with no page yet the value is
   * undefined and nothing is offered.
   */
  protected readonly hasMore = computed(() => this.pages().at(-1)?.().last === false);
  /**
   * Keeps a second click from asking for the same page twice.
   */
  private isReading = false;

  protected async viewMore(): Promise<void> {
    if (this.isReading) return;
    this.isReading = true;
    const shown = this.pages();
    // Pages count from 0, so the number shown is the next offset: with pages 0 and 1 on screen, 2
    // is asked for.
    const result = await this.loader.withLoader(() => this.getPage(shown.length));
    this.isReading = false;
    // Another language has brought a list of its own meanwhile.
    if (this.pages() !== shown) return;
    // After a failure the list stays as it was, so the next click asks for the same page.
    if (this.errors.isDone(result)) this.pages.set([...shown, result.data]);
  }

  private getPage(offset: number) {
    return this.service.getDrhServicePlusList(offset, perPage);
  }
}
