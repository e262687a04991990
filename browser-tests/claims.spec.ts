import type { Page } from '@playwright/test';
import { claims, claimsOf } from '../back-office/drh/claims/claims.ts';
import { employer } from '../back-office/drh/companies.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const address = '/mon-espace-drh/prevoyance';
const hr = 'sophie.leroy@exemple.fr';
const rows = (page: Page) => page.locator('tbody').getByRole('row');

async function search(page: Page, term: string): Promise<void> {
  await page.getByLabel('Par nom').fill(term);
  await page.keyboard.press('Enter');
}

test(
  'an HR manager finds a claim among those of the company, and opens its sheet',
  { tag: ['@brands', '@phone'] },
  async ({ page, context }) => {
    await openSignedIn(page, hr, address);
    await expect(rows(page)).toHaveCount(10);
    await checkAccessibility(page);

    const { employee, number } = claims.now.find(({ state }) => state === 'SSUITE')!;
    await search(page, employee.person.lastname.toLowerCase());
    const found = rows(page).filter({ hasText: 'Sans suite' });
    await expect(found).toContainText(String(Number(number)));
    const opened = context.waitForEvent('page');
    await found.getByRole('link').press('Enter');
    const heading = (await opened).getByRole('heading', { level: 1 });
    await expect(heading).toContainText(`N° ${Number(number)}`);

    await search(page, 'personne');
    await expect(page.getByText('Aucun sinistre ne correspond')).toBeVisible();
  },
);

test('the list of an entity is searched like that of the company', async ({ page }) => {
  const ofLille = claimsOf(employer.id, '412001');
  await openSignedIn(page, hr, address);
  await page.getByRole('button', { name: 'ATELIER DU NORD', exact: true }).click();
  await page.getByRole('option', { name: 'ATELIER DU NORD' }).click();
  await page.getByRole('option', { name: 'ATELIER LILLE' }).click();
  await page.getByRole('button', { name: 'Valider' }).click();
  await search(page, '');
  await expect(page.getByText('ATELIER DU NORD > ATELIER LILLE')).toBeVisible();
  await expect(rows(page)).toHaveCount(ofLille.length);

  await search(page, ofLille[0].employee.person.lastname);
  await expect(rows(page)).toHaveCount(1);
  await page.getByRole('combobox', { name: 'Statut' }).selectOption('Clos');
  await expect(rows(page)).toHaveCount(ofLille.filter(({ state }) => state === 'CLOS').length);
});
