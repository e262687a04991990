import { createSelector } from '@ngrx/store';
import { type SignedInPerson, selectUser } from '../store/user-slice';
import type { MembershipUserPayload } from './membership-user';

const isEnrolment = (person: SignedInPerson | null): person is MembershipUserPayload =>
  !!person && 'employeeId' in person.user;

/** The enrolment that is open, the employee's own or one that an HR manager fills in, or nothing. */
export const selectEnrolment = createSelector(selectUser, ({ user }) =>
  isEnrolment(user) ? user : null,
);
