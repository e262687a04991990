import type { MembershipRecord } from './membership-record';

/** An enrolment as the store holds it: its record, and whose it is. */
export interface OpenEnrolment {
  record: MembershipRecord;
  /** The login of the enrolling employee. */
  employeeId: string;
  /** Read in the expatriate edition. */
  isBenefits: boolean;
}
