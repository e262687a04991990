/*
 * Checks the row of page buttons by walking from page to page and comparing the result as text,
 * then the window's place when the list shrinks.
 */
import { firstWindow, moveWindow, pageButtons } from './page-buttons';

/** The buttons after a walk over pages counted from 1; the current one in brackets. */
function walk(pages: number, ...steps: number[]): string {
  let [window, current] = [firstWindow(5), 0];
  for (const step of steps) {
    // The window moves first, as moveWindow needs the page being left; steps count from 1, the
    // functions from 0.
    window = moveWindow(window, current, step - 1, pages - 1);
    current = step - 1;
  }
  return pageButtons(window, current, pages)
    .map(({ kind, page }) => {
      if (kind === 'previous') return '<';
      if (kind === 'next') return '>';
      if (kind === 'gap') return '...';
      return kind === 'page' && page === current ? `[${page + 1}]` : page + 1;
    })
    .join(' ');
}

// From page 5 to 7 the window slides two places, from 3–7 to 5–9; page 20 lies outside, so it
// jumps to 16–20.
it.each([
  [6, [], '[1] 2 3 4 5 ... 6 >'],
  [6, [2, 3], '< 1 2 [3] 4 5 6 >'],
  [6, [2, 3, 6], '< 1 ... 2 3 4 5 [6]'],
  [20, [2, 3, 4], '< 1 2 3 [4] 5 6 ... 20 >'],
  [20, [2, 3, 4, 5], '< 1 ... 3 4 [5] 6 7 ... 20 >'],
  [20, [2, 3, 4, 5, 7], '< 1 ... 5 6 [7] 8 9 ... 20 >'],
  [20, [20], '< 1 ... 16 17 18 19 [20]'],
  [20, [20, 19], '< 1 ... 16 17 18 [19] 20 >'],
  [20, [20, 1], '[1] 2 3 4 5 ... 20 >'],
  [3, [], '[1] 2 3 >'],
  [1, [], '[1]'],
  [0, [], ''],
])('shows %i pages after %j as "%s"', (pages, steps, buttons) => {
  expect(walk(pages, ...steps)).toBe(buttons);
});

it('follows a list that has grown shorter', () => {
  expect(moveWindow({ start: 5, end: 9 }, 9, 7, 7)).toEqual({ start: 3, end: 7 });
  expect(moveWindow({ start: 0, end: 4 }, 2, 1, 1)).toEqual({ start: 0, end: 4 });
});
