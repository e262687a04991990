/*
 * Checks `maskIban` on a grouped, an ungrouped and an empty account number.
 */
import { maskIban } from './mask-iban';

// The double space is the original one plus the one that opens the replacement.
it.each([
  ['FR76 3000 4000 0312 3456 7890 143', 'FR76  3000 XXXX XXXX XXXX XXXX 143'],
  ['FR7630004000031234567890143', 'FR7630004000031234567890143'],
  ['', ''],
])('"%s" reads "%s"', (iban, masked) => {
  expect(maskIban(iban)).toBe(masked);
});
