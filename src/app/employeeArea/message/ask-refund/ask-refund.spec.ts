/*
 * Checks that France leads although Autriche and Espagne come before it by name.
 */
import { countriesOfCare } from './countries-of-care';

it('offers France first, then the others by name', () => {
  const countries = [
    { code: 'F', name: 'France' },
    { code: 'E', name: 'Espagne' },
    { code: 'A', name: 'Autriche' },
  ];
  expect(countriesOfCare(countries).map(({ code }) => code)).toEqual(['F', 'A', 'E']);
});
