import { type Signal, computed } from '@angular/core';
import type { ScreenLoad } from '@app/core/load/screen-load';

/** Nothing while another level is loading: what belongs to one must not stand under another's name. */
export function currentAnswer<Answer>(load: ScreenLoad<Answer>): Signal<Answer | undefined> {
  return computed(() => (load.state() === 'done' ? load.answer() : undefined));
}
