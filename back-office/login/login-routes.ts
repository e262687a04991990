/*
 * Signs people in and out. A client can ask which spaces a login opens, then trades the password
 * for a token; an account with a code gets a challenge instead, which the token-mfa route turns
 * into a session once the code is right. Later requests are matched to their account by accountOf,
 * under whose login the chosen language is kept.
 */
import type { FastifyInstance } from 'fastify';
import type { Account } from '../accounts.ts';
import { backOffice, employeeSpace, hrSpace } from '../addresses.ts';
import { findAccount } from '../samples.ts';
import { checkCaptcha, isSolvedCaptcha } from '../tools/captcha.ts';
import { kept } from '../tools/kept.ts';
import { Refusal } from '../tools/refusal.ts';
import { askForCode, redeemCode } from './codes.ts';
import { accountOf, closeSession, openSession, tokenOf } from './sessions.ts';

const languages = kept(() => new Map<string, string>());

/**
 * The older portal is tested first and so wins over benefits.
 */
function employeeAddress(account: Account): string {
  if (account.olderPortal) return `${backOffice}/outside/older-portal?login=`;
  return account.benefits ? `${employeeSpace}/benefits` : employeeSpace;
}

/** Which spaces a login opens, and where. */
function spacesOf(account: Account) {
  const yesNo = (value: boolean) => (value ? 'O' : 'N');
  const version = account.olderPortal ? '1' : '2';
  const activated = yesNo(!account.neverActivated);
  const [hr, enrolment, employee] = (['hr', 'enrolment', 'employee'] as const).map((space) =>
    account.spaces.includes(space),
  );
  return {
    context: { status: '00' },
    espaceDrh: yesNo(hr),
    espaceDrhUrl: hr ? hrSpace : '',
    espaceDrhVersion: version,
    espacePreAdhesion: yesNo(enrolment),
    espacePreAdhesionUrl: enrolment ? employeeAddress(account) : '',
    espacePreAdhesionVersion: version,
    espaceSalarie: yesNo(employee),
    espaceSalarieUrl: employee ? employeeAddress(account) : '',
    espaceSalarieVersion: version,
    topActivRh: activated,
    topActivSal: activated,
  };
}

interface PasswordGrant {
  username?: string;
  password?: string;
  captcha?: string;
  ignoreMfaSmsMode?: string;
}

export function loginRoutes(app: FastifyInstance): void {
  app.post<{ Body: { login?: string; captcha?: string } }>('/zeph/redirect', ({ body }) => {
    checkCaptcha(body.captcha);
    const account = findAccount(body.login ?? '');
    // Status 01 answers a login for which no account is found.
    return account ? spacesOf(account) : { context: { status: '01' } };
  });

  app.post<{ Body: PasswordGrant }>('/zeph/token-recaptcha', (request) => {
    const { username = '', password, captcha, ignoreMfaSmsMode } = request.body;
    if (!tokenOf(request)) throw new Refusal(401, { error: 'invalid_client' });
    if (!isSolvedCaptcha(captcha)) return { error: 'bad captcha' };

    // Drops everything up to the first slash: domain/x gives x. Without a slash indexOf yields -1,
    // and the slice from 0 keeps the whole name.
    const account = findAccount(username.slice(username.indexOf('/') + 1));
    // An account whose password is empty is refused whatever is sent, so one never activated
    // cannot be entered with an empty password.
    if (!account?.password || account.password !== password) return { error: 'invalid_grant' };

    // With "Basic" an open session proves its password, and gets its own token back as the proof.
    if (request.headers.authorization?.startsWith('Basic ')) {
      return accountOf(request) === account
        ? { access_token: tokenOf(request), expires_in: 3600 }
        : { error: 'invalid_grant' };
    }
    // The flag is compared as text because form fields arrive as strings; 'true' sends the code by
    // e-mail even to an account set to SMS.
    return account.code ? askForCode(account, ignoreMfaSmsMode === 'true') : openSession(account);
  });

  app.post<{ Body: { tokenMFA?: string; otp?: string } }>(
    '/backoffice/api/token-mfa',
    ({ body }) => {
      // A missing token finds no waiting sign-in and ends in the same 401 as a wrong code.
      const account = redeemCode(body.tokenMFA ?? '', body.otp ?? '');
      if (!account) throw new Refusal(401, { error: 'invalid_otp' });
      return openSession(account);
    },
  );

  app.get('/backoffice/api/userpreferences', (request) => {
    const { login } = accountOf(request);
    return { id: login, userLanguage: languages.now.get(login) ?? 'fr' };
  });

  app.put<{ Body: { userLanguage: string } }>('/backoffice/api/userpreferences', (request) => {
    languages.now.set(accountOf(request).login, request.body.userLanguage);
    return request.body;
  });

  app.post('/zeph/deconnexion-salarie', (request) => {
    accountOf(request);
    closeSession(request);
    return { context: { status: '00' } };
  });

  // The login in the path is not read; the session to close is taken from the request itself.
  app.post('/backoffice/api/disconnect/:login', (request) => {
    accountOf(request);
    closeSession(request);
    return {};
  });
}
