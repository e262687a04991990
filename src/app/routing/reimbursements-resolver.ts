import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { RefundService } from '@app/employeeArea/refund/refund-service';

/** Fills the store before the member area opens; a failed load does not keep it closed. */
export const ReimbursementsResolver: ResolveFn<unknown> = () =>
  inject(RefundService).getLast('locale');
