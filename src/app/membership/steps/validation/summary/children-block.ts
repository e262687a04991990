/*
 * Shows one child of the enrolment in a folding block that starts open, headed by the relation and
 * given the first name. The inputs feed a computed signal that calls `childSections`, and the
 * resulting sections go to `SummarySections` for display.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { MembershipChild } from '@app/records/enrolment/membership-user';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { readerWords } from '../../../step/reader-words';
import { type Parents, childSections, relation } from './beneficiary-sections';
import type { SummarySettings } from './summary-section';
import { SummarySections } from './summary-sections';

@Component({
  selector: 'quorvane-children-block',
  imports: [FoldingBlock, SummarySections],
  template: `
    <quorvane-folding-block
      [heading]="words(relation(beneficiary()))"
      [person]="beneficiary().civility.firstname"
      [open]="true"
    >
      <quorvane-summary-sections [sections]="sections()" />
    </quorvane-folding-block>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChildrenBlock {
  readonly beneficiary = input.required<MembershipChild>();
  readonly parents = input.required<Parents>();
  readonly settings = input.required<SummarySettings>();

  /**
   * A template reaches members of its class but not imported functions, so the function is held in
   * a field.
   */
  protected readonly relation = relation;
  protected readonly words = readerWords();
  protected readonly sections = computed(() =>
    childSections(this.beneficiary(), this.parents(), this.settings()),
  );
}
