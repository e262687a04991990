import { readRecords } from '@app/core/load/read-records';
import type { OpeningHours } from '@app/records/member/customer-service-info';

export interface WaitingHour {
  hour: string;
  minutes: number;
  /** A colour token: the darker, the longer the wait. */
  color: string;
}

export const weekdays = [
  { name: 'word.monday', value: 'Lundi' },
  { name: 'word.tuesday', value: 'Mardi' },
  { name: 'word.wednesday', value: 'Mercredi' },
  { name: 'word.thursday', value: 'Jeudi' },
  { name: 'word.friday', value: 'Vendredi' },
];

/** The weekday that people want to know about: today, or Monday at the weekend. */
export function nextWorkday(today: Date): string {
  return (weekdays[today.getDay() - 1] ?? weekdays[0]).value;
}

function colorOf(minutes: number): string {
  if (minutes > 8) return '--ink-soft';
  if (minutes > 5) return '--brand';
  if (minutes > 2) return '--brand-bright';
  return '--brand-soft';
}

/** The hours at which somebody answers, in the back office's order. */
export function waitingHours({ heureOuvertureList }: OpeningHours): WaitingHour[] {
  return readRecords(heureOuvertureList, ({ heure, ouvert, tempsAttente }) => {
    if (!ouvert) return undefined;
    const minutes = parseFloat(String(tempsAttente));
    if (Number.isNaN(minutes)) throw new Error(`${heure} has no waiting time.`);
    return { hour: heure, minutes, color: `var(${colorOf(minutes)})` };
  });
}
