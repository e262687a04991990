import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { RefundService } from '@app/employeeArea/refund/refund-service';

/** Has the store filled while the member area opens; only screens that show the list wait for it. */
export const ReimbursementsResolver: ResolveFn<void> = () => {
  void inject(RefundService).getLast('locale');
};
