/*
 * Reads the contract and document pages of the HR space as a manager sees them, and checks that
 * they follow the chosen level, company or firm. Each test signs in afresh, narrows the view with
 * a picker, and looks for what must appear or vanish. The expected number of insured people is
 * worked out from the back-office modules, so no count is written down here. Later steps depend on
 * the choice that earlier ones left in force.
 */
import type { Locator } from '@playwright/test';
import { companies } from '../back-office/drh/companies.ts';
import { employeesOf } from '../back-office/drh/employees.ts';
import { isCovered } from '../back-office/drh/movements/movement-lists.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { changeCompany } from './support/change-company.ts';
import { setPdfViewer } from './support/pdf-viewer.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, hrSpace, test } from './support/test.ts';

test('an HR manager reads the contract of a level, and opens a document', async ({ page }) => {
  await setPdfViewer(page, true);
  await openSignedIn(page, 'sophie.leroy@exemple.fr', '/mon-espace-drh/presentation');
  await expect(page.getByRole('heading', { name: 'Réseau Clairsoin' })).toBeVisible();
  const notice = page.getByRole('link', { name: 'Consulter la notice Assureur' });
  await expect(notice).toBeVisible();
  await checkAccessibility(page);

  // Works only where the picker's button reads exactly ATELIER DU NORD, so the wider level must be
  // in force again before the second call.
  const chooseLens = async () => {
    await page.getByRole('button', { name: 'ATELIER DU NORD', exact: true }).click();
    await page.getByRole('option', { name: 'ATELIER DU NORD' }).click();
    await page.getByRole('option', { name: 'DEPOT DE LENS' }).click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await page.getByRole('button', { name: 'Valider' }).click();
  };
  await chooseLens();
  await expect(page.getByRole('heading', { name: 'Réseau Clairsoin' })).toBeVisible();
  await expect(notice).toBeHidden();

  await page.getByRole('link', { name: 'Documents', exact: true }).click();
  const nothing = page.getByText('Aucun document trouvé');
  await expect(nothing).toBeVisible();
  await page.getByRole('link', { name: 'Présentation', exact: true }).click();
  // The click waits until the link is there, so it also shows that the notice hidden under Lens is
  // back after the detour.
  await notice.click();
  const booklet = page
    .getByRole('region', { name: 'Prévoyance' })
    .getByRole('button', { name: /^Livret/ });
  await expect(booklet).toBeVisible();
  await checkAccessibility(page);
  // Both waits begin before the click, since a popup or request that came before its wait would be
  // missed.
  const opened = page.waitForEvent('popup');
  const asked = page.waitForRequest(/\/documents\/entreprise/);
  await booklet.click();
  await opened;
  expect((await asked).url()).toContain('/12/Livret');
  await chooseLens();
  await expect(nothing).toBeVisible();
});

test('a company of the benefits edition has assistance providers', async ({ page }) => {
  await openSignedIn(page, 'marc.fontaine@exemple.fr', '/mon-espace-drh/documents');
  await changeCompany(page, 'Alizés Conseil');
  await page.goto(`${hrSpace}/#/mon-espace-drh/presentation`);
  await expect(page.getByRole('link', { name: 'https://www.boreale-exemple.fr' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'psyA' })).toBeVisible();
});

test('of a company with several firms, one can be chosen, and then all of them again', async ({
  page,
}) => {
  await openSignedIn(page, 'marc.fontaine@exemple.fr', '/mon-espace-drh/tableau-de-bord');
  await page.getByRole('button', { name: "Changer d'entreprise" }).click();
  await page.getByRole('button', { name: "L'Horizon & Fils" }).click();
  const main = page.getByRole('main');
  const company = main.getByRole('button', { name: /^L'Horizon & Fils$/i });
  const lyon = main.getByRole('button', { name: 'HORIZON LYON' });
  // The button that opens the picker bears the current choice, so the caller says which one to
  // press: HORIZON LYON while that firm is in force, else the company. It ends with all firms
  // chosen, so the loop below can call it page after page.
  const chooseLyonThenAll = async (picker: Locator) => {
    await picker.click();
    await page.getByRole('option', { name: 'HORIZON LYON' }).click();
    await page.getByRole('button', { name: 'Valider' }).click();
    await lyon.click();
    await page.getByRole('button', { name: 'Toutes les firmes' }).click();
    await expect(company).toBeVisible();
  };

  // The lists of employees know no firm.
  await main.getByRole('button', { name: 'Toutes les firmes' }).click();
  const insured = main.getByRole('link', { name: 'Personnes assurées' });
  // Kept before a firm is chosen, to compare with once all firms are back.
  const all = await insured.textContent();
  await page.getByRole('option', { name: 'HORIZON LYON' }).click();
  await page.getByRole('button', { name: 'Valider' }).click();
  // For one firm the figure is plain text and the link is gone, so number and label are sought
  // together. The ^ keeps 4 from matching 14.
  const ofLyon = employeesOf(companies[1].id, '41320').filter(isCovered).length;
  await expect(main.getByText(new RegExp(`^${ofLyon}\\s*Personnes assurées`))).toBeVisible();
  await expect(insured).toBeHidden();
  await chooseLyonThenAll(lyon);
  await expect(insured).toHaveText(all!);

  for (const [address, heading] of [
    ['presentation', 'Informations du contrat'],
    ['documents', 'Documents'],
    ['prevoyance', 'Chercher un ou des sinistres'],
  ]) {
    await page.goto(`${hrSpace}/#/mon-espace-drh/${address}`);
    await expect(page.getByRole('heading', { name: heading, level: 1 })).toBeVisible();
    await chooseLyonThenAll(company);
  }
});
