import { Directive, TemplateRef, inject, input } from '@angular/core';

/**
 * A question and its answer in one language. The number tells its place and who sees it, in `faqSections`.
 *
 *     <ng-template [quorvaneFaqAnswer]="4" question="...">...</ng-template>
 */
@Directive({ selector: 'ng-template[quorvaneFaqAnswer]' })
export class FaqAnswer {
  readonly quorvaneFaqAnswer = input.required<number>();
  readonly question = input.required<string>();
  readonly template = inject<TemplateRef<unknown>>(TemplateRef);
}
