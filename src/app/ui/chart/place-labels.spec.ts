/*
 * Checks `placeLabels` by its numbers alone: where labels stand that have room, and that crowded
 * or empty input keeps each side in order.
 */
import { placeLabels } from './place-labels';

const room = { radius: 100, height: 300, labelHeight: 46 };

it('sets each label beside the middle of its slice', () => {
  // The middles lie at 90°, 225° and 315°, so the last two stand 100 × cos 45° = 70.7 below and
  // above the centre.
  const [right, bottom, left] = placeLabels([50, 25, 25], room);
  expect([right.isLeft, right.y]).toEqual([false, expect.closeTo(0)]);
  expect([bottom.isLeft, bottom.y]).toEqual([true, expect.closeTo(70.7, 1)]);
  expect([left.isLeft, left.y]).toEqual([true, expect.closeTo(-70.7, 1)]);
});

it.each([
  ['small slices at the end', [9000, 20, 30, 10, 5, 15]],
  ['small slices at the start', [5, 10, 20, 30, 10, 9000]],
  ['a slice of nothing', [0, 10]],
  ['nothing at all', [0, 0]],
])('keeps labels apart and inside their room: %s', (_case, amounts) => {
  const places = placeLabels(amounts, room);
  for (const onLeft of [true, false]) {
    const column = places.filter(({ isLeft }) => isLeft === onLeft).map(({ y }) => y);
    // Clockwise, so that no two lines cross: down on the right, up on the left.
    if (onLeft) column.reverse();
    column.forEach((y, index) => {
      // (300 - 46) / 2 = 127 is the furthest a label's middle may go; 45.9 leaves rounding some
      // play under 46.
      expect(Math.abs(y)).toBeLessThanOrEqual(127);
      if (index) expect(y - column[index - 1]).toBeGreaterThanOrEqual(45.9);
    });
  }
});
