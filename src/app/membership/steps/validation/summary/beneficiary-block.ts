/*
 * Lays out the covered people in one summary card, in the order of the list. A person of type 'C'
 * gets the partner block with the insured beside them; any other type gets the children block,
 * which receives both parents instead. All blocks share the same settings.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { MembershipBeneficiary, MembershipUser } from '@app/records/enrolment/membership-user';
import type { Parents } from './beneficiary-sections';
import { ChildrenBlock } from './children-block';
import { PartnerBlock } from './partner-block';
import { SummaryCard } from './summary-card';
import type { SummarySettings } from './summary-section';

/** Everybody who is covered with the insured. */
@Component({
  selector: 'quorvane-beneficiary-block',
  imports: [ChildrenBlock, SummaryCard, PartnerBlock],
  template: `
    <quorvane-summary-card
      [step]="3"
      [employeeId]="employeeId()"
      heading="membership.stepTitle.beneficiary"
    >
      @for (person of beneficiaryList(); track person.type) {
        @if (person.type === 'C') {
          <quorvane-partner-block [beneficiary]="person" [user]="user()" [settings]="settings()" />
        } @else {
          <quorvane-children-block
            [beneficiary]="person"
            [parents]="parents()"
            [settings]="settings()"
          />
        }
      }
    </quorvane-summary-card>
  `,
  styles: `
    // The room below the last one is the card's.
    :is(quorvane-partner-block, quorvane-children-block):last-child {
      display: block;
      margin-bottom: -22px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BeneficiaryBlock {
  readonly user = input.required<MembershipUser>();
  readonly beneficiaryList = input.required<MembershipBeneficiary[]>();
  readonly employeeId = input.required<string>();
  readonly settings = input.required<SummarySettings>();

  /**
   * The partner is the first person of type 'C', or undefined when the family has none. Being
   * computed, the pair stays the same object for all children until the user or the list changes.
   */
  protected readonly parents = computed<Parents>(() => ({
    user: this.user(),
    partner: this.beneficiaryList().find((person) => person.type === 'C'),
  }));
}
