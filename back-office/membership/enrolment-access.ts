/*
 * Finds the enrolment a request names and decides who may reach it, for the routes that read or
 * change one. They get the stored record itself, so what they write to it is saved.
 */
import type { FastifyRequest } from 'fastify';
import type { MembershipRecord } from '../../src/app/records/enrolment/membership-record.ts';
import { accountOf } from '../login/sessions.ts';
import { Refusal } from '../tools/refusal.ts';
import { enrolments } from './enrolments.ts';

export interface ForLogin {
  Params: { login: string };
}

export function findEnrolment(login: string): MembershipRecord {
  // The keys are social-security numbers, where a Corsican letter is in upper case.
  const enrolment = enrolments.now.get(login.toUpperCase());
  if (!enrolment) throw new Refusal(404, { message: 'No enrolment under this login' });
  return enrolment;
}

/** The enrolment that an address names. Employees reach only their own, HR managers every one. */
export function enrolmentOf(request: FastifyRequest<ForLogin>): MembershipRecord {
  const { login, spaces } = accountOf(request);
  if (login !== request.params.login && !spaces.includes('hr')) {
    throw new Refusal(403, { message: 'Another enrolment' });
  }
  return findEnrolment(request.params.login);
}
