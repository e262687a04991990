/*
 * Checks the lists of employees under `/mon-espace-drh/frais` the way an HR manager uses them:
 * searching, filtering, acting on one person, paging by keyboard and exporting. Each test signs in
 * as the same manager, some with a list and a status already named in the address. Rows are found
 * by their text through `rowOf`, and an action on a sheet or in a row's menu is then looked for in
 * the list. Where a test needs certain people or a slow answer, it prepares them with `control`
 * before the page asks for them.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { employer } from '../back-office/drh/companies.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, hrSpace, test } from './support/test.ts';

const address = '/mon-espace-drh/frais';
const hr = 'sophie.leroy@exemple.fr';
/**
 * `tbody` leaves out the header. Rows are looked up anew at each use, so a test can keep the
 * result and later expect it to be empty.
 */
const rowOf = (page: Page, text: string) =>
  page.locator('tbody').getByRole('row').filter({ hasText: text });

/**
 * `fill` leaves the focus in the field, which is where Enter goes. The result is not awaited here,
 * so the check that follows has to wait for it.
 */
async function search(page: Page, term: string): Promise<void> {
  await page.getByLabel('Par nom').fill(term);
  await page.keyboard.press('Enter');
}

test(
  'an HR manager finds an employee, accepts the enrolment and sees the list change',
  { tag: ['@phone'] },
  async ({ page, context }) => {
    // As a figure of the home leads there; the search that follows is about people of any status.
    await openSignedIn(page, hr, `${address}?opened=Tous&status=Affilié`);
    await expect(page.getByRole('row').nth(10)).toBeVisible();
    await checkAccessibility(page);

    await search(page, 'quér');
    // Tied to the status as well as to the row: once the enrolment is accepted this finds nothing,
    // which is how the update of the list is seen further down.
    const found = rowOf(page, 'À valider RH');
    await expect(found).toContainText('QUÉRÉ');
    await expect(rowOf(page, 'QUÉRÉ').first()).toBeInViewport();
    // The sheet opens in a new tab, so listening has to begin before the key press or the event
    // could be missed.
    const opened = context.waitForEvent('page');
    await found.getByRole('link').press('Enter');
    const sheet = await opened;

    await expect(sheet.getByText('Mathieu QUÉRÉ')).toBeVisible();
    await checkAccessibility(sheet);
    await sheet.getByRole('button', { name: "Valider l'adhésion", exact: true }).click();
    await expect(sheet.getByRole('alertdialog')).toContainText(
      'Mr QUÉRÉ Mathieu (164055900018959)',
    );
    await sheet.getByRole('button', { name: "OUI, je valide l'adhésion" }).click();
    await expect(sheet.getByText('a bien été prise en compte')).toBeVisible();
    await sheet.getByRole('button', { name: 'OK' }).click();
    await expect(sheet.getByText('Affilié', { exact: true })).toBeVisible();
    await expect(sheet.getByRole('button', { name: 'Radier' })).toBeVisible();
    // The list in the first tab knows of it.
    await expect(found).toHaveCount(0);

    await sheet.getByRole('link', { name: 'Retour à la liste' }).click();
    // The same field takes a number: these are the first 13 of the 15 digits shown in the dialog.
    await search(sheet, '1640559000189');
    // The list that was there before the search has others of this first name.
    const validated = rowOf(sheet, 'QUÉRÉ').filter({ hasText: 'Mathieu' });
    await expect(validated).toContainText('Affilié');
  },
);

test('a row’s menu tells whom it is about, and the list shows what came of it', async ({
  page,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 409 .*remind-membership-request/);
  await openSignedIn(page, hr, address);
  await search(page, 'caron');
  const caron = rowOf(page, 'CARON');
  // `choose` presses the button of this locator, which fails if several rows match, so the search
  // must have left exactly one.
  await expect(caron).toHaveCount(1);
  // Each list holds whom the search means.
  await page.getByRole('button', { name: 'Adhésions en cours', exact: true }).click();
  await expect(page.getByText('1 résultat(s)')).toBeAttached();
  const choose = async (action: string) => {
    await caron.getByRole('button').click();
    await page.getByRole('button', { name: action }).click();
    const question = page.getByRole('alertdialog', { name: 'Veuillez confirmer' });
    await expect(question).toContainText('Mme CARON Ines (2970835238047)');
    await question.getByRole('button', { name: 'Confirmer' }).click();
  };
  // The same action twice: the first reminder goes out, the second is refused because the last one
  // is too recent. That refusal is the 409 announced above.
  for (const answer of ['Un email a été envoyé à Mme Ines CARON', 'il y a moins de 24 heures']) {
    await choose("Relancer l'adhésion");
    await expect(page.getByText(answer)).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).click();
  }
  await choose("Annuler l'adhésion");
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(caron).toHaveCount(0);
});

test('a status that the back office words otherwise empties no list', async ({ page, control }) => {
  const person = { prenom: 'INES', numSS: '2970835238047' };
  // Gives one row per status, alike in all else, so the number of rows tells which statuses the
  // filter let through.
  const answer = (...statuses: string[]) => {
    const values = statuses.map((statut) => ({ ...person, nomFamille: 'CARON', statut }));
    const path = '/backoffice/api/ktb/dispenses';
    return control('answers', { path, status: 200, body: { values } });
  };
  const people = rowOf(page, 'CARON');
  // Neither wording equals the `Dispense en cours` of the address, yet both rows must show: a
  // status that nobody in the list has must not filter.
  await answer('Dispense acceptée', 'Dispense en attente');
  await openSignedIn(page, hr, `${address}?opened=Dispenses&status=Dispense en cours`);
  await expect(people).toHaveCount(2);

  const status = page.getByRole('combobox', { name: 'Statut' });
  await status.selectOption('Dispense en attente');
  await expect(people).toHaveCount(1);
  // Prepared before the language changes, since that reads the list anew. The chosen `Dispense en
  // attente` matches none of the three new words, so all three rows must show.
  await answer('Exempted', 'Under way', 'Refused');
  await page.getByLabel('Langue').first().selectOption('en');
  await expect(people).toHaveCount(3);
});

test('the status that a figure of the home asked for ends with the first other list', async ({
  page,
}) => {
  await openSignedIn(page, hr, `${address}?opened=adhesions&status=En cours`);
  const status = page.getByRole('combobox', { name: 'Statut' });
  await expect(status).toHaveValue('En cours');
  // The first other list has to clear the status, and the second turn shows that it does not come
  // back.
  for (const list of ['Adhésions finalisées', 'Adhésions en cours']) {
    const tab = page.getByRole('button', { name: list, exact: true });
    await tab.click();
    await expect(tab).toHaveAttribute('aria-current', 'true');
    await expect(status).toHaveValue('');
  }
});

test('a period may go on after today', async ({ page }) => {
  await openSignedIn(page, hr, address);
  await page.getByRole('button', { name: 'Dates' }).click();
  const end = page.getByLabel('et le');
  await page.getByLabel('compris entre le').fill('01/01/2020');
  // The last day of next year lies after today whenever the test runs. For the same reason the
  // text checked below stops before the year.
  await end.fill(`31/12/${new Date().getFullYear() + 1}`);
  await page.getByRole('button', { name: 'Rechercher' }).click();
  await expect(
    page.getByText('pour les tous les mouvements du 01/01/2020 au 31/12/'),
  ).toBeVisible();
  await expect(page.locator('.field-error')).toHaveCount(0);
});

test('an open menu stays with its employee while the list changes under it', async ({
  page,
  control,
}) => {
  await openSignedIn(page, hr, `${address}?opened=adhesions&status=En cours`);
  const buttons = page.getByRole('button', { name: /^Actions/ });
  // These go by position, not by person: when the first row leaves, `first` finds whoever was
  // second.
  const [first, second] = [buttons.first(), buttons.nth(1)];
  const press = (name: string) => page.getByRole('button', { name }).click();
  const name = await second.getAttribute('aria-label');
  // Slows the next reading of the list, so that the old rows are still there while the second menu
  // is opened.
  await control('answers', { path: '/backoffice/api/ktb/adhesions', delay: 1500 });
  await first.click();
  await press("Annuler l'adhésion");
  await press('Confirmer');
  await press('OK');
  // Whose enrolment is cancelled stays in the list for a moment, and nothing more can be done about them.
  await first.click();
  await expect(page.locator('.dropdown-menu.show')).toHaveText(/^\s*Voir la fiche salarié\s*$/);
  await second.click();
  // Waits until the new list has arrived and the second person has moved up to the first row.
  await expect(first).toHaveAttribute('aria-label', name!);
  // The menu is not opened again before this press, so it must have stayed open, and with the same
  // person, as the dialog shows.
  await press("Annuler l'adhésion");
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText(name!.replace('Actions pour ', ''));
  // It names an employee, and leaves with the session that another tab ends.
  await (await page.context().newPage()).goto(`${hrSpace}/#/login`);
  await expect(page.getByText('Votre session a expiré')).toBeVisible();
  await expect(question).toHaveCount(0);
});

test('the keyboard keeps its place in the pages of a list and in the menu of a row', async ({
  page,
}) => {
  await openSignedIn(page, hr, address);
  const next = page.getByRole('button', { name: 'suivant' });
  for (const number of ['2', '3']) {
    await next.press('Enter');
    await expect(page.locator('nav [aria-current=page]', { hasText: number })).toBeVisible();
    await expect(next).toBeFocused();
  }

  const last = page.getByRole('button', { name: '11', exact: true });
  await last.press('Enter');
  await expect(last).toHaveAttribute('aria-current', 'page');
  await expect(last).toBeFocused();
  // Another order begins at its start.
  await page.getByRole('button', { name: 'Nom', exact: true }).press('Enter');
  // `hasText` takes a part of the text, so the page `11` would pass the locator too; `toHaveText`
  // demands the whole of it.
  await expect(page.locator('nav [aria-current=page]', { hasText: '1' })).toHaveText('1');

  const menu = page.getByRole('button', { name: 'Actions pour' }).first();
  await menu.press('Enter');
  // Tab from the last entry must close the menu and lead back to its button, so that the keyboard
  // does not lose its row.
  await page.locator('.dropdown-menu.show > *').last().press('Tab');
  await expect(menu).toBeFocused();
  await expect(menu).toHaveAttribute('aria-expanded', 'false');
  await menu.press('Enter');
  const sheet = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Voir la fiche salarié' }).press('Enter');
  // Closing the new tab has to give the focus to the menu's button, as the entry that was pressed
  // is gone with the menu.
  await (await sheet).close();
  await expect(menu).toBeFocused();
});

test('whoever cancels an enrolment on the sheet goes on in the list', async ({ page }) => {
  await openSignedIn(page, hr, `${address}/fiche-salarie/2970835238047`);
  await page.getByRole('button', { name: "Annuler l'adhésion" }).click();
  await page.getByRole('button', { name: 'Confirmer' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('a bien été annulée');
  await page.getByRole('button', { name: 'OK' }).click();
  // Needs the search field of the list, so this also shows that OK led from the sheet to the list.
  await search(page, 'caron');
  await expect(rowOf(page, 'CARON')).toHaveCount(0);
});

test('a list becomes a file for spreadsheet programs, and is read anew in another language', async ({
  page,
  control,
}) => {
  // Two people alike except for their firm, so the single result below can only come from the
  // chosen site and not from the name.
  const values = [employer.idSweb, 'another'].map((idFirme) => ({
    nomFamille: 'LEFÈVRE',
    idFirme,
  }));
  const lists = { path: '/backoffice/api/ktb/tous', status: 200, body: { values }, times: 9 };
  await control('answers', lists);
  await openSignedIn(page, hr, address);
  // A site stands for its firm, in the list as in the file.
  await page.getByRole('button', { name: 'Entité' }).click();
  await page.getByRole('option', { name: 'ATELIER DU NORD' }).click();
  await page.getByRole('option', { name: 'ATELIER LILLE' }).click();
  await page.getByRole('button', { name: 'Valider' }).click();
  await search(page, 'lefèvre');
  await expect(page.getByText('1 résultat(s)', { exact: true })).toBeAttached();
  // The file holds what the list shows, not what is being typed.
  await page.getByLabel('Par nom').fill('caron');
  // Both waits begin before the press, which sets off the request and then the download.
  const [download, request] = [page.waitForEvent('download'), page.waitForRequest(/ktb\/export/)];
  await page.getByRole('button', { name: 'Exporter la liste tous les mouvements ici' }).click();
  // Sends the name searched for last, not the `caron` left in the field, and the firm of the
  // chosen site as `idFirme`.
  expect((await request).postDataJSON()).toEqual({
    listType: 'tous',
    exportType: 'excel',
    idHwe: employer.id,
    idFirme: employer.idSweb,
    nom: 'lefèvre',
    numSS: '',
    startDate: '',
    endDate: '',
  });
  const file = await download;
  expect(file.suggestedFilename()).toBe('Tous les mouvements.xls');
  const text = await readFile(await file.path(), 'utf8');
  // The brackets show that the file is markup and that the name fills an element of its own, its
  // accent intact when read as UTF-8.
  expect(text).toContain('>LEFÈVRE<');

  // Listening starts only now, so the earlier readings of the list cannot be taken for the one
  // that the new language causes.
  const again = page.waitForRequest(/ktb\/tous\//);
  await page.getByLabel('Langue').first().selectOption('en');
  await again;
});
