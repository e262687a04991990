/*
 * Checks, on fake timers, that a press on the page cancels the scroll that `scrollToMonth` has put
 * off, and that without one it happens once.
 */
import { TestBed } from '@angular/core/testing';
import { MonthWindow } from './month-window';

it('brings a month into view, unless somebody presses something first', () => {
  vi.useFakeTimers();
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const months = TestBed.configureTestingModule({ providers: [MonthWindow] }).inject(MonthWindow);
  const [month] = months.months();
  const block = document.body.appendChild(document.createElement('div'));
  // The month itself is the id by which the service finds the block.
  Object.assign(block, { id: month, scrollIntoView: vi.fn() });

  months.scrollToMonth(month);
  // The press has to bubble, because the service listens on the document.
  block.dispatchEvent(new Event('pointerdown', { bubbles: true }));
  vi.runAllTimers();
  expect(block.scrollIntoView).not.toHaveBeenCalled();

  months.scrollToMonth(month);
  vi.runAllTimers();
  expect(block.scrollIntoView).toHaveBeenCalledOnce();

  block.remove();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
