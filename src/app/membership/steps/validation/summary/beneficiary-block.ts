import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { MembershipBeneficiary, MembershipUser } from '@app/records/enrolment/membership-user';
import type { Parents } from './beneficiary-sections';
import { ChildrenBlock } from './children-block';
import { EditStep } from './edit-step';
import { PartnerBlock } from './partner-block';
import type { SummarySettings } from './summary-section';

/** Everybody who is covered with the insured. */
@Component({
  selector: 'quorvane-beneficiary-block',
  imports: [ChildrenBlock, EditStep, PartnerBlock],
  template: `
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
    <quorvane-edit-step
      [step]="3"
      [employeeId]="employeeId()"
      subject="membership.stepTitle.beneficiary"
    />
  `,
  styles: 'quorvane-edit-step { margin-block: 0 28px; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BeneficiaryBlock {
  readonly user = input.required<MembershipUser>();
  readonly beneficiaryList = input.required<MembershipBeneficiary[]>();
  readonly employeeId = input.required<string>();
  readonly settings = input.required<SummarySettings>();

  protected readonly parents = computed<Parents>(() => ({
    user: this.user(),
    partner: this.beneficiaryList().find((person) => person.type === 'C'),
  }));
}
