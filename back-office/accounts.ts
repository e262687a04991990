import { kept } from './tools/kept.ts';

export type Space = 'employee' | 'hr' | 'enrolment';

export interface Account {
  /** An e-mail address in small letters, nine digits, or a social-security number. */
  login: string;
  password: string;
  /** What the account is there to show. */
  shows: string;
  spaces: Space[];
  /** How the one-time code goes out, for accounts that need one. */
  code?: 'SMS' | 'MAIL';
  neverActivated?: boolean;
  benefits?: boolean;
  olderPortal?: boolean;
  /** The member's family in `people.ts`. */
  loginN9?: string;
}

/** Fits the rules for new passwords. */
export const samplePassword = 'Soleil-26';

const member = (login: string, loginN9: string, shows: string, more: Partial<Account> = {}) => ({
  login,
  password: samplePassword,
  shows,
  spaces: ['employee'] as Space[],
  loginN9,
  ...more,
});

export const sampleAccounts: readonly Account[] = [
  member('claire.martin@exemple.fr', '004218765', 'a member with partner and children'),
  member('nadia.benali@exemple.fr', '004300101', 'a code by SMS', { code: 'SMS' }),
  member('paul.durand@exemple.fr', '004300102', 'a code by e-mail', { code: 'MAIL' }),
  member('000012345', '000012345', 'first sign-in with an identifier (type 12345)'),
  member('lea.moreau@exemple.fr', '004300104', 'an account never activated', {
    neverActivated: true,
  }),
  member('emma.wilson@exemple.com', '004300105', 'the expatriate edition', { benefits: true }),
  member('karim.haddad@exemple.fr', '004300106', 'a member in portability'),
  member('ancien.portail@exemple.fr', '004300108', 'an account of the older portal', {
    olderPortal: true,
  }),
];

export const accounts = kept(() => structuredClone(sampleAccounts) as Account[]);

/** Logins arrive in small letters, those made of digits with at least nine of them. */
export function findAccount(login: string): Account | undefined {
  const written = /^\d+$/.test(login) ? login.padStart(9, '0') : login.toLowerCase();
  return accounts.now.find((account) => account.login === written);
}
