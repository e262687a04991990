import type { FastifyRequest } from 'fastify';
import type { Account } from '../accounts.ts';
import { accountOf } from '../login/sessions.ts';
import { Refusal } from '../tools/refusal.ts';
import { kept } from '../tools/kept.ts';
import type { Company } from './companies.ts';
import { hrManagers } from './sample-people.ts';

/** By the account's nine-digit number, as a saved profile signs in anew. */
const chosenCompanies = kept(() => new Map<string, Company>());

export function hrAccountOf(request: FastifyRequest): Account {
  const account = accountOf(request);
  if (!account.spaces.includes('hr')) throw new Refusal(403, { message: 'Not an HR account' });
  return account;
}

export const companiesOf = ({ loginN9 }: Account): Company[] =>
  hrManagers.find(({ account }) => account.loginN9 === loginN9)?.companies ?? [];

/** Company numbers arrive with and without their leading zeros. */
export function companyOf(request: FastifyRequest, id: string | number): Company {
  const company = companiesOf(hrAccountOf(request)).find((one) => Number(one.id) === Number(id));
  if (!company) throw new Refusal(403, { message: 'Not a company of this account' });
  return company;
}

export function chooseCompany(request: FastifyRequest, id: string): void {
  chosenCompanies.now.set(hrAccountOf(request).loginN9, companyOf(request, id));
}

/** For calls that name no company: the one last chosen, at first the first. */
export function chosenCompany(request: FastifyRequest): Company {
  const account = hrAccountOf(request);
  return chosenCompanies.now.get(account.loginN9) ?? companiesOf(account)[0];
}
