/*
 * Changes a member's settings through the page: password, login, notifications and the channel for
 * sign-in codes. The forms are filled by small helpers that stop short of saving or go through it,
 * and solve the captcha where there is one. New credentials end the session, so those tests
 * announce the console messages of requests cut short, wait for the login page, and where they go
 * on to `signIn` prove that the change was really stored. The test on notifications depends on
 * strict order, since its ordered failures are used up save by save.
 */
import type { Page } from '@playwright/test';
import { samplePassword } from '../back-office/accounts.ts';
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const address = '/mon-espace/mes-parametres';
const claire = 'claire.martin@exemple.fr';
const newPassword = 'Neuf-2027';

/**
 * Without `exact`, a name matches any part of a button's name regardless of case; "OK" could then
 * hit several buttons, and a click on more than one match fails.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const save = (page: Page) => press(page, 'Enregistrer');
/**
 * The two apostrophes differ, straight in `no` and curly in `yes` before "accepte", and must stay
 * as the page writes them: a regular expression does not treat them as equal. Both stop at
 * "averti", because the text goes on with "(e)".
 */
const alert = { no: /Je refuse d'être averti/, yes: /J’accepte d'être averti/ };
const newsletter = { no: /Je refuse de recevoir/, yes: /Je souhaite recevoir/ };
/** What the page still asks for when new credentials end the session. */
const cutShort = /status of 401|getting MFA/;
/**
 * Filtering by text makes the check precise: another popup, such as an error in place of a
 * success, does not match.
 */
const popup = (page: Page, text: string) => page.getByRole('alertdialog').filter({ hasText: text });

/** The second brand is built without captcha. */
async function solveCaptcha(page: Page): Promise<void> {
  // `count` does not wait, so a form that is still loading would look like one without captcha.
  // Callers therefore fill a field of that form first, which does wait.
  if (await page.locator('quorvane-captcha').count()) await new LoginSteps(page).captcha();
}

/**
 * Leaves the saving to the caller, which lets one test use it for refused and accepted passwords
 * alike. The captcha comes last, after the fields have shown that the form is there.
 */
async function fillPassword(page: Page, current: string, next: string): Promise<void> {
  await page.getByLabel('Nouveau mot de passe').fill(next);
  await page.getByLabel('Confirmation du mot de passe').fill(next);
  await page.getByLabel('Mot de passe actuel').fill(current);
  await solveCaptcha(page);
}

test(
  'a member changes the password after a slip, is signed out, and signs in with the new one',
  { tag: ['@brands', '@phone'] },
  async ({ page, consoleWatch }) => {
    consoleWatch.expect(cutShort);
    await openSignedIn(page, claire, address);
    await press(page, 'Modifier Mot de passe');
    await checkAccessibility(page);

    await fillPassword(page, 'Faux-2026', newPassword);
    await save(page);
    const current = page.getByLabel('Mot de passe actuel');
    // A wrong current password is reported at the field itself: it gets the focus, and the message
    // is tied to it as its description, so a screen reader reads both together.
    await expect(current).toBeFocused();
    await expect(current).toHaveAccessibleDescription(/Ancien mot de passe incorrect/);

    // The captcha counts once: a new one is there.
    await current.fill(samplePassword);
    await solveCaptcha(page);
    await save(page);
    await expect(popup(page, 'Votre mot de passe a été modifié avec succès')).toBeVisible();
    // The session is already over while the popup is still open; signing out does not wait for the
    // "OK" below.
    await expect(page).toHaveURL(/#\/login$/);
    await press(page, 'OK');

    // The success message alone would not prove that the password was stored; only a sign-in with
    // it does.
    await signIn(page, claire, { password: newPassword });
    await expect(page).toHaveURL(/mon-espace/);
  },
);

test('a member changes the login, once the address is free, and signs in with it', async ({
  page,
  consoleWatch,
}) => {
  consoleWatch.expect(cutShort);
  await openSignedIn(page, claire, address);
  await press(page, 'Modifier Identifiant de connexion');
  // Saved with nothing filled in and the captcha untouched, to get the complaint about the
  // captcha.
  await save(page);
  await expect(popup(page, 'Veuillez cocher le captcha')).toBeVisible();
  await press(page, 'OK');

  const confirmation = page.getByLabel("Confirmation de l'identifiant");
  // `again` repeats `login` unless given, so one argument means a matching confirmation and two a
  // slip. All fields and the captcha are done afresh on each call, as an attempt may have used the
  // captcha up.
  const type = async (login: string, again = login) => {
    await page.getByLabel('Nouvel identifiant e-mail').fill(login);
    await confirmation.fill(again);
    await page.getByLabel('Mot de passe actuel').fill(samplePassword);
    await solveCaptcha(page);
    await save(page);
  };
  // One letter differs, "benali" against "benoli"; the focus must land on the confirmation.
  await type('nadia.benali@exemple.fr', 'nadia.benoli@exemple.fr');
  await expect(confirmation).toBeFocused();
  await type('nadia.benali@exemple.fr');
  consoleWatch.expect(/status of 409/);
  // Correctly repeated this time, but the address is the login of another sample account, the one
  // used in the next test.
  await expect(popup(page, "L'adresse e-mail saisie est déjà utilisée")).toBeVisible();
  await press(page, 'OK');

  await type('claire@exemple.fr');
  await expect(popup(page, 'Identifiants mis à jour')).toBeVisible();
  await expect(page).toHaveURL(/#\/login$/);
  await press(page, 'OK');
  await signIn(page, 'claire@exemple.fr');
  await expect(page).toHaveURL(/mon-espace/);
});

test('choices show as saved, whatever the buttons say', async ({ page, control, consoleWatch }) => {
  await openSignedIn(page, 'nadia.benali@exemple.fr', address);
  const notifications = page.locator('quorvane-new-notif-form');
  await press(page, 'Modifier Gestion des notifications');
  for (const choice of [alert, newsletter]) {
    await notifications.getByRole('button', { name: choice.no }).click();
    // Pressing one choice puts the opposite one in its place with the focus on it, so keyboard
    // users don't lose their position.
    await expect(notifications.getByRole('button', { name: choice.yes })).toBeFocused();
  }
  await press(page, 'Annuler');
  // After "Annuler" the page shows the stored refusal again, although the button pressed last had
  // already turned to acceptance.
  await expect(notifications).toContainText("Je refuse d'être averti(e)");

  const channel = page.locator('quorvane-mfa-setting-form');
  // Its own answers come from the same place.
  await expect(channel).toContainText('Double authentification par : SMS');
  await press(page, 'Modifier Gestion des notifications');
  consoleWatch.expect(/status of 400/);
  // Two refusals, spent one after the other: the first on the save just below, the second on the
  // first pass of the loop further down, whose second pass then gets through.
  await control('answers', { path: '/zeph/person-boolean-flags', status: 400, times: 2 });
  await save(page);
  await expect(popup(page, 'Une erreur est survenue')).toBeVisible();
  await press(page, 'OK');
  await expect(notifications).toContainText("J’accepte d'être averti(e)");
  await expect(notifications).toContainText('Je refuse de recevoir');

  await press(page, 'Modifier Gestion de la Sécurité du compte');
  await channel.getByRole('switch', { name: 'SMS' }).uncheck();
  await checkAccessibility(page);
  // The order of the outcomes is the order of the saves: the same form is saved twice, meeting the
  // last ordered refusal and then success.
  for (const outcome of ['Une erreur est survenue', 'basculé vers le mode MAIL']) {
    await save(page);
    await popup(page, outcome).getByRole('button', { name: 'OK' }).click();
  }
  // The choice that was refused is still there to be saved.
  await press(page, 'Modifier Gestion des notifications');
  await save(page);
  // Waiting for the form to close keeps the reload from cutting off a save still under way.
  await expect(page.getByRole('button', { name: 'Enregistrer' })).toBeHidden();
  // What shows after a reload comes from the stored settings, no longer from what the forms held
  // in memory.
  await page.reload();
  await expect(channel).toContainText('Double authentification par : E-mail');
  await expect(notifications).toContainText("J’accepte d'être averti(e)");
  await expect(notifications).toContainText('Je souhaite recevoir');
});

test('without a mobile number no alert can be asked for', async ({ page }) => {
  await openSignedIn(page, 'paul.durand@exemple.fr', address);
  await press(page, 'Modifier Gestion des notifications');
  await page.getByRole('button', { name: alert.no }).click();
  const accepted = page.getByRole('button', { name: alert.yes });
  // The reason why alerts cannot be had is attached to the button, so it is heard where the choice
  // is made.
  await expect(accepted).toHaveAccessibleDescription(/pas de numéro de téléphone portable/);
  await checkAccessibility(page);
  await save(page);
  // Saving does not go through: the focus returns to the choice that stands in the way, and the
  // link beside it leads to where a number can be entered.
  await expect(accepted).toBeFocused();
  await page.getByRole('link', { name: 'Enregistrer mon numéro' }).click();
  await expect(page).toHaveURL(/mon-identite$/);
});

test('the phone app tells of a new password in an alert of the phone', async ({
  page,
  consoleWatch,
}) => {
  consoleWatch.expect(cutShort);
  // The phone has to be in place before the first page opens, so that the app finds it from the
  // start.
  const phone = await FakePhone.install(page);
  await openSignedIn(page, 'karim.haddad@exemple.fr', address);
  await press(page, 'Modifier Mot de passe');
  // Old and new password are the same here, which is refused in a popup of the page; the second
  // attempt differs and succeeds.
  await fillPassword(page, samplePassword, samplePassword);
  await save(page);
  await expect(popup(page, 'identique au mot de passe précédent')).toBeVisible();
  await press(page, 'OK');
  await fillPassword(page, samplePassword, newPassword);
  await save(page);
  await expect(page).toHaveURL(/#\/login$/);
  // The login address is awaited first because the phone's state is read once, without retry. A
  // list of exactly one alert also shows that the refused attempt left none on the phone.
  expect((await phone.state()).alerts).toEqual([
    'Nouveau mot de passe\nVotre mot de passe a été modifié avec succès',
  ]);
});

test('expatriates have no notifications to choose', async ({ page }) => {
  await openSignedIn(page, 'emma.wilson@exemple.com', address);
  // The member's own address proves that the settings are drawn; only then does the absence of
  // notifications mean something.
  await expect(page.getByText('emma.wilson@exemple.com')).toBeVisible();
  await expect(page.getByText('Gestion des notifications')).toHaveCount(0);
});
