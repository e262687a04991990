import type { Page } from '@playwright/test';
import { samplePassword } from '../back-office/accounts.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const address = '/mon-espace/mes-parametres';
const claire = 'claire.martin@exemple.fr';
const newPassword = 'Neuf-2027';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const save = (page: Page) => press(page, 'Enregistrer');
const popup = (page: Page, text: string) => page.getByRole('alertdialog').filter({ hasText: text });

/** The second brand is built without captcha. */
async function solveCaptcha(page: Page): Promise<void> {
  if (await page.locator('quorvane-captcha').count()) await new LoginSteps(page).captcha();
}

async function fillPassword(page: Page, current: string, next: string): Promise<void> {
  await page.getByLabel('Nouveau mot de passe').fill(next);
  await page.getByLabel('Confirmation du mot de passe').fill(next);
  await page.getByLabel('Mot de passe actuel').fill(current);
  await solveCaptcha(page);
}

test(
  'a member changes the password after a slip, is signed out, and signs in with the new one',
  { tag: ['@brands', '@phone'] },
  async ({ page }) => {
    await openSignedIn(page, claire, address);
    await press(page, 'Modifier Mot de passe');
    await checkAccessibility(page);

    await fillPassword(page, 'Faux-2026', newPassword);
    await save(page);
    const current = page.getByLabel('Mot de passe actuel');
    await expect(current).toBeFocused();
    await expect(current).toHaveAccessibleDescription(/Ancien mot de passe incorrect/);

    // The captcha counts once: a new one is there.
    await current.fill(samplePassword);
    await solveCaptcha(page);
    await save(page);
    await expect(popup(page, 'Votre mot de passe a été modifié avec succès')).toBeVisible();
    await expect(page).toHaveURL(/#\/login$/);
    await press(page, 'OK');

    await signIn(page, claire, { password: newPassword });
    await expect(page).toHaveURL(/mon-espace/);
  },
);

test('a member changes the login, once the address is free, and signs in with it', async ({
  page,
  consoleWatch,
}) => {
  await openSignedIn(page, claire, address);
  await press(page, 'Modifier Identifiant de connexion');
  await save(page);
  await expect(popup(page, 'Veuillez cocher le captcha')).toBeVisible();
  await press(page, 'OK');

  const type = async (login: string) => {
    await page.getByLabel('Nouvel identifiant e-mail').fill(login);
    await page.getByLabel("Confirmation de l'identifiant").fill(login);
    await page.getByLabel('Mot de passe actuel').fill(samplePassword);
    await solveCaptcha(page);
    await save(page);
  };
  await type('nadia.benali@exemple.fr');
  consoleWatch.expect(/status of 409/);
  await expect(popup(page, "L'adresse e-mail saisie est déjà utilisée")).toBeVisible();
  await press(page, 'OK');

  await type('claire@exemple.fr');
  await expect(popup(page, 'Identifiants mis à jour')).toBeVisible();
  await expect(page).toHaveURL(/#\/login$/);
  await press(page, 'OK');
  await signIn(page, 'claire@exemple.fr');
  await expect(page).toHaveURL(/mon-espace/);
});
