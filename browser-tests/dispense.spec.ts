/*
 * Plays the journey of an employee who gives up the cover, from the switch in the enrolment
 * through the motive, the validation form and the signature to the withdrawal. The helpers are
 * steps to chain in order: askForExemption ends on the motive form, chooseMotive or confirmMotive
 * leads on to the validation form, and declare sends it and ends on the signature page. The tests
 * compare the screen with what the back office receives, read from the request body or from the
 * record that control returns. They share one login, so each test signs in for itself.
 */
import type { Page } from '@playwright/test';
import type { MembershipRecord } from '../src/app/records/enrolment/membership-record.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { LoginSteps } from './support/login-steps.ts';
import { loseAnswer } from './support/lose-answer.ts';
import { openedDocuments } from './support/opened-documents.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

/**
 * Thirteen digits. The declarations carry them followed by two more, which is why that number is
 * matched by a pattern and not compared.
 */
const login = '1910444109163';
const password = '12041991';
/**
 * Two thousand zero bytes: only the name and the MIME type say that this is a PDF.
 */
const proof = { name: 'avis.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(2000) };

/**
 * The name must match whole and in its case, so "OK" and "Ok" are two different buttons, and the
 * tests use both. The promise of the click is returned, so a caller can hold it while a dialog is
 * open.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** From the first step of the enrolment to the form of a motive. */
async function askForExemption(page: Page): Promise<void> {
  await page.getByRole('switch', { name: 'Je renonce à la couverture' }).check();
  await press(page, 'Je poursuis');
  // Without this wait a caller could look for the motive on the page before.
  await expect(page).toHaveURL(/dispense\/mes-informations$/);
}

/**
 * selectOption waits until the option exists, so the late arrival of the motives needs no wait of
 * its own here.
 */
async function chooseMotive(page: Page, label: string): Promise<void> {
  await page.getByLabel('Motif de dispense').selectOption(label);
  await confirmMotive(page);
}

/** The motives come after the page, and one that was chosen before with them. */
async function confirmMotive(page: Page): Promise<void> {
  // Any one character satisfies the pattern, so this waits for a value that is not empty. Without
  // it the press below could come before there is a motive to save.
  await expect(page.getByLabel('Motif de dispense')).toHaveValue(/./);
  await press(page, 'J’ai vérifié');
  // This button is disabled until the press above has saved the form. The click waits for that by
  // itself.
  await press(page, 'Je poursuis');
}

/** What is declared arrives before the signature page opens. */
async function declare(page: Page, channel: 'SMS' | 'EMAIL'): Promise<unknown> {
  // Listening starts before the clicks and is awaited at the end, since a request that leaves
  // before anybody listens would be missed. The pattern ends in /dispense, so other calls for the
  // same membership do not match.
  const declaration = page.waitForRequest(`**/membership/${login}/dispense`);
  // Impatient people get one question all the same.
  await page.getByRole('button', { name: 'Je valide ma dérogation' }).dblclick();
  // A second question on the page would offer two radios of the same name, and the locator fails
  // when it finds more than one.
  await page.getByRole('radio', { name: channel }).check();
  await press(page, 'Confirmer');
  await expect(page).toHaveURL(/dispense\/yousign$/);
  return (await declaration).postDataJSON();
}

/**
 * The form refuses a date that has passed, so the year is counted from the day of the run. Even on
 * 31 December, 31 March of the next year is still three months ahead.
 */
const inOneYear = new Date().getFullYear() + 1;

test(
  'an employee declares a cover of their own, and signs',
  { tag: ['@brands', '@phone'] },
  async ({ page, control, consoleWatch }) => {
    await signIn(page, login, { password });
    await askForExemption(page);

    const goOn = page.getByRole('button', { name: 'Je poursuis' });
    // Nothing is chosen yet: the form does not go on, and the focus lands on the field that stops
    // it.
    await press(page, 'J’ai vérifié');
    await expect(page.getByLabel('Motif de dispense')).toBeFocused();
    await page
      .getByLabel('Motif de dispense')
      .selectOption('Contrat individuel jusqu’à son échéance');
    await expect(page.getByText('vous aviez déjà une mutuelle individuelle')).toBeVisible();
    await page.getByLabel('Prénom').fill('HUGO');
    // The first field of this name is the mobile: 0698765432 is found in the record as
    // telephonePortable, +33698765432.
    await page.getByRole('textbox', { name: 'Numéro de téléphone' }).first().fill('0698765432');
    await press(page, 'J’ai vérifié');
    await expect(goOn).toBeEnabled();
    await checkAccessibility(page);
    // What is corrected after that has to be saved again.
    await page.getByLabel('Prénom').fill('HUGUES');
    await expect(goOn).toBeDisabled();
    await press(page, 'J’ai vérifié');
    await goOn.click();

    await page.getByLabel("Compagnie d'assurance").selectOption('ALDRIBEL MUTUELLE');
    await page.getByLabel('Référence du contrat').fill('X-12/7');
    await page.getByLabel('Date de fin de couverture').fill('31/03/30');
    // The message about the short year in 31/03/30 is looked for once the focus has moved to
    // another field.
    await page.getByLabel('Nom entreprise').focus();
    await expect(page.getByText('sous la forme JJ/MM/AAAA')).toBeVisible();
    // Well formed this time, but in the past, so another message has to come for the same field.
    await page.getByLabel('Date de fin de couverture').fill('01/01/2020');
    await page.getByLabel('Nom entreprise').fill('Durand & Fils');
    await expect(page.getByText('doit être supérieure à la date du jour')).toBeVisible();
    await page.getByLabel('Date de fin de couverture').fill(`31/03/${inOneYear}`);
    await page.getByLabel('Code postal').fill('69002');
    await page.getByLabel('Numéro', { exact: true }).fill('8');
    await page.getByLabel('Nom de la voie').fill('QUAI SAINT ANTOINE');
    // Nobody types the town. The postcode 69002 brings it, and the declaration below carries it as
    // ancienneSocieteAdresseVille.
    await expect(page.getByLabel('Ville')).toHaveValue('LYON');
    await checkAccessibility(page);
    consoleWatch.expect(/status of 40[01]/);
    // An hour after the sign-in the session is over. What was typed waits for its person.
    const body = { message: 'Votre session est expirée' };
    // This path is answered with 401 in place of its normal answer, so the press on the submit
    // button meets a session that has ended.
    await control('answers', { path: `/backoffice/api/membership/${login}`, status: 401, body });
    await press(page, 'Je valide ma dérogation');
    await expect(page.getByText('Votre session a expiré')).toBeVisible();
    await page.reload();
    // They have neither an e-mail address nor a password here.
    await expect(page.getByText('rouvrez le lien de votre invitation')).toBeVisible();
    const steps = new LoginSteps(page);
    await steps.username(login);
    await steps.password(password);
    // The reference was typed before the session ended, and has come through a reload and a new
    // sign-in.
    await expect(page.getByLabel('Référence du contrat')).toHaveValue('X-12/7');
    // The order matters. The listener has to be there before the click, and the click does not
    // finish while the dialog is open, so it is awaited only after dismiss. Awaiting it first
    // would block the test.
    const question = page.waitForEvent('dialog');
    const leaving = press(page, 'Se déconnecter');
    await (await question).dismiss();
    await leaving;

    // The refusal is meant for one attempt: nothing resets it, and declare further down counts on
    // the same path succeeding.
    await control('answers', { path: `/backoffice/api/membership/${login}/dispense`, status: 400 });
    await press(page, 'Je valide ma dérogation');
    await press(page, 'Confirmer');
    await press(page, 'OK');
    // What was typed is still there after a look at the step before.
    await page.getByRole('link', { name: 'Retour' }).click();
    // The motive is not chosen again here: confirmMotive only waits until the earlier one is back.
    await confirmMotive(page);
    await expect(page.getByLabel('Ville')).toHaveValue('LYON');

    // toEqual takes the whole body, so a field too many fails like a missing one. Number and
    // street are joined in ancienneSocieteAdresse, as "8 QUAI SAINT ANTOINE", while
    // ancienneSocieteAdresseIdentification holds the street alone. The date changes from day first
    // to year first.
    expect(await declare(page, 'SMS')).toEqual({
      numSecuriteSociale: expect.stringMatching(/^1910444109163\d\d$/),
      codeMotif: 'CIE',
      dispensePeriode: 'DI1',
      dispenseType: 'DROIT',
      typeAppel: 'DIA',
      echeance: `${inOneYear}-03-31`,
      compagnie: 'ALDRIBEL MUTUELLE',
      contrat: 'X-12/7',
      ancienneSocieteNom: 'Durand & Fils',
      ancienneSocieteAdresse: '8 QUAI SAINT ANTOINE',
      ancienneSocieteAdresseSupplementaire: '',
      ancienneSocieteAdresseIdentification: 'QUAI SAINT ANTOINE',
      ancienneSocieteAdresseVille: 'LYON',
      ancienneSocieteAdresseCodePostal: '69002',
      ancienneSocieteAdresseBureauDistributeur: '',
      ancienneSocieteAdressePays: 'FRANCE',
    });
    // Read from the back office and not from the page: both the motive and the details corrected
    // on the motive form have to be stored there. toMatchObject compares the named fields only.
    const record = (await control(`enrolments/${login}`)) as MembershipRecord;
    expect(record.misc).toMatchObject({
      isDispense: true,
      dispense: { motif: { codeMotif: 'CIE' } },
    });
    expect(record.beneficiaires[0]).toMatchObject({
      prenom: 'HUGUES',
      telephonePortable: '+33698765432',
    });

    await page.frameLocator('iframe').getByRole('link', { name: 'Signer' }).click();
    await expect(page.getByText('nous en informons votre employeur')).toBeVisible();
    await checkAccessibility(page);
    await page.getByRole('link', { name: "Retour à l'accueil" }).click();
    await expect(page).toHaveURL(/\/login$/);
  },
);

// One request follows the other for the same person, so each part starts from what the part before
// has left in the back office.
test('an employee proves a cover, signs at the second try, and withdraws the next request', async ({
  page,
  control,
  consoleWatch,
}) => {
  await signIn(page, login, { password });
  await askForExemption(page);
  await chooseMotive(page, 'Contrat de travail de moins de douze mois');

  const submit = page.getByRole('button', { name: 'Je valide ma dérogation' });
  const files = page.locator('input[type=file]');
  await page.getByLabel('Date de fin de couverture').fill(`31/03/${inOneYear}`);
  await expect(page.getByText('Attestation de votre assureur')).toBeVisible();
  // A date alone already counts as typed, so signing out asks first.
  const question = page.waitForEvent('dialog');
  const leaving = press(page, 'Se déconnecter');
  await (await question).dismiss();
  await leaving;
  // Same bytes and same MIME type as the proof that is accepted below. The name ending in .jpg is
  // enough for the refusal.
  await files.setInputFiles({ ...proof, name: 'avis.jpg' });
  await expect(page.getByRole('alert')).toContainText('format PDF');
  await expect(submit).toBeDisabled();
  await files.setInputFiles(proof);
  await expect(page.getByText(/^dispense-avis\d+\.pdf$/)).toBeVisible();
  // One proof at a time: as long as a file is listed, no other can be added.
  await expect(files).toBeDisabled();
  // Pressing the listed file removes it, and the form cannot be sent again until a proof is back.
  await page.getByRole('button', { name: /dispense-avis/ }).click();
  await expect(submit).toBeDisabled();
  await files.setInputFiles(proof);
  await checkAccessibility(page);

  // This motive declares six fields, with nothing about an insurer or a former employer. The proof
  // is not part of this body.
  expect(await declare(page, 'EMAIL')).toEqual({
    numSecuriteSociale: expect.stringMatching(/^1910444109163\d\d$/),
    codeMotif: 'CDD',
    dispensePeriode: 'DI1',
    dispenseType: 'MAIN',
    typeAppel: 'DIA',
    echeance: `${inOneYear}-03-31`,
  });

  // A frame locator is looked up at each use, so this one still serves for the second signature,
  // after another sign-in.
  const signature = page.frameLocator('iframe');
  await signature.getByRole('link', { name: 'Refuser' }).click();
  await expect(page.getByRole('heading', { name: 'Demande non signée' })).toBeVisible();
  await checkAccessibility(page);
  await press(page, 'Finaliser la signature');
  await press(page, 'OK');
  await signIn(page, login, { password });
  await confirmMotive(page);
  // Only the date is given again. Motive and proof are not, and the declaration still goes
  // through.
  await page.getByLabel('Date de fin de couverture').fill(`31/03/${inOneYear}`);
  await declare(page, 'EMAIL');
  await signature.getByRole('link', { name: 'Signer' }).click();
  await expect(page.getByText('en cours d’étude')).toBeVisible();

  consoleWatch.expect(/status of 400/);
  await control('answers', { path: `/backoffice/api/membership/${login}/cancel`, status: 400 });
  await openSignedIn(page, login, '/dispense/confirmation/0');
  const withdraw = async () => {
    await press(page, 'Annuler ma demande');
    await press(page, 'Retirer ma demande');
  };
  // The first attempt meets the 400 arranged above and ends in a message; the second goes through
  // with the same two presses.
  await withdraw();
  await press(page, 'OK');
  await withdraw();
  await expect(page).toHaveURL(/\/login$/);
  expect(await control(`enrolments/${login}`)).toMatchObject({
    misc: { state: 0, isDispense: false },
  });
});

test('each motive asks for what it needs, and can be sent', async ({ page }) => {
  const labels = page.locator('main .field-label');
  // Each entry holds the label of a motive, the exact field labels that its form must show, and
  // the steps that fill in the form. The motive that asks for nothing has nothing to do there.
  const questions = [
    {
      motive: 'Complémentaire santé solidaire',
      asked: ['Référence du contrat'],
      fill: () => press(page, 'Je valide ma dérogation'),
    },
    { motive: 'Contrat très court avec versement santé', asked: [], fill: () => Promise.resolve() },
    {
      motive: 'Embauche avant la mise en place de la mutuelle',
      asked: ['Date de fin de couverture *'],
      fill: async () => {
        await page.getByLabel('Date de fin de couverture').fill(`31/03/${inOneYear}`);
        await press(page, 'Je valide ma dérogation');
      },
    },
    {
      motive: 'Temps partiel',
      asked: ["Veuillez nous transmettre l'attestation de l'employeur remplie et signée."],
      fill: async () => {
        await page.locator('input[type=file]').setInputFiles(proof);
        await press(page, 'Je valide ma dérogation');
      },
    },
  ];
  await openSignedIn(page, login, '/espace-adhesion/etape/ma-mutuelle');
  await askForExemption(page);
  // The order counts: "Temps partiel" comes last and leaves a proof behind, which the checks after
  // the loop need.
  for (const { motive, asked, fill } of questions) {
    await chooseMotive(page, motive);
    // The heading is awaited first, because an empty list of labels would also match a page that
    // has not been drawn yet.
    await expect(page.getByRole('heading', { name: 'Validation' })).toBeVisible();
    // With an array, the number of labels is checked as well as their text, so an empty list means
    // that no field may be shown.
    await expect(labels).toHaveText(asked);
    await fill();
    // Back to the motives, by the link that corrects the telephone number.
    await page.getByRole('link', { name: 'Modifier' }).click();
  }
  // The employer's certificate proves nothing of another motive.
  await chooseMotive(page, 'Contrat de travail de moins de douze mois');
  // An enabled file field shows that the new form is there and holds no proof.
  await expect(page.locator('input[type=file]')).toBeEnabled();
  await expect(page.getByText(/^dispense-avis/)).toBeHidden();
});

test('a proof counts as the back office has it, whether an answer has come or not', async ({
  page,
  control,
  ports,
  consoleWatch,
}) => {
  // Two kinds of failure are announced: requests that get no answer, and the 500 arranged near the
  // end.
  consoleWatch.expect(/ERR_FAILED|status of 500/);
  await openSignedIn(page, login, '/espace-adhesion/etape/ma-mutuelle');
  await askForExemption(page);
  await chooseMotive(page, 'Temps partiel');
  const submit = page.getByRole('button', { name: 'Je valide ma dérogation' });
  const remove = page.getByRole('button', { name: /dispense-avis/ });
  const files = page.locator('input[type=file]');
  await loseAnswer(page, /\/DISP$/, ports.backOffice);
  await files.setInputFiles(proof);
  // The upload ends in an error message, and yet the file is listed and the form can be sent,
  // because the back office has it.
  await press(page, 'OK');
  await expect(remove).toBeVisible();
  await expect(submit).toBeEnabled();
  // On a quick machine it would still be on its way out when the next one comes.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await loseAnswer(page, /\/files\//, ports.backOffice);
  // The same for a removal: a message comes, but the file is gone and the form is closed again.
  await remove.click();
  await press(page, 'OK');
  await expect(remove).toHaveCount(0);
  await expect(submit).toBeDisabled();

  // For another motive, it is dropped at the second try.
  await files.setInputFiles(proof);
  await expect(remove).toBeVisible();
  await page.getByRole('link', { name: 'Retour' }).click();
  await page
    .getByLabel('Motif de dispense')
    .selectOption('Contrat de travail de moins de douze mois');
  // The failed removal does not hold back the motive: after the message the way on is open.
  // confirmMotive then saves once more, and no proof is left on the form.
  await control('answers', { path: `/backoffice/api/documents/${login}/files`, status: 500 });
  await press(page, 'J’ai vérifié');
  await press(page, 'Ok');
  await expect(page.getByRole('button', { name: 'Je poursuis' })).toBeEnabled();
  await confirmMotive(page);
  await expect(files).toBeEnabled();
  await expect(remove).toHaveCount(0);
});

test('nobody signs an exemption for another motive than the one declared', async ({
  page,
  context,
  control,
  consoleWatch,
}) => {
  await openSignedIn(page, login, '/espace-adhesion/etape/ma-mutuelle');
  await askForExemption(page);
  await chooseMotive(page, 'Complémentaire santé solidaire');
  await declare(page, 'SMS');
  await page.getByRole('link', { name: 'Retour' }).click();
  await page.getByLabel('Motif de dispense').selectOption('Temps partiel');
  const question = page.waitForEvent('dialog');
  const leaving = page.getByRole('link', { name: 'Retour' }).click();
  await (await question).dismiss();
  await leaving;
  consoleWatch.expect(/status of 400/);
  // The new motive is refused once. The way on has to stay closed after that, until another press
  // has saved it.
  await control('answers', { path: `/backoffice/api/membership/${login}/insured`, status: 400 });
  await press(page, 'J’ai vérifié');
  await press(page, 'OK');
  // On a quick machine it would still be on its way out when the next one comes.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Je poursuis' })).toBeDisabled();
  await press(page, 'J’ai vérifié');
  await expect(page.getByRole('button', { name: 'Je poursuis' })).toBeEnabled();
  // The browser's own back button reaches the validation form without the buttons of the motive
  // form. A message has to be closed there first, and the form then takes the proof for "Temps
  // partiel".
  await page.goBack();
  await expect(page).toHaveURL(/dispense\/validation$/);
  await press(page, 'OK');
  await page.locator('input[type=file]').setInputFiles(proof);

  // Pages of one context share cookies and local storage, so this tab belongs to the same
  // signed-in person. It saves another motive while the first tab still shows the form for "Temps
  // partiel".
  const otherTab = await context.newPage();
  await otherTab.goto(`${employeeSpace}/#/dispense/mes-informations`);
  await otherTab.getByLabel('Motif de dispense').selectOption('Complémentaire santé solidaire');
  await press(otherTab, 'J’ai vérifié');
  await expect(otherTab.getByRole('button', { name: 'Je poursuis' })).toBeEnabled();
  await press(page, 'Je valide ma dérogation');
  // As they chose the last time.
  await expect(page.getByRole('radio', { name: 'SMS' })).toBeChecked();
  await press(page, 'Confirmer');
  // The sending from the first tab stops with this message and leads back to the motives, not to
  // the signature.
  await expect(page.getByText('rouvert ou modifié')).toBeVisible();
  await press(page, 'OK');
  await expect(page).toHaveURL(/dispense\/mes-informations$/);
});

test('the employer’s certificate opens by itself', async ({ page, context }) => {
  // Set up before the page opens, since the document comes without a click.
  const documents = await openedDocuments(context);
  await openSignedIn(page, login, '/dispense/attestation');
  // Joining an empty list gives an empty text, so the poll goes on until a document that contains
  // the PDF marker has arrived.
  await expect.poll(() => documents.join()).toContain('%PDF');
});
