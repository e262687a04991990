import type { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type Observable, firstValueFrom, shareReplay } from 'rxjs';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';

/** The first answer, as a signal that takes on the later ones: articles come before their pictures. */
export function liveResult<Answer>(
  answers: Observable<Answer>,
): Promise<ServiceResult<Signal<Answer>>> {
  const newest = answers.pipe(shareReplay(1));
  return toServiceResult(
    firstValueFrom(newest).then(() => toSignal(newest, { requireSync: true, manualCleanup: true })),
  );
}
