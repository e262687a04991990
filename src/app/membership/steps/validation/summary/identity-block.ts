/*
 * Shows the enrolling employee's own details in a summary card tied to step 2. The user and
 * settings go through `insuredSections` in a computed signal, whose result is handed to
 * `SummarySections` inside the card.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { insuredSections } from './insured-sections';
import { SummaryCard } from './summary-card';
import type { SummarySettings } from './summary-section';
import { SummarySections } from './summary-sections';

/** The enrolling employee. */
@Component({
  selector: 'quorvane-identity-block',
  imports: [SummaryCard, SummarySections],
  template: `
    <quorvane-summary-card
      [step]="2"
      [employeeId]="employeeId()"
      heading="membership.stepValidation.identity.civility.title"
    >
      <quorvane-summary-sections [sections]="sections()" />
    </quorvane-summary-card>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IdentityBlock {
  readonly user = input.required<MembershipUser>();
  /**
   * Passed on to the card, which needs it to build the address of its edit link.
   */
  readonly employeeId = input.required<string>();
  readonly settings = input.required<SummarySettings>();

  protected readonly sections = computed(() => insuredSections(this.user(), this.settings()));
}
