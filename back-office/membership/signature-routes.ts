/*
 * Covers the last steps before signing: how the signature code is sent, where to sign, and HR's
 * invitation mail. The chosen channel is kept by login, apart from the enrolment record.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { accountOf } from '../login/sessions.ts';
import { invitation, sendMail } from '../login/mailbox.ts';
import { kept } from '../tools/kept.ts';
import { Refusal } from '../tools/refusal.ts';
import { type ForLogin, enrolmentOf, findEnrolment } from './enrolment-access.ts';

interface Channel {
  signatureCodeSendingMode: string | null;
}

/** By login. */
const channels = kept(() => new Map<string, Channel>());

export function signatureRoutes(app: FastifyInstance): void {
  const channel = '/backoffice/api/membership/signatureCodeSendingMode/:login';

  app.get<ForLogin>(channel, (request) => {
    // Called for its refusals alone; the record isn't needed.
    enrolmentOf(request);
    // Before a choice is made the answer has the same shape, with null in it.
    return channels.now.get(request.params.login) ?? { signatureCodeSendingMode: null };
  });

  app.post<ForLogin & { Body: Channel }>(channel, (request) => {
    enrolmentOf(request);
    channels.now.set(request.params.login, request.body);
    return {};
  });

  app.get<ForLogin>('/backoffice/api/membership/:login/register', (request) => {
    // An exemption leads to a different signing page than a membership.
    const isExemption = enrolmentOf(request).misc?.isDispense;
    return {
      memberId: randomUUID(),
      signatureUiRedirectionId: isExemption ? 'dispense' : 'adhesion',
    };
  });

  app.post<{ Body: { email: string; loginAdh: string } }>(
    '/backoffice/api/drh/send-mail-pre-adh-salarie',
    (request) => {
      if (!accountOf(request).spaces.includes('hr')) throw new Refusal(403);
      const { email, loginAdh } = request.body;
      // The first beneficiary is the insured, whose birth date goes into the invitation. An
      // unknown login ends in findEnrolment's 404.
      const [{ dateNaissance = '' }] = findEnrolment(loginAdh).beneficiaires;
      sendMail(invitation(email, loginAdh, dateNaissance));
      return {};
    },
  );
}
