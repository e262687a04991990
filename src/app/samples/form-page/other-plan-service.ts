/*
 * Posts what `readOtherPlan` returns to the back office; the parameter's type is taken from that
 * function, so both change together.
 */
import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import type { readOtherPlan } from './other-plan-fields';

@Injectable({ providedIn: 'root' })
export class OtherPlanService {
  private readonly backOffice = inject(BackOffice);

  save(plan: ReturnType<typeof readOtherPlan>) {
    return this.backOffice.post('/backoffice/api/samples/other-plan', plan);
  }
}
