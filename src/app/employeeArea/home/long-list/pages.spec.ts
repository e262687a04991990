/*
 * Runs Pages against scripted answers, without any HTTP. Each case opens a list, presses for more
 * a number of times, and compares the rows shown, whether more may follow, and how many failures
 * the caller was told of.
 */
import type { ServiceResult } from '@app/core/http/service-result';
import { Pages } from './pages';

interface Row {
  id: number;
}
const page = (...ids: number[]): ServiceResult<Row[]> => ({
  success: true,
  data: ids.map((id) => ({ id })),
});
const failure: ServiceResult<Row[]> = { success: false, data: 'no line' };

describe('Pages', () => {
  const read = async (answers: Record<number, ServiceResult<Row[]>[]>, presses: number) => {
    const asked: number[] = [];
    const pages = new Pages<Row>(async (index) => {
      asked.push(index);
      // Each page has its own queue of answers, so asking for a page again takes its next one:
      // page 1 can fail when fetched ahead and succeed on the press.
      return answers[index].shift()!;
    });
    const results: ServiceResult[] = [await pages.open()];
    for (let press = 0; press < presses; press++) results.push(await pages.more());
    // The fetch ahead isn't awaited by open or more; a turn of the event loop lets it settle
    // before hasMore is read.
    await new Promise((resolve) => setTimeout(resolve));
    return {
      asked,
      ids: pages.items().map(({ id }) => id),
      hasMore: pages.hasMore(),
      told: results.filter(({ success }) => !success).length,
    };
  };

  it.each([
    ['an empty list', [[page()], [page()]], 0, [], false, 0],
    ['one page ahead', [[page(1, 2)], [page(3)]], 0, [1, 2], true, 0],
    ['to the end', [[page(1, 2)], [page(3)], [page()]], 1, [1, 2, 3], false, 0],
    ['a row that moved on', [[page(1, 2)], [page(2, 3)], [page()]], 1, [1, 2, 3], false, 0],
    ['a failed page again', [[page(1)], [failure, page(2)], [page()]], 1, [1, 2], false, 0],
    ['a page that stays away', [[page(1)], [failure, failure]], 1, [1], true, 1],
  ])('reads %s', async (_, answers, presses, ids, hasMore, told) => {
    // The spread turns the array into a record by page number: the first queue answers page 0.
    expect(await read({ ...answers }, presses)).toMatchObject({ ids, hasMore, told });
  });

  // Both presses share one reading, so just row 2 joins row 1; row 3 is fetched ahead but not
  // shown.
  it('takes an impatient second press for the first', async () => {
    const rows = [page(1), page(2), page(3), page()];
    const pages = new Pages<Row>(async (index) => rows[index]);
    await pages.open();
    await Promise.all([pages.more(), pages.more()]);
    expect(pages.items()).toHaveLength(2);
  });
});
