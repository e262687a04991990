/*
 * Checks the order, the limit of three and the empty list.
 */
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { lastRefunds } from './last-refund-item';

const refund = (key: number, timestamp: number) =>
  ({ key, timestamp, details: { quorvane: { formattedValue: 0 } } }) as ReimbursementItem;

it('takes the three newest, those of one day in their order', () => {
  // Timestamps 30, 30 and 20 win; keys 2 and 4 tie and keep their order because sorting is stable.
  const list = [refund(1, 10), refund(2, 30), refund(3, 20), refund(4, 30), refund(5, 5)];
  expect(lastRefunds(list).map(({ key }) => key)).toEqual([2, 4, 3]);
  expect(lastRefunds([])).toEqual([]);
});
