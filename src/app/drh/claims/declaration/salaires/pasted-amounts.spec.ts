import { pastedAmounts } from './pasted-amounts';

const [empty, other] = [null, undefined];

// Cells as they are copied, with "|" between them and ";" between rows.
it.each([
  ['fr', '4900,00|3700,00|0,00|0,00', [[4900, 3700, 0, 0]]],
  [
    'fr',
    '2 450,55 €|1\u202f900,00\u00a0€;-20,50 €| -   € ;|2450 € 50',
    [
      [2450.55, 1900],
      [-20.5, empty],
      [empty, 2450.5],
    ],
  ],
  [
    'en',
    '€2,450.55|-€20.50;2,450|1900 EUR',
    [
      [2450.55, -20.5],
      [2450, 1900],
    ],
  ],
  [
    'fr',
    'Mars 2026|2450,55|1900;Février 2026||;Janvier 2026|2300|1800',
    [
      [2450.55, 1900],
      [empty, empty],
      [2300, 1800],
    ],
  ],
  ['fr', 'mars-26|2450,55;févr.-26|2300', [[2450.55], [2300]]],
  ['fr', '01/03/2026|2450,55;01/02/2026|2300', [[2450.55], [2300]]],
  ['en', 'Mar-26|2,450.55;2026-02-01|2,300.00', [[2450.55], [2300]]],
  ['fr', '2026|03.2026|Durand|2450,55', [[2450.55]]],
  [
    'fr',
    'Brut|Net;|1900;|1800',
    [
      [empty, 1900],
      [empty, 1800],
    ],
  ],
  ['fr', '|Salaire fixe|;|Brut|Net;mars-26|2450|1900', [[2450, 1900]]],
  [
    'fr',
    'Salaires 2026||;Mois|Brut|Net;Mars 2026||;Février 2026|2300|1800',
    [
      [empty, empty],
      [2300, 1800],
    ],
  ],
  ['fr', 'Mars 2026|Février 2026;2450|2300', [[2450, 2300]]],
  [
    'fr',
    '2450,55|01/03/2026;absent|1800',
    [
      [2450.55, other],
      [other, 1800],
    ],
  ],
  [
    'fr',
    '|;2300|1800',
    [
      [empty, empty],
      [2300, 1800],
    ],
  ],
  ['fr', '2.450', [[2450]]],
  ['fr', '01.03.2026', []],
  ['en', 'March 2026', []],
] as const)('in %s, reads "%s"', (language, cells, amounts) => {
  const copied = `${cells.replaceAll('|', '\t').replaceAll(';', '\r\n')}\r\n`;
  expect(pastedAmounts(copied, language)).toEqual(amounts);
});
