/*
 * Fills in the form that ends a company's contract and checks what reaches the back office. The
 * long test makes mistakes on purpose, goes from the form to the summary and back, survives a
 * failed sending and then compares the one request that was received. Two shorter tests cover a
 * notice period that is too short and leaving a form half filled. Dates are built from next year,
 * so the tests don't age.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const login = 'sophie.leroy@exemple.fr';
/**
 * Whatever day the test runs, 31 December of this year-to-come is at least 365 days away, so the
 * long test never meets the notice period by accident.
 */
const nextYear = new Date().getFullYear() + 1;

test(
  'HR asks for the end of a contract, and corrects the request before it goes out',
  { tag: ['@brands', '@phone'] },
  async ({ page, control, consoleWatch }) => {
    consoleWatch.expect(/status of 500/);
    // The exact match matters: "Je confirme" is also the beginning of "Je confirme ma demande de
    // résiliation", and a loose match could find both buttons.
    const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
    // Gives the heading of a foldable section. It serves to open the section, to find the group
    // around it and to check where the focus went.
    const head = (name: string) => page.locator('summary', { hasText: name });
    await openSignedIn(page, login, '/mon-espace-drh/resiliation');

    // Looked at too early, the request leads to what is missing.
    await head('Récapitulatif').click();
    await press('Je confirme ma demande de résiliation');
    await expect(page.getByLabel('J’atteste être habilité')).toBeFocused();
    // The conditions are still open beside it.
    const reminder = page.getByRole('group').filter({ has: head('Rappel des conditions') });
    // The search stays inside the section of the conditions, as a button of the same name also
    // closes the form itself.
    await reminder.getByRole('button', { name: 'Je confirme', exact: true }).click();
    await expect(head('Mes informations')).toBeFocused();

    await page.getByLabel('Nom *', { exact: true }).fill('Lefèvre-Roy');
    await page.getByLabel('J’atteste être habilité').check();
    const motif = page.getByLabel('Pour le motif suivant');
    await page.getByLabel('Mon contrat Prévoyance').check();
    // This motive depends on the contract. With Prévoyance alone it is not offered; once Frais de
    // Santé is ticked too, it can be chosen a few steps below.
    await expect(motif).not.toContainText('infra-annuelle');
    await page.getByLabel('Mon contrat Frais de Santé').check();
    await motif.selectOption('Autre motif');
    const letter = { name: 'lettre.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(2000) };
    await page.locator('input[type=file]').setInputFiles(letter);
    // The motive changes and changes back after the letter was attached. The letter must outlast
    // that, as the request at the end still expects lettre.pdf.
    await motif.selectOption('INFRA_ANNUAL');
    await motif.selectOption('Autre motif');
    const number = page.getByRole('textbox', { name: 'Numéro de contrat' });
    await number.fill('FS 412');
    await press('+ Ajouter un numéro de contrat');
    // Waiting for the second field is needed before using the last one: with only one there, "FS
    // 413" would overwrite "FS 412".
    await expect(number).toHaveCount(2);
    await number.last().fill('FS 413');
    await expect(page.getByText('Veuillez indiquer la date de résiliation')).toBeVisible();
    const day = page.getByLabel('Date de résiliation souhaitée');
    await day.fill('31/12/2020');
    // A day in the past is refused in the field's own description, which a screen reader reads out
    // with it.
    await expect(day).toHaveAccessibleDescription(/date minimum/);
    await day.fill(`31/12/${nextYear}`);
    await page.getByLabel('Commentaire').fill('Reprise de la société');
    await checkAccessibility(page);
    await press('Je confirme');

    await expect(head('Récapitulatif')).toBeFocused();
    // The name was typed as "Lefèvre-Roy" and comes back as "Lefevre Roy", without accent or
    // hyphen, in front of the first name.
    for (const text of ['Lefevre Roy SOPHIE', 'FS 413', `31/12/${nextYear}`]) {
      await expect(page.getByRole('definition').filter({ hasText: text })).toBeVisible();
    }
    await checkAccessibility(page);
    await press('Modifier ma demande');
    // Of the two numbers the added one goes: the request below holds FS 412 alone.
    await press('Retirer ce numéro de contrat');
    await press('Je confirme');
    // The first sending fails. The next one has to succeed from the same summary, with nothing
    // typed again.
    await control('answers', { path: '/backoffice/api/mesEchanges', status: 500 });
    await press('Je confirme ma demande de résiliation');
    // A press would make the next one in the same place its second.
    await page.getByRole('button', { name: /^ok$/i }).press('Enter');
    await page.getByRole('button', { name: 'Je confirme ma demande de résiliation' }).dblclick();
    await expect(page.getByText('Votre demande a bien été prise en compte.')).toBeVisible();

    // The day typed as 31/12 is sent with the year first, and the chosen labels are sent as codes.
    const json = {
      rhLastName: 'Lefevre Roy',
      rhFirstName: 'SOPHIE',
      hierarchyName: 'ATELIER DU NORD',
      contractType: 'HEALTHCARE_CONTRACT',
      contracts: ['FS 412'],
      terminationMotif: 'OTHER',
      terminationWishedDate: `${nextYear}-12-31`,
      comment: 'Reprise de la société',
    };
    const file = expect.objectContaining({ name: 'lettre.pdf' });
    // The whole list is compared, so a second request caused by the double click would appear as a
    // second entry and fail here.
    expect(await control('requests')).toEqual([
      {
        path: 'rh/contract/termination',
        parts: [
          { part: 'terminationForm', json },
          { part: 'files', file },
        ],
      },
    ]);
  },
);

test('HR reads below the date why the contract can no longer end this year', async ({ page }) => {
  // The clock is set before the page opens, so the form sees this day from the start. From 10
  // November only 51 days remain until 31 December.
  await page.clock.setFixedTime(new Date(`${nextYear}-11-10T12:00`));
  await openSignedIn(page, login, '/mon-espace-drh/resiliation');
  await page.locator('summary', { hasText: 'Mes informations' }).click();
  await page.getByLabel('J’atteste être habilité').check();
  await page.getByLabel('Mon contrat Frais de Santé').check();
  await page.getByRole('textbox', { name: 'Numéro de contrat' }).fill('FS 412');
  await page.getByLabel('Pour le motif suivant').selectOption({ index: 1 });
  await page.getByRole('button', { name: 'OK' }).click();
  const request = page.getByRole('group').filter({ hasText: 'Mes informations' });
  await request.getByRole('button', { name: 'Je confirme', exact: true }).click();
  const day = page.getByLabel('Date de résiliation souhaitée');
  // The refused confirmation leads to the date, although no date was typed: the reason is told
  // where the reader has to act.
  await expect(day).toBeFocused();
  await expect(day).toHaveAccessibleDescription(/Le délai de préavis est trop court/);
});

test('half a request is only left after a question', async ({ page }) => {
  await openSignedIn(page, 'marc.fontaine@exemple.fr', '/mon-espace-drh/resiliation');
  await page.locator('summary', { hasText: 'Mes informations' }).click();
  const company = page.getByLabel('Nom de la société');
  await company.fill('HORIZON');
  const home = page.getByRole('banner').getByRole('link', { name: 'Accueil' });
  const changeCompany = async () => {
    await page.getByRole('button', { name: "Changer d'entreprise" }).click();
    await page.getByRole('button', { name: "L'Horizon & Fils" }).click();
  };
  // The ways out are kept as functions, so that each one starts only after its round has begun to
  // listen for the question.
  for (const leave of [() => home.click(), changeCompany]) {
    const question = page.waitForEvent('dialog');
    // The click is started but not awaited yet, because it may not finish while the question is
    // open. Awaiting it first could leave the test stuck; it is awaited once the question is
    // answered.
    const left = leave();
    await (await question).dismiss();
    await left;
    // Declining the question must keep both the page and what was typed.
    await expect(company).toHaveValue('HORIZON');
  }
});
