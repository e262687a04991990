/*
 * Drives MonthWindow.scrollToMonth with fake timers, since the scroll starts 500 ms after the
 * call, and with a block whose scrollIntoView is a mock. The steps share one window and one block,
 * so the call counts build on each other.
 */
import { TestBed } from '@angular/core/testing';
import { KeptLists } from '../home/long-list/kept-lists';
import { MonthWindow } from './month-window';

it('brings a month into view, unless somebody does something first', () => {
  vi.useFakeTimers();
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const months = TestBed.configureTestingModule({ providers: [KeptLists, MonthWindow] }).inject(
    MonthWindow,
  );
  const [month] = months.months();
  const block = Object.assign(document.createElement('div'), {
    id: month,
    scrollIntoView: vi.fn(),
  });
  document.body.append(block);

  months.scrollToMonth(month);
  // The event has to bubble, because MonthWindow listens on the document. Its handler clears the
  // timer before the 500 ms are over.
  block.dispatchEvent(new Event('pointerdown', { bubbles: true }));
  vi.runAllTimers();
  expect(block.scrollIntoView).not.toHaveBeenCalled();

  months.scrollToMonth(month);
  vi.runAllTimers();
  expect(block.scrollIntoView).toHaveBeenCalledOnce();

  // What was drawn on the way may have moved it.
  document.dispatchEvent(new Event('scrollend'));
  expect(block.scrollIntoView).toHaveBeenCalledTimes(2);
  vi.runAllTimers();
  // Arrival shows the block at once and again after the paint. Counting afresh here keeps the next
  // step independent of how many calls that made.
  const calls = block.scrollIntoView.mock.calls.length;

  months.scrollToMonth(month);
  vi.runAllTimers();
  document.dispatchEvent(new Event('wheel'));
  document.dispatchEvent(new Event('scrollend'));
  vi.runAllTimers();
  // The one new call is the start of the scroll: the wheel took the scrollend listener away, so
  // the arrival corrects nothing.
  expect(block.scrollIntoView).toHaveBeenCalledTimes(calls + 1);

  // Older browsers do not tell of the arrival.
  const handler = Object.getOwnPropertyDescriptor(Document.prototype, 'onscrollend')!;
  // MonthWindow asks whether 'onscrollend' is in the document, which looks along the prototype
  // chain. The property must therefore be deleted from the prototype; set to undefined, it would
  // still count as present.
  Reflect.deleteProperty(Document.prototype, 'onscrollend');
  months.scrollToMonth(month);
  vi.runAllTimers();
  expect(block.scrollIntoView).toHaveBeenLastCalledWith({ behavior: 'instant' });
  Object.defineProperty(Document.prototype, 'onscrollend', handler);

  block.remove();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
