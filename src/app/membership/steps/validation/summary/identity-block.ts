import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { EditStep } from './edit-step';
import { insuredSections } from './insured-sections';
import type { SummarySettings } from './summary-section';
import { SummarySections } from './summary-sections';

/** The enrolling employee. */
@Component({
  selector: 'quorvane-identity-block',
  imports: [EditStep, SummarySections],
  template: `
    <section class="card card-body">
      <quorvane-summary-sections [sections]="sections()" />
      <quorvane-edit-step
        [step]="2"
        [employeeId]="employeeId()"
        subject="membership.stepValidation.identity.civility.title"
      />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IdentityBlock {
  readonly user = input.required<MembershipUser>();
  readonly employeeId = input.required<string>();
  readonly settings = input.required<SummarySettings>();

  protected readonly sections = computed(() => insuredSections(this.user(), this.settings()));
}
