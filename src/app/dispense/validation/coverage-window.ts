import {
  type PickedDay,
  convertInDateObject,
  formatDate,
  pickedDay,
} from '@app/core/reference/dates';

/** Between which days the present cover may end, both included. */
export interface CoverageWindow {
  minDate: PickedDay;
  maxDate: PickedDay;
  /** "DD/MM/YYYY" while the company's contract has yet to start. */
  startsAt: string;
}

const length = 487;

/** From today on, or from the day on which the company's contract starts if that is later. */
export function coverageWindow(dateEntreeRegime = '', today = new Date()): CoverageWindow {
  const start = formatDate(dateEntreeRegime);
  const startDay = convertInDateObject(start, 'DD/MM/YYYY');
  const isLater = startDay && startDay > today;
  const first = isLater ? startDay : today;
  return {
    minDate: pickedDay(first),
    maxDate: pickedDay(new Date(first.getFullYear(), first.getMonth(), first.getDate() + length)),
    startsAt: isLater ? start : '',
  };
}
