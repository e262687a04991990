/*
 * Puts the employee space through failures and checks what a person is told: refused calls, an
 * expired session, scripts that do not load, a maintenance, blocked storage. A test first arranges
 * the failure, through `control`, a route or a script run before the page, and then takes the step
 * that meets it. Where refused calls leave messages in the console, the test names them to
 * `consoleWatch` beforehand. Counting popups comes after the network has gone quiet wherever
 * several calls fail together, because a late popup would otherwise be missed.
 */
import type { Page } from '@playwright/test';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

const claire = 'claire.martin@exemple.fr';
const expense = '/mon-espace/analyse-des-depenses';
/**
 * Covers both kinds of popup, so a count of 0 means neither an alert nor a modal is there.
 */
const popups = (page: Page) => page.locator('ion-alert, ion-modal');
const refusedCall = /Failed to load resource/;

test('tells one failure once, and leaves with its page', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(refusedCall);
  await openSignedIn(page, claire, '/mon-espace/mes-decomptes');
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
  // Three charts ask side by side.
  await control('answers', { path: '/backoffice/api/statistics', status: 500, times: 3 });
  // Changing the hash moves the running application to another page without a reload, so what it
  // holds in memory stays.
  await page.evaluate((address) => (location.hash = address), expense);
  await expect(popups(page)).toHaveText(/Une erreur est survenue/);
  // The first popup can be up while other calls are still under way. Counting at once would find
  // one popup even if two more were to follow.
  await page.waitForLoadState('networkidle');
  await expect(popups(page)).toHaveCount(1);

  // The popup is left open on purpose: going back has to take it away with the page it belongs to.
  await page.goBack();
  await expect(page).toHaveURL(/mes-decomptes/);
  await expect(popups(page)).toHaveCount(0);
});

test('says on the login page alone that the session has expired', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(refusedCall);
  await openSignedIn(page, claire, '/mon-espace/mes-decomptes');
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
  const body = { message: 'Votre session est expirée' };
  // The three charts are refused alike, but the outcome is a move to the login page and not a
  // popup for each refusal.
  await control('answers', { path: '/backoffice/api/statistics', status: 403, body, times: 3 });
  await page.evaluate((address) => (location.hash = address), expense);
  await expect(page).toHaveURL(/session-expire/);
  await page.waitForLoadState('networkidle');
  await expect(popups(page)).toHaveCount(0);
});

test("keeps a member signed in when a reload cannot have the member's data", async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(refusedCall);
  // Set before signing in, so that the first load of the member's data meets it. The refusal must
  // be used up by the time of the retry below, which has to succeed.
  await control('answers', { path: '/zeph/adherent', status: 503 });
  await openSignedIn(page, claire, '/mon-espace/mes-decomptes');
  await page.getByRole('button', { name: 'Réessayer' }).click();
  await expect(page.locator('quorvane-decompte')).toBeVisible();
  await expect(popups(page)).toHaveCount(0);
});

test('says that a page could not be fetched, and loads it anew the next time', async ({
  page,
  consoleWatch,
}) => {
  // Two messages are expected: one for the 404 itself, one for the dynamic import that fails
  // because of it.
  consoleWatch.expect(/Failed to (load resource|fetch dynamically)/);
  // It shows no spinner, whose code is that of popups too.
  await openSignedIn(page, claire, '/mon-espace/mes-demandes');
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
  // What the current page still loads must be through before scripts are blocked, or the failure
  // could strike this page instead of the next.
  await page.waitForLoadState('networkidle');
  await page.route('**/*.js', (route) => route.fulfill({ status: 404 }));
  // Not even the code of popups is there.
  const saying = page.waitForEvent('dialog');
  await page.evaluate((address) => (location.hash = address), expense);
  // The wait for the dialog began before the move. A native dialog holds up the page until it is
  // answered, so it has to be accepted before anything else is asked of the page.
  const told = await saying;
  expect(told.message()).toContain("Cette page n'a pas pu être chargée");
  await told.accept();

  // Scripts load again from here on, while the application itself has not been reloaded and must
  // recover by its own means.
  await page.unrouteAll();
  await page.evaluate(() => (location.hash = '/mon-espace/mes-remboursements'));
  await expect(page.locator('quorvane-refund')).toBeVisible();
});

test('gives each member the texts of their edition, one after the other', async ({ page }) => {
  const legend = page.locator('quorvane-refund-graph');
  const openExpense = async (login: string) => {
    await signIn(page, login);
    // The hash is changed once the login page has gone; earlier, the move that follows signing in
    // could replace it.
    await expect(page.locator('quorvane-login')).toBeHidden();
    await page.evaluate(() => (location.hash = '/mon-espace/analyse-des-depenses'));
  };
  await openExpense('emma.wilson@exemple.com');
  await expect(legend).toContainText('CFE');
  await page.getByLabel('Langue').selectOption('en');
  await expect(legend).toContainText('Outstanding balance');
  await expect(legend).toContainText('CFE');

  // In the same window, without a reload.
  await openExpense(claire);
  // The first member left the page in English. The second one starts in French again, and with the
  // texts of another edition, so neither may be carried over.
  await expect(legend).toContainText('Sécurité sociale');
  await page.getByLabel('Langue').selectOption('en');
  await expect(legend).toContainText('Social Security');
});

test("keeps a visitor's language where somebody asks for help", async ({ page }) => {
  await page.goto(`${employeeSpace}/#/login`);
  await page.getByRole('button', { name: 'EN', exact: true }).click();
  await expect(page.locator('html')).toHaveAttribute('lang', 'en');
  await page.evaluate(() => (location.hash = '/contact-offline'));
  // Waits until the login page is really taken down. Going back then builds it anew, and the
  // English button shows that the language was kept outside it.
  await expect(page.locator('quorvane-login')).toHaveCount(0);
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Next' })).toBeVisible();
});

test('shows the message of a maintenance, and where to sign in once it is over', async ({
  page,
  control,
}) => {
  // The clock has to be installed before the page opens, so that the timers of the page are the
  // ones the test can move.
  await page.clock.install();
  await control('maintenance', { isMaintenance: true, message: 'De retour à 14 h' });
  await page.goto(`${employeeSpace}/#/login`);
  await expect(page.getByText('De retour à 14 h')).toBeVisible();
  await control('maintenance', { isMaintenance: false });
  // One minute passes at once. The page is not reloaded, so it must find out by itself that the
  // maintenance is over.
  await page.clock.fastForward(60_000);
  await expect(page.locator('#username')).toBeVisible();
});

test('says that it cannot do without storage', async ({ page }) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      // Merely reading `window.localStorage` throws, as in a browser that blocks storage, so a
      // check for a missing value is not enough for the application.
      get: () => {
        throw new DOMException('Access is denied', 'SecurityError');
      },
    }),
  );
  await page.goto(`${employeeSpace}/#/login`);
  await expect(page.getByText('Autorisez les cookies')).toBeVisible();
});
