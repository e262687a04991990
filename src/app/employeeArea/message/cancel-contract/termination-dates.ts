import { type PickedDay, pickedDay } from '@app/core/reference/dates';

/** The 31 December at which a contract can still end; from November on that of next year. */
export function annualExpiry(today: Date): PickedDay {
  const isTooLate = today.getMonth() >= 10;
  return { year: today.getFullYear() + Number(isTooLate), month: 12, day: 31 };
}

/** The first and the last day that may be wished for; annual terminations have no choice. */
export function wishedDates(motif: string, today: Date): { min?: PickedDay; max?: PickedDay } {
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()];
  if (motif === 'OTHER') {
    return {
      min: pickedDay(new Date(year, month, day + 1)),
      max: { year: year + 100, month: month + 1, day },
    };
  }
  if (motif !== 'INFRA_ANNUAL') return {};

  // A month's notice from date to date, and the end of next month for whoever has no such date.
  const max = pickedDay(new Date(year, month + 2, 0));
  const isMonthEnd = new Date(year, month, day + 1).getDate() === 1;
  return { min: isMonthEnd ? max : { ...max, day: Math.min(day, max.day) }, max };
}
