/*
 * Runs the list of claims in the HR space through its searches, filters, periods and export, and
 * reaches it from the dashboard and from another company. Expected rows are mostly worked out from
 * the same claims that the back office serves, so the tests follow that data when it changes.
 * Where timing or content matters, control replaces or delays the answer before the page asks for
 * it. The export is downloaded, unzipped and read cell by cell.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { strFromU8, unzipSync } from 'fflate';
import {
  awaitsDocuments,
  claimRecord,
  claims,
  claimsOf,
} from '../back-office/drh/claims/claims.ts';
import { employer } from '../back-office/drh/companies.ts';
import { daysFromNow, frenchDate } from '../back-office/tools/calendar.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { changeCompany } from './support/change-company.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const address = '/mon-espace-drh/prevoyance';
const hr = 'sophie.leroy@exemple.fr';
const rows = (page: Page) => page.locator('tbody').getByRole('row');

/**
 * Enter submits the whole form, so an empty term still applies the dates or the entity chosen
 * beside it.
 */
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
    // A name may find several claims of one employee, so the row is told apart by its status.
    const found = rows(page).filter({ hasText: 'Sans suite' });
    await expect(found).toContainText(String(Number(number)));
    // The wait starts before the key press, as a tab that opens sooner would be missed.
    const opened = context.waitForEvent('page');
    await found.getByRole('link').press('Enter');
    const heading = (await opened).getByRole('heading', { level: 1 });
    await expect(heading).toContainText(`N° ${Number(number)}`);

    await search(page, 'personne');
    await expect(page.getByText('Aucun sinistre ne correspond')).toBeVisible();

    // A mistyped day is no search for every day.
    await page.getByRole('button', { name: 'Dates' }).click();
    await page.getByLabel('compris entre le').fill('31/02/2026');
    await search(page, '');
    await expect(page.getByText("Ce jour n'existe pas")).toBeVisible();
    // The search for 'personne' had already emptied the list, so rows here would mean that the
    // mistyped day was ignored and a search was made.
    await expect(rows(page)).toHaveCount(0);
  },
);

test('the list of an entity is searched like that of the company', async ({ page, control }) => {
  const ofLille = claimsOf(employer.id, '412001');
  const chooseLille = async () => {
    await page.getByRole('button', { name: 'ATELIER DU NORD', exact: true }).click();
    await page.getByRole('option', { name: 'ATELIER DU NORD' }).click();
    await page.getByRole('option', { name: 'ATELIER LILLE' }).click();
    await page.getByRole('button', { name: 'Valider' }).click();
  };
  // What is chosen for the documents is no choice of claims.
  await openSignedIn(page, hr, '/mon-espace-drh/documents');
  await chooseLille();
  await page.getByRole('link', { name: 'Salariés' }).hover();
  await page.getByRole('link', { name: 'Prévoyance', exact: true }).click();
  await expect(rows(page)).toHaveCount(10);
  // Sorted before the search, so that the check of aria-sort below shows that the order outlasts
  // new results.
  await page.getByRole('button', { name: 'Nom prénom' }).click();
  await chooseLille();
  // The delay holds the answer back for a second, long enough to see that the old rows are gone
  // before those of the entity arrive.
  await control('answers', { path: '/backoffice/api/a8-drh', delay: 1000 });
  await search(page, '');
  await expect(page.getByText('ATELIER DU NORD > ATELIER LILLE')).toBeVisible();
  await expect(rows(page)).toHaveCount(0);
  await expect(rows(page)).toHaveCount(ofLille.length);
  await expect(page.locator('[aria-sort=ascending]')).toHaveText('Nom prénom');

  await search(page, ofLille[0].employee.person.lastname);
  await expect(rows(page)).toHaveCount(1);
  await page.getByRole('combobox', { name: 'Statut' }).selectOption('Clos');
  const closed = ofLille.filter(({ state }) => state === 'CLOS');
  // The count is of every closed claim of the entity, so choosing a status is expected to drop the
  // name searched just before. The nature chosen next narrows the closed claims further.
  await expect(rows(page)).toHaveCount(closed.length);
  await page.getByRole('combobox', { name: 'Nature' }).selectOption('Incapacité');
  await expect(rows(page)).toHaveCount(closed.filter(({ type }) => type === 'INCA').length);

  // Nor is what was chosen among the claims a choice of documents.
  await page.goBack();
  // Without exact, a button that named the entity after the company would match as well.
  await expect(page.getByRole('button', { name: 'ATELIER DU NORD', exact: true })).toBeVisible();
});

test('the list names the period of its claims, and no other', async ({ page }) => {
  await openSignedIn(page, hr, address);
  const period = page.getByText('à partir du');
  await page.getByRole('button', { name: 'Dates' }).click();
  await page.getByLabel('compris entre le').fill(frenchDate(daysFromNow(-100)));
  await search(page, '');
  await expect(rows(page)).toHaveCount(3);
  await expect(period).toBeVisible();
  const status = page.getByRole('combobox', { name: 'Statut' });
  for (const choice of ['Ouvert', 'Statut']) {
    await status.selectOption(choice);
    // The period holds three claims, so a fourth row proves that the list has gone beyond it.
    // Waiting for that row also keeps the next check from looking at the old list.
    await expect(rows(page).nth(3)).toBeVisible();
    await expect(period).toBeHidden();
  }
  // The day is still in its field, so a search with no name brings the period back.
  await search(page, '');
  await expect(period).toBeVisible();
});

test('the figure of the dashboard leads to the claims that wait for documents', async ({
  page,
}) => {
  const waiting = claimsOf(employer.id).filter(awaitsDocuments);
  await openSignedIn(page, hr, '/mon-espace-drh/tableau-de-bord');
  await page.getByRole('link', { name: `Justificatifs manquants ${waiting.length}` }).click();
  await expect(rows(page)).toHaveCount(10);
  // The waiting claims must come first, in the order of the data. With ten rows shown, this can
  // hold for at most ten of them.
  for (const [index, { number }] of waiting.entries()) {
    await expect(rows(page).nth(index)).toContainText(String(Number(number)));
  }
});

test('a company without this cover has an empty list', async ({ page }) => {
  await openSignedIn(page, 'marc.fontaine@exemple.fr', address);
  await expect(rows(page)).toHaveCount(10);
  await changeCompany(page, 'Alizés Conseil');
  // Going back returns to the list that showed ten claims for the first company; none of them may
  // remain.
  await page.goBack();
  await expect(page.getByText('Aucun sinistre ne correspond')).toBeVisible();
});

/** What the cells of a spreadsheet's first sheet hold. */
function readCells(file: Buffer): Record<string, string | number> {
  const parts = unzipSync(file);
  const read = (part: string, pattern: RegExp) => [...strFromU8(parts[part]).matchAll(pattern)];
  // A text cell holds only an index into this list, so the order of the texts must be kept.
  const texts = read('xl/sharedStrings.xml', /<t>([^<]*)/g).map(([, text]) => text);
  // For example, a cell B3 marked t="s" with the value 7 becomes the eighth text, and one without
  // the mark becomes a number. A value must follow the opening tag directly, so a cell with a
  // formula is left out of the result.
  const cells = read('xl/worksheets/sheet1.xml', /<c r="(\w+)"([^>]*)><v>([^<]*)/g);
  return Object.fromEntries(
    cells.map(([, place, kind, value]) => [
      place,
      kind.includes('t="s"') ? texts[Number(value)] : Number(value),
    ]),
  );
}

test('the claims found become a spreadsheet, without a formula', async ({ page, control }) => {
  const records = claimsOf(employer.id).slice(0, 2).map(claimRecord);
  const found = { ...records[1], nomAssure: '=1+1', dateSinistre: '05/03/2024' };
  // Long spreadsheets are packed in a worker, which the page has to be allowed.
  const sinistres = [records[0], ...Array<typeof found>(2000).fill(found)];
  await control('answers', { path: '/backoffice/api/a8-drh', status: 200, body: { sinistres } });
  await openSignedIn(page, hr, address);
  await search(page, '=1');
  await expect(rows(page).first()).toContainText('=1+1');

  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Exporter la liste affichée ici' }).click();
  const file = await download;
  expect(file.suggestedFilename()).toMatch(/^Sinistre entreprise-412_\d{6}\.xlsx$/);
  const cells = readCells(await readFile(await file.path()));
  expect(cells).toMatchObject({
    A1: file.suggestedFilename().slice(0, -5),
    D2: "Date d'ouverture",
    B3: '=1+1',
    C3: Number(records[1].numSinistre),
    D3: '05/03/2024',
    F3: records[1].inseeAssure,
  });
  // The 2000 claims found fill rows 3 to 2002. A row 2003 would mean that the export took the
  // whole answer instead of the list as searched.
  expect(cells).toHaveProperty('A2002');
  expect(cells).not.toHaveProperty('A2003');
});
