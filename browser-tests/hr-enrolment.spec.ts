import type { Page } from '@playwright/test';
import { inseeNumber } from '../back-office/tools/identifiers.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const number = inseeNumber('F', '1994-03-08', '75112', '246');

async function register(page: Page): Promise<void> {
  await openSignedIn(page, 'sophie.leroy@exemple.fr', '/mon-espace-drh/pre-adhesion');
  const lists = page.locator('quorvane-hierarchy-select select');
  await lists.first().selectOption('ATELIER DU NORD');
  await lists.nth(1).selectOption('ATELIER LILLE');
  const today = new Date().toLocaleDateString('fr-FR');
  await page.getByLabel("Date d'adhésion du salarié au contrat").fill(today);
  await page.getByRole('radio', { name: 'Madame' }).check();
  await page.getByLabel('Nom', { exact: false }).first().fill('Dupré');
  await page.getByLabel('Prénom').fill('Lou');
  await page.getByLabel('Date de naissance').fill('08/03/1994');
  await page.getByLabel('N° de Sécurité sociale').pressSequentially(number);
  await page.getByLabel("E-mail de l'assuré").fill('lou.dupre@exemple.fr');
  await page.getByLabel('Code postal').fill('59000');
  await page.getByLabel('Code postal').blur();
  await expect(page.getByLabel('Ville')).toHaveValue('LILLE');
  await page.getByLabel('Nom de la voie').fill('RUE DES LILAS');
}

test('HR registers an employee, who gets an e-mail and appears in the list', async ({
  page,
  control,
}) => {
  await register(page);
  await checkAccessibility(page);
  await page.getByRole('button', { name: 'Le salarié poursuit son adhésion' }).click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  expect(await control('mails?to=lou.dupre@exemple.fr')).toHaveLength(1);
  expect(await control(`enrolments/${number}`)).toMatchObject({
    beneficiaires: [{ nom: 'Dupre', prenom: 'Lou', adresse: { codePostale: '59000' } }],
  });
  await page.getByRole('link', { name: 'Retour à la liste des mouvements' }).click();
  await page.getByLabel('Par nom').fill('dupre');
  await page.getByRole('button', { name: 'Rechercher' }).click();
  await expect(page.getByText('DUPRE')).toBeVisible();
});

test('HR registers an employee and goes on with the enrolment', async ({ page }) => {
  await register(page);
  await page.getByRole('button', { name: "Je poursuis l'adhésion" }).click();
  await expect(page).toHaveURL(new RegExp(`adhesion/${number}/contract$`));
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
});
