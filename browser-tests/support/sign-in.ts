import type { Page } from '@playwright/test';
import { samplePassword } from '../../back-office/accounts.ts';
import { LoginSteps } from './login-steps.ts';
import { employeeSpace } from './test.ts';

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

/** What each sign-in of this worker left in the browser. */
const sessions = new Map<string, [string, string][]>();

/**
 * Opens an address of an area for somebody who is signed in already. Only the first test that asks for
 * a person waits for the login page.
 */
export async function openSignedIn(
  page: Page,
  login: string,
  address: string,
  space = employeeSpace,
): Promise<void> {
  const person = `${login} ${space}`;
  if (!sessions.has(person)) {
    await signIn(page, login, { space });
    await page.waitForURL(({ hash }) => !hash.startsWith('#/login'));
    sessions.set(person, await page.evaluate(() => Object.entries(localStorage)));
  }
  page.on('request', (request) => {
    if (/deconnexion-salarie|disconnect/.test(request.url())) sessions.delete(person);
  });
  // Any file of the space will do to reach its storage before the application starts.
  await page.goto(`${space}/favicon.ico`);
  await page.evaluate(
    (entries) => {
      for (const [key, value] of entries) localStorage.setItem(key, value);
    },
    sessions.get(person) ?? [],
  );
  await page.goto(`${space}/#${address}`);
}
