/*
 * Checks that a typed number loses its blanks and two-digit key, while a name stays as typed.
 */
import { listSearchForm, readSearch } from './list-search';

it.each([
  [' 1 76 09 59 000 498 ', '1760959000498'],
  ['1 76 09 59 000 498 02', '1760959000498'],
  ['da costa', 'da costa'],
])('looks for "%s" as "%s"', (typed, term) => {
  const form = listSearchForm();
  form.patchValue({ term: typed });
  expect(readSearch(form).term).toBe(term);
});
