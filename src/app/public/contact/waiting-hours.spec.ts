/*
 * Checks how opening hours become coloured waiting times, and which weekday is proposed for a
 * given date.
 */
import { nextWorkday, waitingHours } from './waiting-hours';

// The waits of 2, 5 and 8 sit on the limits and still get the lighter colour; 8.5, given as a
// string, gets the darkest. The closed hour is left out, and so is the one whose empty time cannot
// be read as a number.
it('draws the hours at which somebody answers, the darker the longer the wait', () => {
  const slot = (heure: string, tempsAttente: number | string, ouvert = true) => ({
    heure,
    ouvert,
    tempsAttente,
  });
  const heureOuvertureList = [
    slot('9h', 2),
    slot('10h', 5),
    slot('11h', 30, false),
    slot('12h', 8),
    slot('13h', '8.5'),
    slot('14h', ''),
  ];
  expect(waitingHours({ id: 1, jour: 'Lundi', site: 'wa', heureOuvertureList })).toEqual([
    { hour: '9h', minutes: 2, color: 'var(--brand-soft)' },
    { hour: '10h', minutes: 5, color: 'var(--brand-bright)' },
    { hour: '12h', minutes: 8, color: 'var(--brand)' },
    { hour: '13h', minutes: 8.5, color: 'var(--ink-soft)' },
  ]);
});

// The rows run from Sunday through Monday and Friday to Saturday; both weekend days lead to
// Monday.
it.each([
  ['2026-12-20', 'Lundi'],
  ['2026-12-21', 'Lundi'],
  ['2026-12-25', 'Vendredi'],
  ['2026-12-26', 'Lundi'],
])('on %s people want to know about %s', (today, day) => {
  // A time without a zone is read as local time. A bare date would be read as UTC and could fall
  // on the day before.
  expect(nextWorkday(new Date(`${today}T12:00`))).toBe(day);
});
