import { Injectable, inject } from '@angular/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';

/** How a company's offers show in the enrolment. */
@Injectable({ providedIn: 'root' })
export class MembershipAreaService {
  private readonly hidden = inject(ENVIRONMENT).hiddenPricesHierarchies ?? [];

  /** Leading zeros don't count. */
  hasHiddenPrices(hierarchyId: string): boolean {
    return this.hidden.some((id) => parseInt(id, 10) === parseInt(hierarchyId, 10));
  }
}
