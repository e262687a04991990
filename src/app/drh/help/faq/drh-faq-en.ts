/*
 * Renders the English questions and answers for HR managers from its template.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FaqAccordion } from './faq-accordion';
import { FaqAddress } from './faq-address';
import { FaqAnswer } from './faq-answer';
import type { HrFaqContacts } from './faq-contacts';
import { FaqDocument } from './faq-document';

@Component({
  selector: 'quorvane-drh-faq-en',
  imports: [FaqAccordion, FaqAddress, FaqAnswer, FaqDocument, NgTemplateOutlet],
  templateUrl: './drh-faq-en.html',
  styleUrl: './faq-content.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhFaqEn {
  /**
   * Declared here because this class, unlike the French one, does not extend FaqContent. Both need
   * the same input name, as DrhFaq binds it.
   */
  readonly contextChild = input.required<HrFaqContacts>();
}
