import { inject } from '@angular/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { type ScreenLoad, screenLoad } from '@app/core/load/screen-load';
import { KeptLists } from './kept-lists';
import { Pages } from './pages';

/**
 * A list that grows by pages, for a field of its screen. The browser's Back finds it as it was left.
 *
 *     readonly news = longList(this.question, (question, page) => this.service.getAll(question, page));
 */
export function longList<Question, Item extends { id: number | string }>(
  question: () => Question,
  getPage: (question: Question, page: number) => Promise<ServiceResult<Item[]>>,
): ScreenLoad<Pages<Item>> {
  const kept = inject(KeptLists);
  return screenLoad(
    question,
    async (asked) => {
      const result = await new Pages((page) => getPage(asked, page)).open();
      if (result.success) kept.keep(asked, result.data);
      return result;
    },
    { atHand: (asked) => kept.find<Pages<Item>>(asked) },
  );
}
