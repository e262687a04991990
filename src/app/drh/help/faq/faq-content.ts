import { Directive, computed, inject, input } from '@angular/core';
import { SETTINGS } from '@app/core/configuration/settings';
import type { HrFaqContacts } from './faq-contacts';

/** What the answers of both languages stand on. */
@Directive()
export abstract class FaqContent {
  private readonly settings = inject(SETTINGS);

  readonly contextChild = input.required<HrFaqContacts>();

  protected readonly links = this.settings.hrFaq;
  protected readonly benefitsEmail = this.settings.benefitsEntity.email;
  /** The two steps of the monthly declaration, with French words in both languages. */
  protected readonly dsnPictures = computed(() => {
    const brand = this.contextChild().isSandrel ? '_sandrel' : '';
    const folder = 'assets/images/faq';
    return {
      setup: `${folder}/faq_img1${brand}_fr.jpg`,
      month: `${folder}/faq_img2${brand}_fr.png`,
    };
  });
}
