export type TerminationMotif = 'ANNUAL' | 'INFRA_ANNUAL' | 'OTHER';

/** Days on which the contract can end; `preset` is the only one. */
export interface TerminationDates {
  min?: Date;
  max?: Date;
  preset?: Date;
  /** Too late for the end of this year. */
  isTooLate?: boolean;
}

export function terminationDates(motif: TerminationMotif | '', today: Date): TerminationDates {
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()];
  if (motif === 'ANNUAL') {
    const isNovember = month === 10;
    return isNovember
      ? { isTooLate: true }
      : { preset: new Date(month === 11 ? year + 1 : year, 11, 31) };
  }
  if (motif === 'INFRA_ANNUAL') {
    const endOfNextMonth = new Date(year, month + 2, 0);
    // A day that the next month does not have.
    return day > endOfNextMonth.getDate()
      ? { min: endOfNextMonth, max: endOfNextMonth, preset: endOfNextMonth }
      : { min: new Date(year, month + 1, day), max: endOfNextMonth };
  }
  return motif ? { min: new Date(year, month, day + 1) } : {};
}
