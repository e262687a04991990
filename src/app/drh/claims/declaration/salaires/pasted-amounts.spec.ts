/*
 * Runs pastedAmounts over a table of copied cells, each with a language and the amounts expected.
 * Position in the result follows the months, newest first, and not the pasted order: January 2100,
 * February 2200, March 2300 comes back as 2300, 2200, 2100. Rows without month names are taken in
 * their order. Where the cells leave doubt, as with two rows for March 2026, the whole paste
 * yields an empty list.
 */
import { pastedAmounts } from './pasted-amounts';
import { salaryMonths } from './salary-months';

/**
 * Null stands for a cell that was pasted blank or as a lone dash. Undefined stands for no value at
 * all: a month that no row named, as February between "mars-26" and "janv.-26", or a cell of words
 * such as "absente". toEqual tells the two apart.
 */
const [empty, other] = [null, undefined];
/** March 2026 back to April 2025. */
const months = salaryMonths('2026-04-15', '01');

// Cells as they are copied, with "|" between them and ";" between rows; what is pasted into the first row.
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
  ['fr', 'EUR 2 450,55|1900 euros|2450,-|$2,450.55', [[2450.55, 1900, 2450, 2450.55]]],
  ['fr', '2450,55-|(20,50)|– 1900|–', [[-2450.55, -20.5, -1900, empty]]],
  // By their names.
  [
    'fr',
    'Mars 2026|2450,55|1900;Février 2026||',
    [
      [2450.55, 1900],
      [empty, empty],
    ],
  ],
  ['fr', 'Janvier|2100;Février|2200;Mars|2300;Total|6600', [[2300], [2200], [2100]]],
  ['fr', 'Mois|Brut;|;mars-26|2300;T1 2026|6500;janv.-26|2100', [[2300], other, [2100]]],
  ['fr', '01/02/2026|28/02/2026|2200;31.03.26||2300', [[2300], [2200]]],
  ['en', 'Mar-26|2,450.55;2026-02-01|2,300.00', [[2450.55], [2300]]],
  ['fr', '03.2026|2450,55;202602|2300', [[2450.55], [2300]]],
  ['fr', 'Salaires|2026;Mars|2450;Février|2300', [[2450], [2300]]],
  [
    'fr',
    'Mois|Année|Brut|Net;Mars|2026|2450,55|1900;2|2026|2300|1800',
    [
      [2450.55, 1900],
      [2300, 1800],
    ],
  ],
  ['fr', '2026|Mars|2450,55;2025|Mars|2300', [[2450.55]]],
  ['fr', 'Mars 2026|2026|1900|absente', [[2026, 1900, other]]],
  // By their order.
  [
    'fr',
    'Brut|Net;|1900;|1800',
    [
      [empty, 1900],
      [empty, 1800],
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
  ['fr', '|2300;|2200;Total|4500', [[2300], [2200]]],
  ['fr', '2.450', [[2450]]],
  // Not certain.
  ['fr', 'Mars 2026|Février 2026;2450|2300', []],
  ['fr', '01/01/2026|31/03/2026|6600', []],
  ['fr', 'Mars 2026|2300;Mars 2026|150', []],
  ['fr', 'Mars|2026|1900;Février|2350|1800', []],
  ['fr', 'absente|1900', []],
  ['fr', '1|2100;2|2200;3|2300', []],
  ['fr', '00412|2450,55', []],
  ['fr', 'N° SS|Brut;2860299134999|2450,55', []],
  ['fr', 'Mois|Heures|Brut;Mars 2026|151,67|2450', []],
  ['fr', 'Net|Brut;1900|2450', []],
  ['fr', 'Salaires 2025;Janvier|2100;Février|2200', []],
  ['fr', 'Février|2200;Mars|2300;Avril|2400', []],
  ['fr', 'Mars 2026|absente|1900', []],
  ['fr', 'Mars 2024|2450', []],
] as const)('in %s, reads "%s"', (language, cells, amounts) => {
  // Rebuilds tab-separated text with a line break after the last row too, which must not count as
  // a further row.
  const copied = `${cells.replaceAll('|', '\t').replaceAll(';', '\r\n')}\r\n`;
  expect(pastedAmounts(copied, language, months, 0)).toEqual(amounts);
});
