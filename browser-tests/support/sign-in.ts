import type { Page } from '@playwright/test';
import { samplePassword } from '../../back-office/accounts.ts';
import { LoginSteps } from './login-steps.ts';
import { type AccountType, storedSession } from './stored-session.ts';
import { backOffice, employeeSpace, hrSpace } from './test.ts';

/** Takes the two steps of the login page; where they lead is for the test to expect. */
export async function signIn(
  page: Page,
  login: string,
  { password = samplePassword, space = employeeSpace } = {},
): Promise<void> {
  const steps = new LoginSteps(page);
  await steps.open(space);
  await steps.username(login);
  await steps.password(password);
}

const areas: Record<string, AccountType> = {
  'mon-espace': 'employee',
  'mon-espace-drh': 'drh',
  'espace-adhesion': 'membership',
  dispense: 'membership',
};

/**
 * Opens an address of an area for somebody who is signed in already, in the space and with the kind of
 * account that the address is made for. An HR manager is in the first of their companies.
 */
export async function openSignedIn(page: Page, login: string, address: string): Promise<void> {
  const accountType = areas[address.split('/')[1]];
  const space = accountType === 'drh' ? hrSpace : employeeSpace;
  // Any file of the space will do to reach its storage before the application starts.
  await page.goto(`${space}/favicon.ico`);
  const tokens = await page.evaluate(
    async ([url, body]) => {
      const headers = { 'Content-Type': 'application/json' };
      return (await fetch(url, { method: 'POST', headers, body })).json();
    },
    [`${backOffice}/test-control/sign-in`, JSON.stringify({ login })],
  );
  await page.evaluate(
    (entries) => {
      // A tab that somebody else was in stays theirs.
      sessionStorage.clear();
      entries.forEach(([key, value]) => localStorage.setItem(key, value));
    },
    storedSession(accountType, login, tokens),
  );
  await page.goto(`${space}/#${address}`);
}
