/*
 * Plays two requests that an HR manager sends about an employee: the end of a cover, found through
 * a search, and a change with its proof. Both tests use the same two helpers on a form that is
 * filled in: expectQuestion tries to leave and must stay, expectFailure sends against an error
 * arranged just before and must leave the form ready for another press. Dates are counted from the
 * day of the run, so the limits they test move with it.
 */
import type { Locator, Page } from '@playwright/test';
import { daysFromNow as isoDaysFromNow, frenchDate } from '../back-office/tools/calendar.ts';
import type { SentPart } from '../back-office/tools/multipart.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, hrSpace, test } from './support/test.ts';

const manager = 'sophie.leroy@exemple.fr';

/** Nothing that was typed goes without a question. */
async function expectQuestion(page: Page, typed: Locator): Promise<void> {
  // Kept to compare afterwards: refusing to leave must preserve the text as well as the page.
  const text = await typed.inputValue();
  const question = page.waitForEvent('dialog');
  const left = page.getByRole('link', { name: 'Retour à la liste' }).click();
  // The click on the link does not finish while the dialog is open, so the dialog is answered
  // first and the click awaited after it.
  await (await question).dismiss();
  await left;
  await expect(typed).toHaveValue(text);
}

/** What could not be sent waits for the next press. */
async function expectFailure(page: Page, send: Locator): Promise<void> {
  // The caller has to arrange the failing answer first; without it there would be no message to
  // close.
  await send.click();
  // By keyboard: on a phone, a second tap at the same place, soon after the first, would not count.
  await page.getByRole('button', { name: /^ok$/i }).press('Enter');
  await expect(send).toBeFocused();
}

/** As people in France write it. */
const daysFromNow = (days: number) => frenchDate(isoDaysFromNow(days));

test(
  'an HR manager finds an employee by name, and ends the cover once',
  { tag: '@phone' },
  async ({ page, control, consoleWatch }) => {
    await openSignedIn(page, manager, '/mon-espace-drh/frais/radiation');
    await page.getByLabel('N° Sécurité sociale').fill('1');
    await page.getByLabel('Nom', { exact: true }).fill('Martin');
    await page.getByLabel('Prénom').fill('Claire');
    const search = page.getByRole('button', { name: 'Rechercher' });
    await search.click();
    // One digit is no number to search by, even with a name beside it, so the focus goes back to
    // this field.
    await expect(page.getByLabel('N° Sécurité sociale')).toBeFocused();
    // Without a number, last and first name are not enough: the message asks for the date of birth
    // as well.
    await page.getByLabel('N° Sécurité sociale').fill('');
    await search.click();
    await expect(page.getByRole('alert')).toContainText('le nom, le prénom et la date');
    // One day later than the date that finds the employee below, so a matching name alone gives no
    // result.
    await page.getByLabel('Date de naissance').fill('18/05/1984');
    await search.click();
    await expect(page.getByRole('alert')).toContainText('Aucun résultat trouvé');
    await checkAccessibility(page);
    await page.getByLabel('Date de naissance').fill('17/05/1984');
    await search.click();
    await expect(page.getByText('2840575112034')).toBeVisible();

    const send = page.getByRole('button', { name: 'Envoyer' });
    const reason = page.getByLabel('Motif de la radiation');
    await send.click();
    await expect(reason).toBeFocused();
    await reason.selectOption('Retraite');
    // "Oui" is given here before the reason changes to "Décès". The request sent later must carry
    // aniOrNani "N" all the same.
    await page
      .getByRole('radiogroup', { name: /portabilité/ })
      .getByLabel('Oui')
      .check();
    await reason.selectOption('Décès');
    // 93 days ago is too early and tomorrow is too late; yesterday, filled in further down, is
    // accepted.
    await page.getByLabel('Date du décès').fill(daysFromNow(-93));
    await send.click();
    await expect(page.getByText("La date minimum n'est pas respectée")).toBeVisible();
    await page.getByLabel('Date du décès').fill(daysFromNow(1));
    await expect(page.getByText('La date maximum est dépassée')).toBeVisible();
    await expectQuestion(page, page.getByLabel('Date du décès'));
    await checkAccessibility(page);
    await page.getByLabel('Date du décès').fill(daysFromNow(-1));
    consoleWatch.expect(/status of 500/);
    await control('answers', { path: '/backoffice/api/drh/radiation-salarie', status: 500 });
    await expectFailure(page, send);
    // Created after the failed attempt, so it catches the second request and not the refused one.
    const sent = page.waitForRequest(/radiation-salarie/);
    await send.click();
    // The answer to a question that left the screen does not count.
    expect((await sent).postDataJSON()).toMatchObject({ motifRadiation: 'deces', aniOrNani: 'N' });
    await expect(page.locator('quorvane-form-sent')).toBeFocused();

    await page.getByRole('link', { name: 'Effectuer une nouvelle requête' }).click();
    // Spaces do not matter: these are the thirteen digits that the first search displayed. The
    // cover has just been ended, so the search itself turns the employee away.
    await page.getByLabel('N° Sécurité sociale').fill('2 84 05 75 112 034');
    await search.click();
    await expect(page.getByRole('alert')).toContainText('Ce salarié est déjà radié.');

    // Somebody in portability has left already.
    consoleWatch.expect(/status of 409/);
    // The address carries the employee as JSON in base64, which opens the form without the search.
    // The refusal therefore comes only on sending, as a 409.
    const hash = btoa('{"lastname":"HADDAD","firstname":"KARIM","birthdate":"1988-08-29"}');
    await page.goto(`${hrSpace}/#/mon-espace-drh/frais/radiation/${hash}`);
    await reason.selectOption('Décès');
    await page.getByLabel('Date du décès').fill(daysFromNow(-1));
    await send.click();
    await expect(page.getByText('Vous avez déjà effectué cette demande.')).toBeVisible();

    // Whoever cancels is not asked: a question would keep the page.
    await page.getByRole('button', { name: 'OK' }).click();
    await reason.selectOption('Retraite');
    await page.getByRole('button', { name: 'Annuler' }).click();
    await expect(page).toHaveURL(/frais\/radiation$/);
  },
);

test('an HR manager asks for a change, with its proof and a copy to the employee', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 500/);
  const hash = btoa('{"socialSecurityNumber":"2840575112034"}');
  await openSignedIn(page, manager, `/mon-espace-drh/frais/modification/${hash}`);
  await page.getByLabel('Type de modification').selectOption("Ajout d'un enfant");
  // 91 days back and 91 days ahead are both refused, while 90 days back is accepted and sent.
  await page.getByLabel('Date de prise en compte').fill(daysFromNow(-91));
  await page.getByLabel('Observations').fill('Né hier');
  await expectQuestion(page, page.getByLabel('Observations'));
  await page.getByLabel('Envoyer une copie au salarié').check();
  const send = page.getByRole('button', { name: 'Envoyer' });
  await send.click();
  await expect(page.getByText('Date possible, 3 mois à effet rétroactif')).toBeVisible();
  await expect(page.getByText('Champ obligatoire')).toBeVisible();
  await checkAccessibility(page);
  await page.getByLabel('Date de prise en compte').fill(daysFromNow(91));
  await expect(page.getByText('Date possible, 3 mois par avance')).toBeVisible();
  await page.getByLabel('Date de prise en compte').fill(daysFromNow(-90));
  const proof = { name: 'acte.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(2000) };
  await page.locator('input[type=file]').setInputFiles(proof);
  await control('answers', { path: '/backoffice/api/drh/send-mail-modifications', status: 500 });
  await expectFailure(page, send);
  await send.click();
  await expect(page.locator('quorvane-form-sent')).toBeFocused();

  const [request] = (await control('requests')) as { parts: SentPart[] }[];
  // A missing part gives undefined, so it shows up as a difference in the comparison and not as a
  // crash.
  const textOf = (name: string) => request.parts.find(({ part }) => part === name)?.text;
  // notifyMe is "false" although the copy to the employee was ticked. That copy is looked for
  // among the mails below.
  expect(['type', 'message', 'lastName', 'notifyMe'].map(textOf)).toEqual([
    'ajout_enfant',
    'Né hier',
    'MARTIN',
    'false',
  ]);
  // The date travels without its slashes, as digits alone.
  expect(textOf('effectDate')).toBe(daysFromNow(-90).replaceAll('/', ''));
  expect(request.parts.at(-1)).toMatchObject({ part: 'files[0]', file: { name: 'acte.pdf' } });
  // The button was pressed three times, but the first press stopped at the errors of the form and
  // the second met the 500. Only one mail may have left.
  expect(await control('mails?to=claire.martin@exemple.fr')).toHaveLength(1);
});
