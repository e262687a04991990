import { type Signal, linkedSignal } from '@angular/core';
import type { ScreenLoad } from '@app/core/load/screen-load';

/** What a chart shows: after a failure it stays as it was, and its card says so. */
export function newestAnswer<Answer>(load: ScreenLoad<Answer>): Signal<Answer | undefined> {
  return linkedSignal<Answer | undefined, Answer | undefined>({
    source: load.answer,
    computation: (answer, previous) => answer ?? previous?.value,
  });
}
