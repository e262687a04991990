/*
 * Checks which criteria can be read back from an encoded address, and that an unusable one gives
 * undefined instead of an error.
 */
import { toBase64Json } from '@app/core/reference/base64-json';
import { readCriteria } from './employee-lookup';

const names = { lastname: 'ROY', firstname: 'Ana' };

// A number is enough by itself and comes back as text. Without one, the names count only together
// with a birth date.
it.each([
  [{ socialSecurityNumber: 2890259350112 }, '2890259350112'],
  [{ ...names, birthdate: '1989-02-11' }, ''],
  [{ socialSecurityNumber: '' }, undefined],
  [{ socialSecurityNumber: null, ...names }, undefined],
  [[1], undefined],
])('of %j, looks up the number %j', (given, number) => {
  expect(readCriteria(toBase64Json(given))?.socialSecurityNumber).toBe(number);
});

it.each(['', '%', 'bnVsbA=='])('looks up nobody for the address "%s"', (hash) => {
  expect(readCriteria(hash)).toBeUndefined();
});
