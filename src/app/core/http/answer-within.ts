import { HttpErrorResponse } from '@angular/common/http';
import type { ServiceResult } from './service-result';

/** The answer, or a failure after so many milliseconds; what comes later is nobody's any more. */
export function answerWithin<Data>(
  patience: number,
  answer: Promise<ServiceResult<Data>>,
): Promise<ServiceResult<Data>> {
  const noAnswer = new Promise<ServiceResult<Data>>((resolve) => {
    setTimeout(() => resolve({ success: false, data: new HttpErrorResponse({}) }), patience);
  });
  return Promise.race([answer, noAnswer]);
}
