/**
 * What tests and demonstrations may do to this server, and no real back office would allow:
 *
 *   POST /test-control/maintenance  {"isMaintenance": true, "message": "De retour à 14 h"}
 *   POST /test-control/answers      {"path": "/zeph/redirect", "status": 500, "body": {}, "times": 2}
 *                                   {"path": "/backoffice/api/decompte", "delay": 3000}
 *                                   {"path": "/zeph", "status": 0}            drops the connection
 *                                   {"path": "/zeph", "status": 401, "body": {"message": "Votre session est expirée"}}
 *   POST /test-control/sign-in      {"login": "claire.martin@exemple.fr"}     the tokens of a new session
 *   GET  /test-control/mails?to=…   the e-mails and SMS "sent" so far, with their link or code
 *   GET  /test-control/requests     what members asked for so far: path, and parts in their order
 *   GET  /test-control/enrolments/… the record of the enrolment under this login
 *   POST /test-control/enrolments/… {"state": 3}                              as if these steps were saved
 *   POST /test-control/expire-links the links mailed so far have had their 24 hours
 *   POST /test-control/reset        all data as at the start; who is signed in stays so
 */
import type { FastifyInstance } from 'fastify';
import type { MembershipMisc } from '../../src/app/records/enrolment/membership-record.ts';
import { maintenance } from '../core/reference-routes.ts';
import { receivedRequests } from '../employeeArea/message/received-requests.ts';
import { mailbox } from '../login/mailbox.ts';
import { resetLinks } from '../login/recovery-routes.ts';
import { openSession } from '../login/sessions.ts';
import { findEnrolment } from '../membership/enrolment-access.ts';
import { findAccount } from '../samples.ts';
import { resetKept } from '../tools/kept.ts';
import { Refusal } from '../tools/refusal.ts';
import { type PlannedAnswer, plannedAnswers } from './planned-answers.ts';

export function testControlRoutes(app: FastifyInstance): void {
  app.post<{ Body: Partial<typeof maintenance.now> }>('/test-control/maintenance', ({ body }) =>
    Object.assign(maintenance.now, body),
  );

  app.post<{ Body: PlannedAnswer }>('/test-control/answers', ({ body }) => {
    plannedAnswers.now.push(body);
    return body;
  });

  app.post<{ Body: { login: string } }>('/test-control/sign-in', ({ body }) => {
    const account = findAccount(body.login);
    if (!account) throw new Refusal(404, { message: 'No such account' });
    return openSession(account);
  });

  app.get<{ Querystring: { to?: string } }>('/test-control/mails', ({ query }) =>
    mailbox.now.filter(({ to }) => !query.to || to === query.to),
  );

  app.get('/test-control/requests', () => receivedRequests.now);

  app.get<{ Params: { login: string } }>('/test-control/enrolments/:login', ({ params }) =>
    findEnrolment(params.login),
  );

  app.post<{ Params: { login: string }; Body: MembershipMisc }>(
    '/test-control/enrolments/:login',
    ({ params, body }) => Object.assign(findEnrolment(params.login).misc!, body),
  );

  app.post('/test-control/expire-links', () => {
    for (const link of resetLinks.now.values()) link.expiresAt = 0;
    return {};
  });

  app.post('/test-control/reset', () => {
    resetKept();
    return {};
  });
}
