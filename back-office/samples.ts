import type { Account, Sample } from './accounts.ts';
import { exemptedEmployees } from './dispense/sample-people.ts';
import { hrManagers } from './drh/sample-people.ts';
import { members } from './employeeArea/sample-people.ts';
import { invitedEmployees } from './membership/sample-people.ts';
import { kept } from './tools/kept.ts';

/** Everybody to sign in as. People are added in the file of their area, not here. */
const samples: Sample[] = [...members, ...hrManagers, ...invitedEmployees, ...exemptedEmployees];

export const sampleAccounts: readonly Account[] = samples.map(({ account }) => account);

export const invitedPeople = samples.flatMap(({ enrolment }) => enrolment ?? []);

// Copied, as some of the people are in an enrolment too, and everybody changes their own data.
export const accounts = kept(() => structuredClone([...sampleAccounts]));
export const families = kept(() => structuredClone(samples.flatMap(({ family }) => family ?? [])));

/** Logins arrive in small letters, those made of digits with at least nine of them. */
export function findAccount(login: string): Account | undefined {
  const written = /^\d+$/.test(login) ? login.padStart(9, '0') : login.toLowerCase();
  return accounts.now.find((account) => account.login.toLowerCase() === written);
}
