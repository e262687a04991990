/*
 * Feeds a carousel either with articles loaded for the category or with the teleconsultation
 * article, depending on one input. Both sources end in the same articles signal, which also
 * decides whether the card is hidden: an empty list hides it, while undefined, during loading,
 * leaves it visible.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { Carousel } from '@app/ui/carousel/carousel';
import { Slide } from '@app/ui/carousel/slide';
import { ListState } from '@app/ui/list-state/list-state';
import { AdviceService } from '../news/advice-service';
import type { ArticleType, SlideArticle } from '../news/article';

/**
 * Keyed by the article types, since the component looks its texts up by category; a new type needs
 * an entry here.
 */
const texts = {
  InfoQuorvane: {
    subtitle: 'employeeArea.dashboard.expense.myContract',
    button: 'employeeArea.decompte.btn.seeMore',
  },
  ActuSante: {
    subtitle: 'employeeArea.dashboard.expense.healthcareNewsAndOffers',
    button: 'employeeArea.dashboard.readpost',
  },
};

/** The newest articles of a category, one at a time. Leaves the page when there are none. */
@Component({
  selector: 'quorvane-slide-actu',
  imports: [Carousel, ListState, NgTemplateOutlet, RouterLink, Slide, TranslatePipe],
  templateUrl: './slide-actu.html',
  styleUrl: './slide-actu.scss',
  host: { class: 'card', '[hidden]': 'articles()?.length === 0' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SlideActu {
  readonly category = input.required<ArticleType>();
  /** The insurer's teleconsultation then stands in for the articles. */
  readonly insuranceIsPromotingTeleconsult = input(false);

  private readonly advice = inject(AdviceService);
  private readonly platform = inject(PlatformService);
  private readonly language = inject(TranslateService).currentLang;
  private readonly teleconsultation = inject(SETTINGS).partners.teleconsultation;

  /**
   * No question is asked while the teleconsultation stands in. The language is part of the
   * question although the request doesn't take it, so that a change of language asks again.
   */
  protected readonly load = screenLoad(
    () =>
      this.insuranceIsPromotingTeleconsult()
        ? undefined
        : { category: this.category(), language: this.language() },
    ({ category }) => this.advice.getAllArticleByCategory(category, 0, 3),
    { spinner: false, quiet: true },
  );
  /** Undefined while they load. */
  protected readonly articles = computed<SlideArticle[] | undefined>(() => {
    if (this.insuranceIsPromotingTeleconsult()) {
      // Read for its effect alone: it makes this computed depend on the language, so the article
      // is built again when that changes.
      this.language();
      return this.advice.getTeleconsultArticle();
    }
    // A failure counts as no articles, which hides the card instead of showing an error.
    return this.load.state() === 'failed' ? [] : this.load.answer();
  });
  protected readonly texts = computed(() => texts[this.category()]);

  protected openTeleconsultation(): void {
    this.platform.openUrlInExternalBrowser(this.teleconsultation, true);
  }
}
