/*
 * Shows the enrolled partner in a folding block that starts open, headed by the relation and given
 * the first name. A computed signal calls `partnerSections` with the inputs and hands the result
 * to `SummarySections`, so a change of input rebuilds the sections.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { MembershipPartner, MembershipUser } from '@app/records/enrolment/membership-user';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { readerWords } from '../../../step/reader-words';
import { partnerSections, relation } from './beneficiary-sections';
import type { SummarySettings } from './summary-section';
import { SummarySections } from './summary-sections';

@Component({
  selector: 'quorvane-partner-block',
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
export class PartnerBlock {
  readonly beneficiary = input.required<MembershipPartner>();
  /**
   * Needed for comparison: the partner's address is shown where it differs from this user's.
   */
  readonly user = input.required<MembershipUser>();
  readonly settings = input.required<SummarySettings>();

  protected readonly relation = relation;
  protected readonly words = readerWords();
  protected readonly sections = computed(() =>
    partnerSections(this.beneficiary(), this.user(), this.settings()),
  );
}
