/*
 * Renders the French questions and answers; the input, links and picture paths its template can
 * use are inherited from FaqContent, so the class body is empty.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FaqAccordion } from './faq-accordion';
import { FaqAddress } from './faq-address';
import { FaqAnswer } from './faq-answer';
import { FaqContent } from './faq-content';

@Component({
  selector: 'quorvane-drh-faq-fr',
  imports: [FaqAccordion, FaqAddress, FaqAnswer, NgTemplateOutlet],
  templateUrl: './drh-faq-fr.html',
  styleUrl: './faq-content.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhFaqFr extends FaqContent {}
