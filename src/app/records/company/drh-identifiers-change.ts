import type { ZephContext } from '@app/core/http/zeph-context';

/** The HR manager as the gateway keeps them; fields without a name here travel back unchanged. */
export interface DrhUserRecord {
  loginN9: string;
  /** The login in use. */
  dnewLogin: string;
  oldLogin?: string;
  password?: string;
  context?: ZephContext & { login?: string; password?: string; session?: string; token?: string };
  [field: string]: unknown;
}

/** The profile with a new login, or with the present one when only the password changes. */
export function changeOfLogin(record: DrhUserRecord, newLogin: string): object {
  return {
    ...without(record, 'password', 'context', 'newLogin', 'oldLogin', 'loginN9'),
    ...(newLogin && { newLogin70: newLogin }),
    oldLoginN9: record.loginN9,
    oldLogin70: '',
    oldLoginAN: record.oldLogin,
    oldPassword: record.password,
  };
}

/** The profile with a new password, under the rights that the change of login answered with. */
export function changeOfPassword(
  record: DrhUserRecord,
  newPassword: string,
  login: string,
  answer: DrhUserRecord | null,
): object {
  const unchanged = changeOfLogin(record, '');
  if (!answer) return unchanged;
  const { context } = answer;
  return {
    ...unchanged,
    newPassword: newPassword || null,
    oldLogin70: login,
    login: context?.login,
    password: context?.password,
    session: context?.session,
    token: context?.token,
    emitter: 'BO',
  };
}

function without(record: DrhUserRecord, ...fields: string[]): object {
  return Object.fromEntries(Object.entries(record).filter(([field]) => !fields.includes(field)));
}
