/*
 * Covers a capital inside the word, an accented initial, and empty or missing text.
 */
import { FirstLetterUppercase } from './first-letter-uppercase';

it.each([
  ['jean-PIERRE', 'Jean-pierre'],
  ['éCOLE', 'École'],
  ['', ''],
  [undefined, undefined],
])('writes %s as %s', (text, expected) => {
  expect(new FirstLetterUppercase().transform(text)).toBe(expected);
});
