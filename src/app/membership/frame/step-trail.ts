import { inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import {
  type StepNumber,
  membershipSteps,
  stepAddress,
} from '@app/records/enrolment/membership-steps';
import type { Step } from '@app/ui/steps/steps';

/** The steps as the trail shows them: those behind the current one are open, the others locked. */
export function stepTrail(): (current: StepNumber, employeeId?: string) => Step[] {
  const isHr = inject(PlatformService).isDrhPlatform();
  return (current, employeeId = '') =>
    membershipSteps.map(({ label, hrLabel }, index) => ({
      label: isHr ? hrLabel : label,
      link: stepAddress((index + 1) as StepNumber, employeeId, isHr),
      isLocked: index + 1 > current,
    }));
}
