import { inject } from '@angular/core';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';

/**
 * For a field of a page about claims: whoever may not look after them is led to the dashboard, and the
 * page asks for nothing. Companies of the benefits edition have none, as their empty list says.
 */
export function claimsAccess(): boolean {
  const isBenefits = inject(DrhHierarchyService).getCurrentHierarchy()?.isBenefits;
  return inject(DrhUserService).isPrevoyance(true) || !!isBenefits;
}
