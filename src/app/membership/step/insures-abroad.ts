import { inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { UserService } from '@app/core/session/user-service';

/** Whether the company of the enrolment insures people abroad, be it the employee or HR who fills in the form. */
export const insuresAbroad = (): boolean =>
  inject(PlatformService).isBenefits() || inject(UserService).isBenefitsHierarchy();
