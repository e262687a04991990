/*
 * Exercises the date helpers in three groups: texts read into dates, dates written as texts, and
 * dates judged valid or of age. Where a helper depends on today, the tests pass a fixed `now`, so
 * results do not change with the day of the run.
 */
import {
  convertDate,
  convertInDateObject,
  formatDate,
  getZephDate,
  isMajor,
  isValidDate,
  transformDateStringTo,
} from './dates';

/**
 * Months count from 0 here, so 2 is March.
 */
const march5 = new Date(2024, 2, 5);
const now = new Date(2024, 2, 5, 15, 30);

describe('reading a written date', () => {
  // February 2021 has 28 days, so its 31st runs on to 3 March. In the text with a time, the day
  // part is "05T10:00:00", and parsing stops at the T.
  it.each([
    ['05/03/2024', 'DD/MM/YYYY', march5],
    ['05.03.2024', 'DD.MM.YYYY', march5],
    ['05032024', 'DDMMYYYY', march5],
    ['2024-03-05', undefined, march5],
    ['2024-03-05T10:00:00', undefined, march5],
    ['31/02/2021', 'DD/MM/YYYY', new Date(2021, 2, 3)],
    ['05/03', 'DD/MM/YYYY', false],
    ['2024/03/05', undefined, false],
    ['', undefined, false],
  ] as const)('%s as %s', (text, format, expected) => {
    expect(convertInDateObject(text, format)).toEqual(expected);
  });

  it('gives a date without time for a short text with dots', () => {
    // The year is missing and parses to NaN, which makes an invalid Date and not false; a caller
    // testing only for false would let it through.
    expect(Number(convertInDateObject('05.03', 'DD.MM.YYYY'))).toBeNaN();
  });

  it('takes compact texts only when the calendar has them', () => {
    expect(transformDateStringTo('20240229')).toEqual(new Date(2024, 1, 29));
    // 30 February would become 1 March, whose parts no longer match the text.
    expect(transformDateStringTo('20240230')).toBe('invalid date');
    expect(transformDateStringTo('2024-03-05')).toBe('invalid date');
  });
});

describe('writing a date', () => {
  // The compact form ignores the separator, as the first row shows.
  it.each([
    ['DDMMYYYY', '/', '05032024'],
    ['DD-MM-YYYY', '/', '05/03/2024'],
    ['MM-DD-YYYY', '/', '03/05/2024'],
    ['YYYY-MM-DD', '-', '2024-03-05'],
  ] as const)('as %s', (format, separator, expected) => {
    expect(convertDate(march5, format, separator)).toBe(expected);
  });

  it.each([
    [march5, undefined, '2024-03-05'],
    [{ year: 2024, month: 3, day: 5 }, undefined, '2024-03-05'],
    ['05032024', 'DDMMYYYY', '2024-03-05'],
    ['05.03', 'DD.MM.YYYY', ''],
    ['', undefined, ''],
  ] as const)('for the gateway: %o', (value, format, expected) => {
    expect(getZephDate(value, format)).toBe(expected);
  });

  it('keeps the day of an ISO text in every time zone', () => {
    // Martinique is behind Greenwich, where a bare day read as midnight UTC would show as 4 March.
    // The epoch falling at 20:00 proves that the zone has taken effect.
    vi.stubEnv('TZ', 'America/Martinique');
    expect(new Date(0).getHours()).toBe(20);
    expect(formatDate('2024-03-05')).toBe('05/03/2024');
    vi.unstubAllEnvs();
  });
});

describe('judging a date', () => {
  // The limit is `now` less one day, 4 March at 15:30. Midnight of the 4th lies before it and
  // passes; midnight of the 5th does not. A text of ten characters is not read as a date at all.
  it.each([
    ['04032024', true, true],
    ['05032024', true, false],
    [new Date(2024, 2, 4), true, true],
    [new Date(2025, 2, 4), true, false],
    [new Date(2025, 2, 4), false, true],
    ['29022023', false, false],
    ['01011899', true, false],
    ['2024-03-04', true, false],
    [new Date(NaN), false, false],
    [null, false, false],
  ])('%s, past only: %s', (value, notFuture, expected) => {
    expect(isValidDate(value, notFuture, now)).toBe(expected);
  });

  // Born on 5 March 2006, one turns 18 on this very day; born on the 6th, one is a day short. For
  // 31 December 2005 the sum is 2024 - 2005 - 1 = 18.
  it.each([
    [new Date(2006, 2, 5), true],
    [new Date(2006, 2, 6), false],
    [new Date(2006, 3, 1), false],
    [new Date(2005, 11, 31), true],
    [null, false],
  ])('of age when born %s', (birthDate, expected) => {
    expect(isMajor(birthDate, now)).toBe(expected);
  });
});
