/*
 * Walks through sign-in on the phone: by face, by password, without a network, for the first time
 * and with an outdated app. FakePhone is installed before the first page opens, with the secrets
 * and files that a test wants the app to find. The stored member is another one than the login
 * that openPasswordStep types, so the tests can tell whose data is used or kept. What the app
 * stored is then read back from phone.state().
 */
import packageJson from '../package.json' with { type: 'json' };
import type { Page } from '@playwright/test';
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { employeeSpace, expect, test } from './support/test.ts';

test.use({ viewport: { width: 390, height: 844 } });

/** What the phone keeps of the member who signed in last. */
const storedMember = {
  login: JSON.stringify({
    username: 'emma.wilson@exemple.com',
    password: 'Soleil-26',
    biometricMethod: 'face',
    biometricAllowed: true,
  }),
};

/**
 * Types a login, ticks the box inside the captcha's own frame and stops when the password field
 * shows. Callers choose what comes next, a password or a face. It starts from the app's address
 * each time, so it can be called twice in one test.
 */
async function openPasswordStep(page: Page) {
  await page.goto(employeeSpace);
  await page.getByLabel('Identifiant', { exact: true }).fill('claire.martin@exemple.fr');
  await page.frameLocator('[title=reCAPTCHA]').getByRole('checkbox').check();
  await page.getByRole('button', { name: 'Suivant' }).click();
  await expect(page.getByRole('textbox', { name: 'Mot de passe' })).toBeVisible();
}

const { version } = packageJson;

test('a recognised face signs the stored member in; another one may still type', async ({
  page,
}) => {
  const phone = await FakePhone.install(page, {
    biometry: 'face',
    recognises: false,
    secrets: storedMember,
  });
  await openPasswordStep(page);
  await checkAccessibility(page);
  const withFace = page.getByRole('button', { name: 'Je me connecte avec mon visage' });
  // The phone does not recognise this face yet. The attempt must leave the password field usable,
  // which the wrong password then proves by its own alert.
  await withFace.click();
  await page.getByRole('textbox', { name: 'Mot de passe' }).fill('wrong');
  await page.getByRole('button', { name: 'Je me connecte', exact: true }).click();
  await expect
    .poll(async () => (await phone.state()).alerts)
    .toEqual(['Désolé, ce mot de passe est erroné.']);

  await phone.setRecognises(true);
  // Counting starts after the wrong password was sent, so the list holds only the requests that
  // the face causes.
  const signIns: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/token-recaptcha')) {
      signIns.push(request.url());
    }
  });
  // Two quick clicks must lead to one sign-in request, not two.
  await withFace.dblclick();
  await expect(page).toHaveURL(/mon-espace\/tableau-de-bord/);
  expect(signIns).toHaveLength(1);
  // The face's edition, not that of the login that was typed.
  await expect(page).toHaveTitle('EXPALIA');
});

test('whoever signs in on the phone of another member has not allowed the face for it, and finds no card of theirs', async ({
  page,
}) => {
  const phone = await FakePhone.install(page, {
    biometry: 'face',
    secrets: storedMember,
    files: { 'carte_tiers_payant.pdf': 'JVBERg==' },
  });
  await openPasswordStep(page);
  await page.getByRole('textbox', { name: 'Mot de passe' }).fill('Soleil-26');
  await page.getByRole('button', { name: 'Je me connecte', exact: true }).click();
  const kept = async () => (await phone.state()).secrets['login'];
  await expect.poll(kept).toContain('claire.martin@exemple.fr');
  // This comes after the poll for the new username. Until then the secret is still that of the
  // former member, which does contain biometricAllowed. The raw text is searched, so the key has
  // to be absent, not merely false.
  expect(await kept()).not.toContain('biometricAllowed');
  expect((await phone.state()).files).toEqual({});
});

test('the card kept on the phone opens without a network', async ({ page, consoleWatch }) => {
  consoleWatch.expect(/net::ERR_FAILED/);
  const phone = await FakePhone.install(page, { files: { 'carte_tiers_payant.pdf': 'JVBERg==' } });
  // Requests to this port are cut off before the page opens, so the app starts without its server
  // and can only show the card from the phone's files.
  await page.route(/:4202/, (route) => route.abort());
  await page.goto(employeeSpace);
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Carte de tiers-payant' }).click();
  await expect.poll(async () => (await phone.state()).opened).toEqual(['carte_tiers_payant.pdf']);
});

test('only the first sign-in leads through the onboarding', async ({ page }) => {
  const phone = await FakePhone.install(page, { system: 'android' });
  const signIn = async () => {
    await openPasswordStep(page);
    await page.getByRole('textbox', { name: 'Mot de passe' }).fill('Soleil-26');
    await page.getByRole('button', { name: 'Je me connecte', exact: true }).click();
  };
  await signIn();
  await expect(page.getByRole('heading', { name: 'Bienvenue !' })).toBeVisible();
  await expect
    .poll(async () => (await phone.state()).secrets['login'])
    .toContain('"username":"claire.martin@exemple.fr"');
  await checkAccessibility(page);
  const skip = page.getByRole('button', { name: 'Passer' });
  // Slides out of view may already be in the document, so each heading has to be in the viewport.
  // The welcome, these three and the last one make the five slides.
  for (const title of ['Remboursements', 'Envoi de vos documents', 'Séjour à l’hôpital']) {
    await page.getByRole('button', { name: 'Suivant' }).click();
    await expect(page.getByRole('heading', { name: title })).toBeInViewport();
  }
  await expect(skip).toBeVisible();
  await page.getByRole('button', { name: 'Suivant' }).click();
  // The button to skip goes away on the last slide, where there is nothing left to skip.
  await expect(skip).toBeHidden();
  const lastSlide = page.getByRole('group', { name: '5 sur 5' });
  await lastSlide.getByRole('button', { name: 'C’est parti !' }).click();
  await expect(page).toHaveURL(/tableau-de-bord/);

  // The second sign-in must lead straight to the dashboard, with no slide to click through.
  await signIn();
  await expect(page).toHaveURL(/tableau-de-bord/);
});

test('only an outdated app has to be updated', async ({ page, control }) => {
  await FakePhone.install(page);
  // Replaces the server's answer for one property, so it has to be called before the page that
  // reads it is opened.
  const setProperty = (name: string, value: unknown) =>
    control('answers', { path: `/backoffice/api/property/${name}`, status: 200, body: { value } });
  // Only the first part of the app's version is raised: an app at 5.2.1 would meet a required
  // 6.2.1 and count as outdated.
  const [year, ...release] = version.split('.');
  await setProperty('versionMinimumIOS', [Number(year) + 1, ...release].join('.'));
  await page.goto(employeeSpace);
  await expect(page).toHaveURL(/maintenance-app-version/);

  // The newest app passes, and meets the next check.
  await setProperty('versionMinimumIOS', version);
  // A required version equal to the app's own is enough. Arriving at this other maintenance page
  // shows that the version check was passed.
  await setProperty('ora', false);
  await page.goto(employeeSpace);
  await expect(page).toHaveURL(/maintenance-app-mobile/);
});
