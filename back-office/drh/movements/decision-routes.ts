/*
 * Carries out HR's approval, refusal, reminder or cancellation of an enrolment. Each route finds
 * the employee by request number, which also checks the account's right to the company, and then
 * asks flagsOf whether the step is open before it changes anything. The changes are made in the
 * shared employee list, so the dashboard counters reflect them.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { invitation, sendMail } from '../../login/mailbox.ts';
import { enrolments } from '../../membership/enrolments.ts';
import { accounts } from '../../samples.ts';
import { isoDate } from '../../tools/calendar.ts';
import { Refusal } from '../../tools/refusal.ts';
import { type Employee, employees } from '../employees.ts';
import { companyOf } from '../hr-account.ts';
import { flagsOf } from './movement-lists.ts';

interface OfRequest {
  Params: { requestId: string };
}

/**
 * Returns undefined for an unknown number, so that each route can word its own refusal. A known
 * number of a company the account does not manage makes companyOf throw a 403 instead.
 */
function findRequest(request: FastifyRequest, requestId: string): Employee | undefined {
  const employee = employees.now.find((someone) => someone.requestId === requestId);
  if (employee) companyOf(request, employee.companyId);
  return employee;
}

/** What HR managers decide about an online enrolment. */
export function decisionRoutes(app: FastifyInstance): void {
  const path = '/backoffice/api/drh';

  app.post<{ Body: { idDemandeWeb?: string; survalidationValidee: boolean } }>(
    `${path}/survalidation`,
    (request) => {
      const { idDemandeWeb = '', survalidationValidee } = request.body;
      const employee = findRequest(request, idDemandeWeb);
      if (!employee) throw new Refusal(400, '"BAD_REQUEST_ID_DEMANDE_WEB_MISSING"');
      // Tells the client why no decision is open: an enrolment in 'refused' gets DEJA_INVALIDE,
      // one in any other situation DEJA_SURVALIDE.
      if (!flagsOf(employee).askForSurvalidation) {
        const wasRefused = employee.situation === 'refused';
        throw new Refusal(409, wasRefused ? '"DEJA_INVALIDE"' : '"DEJA_SURVALIDE"');
      }
      employee.situation = survalidationValidee ? 'finalized' : 'refused';
      employee.since = isoDate(new Date());
      return { body: 'SUCCESS' };
    },
  );

  app.post<OfRequest>(`${path}/remind-membership-request/:requestId`, (request) => {
    const employee = findRequest(request, request.params.requestId);
    if (!employee) throw new Refusal(404, { result: 'ID_DEMANDE_WEB_INCONNU' });
    if (!flagsOf(employee).askForMembershipRequestReminder) {
      throw new Refusal(409, { result: 'PAS_D_ADHESION_EN_COURS' });
    }
    if (employee.remindedOn) throw new Refusal(409, { result: 'RELANCE_EXISTANTE_EN_COURS' });
    employee.remindedOn = isoDate(new Date());
    const { inseeNumber, birthdate } = employee.person;
    // A reminder is the invitation once more, built from the number and birth date that HR's
    // registration uses as login and password.
    sendMail(invitation(employee.email, inseeNumber, birthdate));
    return {};
  });

  app.post<OfRequest>(`${path}/cancel-membership-request/:requestId`, (request) => {
    const employee = findRequest(request, request.params.requestId);
    // Unlike the reminder, an unknown number and an enrolment that is not under way get the same
    // 409.
    if (!employee || !flagsOf(employee).onGoingAdh) {
      throw new Refusal(409, { message: 'No enrolment under way' });
    }
    const { inseeNumber } = employee.person;
    // Compares the object and not the number, so an older entry of the same person, such as one
    // who had left, stays in the list.
    employees.now = employees.now.filter((someone) => someone !== employee);
    // The same person may be registered again.
    enrolments.now.delete(inseeNumber);
    // The account's login is the inseeNumber, so this takes away the sign-in that came with the
    // registration.
    accounts.now = accounts.now.filter(({ login }) => login !== inseeNumber);
    return {};
  });
}
