/*
 * Sorts the answers placed inside it into the sections of faqSections. The sections are computed
 * from the language, the contacts and the answers, while the chosen id lives in a signal of its
 * own, so choosing a topic does not rebuild them.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  contentChildren,
  inject,
  input,
  signal,
} from '@angular/core';
import { DocumentTile } from '@app/ui/document-tile/document-tile';
import { bringIntoView } from '@app/ui/page/bring-into-view';
import { Question } from '@app/ui/question/question';
import { FaqAnswer } from './faq-answer';
import type { HrFaqContacts } from './faq-contacts';
import { faqSections, shownQuestions } from './faq-sections';

/** Draws the answers it contains: all sections at first, then the one whose topic was chosen. */
@Component({
  selector: 'quorvane-faq-accordion',
  imports: [DocumentTile, NgTemplateOutlet, Question],
  templateUrl: './faq-accordion.html',
  styleUrl: './faq-accordion.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FaqAccordion {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly answers = contentChildren(FaqAnswer);

  readonly heading = input.required<string>();
  readonly lang = input.required<'fr' | 'en'>();
  readonly contacts = input.required<HrFaqContacts>();

  /**
   * Empty while no topic is chosen.
   */
  protected readonly activeSection = signal('');
  protected readonly sections = computed(() =>
    faqSections.map((section) => {
      // The numbers act as a filter: the answers keep their order in the template, whatever the
      // order of the numbers.
      const numbers = shownQuestions(section, this.contacts());
      return {
        id: section.id,
        topic: section.topic[this.lang()],
        icon: section.icon,
        isOffered: section.offered?.(this.contacts()) ?? true,
        choose: async () => this.idAndScrollTo(section.id),
        answers: this.answers().filter((answer) => numbers.includes(answer.quorvaneFaqAnswer())),
      };
    }),
  );

  private idAndScrollTo(id: string): void {
    this.activeSection.set(id);
    // Has to wait for the rendering, because a section that is still hidden can take no focus. The
    // option preventScroll leaves the movement to bringIntoView.
    const show = () => {
      const section = this.host.querySelector<HTMLElement>(`#${id}`);
      section?.focus({ preventScroll: true });
      bringIntoView(section);
    };
    // The injector is passed along because a click handler runs outside an injection context.
    afterNextRender(show, { injector: this.injector });
  }
}
