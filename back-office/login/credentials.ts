/*
 * Changes an account's password and login. Both functions run their checks first and throw a
 * Refusal before touching anything, then alter the account object in place.
 */
import type { Account } from '../accounts.ts';
import { accounts } from '../samples.ts';
import { Refusal } from '../tools/refusal.ts';
import { renameSessions } from './sessions.ts';

const allowed = /^[A-Za-z0-9!@#$%^&*()[\]{}\-_+~`|:'<>,./?]*$/;
/**
 * All of them must hold: a lower-case letter, a capital, a digit, a sign, and 8 to 10 characters
 * in all.
 */
const rules = [/[a-z]/, /[A-Z]/, /\d/, /[^A-Za-z0-9]/, /^.{8,10}$/];

export function changePassword(account: Account, password: string): void {
  if (password === account.password) {
    throw new Refusal(400, { code: 'IDENTICAL_TO_PREVIOUS_PASSWORD' });
  }
  if (!allowed.test(password)) throw new Refusal(400, { code: 'UNAUTHORIZED_CHARACTER' });
  if (!rules.every((rule) => rule.test(password))) {
    throw new Refusal(400, { data: { message: 'Not within the password rules' } });
  }
  account.password = password;
  account.neverActivated = false;
}

export function changeLogin(account: Account, newLogin: string): void {
  const login = newLogin.toLowerCase();
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(login)) throw new Refusal(400, { code: 'BAD_LOGIN' });
  // The account itself is left out, so keeping one's own address is no conflict.
  if (accounts.now.some((other) => other !== account && other.login === login)) {
    // The spaces of members and of HR managers read it under different names.
    throw new Refusal(409, {
      code: 'LOGIN_ALREADY_USED',
      errorCode: 'ADDRESS_ALREADY_EXISTS',
    });
  }
  // Must come before the assignment, which overwrites the old login passed here.
  renameSessions(account.login, login);
  account.login = login;
}
