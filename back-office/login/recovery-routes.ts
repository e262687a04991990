/*
 * Helps someone who can't sign in to set a new password or learn their login, and lets a signed-in
 * account change both. The two mail routes identify an account, have newResetLink store a link
 * under a random token, and mail its URL. The link's page then asks changePassword whether the
 * token has expired, and savePassword uses the token up. The maj-ident routes need an open session
 * instead of a link.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Account } from '../accounts.ts';
import { accounts, families, findAccount } from '../samples.ts';
import { checkCaptcha } from '../tools/captcha.ts';
import { kept } from '../tools/kept.ts';
import { Refusal } from '../tools/refusal.ts';
import { changeLogin, changePassword } from './credentials.ts';
import { sendMail } from './mailbox.ts';
import { accountOf } from './sessions.ts';

interface ResetLink {
  id: string;
  account: Account;
  expiresAt: number;
  used: boolean;
}

const day = 24 * 60 * 60 * 1000;

/** Links to set a new password, by their token. */
export const resetLinks = kept(() => new Map<string, ResetLink>());

/**
 * The account is found later through the token; the id is the login in base64url, fixed when the
 * link is made, and savePassword wants both. The URL ends in id, token and type, in that order.
 */
function newResetLink(account: Account, urlReset: string, type: string): string {
  const id = Buffer.from(account.login).toString('base64url');
  const token = randomUUID();
  resetLinks.now.set(token, { id, account, expiresAt: Date.now() + day, used: false });
  return `${urlReset}/${id}/${token}/${type}`;
}

/**
 * An unknown token passes here, so a caller that needs a real link must test for it as
 * savePassword does.
 */
function checkExpiry(link: ResetLink | undefined): void {
  if (link && link.expiresAt < Date.now()) throw new Refusal(401, 'PASSWORD_TOKEN_LINK_EXPIRED');
}

/**
 * NFD splits an accent from its letter, and the filter then drops accents, spaces and hyphens:
 * "Anne-Zoé" and "ANNE ZOE" both become "ANNEZOE".
 */
const letters = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[^A-Za-z]/g, '')
    .toUpperCase();

interface ForgottenLogin {
  nom: string;
  prenom: string;
  numSS: string;
  mail: string;
  urlReset: string;
  type: string;
}

const alreadySent = kept(() => new Set<Account>());

export function recoveryRoutes(app: FastifyInstance): void {
  app.post<{ Body: { mail: string; urlReset: string; type: string; captcha: string } }>(
    '/backoffice/api/member/resetPassword',
    ({ body }) => {
      checkCaptcha(body.captcha);
      const account = findAccount(body.mail);
      if (!account) throw new Refusal(406, { message: 'Unknown address' });
      const link = newResetLink(account, body.urlReset, body.type);
      sendMail({
        to: account.login,
        subject: 'Votre nouveau mot de passe',
        text: `Choisissez-le dans les 24 heures : ${link}`,
        link,
      });
      return {};
    },
  );

  app.post<{ Body: ForgottenLogin }>('/backoffice/api/member/resetId', ({ body }) => {
    // Only the insured, first in the family, can be found. The cut to 13 characters lets the
    // number be typed with its two-digit key, and upper case suits Corsican numbers, which hold a
    // letter.
    const family = families.now.find(
      ({ people: [member] }) =>
        member.inseeNumber === body.numSS.slice(0, 13).toUpperCase() &&
        letters(member.lastname) === letters(body.nom) &&
        letters(member.firstname) === letters(body.prenom),
    );
    const account = accounts.now.find(({ loginN9 }) => family && loginN9 === family.loginN9);
    if (!family || !account) throw new Refusal(400, { message: 'Nobody found' });
    if (alreadySent.now.has(account)) throw new Refusal(409, { message: 'Already sent' });
    // Marked before the address is compared, so a request answered with "sent by post" counts too
    // and a second one gets 409.
    alreadySent.now.add(account);
    if (family.email !== body.mail.toLowerCase()) {
      throw new Refusal(404, { message: 'Another address is on record: sent by post' });
    }
    const link = newResetLink(account, body.urlReset, body.type);
    sendMail({
      to: family.email,
      subject: 'Votre identifiant',
      text: `Votre identifiant : ${account.login}. Un nouveau mot de passe : ${link}`,
      link,
    });
    return {};
  });

  app.get<{ Querystring: { token?: string } }>(
    '/backoffice/api/member/changePassword',
    ({ query }) => {
      checkExpiry(resetLinks.now.get(query.token ?? ''));
      return {};
    },
  );

  app.post<{ Body: { login: string; token: string; password: string; captcha: string } }>(
    '/backoffice/api/member/savePassword',
    ({ body }) => {
      checkCaptcha(body.captcha);
      const link = resetLinks.now.get(body.token);
      // Expiry comes first so that an old link gets its own code, even if it was used; the other
      // failures share PASSWORD_TOKEN_INVALID.
      checkExpiry(link);
      if (!link || link.used || link.id !== body.login) {
        throw new Refusal(401, 'PASSWORD_TOKEN_INVALID');
      }
      changePassword(link.account, body.password);
      // Set after the change, so an error thrown by changePassword leaves the link usable.
      link.used = true;
      return {};
    },
  );

  // The first sign-in changes login and password through the back office, the settings through the
  // gateway; both do the same.
  for (const path of ['/backoffice/api/maj-ident', '/zeph/maj-ident']) {
    app.post<{ Body: { newLogin?: string; newPassword?: string } }>(path, (request) => {
      const { newLogin, newPassword } = request.body;
      // Looked up once, before the login changes, so that both changes reach the same account. An
      // absent or empty field leaves its part as it is.
      const account = accountOf(request);
      if (newLogin) changeLogin(account, newLogin);
      if (newPassword) changePassword(account, newPassword);
      return { context: { status: '00' } };
    });
  }
}
