/*
 * Covers the account pages of the HR space: changing the profile, changing login and password, and
 * working for two companies in two tabs. Saving and signing in anew are separate steps, and the
 * tests make one of them fail to see that the result of the other still counts. A form is sent
 * with its captcha solved through `LoginSteps`, where the build has one. `fillIdentifiers` fills
 * the form for login and password but leaves sending it to the caller.
 */
import type { Page } from '@playwright/test';
import { samplePassword } from '../back-office/accounts.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { expect, hrSpace, test } from './support/test.ts';

const manager = 'sophie.leroy@exemple.fr';

test('an HR manager changes the profile and stays signed in', async ({
  page,
  control,
  consoleWatch,
}) => {
  await openSignedIn(page, manager, '/mon-espace-drh/profil');
  // Waits for the profile to be there before editing it.
  await expect(page.getByText('40 RUE DES ARTISANS')).toBeVisible();
  await checkAccessibility(page);
  await page.getByRole('button', { name: 'Modifier' }).click();
  await page.getByLabel('Nom de la voie').fill('BIS RUE DES LILAS');
  // Too short on purpose. The first attempt goes without captcha and ends in a popup; the second
  // has the captcha and is stopped by this number, with the focus put on its field.
  await page.getByLabel('Téléphone').fill('061');
  await page.getByRole('button', { name: 'Valider' }).click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();

  await new LoginSteps(page).captcha();
  await page.getByRole('button', { name: 'Valider' }).click();
  await expect(page.getByLabel('Téléphone')).toBeFocused();
  await page.getByLabel('Téléphone').fill('03 20 00 00 01');

  // Saved, but not signed in anew.
  consoleWatch.expect(/status of 500/);
  // One refusal only, so that the second attempt below can sign in anew.
  await control('answers', { path: '/zeph/token-recaptcha', status: 500, times: 1 });
  await page.getByRole('button', { name: 'Valider' }).click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByRole('button', { name: 'Annuler' }).click();
  // The number was saved although signing in failed, so leaving the form must show the new value
  // and not the old one.
  await expect(page.getByText('03 20 00 00 01')).toBeVisible();

  await page.getByRole('button', { name: 'Modifier' }).click();
  // Nothing is edited this time, but the captcha has to be solved again before sending.
  await new LoginSteps(page).captcha();
  await page.getByRole('button', { name: 'Valider' }).click();
  await expect(page.getByText('Vos changements sont enregistrés.')).toBeVisible();
  await page.getByRole('button', { name: 'Annuler' }).click();
  await page.reload();
  // Only the name of the street was typed. The number 40 is kept apart and joined to it for
  // display. Coming after a reload, the address is no longer what the form remembered.
  await expect(page.getByText('40 BIS RUE DES LILAS')).toBeVisible();
  await expect(page.getByText('03 20 00 00 01')).toBeVisible();
});

test(
  'the profile goes with an answer, in a build without captcha too',
  { tag: '@brands' },
  async ({ page }) => {
    await openSignedIn(page, manager, '/mon-espace-drh/profil');
    await expect(page.getByText('40 RUE DES ARTISANS')).toBeVisible();
    await page.getByRole('button', { name: 'Modifier' }).click();
    await page.getByLabel('Téléphone').fill('03 20 00 00 01');
    // `count` does not wait. The field filled just above shows that the form is there, so 0 means
    // a build without captcha.
    if (await page.locator('quorvane-captcha').count()) await new LoginSteps(page).captcha();
    const signIn = page.waitForRequest(/token-recaptcha/);
    await page.getByRole('button', { name: 'Valider' }).click();
    // At least one character must follow "captcha=": "captcha=abc" passes, "captcha=&" does not. A
    // build without captcha has to send some value as well.
    expect((await signIn).postData()).toMatch(/captcha=[^&]/);
    await expect(page.getByText('Vos changements sont enregistrés.')).toBeVisible();
  },
);

test('a page keeps its company, and what is typed there, while another tab works for another one', async ({
  page,
  context,
}) => {
  await openSignedIn(page, 'marc.fontaine@exemple.fr', '/mon-espace-drh/profil');
  await expect(page.getByText('40 RUE DES ARTISANS')).toBeVisible();
  await page.getByRole('button', { name: 'Modifier' }).click();
  // Typed but not saved. It must survive what the other tab does, and it is why leaving the page
  // later raises a question.
  await page.getByLabel('Téléphone').fill('0320999999');

  // A tab of the same context shares cookies with the first, and so the session.
  const otherTab = await context.newPage();
  await otherTab.goto(`${hrSpace}/#/mon-espace-drh/tableau-de-bord`);
  await otherTab.getByRole('button', { name: "Changer d'entreprise" }).click();
  await otherTab.getByRole('button', { name: 'Alizés Conseil' }).click();
  // The button is found by its accessible name, while its text is the company at work.
  const companyOf = (tab: Page) => tab.getByRole('button', { name: "Changer d'entreprise" });
  await expect(companyOf(otherTab)).toHaveText(/Alizés Conseil/);
  await expect(page.getByLabel('Téléphone')).toHaveValue('0320999999');

  // It only goes after a question.
  page.once('dialog', (question) => question.accept());
  // The back office knows one company a session: each page tells it its own before it asks for anything.
  for (const [tab, company, id] of [
    [page, 'Atelier du Nord', '412'],
    [otherTab, 'Alizés Conseil', '414'],
    [page, 'Atelier du Nord', '412'],
  ] as const) {
    // `0*` lets the number be padded, as in "/selected/000412/", and the closing slash rules out
    // longer numbers. The wait starts before the click that causes the request. The first page
    // comes up twice, to show that it names its own company again after the other tab has had its
    // turn.
    const told = tab.waitForRequest(new RegExp(`/dashboard-rh/selected/0*${id}/`));
    await tab.getByRole('link', { name: 'Services +' }).first().click();
    await told;
    await expect(companyOf(tab)).toHaveText(new RegExp(company));
    // Back to the start page, so that the next round for this tab begins with a real change of
    // page.
    await tab.getByRole('link', { name: 'Accueil' }).first().click();
  }
});

/**
 * Expects the identifier page of `manager` to be open. The current password is up to the caller,
 * so that a refusal can be tried, and the new one is fixed.
 */
async function fillIdentifiers(page: Page, login: string, password: string): Promise<void> {
  await expect(page.getByText(manager.toUpperCase())).toBeVisible();
  await page.getByRole('button', { name: 'Modifier' }).click();
  await page.getByLabel('Nouvel identifiant e-mail').fill(login);
  await page.getByLabel("Confirmation de l'identifiant").fill(login);
  await page.getByLabel('Mot de passe actuel').fill(password);
  await page.getByLabel('Nouveau mot de passe').fill('Etoile-27');
  await page.getByLabel('Confirmation du mot de passe').fill('Etoile-27');
  await new LoginSteps(page).captcha();
}

test('an HR manager changes login and password, and signs in with the new ones', async ({
  page,
}) => {
  await openSignedIn(page, manager, '/mon-espace-drh/identifiant');
  // Left empty for the first refusal.
  await fillIdentifiers(page, 'sophie@exemple.fr', '');
  await checkAccessibility(page);
  const current = page.getByLabel('Mot de passe actuel');
  for (const [password, refusal] of [
    ['', /obligatoire/],
    ['Soleil-27', /incorrect/],
  ] as const) {
    // Only this field changes between attempts. The captcha solved in `fillIdentifiers` serves for
    // the three of them, so a refusal found here must not use it up.
    await current.fill(password);
    await page.getByRole('button', { name: 'Valider' }).click();
    await expect(current).toBeFocused();
    // The reason has to be tied to the field as its description, so that a screen reader says it
    // when the focus arrives.
    await expect(current).toHaveAccessibleDescription(refusal);
  }
  await current.fill('Soleil-26');
  await page.getByRole('button', { name: 'Valider' }).click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  // Success ends the session, and both new values are needed to come back.
  await expect(page).toHaveURL(/#\/login/);
  await signIn(page, 'sophie@exemple.fr', { password: 'Etoile-27', space: hrSpace });
  await expect(page).toHaveURL(/tableau-de-bord/);
});

test('an HR manager hears why the new password is refused, and that the new login counts', async ({
  page,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 400/);
  await openSignedIn(page, manager, '/mon-espace-drh/identifiant');
  await fillIdentifiers(page, 'sophie@exemple.fr', samplePassword);
  // The back office remembers former passwords as well.
  await page.route(/drh-maj-profil/, (route) =>
    route.request().postDataJSON().newPassword
      ? route.fulfill({ status: 400, json: { code: 'IDENTICAL_TO_PREVIOUS_PASSWORD' } })
      : route.fallback(),
  );
  // The route refuses a request that carries a new password and lets others through to the back
  // office. Login and password must therefore travel in separate requests for one to succeed while
  // the other fails.
  await page.getByRole('button', { name: 'Valider' }).click();
  // One popup has to tell both outcomes, the refused password and the saved login.
  const popup = page.getByRole('alertdialog', { name: "Votre mot de passe n'a pas été modifié." });
  await expect(popup).toContainText("semble être identique à l'ancien");
  await expect(popup).toContainText('Votre nouvel identifiant est enregistré.');
  await popup.getByRole('button', { name: 'OK' }).click();
  // The new login goes without the new password, which was refused.
  await signIn(page, 'sophie@exemple.fr', { space: hrSpace });
  await expect(page).toHaveURL(/tableau-de-bord/);
});
