import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Account } from '../accounts.ts';
import { changeLogin, changePassword } from '../login/credentials.ts';
import { accountOf } from '../login/sessions.ts';
import { kept } from '../tools/kept.ts';
import { Refusal } from '../tools/refusal.ts';
import { hrManagers } from './sample-people.ts';

/** By the account's nine-digit number. */
const profiles = kept(
  () => new Map(hrManagers.map(({ account, profile }) => [account.loginN9, { ...profile }])),
);

const companiesOf = ({ loginN9 }: Account) =>
  hrManagers.find(({ account }) => account.loginN9 === loginN9)?.companies ?? [];

function hrAccountOf(request: FastifyRequest): Account {
  const account = accountOf(request);
  if (!account.spaces.includes('hr')) throw new Refusal(403, { message: 'Not an HR account' });
  return account;
}

interface ProfileUpdate extends Record<string, unknown> {
  /** Only in the second of the two posts that change login and password. */
  emitter?: string;
  oldLogin70?: string;
  newPassword?: string;
}

export function drhRoutes(app: FastifyInstance): void {
  app.get('/backoffice/api/drh/hierarchies', (request) => {
    const account = hrAccountOf(request);
    return { hierarchies: companiesOf(account), idUweb: account.loginN9 };
  });
  app.get('/backoffice/api/dashboard-rh/rh/hierarchies', (request) =>
    companiesOf(hrAccountOf(request)),
  );
  app.post('/backoffice/api/dashboard-rh/selected/:id/:name/:keyword', (request) => {
    hrAccountOf(request);
    return {};
  });

  app.post<{ Body: { idHwe: number } }>('/zeph/recherche-ni-pd-hwe', (request) => {
    const company = companiesOf(hrAccountOf(request)).find(
      ({ id }) => Number(id) === request.body.idHwe,
    );
    if (!company) throw new Refusal(403, { message: 'Not a company of this account' });
    return {
      context: { status: '00' },
      'top-survalid': 'O',
      isFm: true,
      isPrev: company.motcleHierarchie !== 'WEB-VIP',
      dispenseActive: 'O',
    };
  });

  app.post('/zeph/drh-rights', (request) => {
    hrAccountOf(request);
    return {
      context: { status: '00' },
      right: { rub: { 'Frais de santé': 'O', Prévoyance: 'O' } },
    };
  });

  app.post('/zeph/drh-restitution-profil', (request) => {
    const { login, loginN9, password } = hrAccountOf(request);
    return {
      context: { status: '00' },
      ...profiles.now.get(loginN9),
      loginN9,
      dnewLogin: login,
      oldLogin: login,
      password,
    };
  });

  // A changed login or password comes in two posts: the first holds the profile and is answered with
  // what the second has to repeat; only the second changes them.
  app.post<{ Body: ProfileUpdate }>('/zeph/drh-maj-profil', (request) => {
    const account = hrAccountOf(request);
    const { emitter, oldLogin70, newPassword, ...update } = request.body;
    if (emitter === 'BO') {
      if (oldLogin70 && oldLogin70 !== account.login) changeLogin(account, oldLogin70);
      if (newPassword) changePassword(account, newPassword);
    } else {
      const profile: Record<string, unknown> = profiles.now.get(account.loginN9) ?? {};
      for (const field of Object.keys(profile)) profile[field] = update[field] ?? profile[field];
    }
    return {
      context: { status: '00', login: account.login, password: '', session: 'RH', token: 'RH' },
    };
  });
}
