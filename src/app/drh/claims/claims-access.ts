import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { UIService } from '@app/core/popup/ui-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';

/**
 * For a field of a page about claims: whoever may not look after them is told so and led to the dashboard, and
 * the page asks for nothing. Companies of the benefits edition have none, as their empty list says.
 */
export function claimsAccess(): boolean {
  const isBenefits = inject(DrhHierarchyService).getCurrentHierarchy()?.isBenefits;
  if (isBenefits || inject(DrhUserService).isPrevoyance(true)) return true;
  const refusal = 'Accès refusé. Vous ne faites pas partie du domaine Prévoyance.';
  inject(UIService).showAlert('', inject(TranslateService).instant(refusal));
  return false;
}
