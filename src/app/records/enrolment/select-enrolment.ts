import { createSelector } from '@ngrx/store';
import { openEnrolment } from '../store/slices';
import { readEnrolment } from './read-enrolment';

/** The enrolment that is open, the employee's own or one that an HR manager fills in, or nothing. */
export const selectEnrolment = createSelector(openEnrolment.select, ({ openEnrolment: open }) =>
  open ? readEnrolment(open) : null,
);
