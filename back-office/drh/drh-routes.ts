import type { FastifyInstance } from 'fastify';
import { changeLogin, changePassword } from '../login/credentials.ts';
import { kept } from '../tools/kept.ts';
import { settingsOf } from './companies.ts';
import { chooseCompany, companiesOf, companyOf, hrAccountOf } from './hr-account.ts';
import { hrManagers } from './sample-people.ts';

/** By the account's nine-digit number. */
const profiles = kept(
  () => new Map(hrManagers.map(({ account, profile }) => [account.loginN9, { ...profile }])),
);

interface ProfileUpdate extends Record<string, unknown> {
  /** Only in the second of the two posts that change login and password. */
  emitter?: string;
  /** Only in the first. */
  newLogin70?: string;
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
  // The keyword may be empty.
  app.post<{ Params: { id: string } }>(
    '/backoffice/api/dashboard-rh/selected/:id/:name/*',
    (request) => {
      chooseCompany(request, request.params.id);
      return {};
    },
  );

  app.post<{ Body: { idHwe: number } }>('/zeph/recherche-ni-pd-hwe', (request) => {
    const company = companyOf(request, request.body.idHwe);
    return { context: { status: '00' }, ...settingsOf(company) };
  });

  app.post('/zeph/drh-rights', (request) => {
    const { loginN9 } = hrAccountOf(request);
    const manager = hrManagers.find(({ account }) => account.loginN9 === loginN9);
    const domains = manager?.domains ?? ['Frais de santé', 'Prévoyance'];
    return {
      context: { status: '00' },
      right: { rub: Object.fromEntries(domains.map((domain) => [domain, 'O'])) },
    };
  });

  app.post('/zeph/drh-restitution-profil', (request) => {
    const { login, loginN9, password } = hrAccountOf(request);
    return {
      context: { status: '00' },
      ...profiles.now.get(loginN9),
      loginN9,
      dnewLogin: login,
      newLogin: login,
      oldLogin: login,
      password,
    };
  });

  // A changed login or password comes in two posts: the first changes profile and login, and is answered
  // with what the second has to repeat; that one changes the password. Refused, it leaves the new login.
  app.post<{ Body: ProfileUpdate }>('/zeph/drh-maj-profil', (request) => {
    const account = hrAccountOf(request);
    const { emitter, newLogin70, newPassword, ...update } = request.body;
    if (emitter === 'BO') {
      if (newPassword) changePassword(account, newPassword);
    } else {
      if (newLogin70) changeLogin(account, newLogin70);
      const profile: Record<string, unknown> = profiles.now.get(account.loginN9) ?? {};
      for (const field of Object.keys(profile)) profile[field] = update[field] ?? profile[field];
    }
    return {
      context: { status: '00', login: account.login, password: '', session: 'RH', token: 'RH' },
    };
  });
}
