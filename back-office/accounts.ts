import { kept } from './tools/kept.ts';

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

/** Fits the rules for new passwords. */
export const samplePassword = 'Soleil-26';

const member = (
  login: string,
  loginN9: string,
  shows: string,
  more: Partial<Account> = {},
): Account => ({
  login,
  loginN9,
  shows,
  password: samplePassword,
  spaces: ['employee'],
  ...more,
});

const hr = (login: string, loginN9: string, shows: string, more: Partial<Account> = {}): Account =>
  member(login, loginN9, shows, { spaces: ['hr'], ...more });

/** Invited employees sign in with their social-security number and their birth date. */
const invited = (login: string, loginN9: string, birthdate: string, shows: string): Account => {
  const typed = birthdate.split('-').reverse().join('');
  return member(login, loginN9, `${shows}; type ${typed} as password`, {
    spaces: ['enrolment'],
    password: birthdate,
  });
};

/** Their people are in `people.ts`, their companies in `drh/companies.ts`. */
export const sampleAccounts: readonly Account[] = [
  member('claire.martin@exemple.fr', '004218765', 'a member with partner and children'),
  member('nadia.benali@exemple.fr', '004300101', 'a code by SMS', { code: 'SMS' }),
  member('paul.durand@exemple.fr', '004300102', 'a code by e-mail', { code: 'MAIL' }),
  member('000012345', '000012345', 'a first sign-in with an identifier'),
  member('lea.moreau@exemple.fr', '004300104', 'an account never activated', {
    neverActivated: true,
    password: '',
  }),
  member('emma.wilson@exemple.com', '004300105', 'the expatriate edition', { benefits: true }),
  member('karim.haddad@exemple.fr', '004300106', 'a member in portability'),
  member('louis.garnier@exemple.fr', '004300108', 'an account of the older portal', {
    olderPortal: true,
  }),
  member('victor.grand@exemple.fr', '004300109', 'a member with over 2,000 reimbursements'),

  hr('sophie.leroy@exemple.fr', '004400001', 'an HR manager with one company'),
  hr('marc.fontaine@exemple.fr', '004400002', 'an HR manager with three companies'),
  hr('000054321', '000054321', 'an HR manager’s first sign-in with an identifier'),
  hr('anne.roussel@exemple.fr', '004300107', 'an HR manager who is a member as well', {
    spaces: ['hr', 'employee'],
  }),

  invited('2970835238047', '004500001', '1997-08-15', 'an enrolment not begun yet'),
  invited('1820933063057', '004500002', '1982-09-08', 'an enrolment halfway: Claire’s partner'),
  invited('2880259350112', '004500003', '1988-02-26', 'an enrolment ready to be validated'),
];

export const accounts = kept(() => structuredClone(sampleAccounts) as Account[]);

/** Logins arrive in small letters, those made of digits with at least nine of them. */
export function findAccount(login: string): Account | undefined {
  const written = /^\d+$/.test(login) ? login.padStart(9, '0') : login.toLowerCase();
  return accounts.now.find((account) => account.login === written);
}
