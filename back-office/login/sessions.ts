import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { Account } from '../accounts.ts';
import type { Family } from '../people.ts';
import { accounts, families } from '../samples.ts';
import { Refusal } from '../tools/refusal.ts';

/** Who each live token belongs to. Kept through a reset of the data, as tests share one server. */
const sessions = new Map<string, string>();

export function openSession({ login }: Account) {
  const token = randomUUID();
  sessions.set(token, login);
  return { access_token: token, refresh_token: randomUUID(), expires_in: 3600 };
}

export function closeSession(request: FastifyRequest): void {
  sessions.delete(tokenOf(request));
}

/** A changed login keeps its open sessions. */
export function renameSessions(before: string, after: string): void {
  for (const [token, login] of sessions) if (login === before) sessions.set(token, after);
}

export const tokenOf = (request: FastifyRequest): string =>
  /^(?:Bearer|Basic) (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? '';

/** The signed-in account; a call without a live token is refused. */
export function accountOf(request: FastifyRequest): Account {
  const login = sessions.get(tokenOf(request));
  const account = accounts.now.find((candidate) => candidate.login === login);
  if (!account) throw new Refusal(401, { message: 'Votre session est expirée' });
  return account;
}

/** The signed-in member's family. */
export function familyOf(request: FastifyRequest): Family {
  const { loginN9 } = accountOf(request);
  const family = families.now.find((candidate) => candidate.loginN9 === loginN9);
  if (!family) throw new Refusal(403, { message: 'Cet accès n’a pas d’espace salarié' });
  return family;
}
