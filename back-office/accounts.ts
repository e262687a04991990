import type { Family, Person } from './people.ts';

export type Space = 'employee' | 'hr' | 'enrolment';

export interface Account {
  /** An e-mail address in small letters, nine digits, or a social-security number. */
  login: string;
  password: string;
  /** The nine-digit number that stays when the login changes; members are found by it. */
  loginN9: string;
  /** What the account is there to show. */
  shows: string;
  spaces: Space[];
  /** How the one-time code goes out, for accounts that need one. */
  code?: 'SMS' | 'MAIL';
  neverActivated?: boolean;
  benefits?: boolean;
  olderPortal?: boolean;
}

export interface Invitation {
  people: [Person, ...Person[]];
  savedStep: number;
  /** The employer's number; without one it is the employer of everybody else. */
  companyId?: string;
  /** HR has to approve the enrolment once it is signed. */
  approvedByHr?: boolean;
}

/** Somebody to sign in as. Each area has its own in its `sample-people.ts`. */
export interface Sample {
  account: Account;
  /** For the employee space. */
  family?: Family;
  /** For the enrolment: the invited employee first, and the last step that was saved. */
  enrolment?: Invitation;
}

/** Fits the rules for new passwords. */
export const samplePassword = 'Soleil-26';
