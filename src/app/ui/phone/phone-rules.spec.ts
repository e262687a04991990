/*
 * Calls the phone validators and the grouping of French numbers directly, without rendering
 * anything. `failures` runs three rules on one number and lists the names of those that refuse it;
 * the other tests compare grouped text, for a whole entry and then key by key.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { groupFrenchPhone } from './french-phone';
import {
  makeFrenchPhoneValidator,
  makePhoneCountryValidator,
  makePrefixMobileFrValidator,
} from './phone-rules';

/** Names of the failures of a number, as the phone sub-form judges it. */
function failures(code: string, number: string | null, { mobile = false, required = false } = {}) {
  const control = new FormControl(number);
  // The group is not kept: building it gives the control its parent, through which the rules find
  // `code`.
  new FormGroup({ code: new FormControl(code), number: control });
  // Names come out in the order of these rules; one that passes adds nothing.
  return [
    makePhoneCountryValidator('code'),
    makePrefixMobileFrValidator('code', mobile),
    makeFrenchPhoneValidator(required),
  ].flatMap((rule) => rule(control)?.['validator'].value ?? []);
}

// An unfinished "01 44 5", padded with non-breaking spaces as the field shows it, fails only when
// required. "+999123456" is refused once, by the country rule, since the prefix rule lets a +
// pass.
it.each([
  ['33', '06 12 34 56 78', { mobile: true, required: true }, []],
  ['33', '01 44 55 66 77', { mobile: true }, ['prefixMobileFrValidator']],
  ['33', '01 44 55 66 77', { required: true }, []],
  ['33', '01 44 5\u00a0 \u00a0\u00a0', {}, []],
  ['33', '01 44 5\u00a0 \u00a0\u00a0', { required: true }, ['frenchPhoneValidator']],
  ['33', null, { mobile: true, required: true }, ['frenchPhoneValidator']],
  ['', '0612345678', {}, ['phoneCountryValidator']],
  ['', '', {}, []],
  ['32', '0470123456', { mobile: true }, []],
  ['33', '+999123456', { mobile: true }, ['phoneCountryValidator']],
  ['32', '+999 123 456', {}, ['phoneCountryValidator']],
  ['32', '00999123456', {}, ['phoneCountryValidator']],
])('+%s %s %o', (code, number, options, expected) => {
  expect(failures(code, number, options)).toEqual(expected);
});

it.each([
  ['6', '06'],
  ['612345678', '06 12 34 56 78'],
  ['6 12 34 56 78', '06 12 34 56 78'],
  ['06123456789', '06 12 34 56 78'],
  ['+33 1 44 55 66 77', '01 44 55 66 77'],
  ['+33 (0)1 44 55 66 77', '01 44 55 66 77'],
  ['0033144556677', '01 44 55 66 77'],
  ['33 1 44 55 66 77', '01 44 55 66 77'],
  // Pasted behind the 0 that the field shows.
  ['00612345678', '06 12 34 56 78'],
  ['00339123456', '03 39 12 34 56'],
  ['00033144556677', '01 44 55 66 77'],
  ['+32 470 12 34 56', '+32470123456'],
  ['0032470123456', '+32470123456'],
])('groups %s as %s', (typed, expected) => {
  // Slots not yet filled end the text as non-breaking spaces, so "6" gives "06" only after `trim`.
  expect(groupFrenchPhone(typed).text.trim()).toBe(expected);
});

it.each([
  ['612345678', '06 12 34 56 78'],
  ['0612345678', '06 12 34 56 78'],
  ['0339123456', '03 39 12 34 56'],
  ['+33144556677', '01 44 55 66 77'],
  ['0033144556677', '01 44 55 66 77'],
  ['+32470123456', '+32470123456'],
  ['0032470123456', '+32470123456'],
])('shows a 0 in front, and %s typed behind it as %s', (keys, expected) => {
  let field = groupFrenchPhone('');
  for (const key of keys) {
    const { text, caret } = field;
    // Each key goes in where the previous call left the caret, as in a real field, and the caret
    // is passed on one place further. A wrong caret from any call would put the next digits out of
    // order.
    field = groupFrenchPhone(text.slice(0, caret) + key + text.slice(caret), caret + 1);
  }
  expect(field.text).toBe(expected);
});
