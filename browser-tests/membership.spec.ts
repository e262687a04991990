/*
 * Takes employees through enrolment in a health contract: the choice of cover, personal details,
 * people to insure, bank account, validation and signature. Small helpers fill in the steps shared
 * by several tests, and the typed… constants hold what the record must then contain. Full
 * enrolments end by reading that record through the control fixture; shorter tests cover a closed
 * company and leaving a step unfinished. Steps open in order, so each helper waits for its heading
 * before it touches a field.
 */
import type { Locator, Page } from '@playwright/test';
import { frenchIban, inseeKey, inseeNumber } from '../back-office/tools/identifiers.ts';
import type { MembershipRecord } from '../src/app/records/enrolment/membership-record.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

/**
 * The numbers used to sign in have 13 digits, without the key that the partner's number gets
 * further down.
 */
const ines = '2970835238047';
const alice = '2860475112209';
/**
 * Typed into the form and expected in the record from the same constant, so the two cannot drift
 * apart.
 */
const iban = frenchIban('30076', '02018', '00001234567');
/**
 * The date in this number is the birthday typed for the partner in the first step, 3 February
 * 1980. Change both together.
 */
const partnerNumber = inseeNumber('M', '1980-02-03', '75112', '123');

/**
 * The exact name keeps "Je poursuis" apart from "Je poursuis mon adhésion".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** An address changes before its step is there. */
const arrive = (page: Page, step: string) =>
  expect(page.getByRole('heading', { level: 1, name: step, exact: true })).toBeVisible();

/**
 * Works on a whole page or on one block of it. Where several addresses are shown, the first one is
 * filled in.
 */
async function fillAddress(block: Page | Locator): Promise<void> {
  await block.getByLabel('Code postal').first().fill('69002');
  await block.getByLabel('Nom de la voie').first().fill('QUAI SAINT ANTOINE');
  // The town is not typed but follows from the postcode. Waiting for it keeps the step from being
  // sent before the lookup has answered.
  await expect(block.getByLabel('Ville').first()).toHaveValue('LYON');
  await block.getByRole('textbox', { name: 'Numéro', exact: true }).first().fill('8');
}
/**
 * The record joins the number and the street, which the form takes in two fields.
 */
const typedAddress = {
  voie: '8 QUAI SAINT ANTOINE',
  codePostale: '69002',
  bureauDistributeur: 'LYON',
  pays: 'FRANCE',
};

/** The second step, as everybody fills it in. */
async function enterIdentity(page: Page): Promise<void> {
  // The fields of this step can only be filled once it has replaced the one before.
  await arrive(page, 'Mes informations personnelles');
  await fillAddress(page);
  await page.getByRole('textbox', { name: 'E-mail', exact: true }).fill('ines@exemple.fr');
  await page.getByLabel('Confirmation E-mail').fill('ines@exemple.fr');
  await page.getByRole('textbox', { name: 'Numéro de téléphone' }).first().fill('0698765432');
}
/**
 * The phone typed as 0698765432 is stored with its country code: the leading 0 gives way to +33.
 */
const typedIdentity = {
  adresse: typedAddress,
  email: 'ines@exemple.fr',
  telephonePortable: '+33698765432',
};

async function enterAccount(page: Page): Promise<void> {
  await arrive(page, 'Mes données bancaires');
  await page.getByLabel('Compte ou IBAN').first().fill(iban);
  // The button is pressed, but no second account is typed. The record of the first enrolment still
  // holds this IBAN for refunds and for payments.
  await page.getByRole('button', { name: 'Compte de prélèvement différent' }).click();
}

/** From the summary to the signed confirmation. */
async function sign(page: Page, documents: string[] = [], otherCover = ''): Promise<void> {
  await arrive(page, 'Validation');
  await press(page, "J'ai vérifié");
  // The files go to the choosers by position, so the names must be given in the order in which the
  // page asks for the documents.
  for (const [index, name] of documents.entries()) {
    const chooser = page.locator('quorvane-attachment-view input[type=file]').nth(index);
    const file = { name: `${name}.pdf`, mimeType: 'application/pdf', buffer: Buffer.alloc(2000) };
    await chooser.setInputFiles(file);
    // The name shown has digits put before its ending, as in pacs123.pdf. Waiting for it makes
    // sure that one document has arrived before the next is chosen.
    await expect(page.getByText(new RegExp(`${name}\\d+\\.pdf`))).toBeVisible();
  }
  // Needed only when someone is covered elsewhere: the validation stays disabled until a motive is
  // chosen.
  if (otherCover) {
    await expect(page.getByRole('button', { name: 'Je valide mon adhésion' })).toBeDisabled();
    await page.getByLabel('Sélectionnez le motif de dispense').selectOption(otherCover);
  }
  await press(page, 'Je valide mon adhésion');
  await page.getByRole('radio', { name: 'SMS' }).check();
  await press(page, 'Confirmer');
  // The signature is shown in a frame, whose content a locator of the page itself does not reach.
  await page.frameLocator('iframe').getByRole('link', { name: 'Signer' }).click();
  await expect(page).toHaveURL(/\/espace-adhesion\/success$/);
}

test('employees of a closed company are turned away with its message, all others go on', async ({
  page,
}) => {
  await signIn(page, '1791244109118', { password: '03121979' });
  await expect(page).toHaveURL(/\/espace-adhesion\/closed-hierarchy$/);
  await expect(page.getByText('L’adhésion est momentanément indisponible')).toBeVisible();
  await checkAccessibility(page);
  // The address of the closed page does not hold back an employee whose company is open: she lands
  // on her first step.
  await openSignedIn(page, ines, '/espace-adhesion/closed-hierarchy');
  await arrive(page, 'Mon contrat santé');
});

test('an employee enrols from the e-mail to the signature, stopping after every step', async ({
  page,
  control,
  consoleWatch,
}) => {
  // Triples the time allowed, as this test signs in again after each step.
  test.slow();
  // Whoever signs out at once leaves questions of the page behind.
  consoleWatch.expect(/status of 401/);
  // Signs out and in again, and expects the same step. As the session is gone in between, the
  // progress must have been kept by the back office.
  const comeBack = async (step: string) => {
    await arrive(page, step);
    await press(page, 'Se déconnecter');
    await expect(page).toHaveURL(/\/login$/);
    await signIn(page, ines, { password: '15081997' });
    await arrive(page, step);
  };
  // Takes the link from the first mail found for this address. If none was sent, the destructuring
  // fails right here.
  const [{ link }] = (await control('mails?to=ines.caron@exemple.fr')) as { link: string }[];
  await page.goto(link);
  const login = new LoginSteps(page);
  await login.captcha();
  await login.press('Suivant');
  await arrive(page, 'Mon contrat santé');
  await page.getByLabel('Moi uniquement').check();
  await page.getByLabel('Formule Sérénité').check();
  await press(page, 'Je poursuis mon adhésion');
  await comeBack('Mes informations personnelles');

  await enterIdentity(page);
  await press(page, 'Je poursuis');
  await comeBack('Mes bénéficiaires à assurer');
  await press(page, 'Je poursuis');
  await comeBack('Mes données bancaires');
  await enterAccount(page);
  await press(page, 'Je poursuis');
  await comeBack('Validation');

  const summary = page.locator('quorvane-enrolment-summary');
  // The summary writes for the reader what the record keeps bare: 6180 is shown as 61,80€, and the
  // phone number gets its spaces.
  for (const text of ['Formule Sérénité', '61,80€', '8 QUAI SAINT ANTOINE', '+33 6 98 76 54 32']) {
    await expect(summary).toContainText(text);
  }
  await sign(page);

  // Fields not listed here are ignored, but an array must have the same length, so this also
  // proves that nobody else is insured.
  expect(await control(`enrolments/${ines}`)).toMatchObject({
    demande: { produit: '320' },
    misc: { state: 4, product: { price: 6180, frequence: 'M' } },
    salarie: { situation: 'T' },
    beneficiaires: [
      {
        type: 'A',
        civilite: 'MME',
        prenom: 'INES',
        nom: 'CARON',
        dateNaissance: '1997-08-15',
        ...typedIdentity,
        banque: { iban, titulaire: 'INES CARON' },
        cotisation: { ibanPrelevement: iban, titulairePrelevement: 'INES CARON' },
      },
    ],
  });
});

test('a couple with two children enrols, one of them a student with a certificate', async ({
  page,
  control,
}) => {
  test.slow();
  const year = new Date().getFullYear();
  // Counted back from the current year, so the children keep their ages: they turn 20 and 3 in the
  // year of the run, whenever that is.
  const [student, toddler] = [`${year - 20}-03-04`, `${year - 3}-06-05`];
  await signIn(page, ines, { password: '15081997' });
  await page.getByLabel('Mon/mes enfant(s), mon/ma conjoint(e) et moi').check();
  await page.getByLabel('Mon conjoint est couvert par ailleurs').check();
  await page.getByLabel('Sa date de naissance').fill('1980-02-03');
  await page.getByLabel('Son activité').selectOption('salarié(e)');
  await page.getByLabel('Sa couverture santé').selectOption('dispose d’une complémentaire santé');
  await page.getByLabel("Nombre d'enfant(s)").selectOption('2 enfants');
  await page.getByLabel('Mon 1er enfant est né le').fill(student);
  await page.getByLabel('Mon 2ème enfant est né le').fill(toddler);
  await page.getByLabel('Formule Confort').check();
  await press(page, 'Je poursuis mon adhésion');

  await enterIdentity(page);
  // This choice is why a document named "pacs" is handed in at the end, and it is stored as
  // situation P.
  await page.getByLabel('Situation familiale').selectOption('Pacsé(e)');
  await press(page, 'Je poursuis');

  await arrive(page, 'Mes bénéficiaires à assurer');
  // The blocks follow the order partner, first child, second child. A locator searches anew at
  // each use, so these stay valid when a block is drawn again.
  const [partner, first, second] = [0, 1, 2].map((place) =>
    page.locator('quorvane-beneficiary-block').nth(place),
  );
  // Each block has a button of this name, so the search must stay inside one block.
  const confirm = (block: Locator) => block.getByRole('button', { name: 'J’ai vérifié' }).click();
  await partner.getByLabel('Monsieur').check();
  await partner.getByRole('textbox', { name: 'Nom', exact: true }).fill('MOREL');
  await partner.getByLabel('Prénom').fill('MARC');
  // The form wants the number and its key in one go, while the record keeps them apart as idSS and
  // clefSS.
  await partner
    .getByLabel('Numéro de Sécurité sociale')
    .fill(partnerNumber + inseeKey(partnerNumber));
  const fund = partner.getByRole('textbox', { name: 'Numéro d’organisme' });
  // Confirmed too early on purpose: the block must refuse and lead to the missing number of the
  // fund.
  await confirm(partner);
  await expect(fund).toBeFocused();
  // The record splits this number: the first two digits become the scheme 01, the other three the
  // fund 591.
  await fund.fill('01591');
  await partner.getByLabel('A quel régime').selectOption('Régime Général');
  await confirm(partner);
  for (const [child, sex, name] of [
    [first, 'Garçon', 'LEO'],
    [second, 'Fille', 'ZOE'],
  ] as const) {
    await child.getByLabel(sex).check();
    await child.getByRole('textbox', { name: 'Nom', exact: true }).fill('MOREL');
    await child.getByLabel('Prénom').fill(name);
    // The child is attached to the employee, stored as A, whereas the partner with a number of his
    // own gets N.
    await child.getByRole('checkbox', { name: 'Moi', exact: true }).check();
    // Only the elder is given a status, which brings up the certificate among the documents.
    if (child === first) await child.getByLabel('Statut').selectOption('Etudiant(e)');
    await confirm(child);
  }
  await press(page, 'Je poursuis');
  await enterAccount(page);
  await press(page, 'Je poursuis');
  // The employee has to be named twice before anything is signed.
  await expect(page.getByText('Moi-même, INES CARON')).toHaveCount(2);
  // The three documents belong to the partnership, the student and the other cover, in that order.
  // The motive chosen for the other cover is stored by its id, 42.
  await sign(page, ['pacs', 'certificat', 'mutuelle'], 'Complémentaire santé solidaire');

  const record = (await control(`enrolments/${ines}`)) as MembershipRecord;
  expect(record).toMatchObject({ salarie: { situation: 'P' }, motifAttestation: { id: 42 } });
  // The order of the list is checked too: the employee first, then the partner, then the children
  // numbered E01 and E02.
  expect(record.beneficiaires).toMatchObject([
    { type: 'A', ...typedIdentity, banque: { iban } },
    {
      type: 'C',
      civilite: 'M',
      nom: 'MOREL',
      prenom: 'MARC',
      dateNaissance: '1980-02-03',
      idSS: partnerNumber,
      clefSS: inseeKey(partnerNumber),
      css: { regime: '01', caisse: '591' },
      codeCategorieSociale: 'AS',
      rattachement: 'N',
    },
    {
      type: 'E01',
      civilite: 'M',
      nom: 'MOREL',
      prenom: 'LEO',
      dateNaissance: student,
      statusEnfant: 'E',
      rattachement: 'A',
    },
    { type: 'E02', civilite: 'MME', prenom: 'ZOE', dateNaissance: toddler, rattachement: 'A' },
  ]);
});

test('a step asks before it is left with something that is not saved', async ({ page }) => {
  const step = '/espace-adhesion/etape/mes-beneficiaires';
  await openSignedIn(page, '1780313055142', step);
  await arrive(page, 'Mes bénéficiaires à assurer');
  // Nothing was typed yet.
  await press(page, "J'ajoute un bénéficiaire");
  await arrive(page, 'Mon contrat santé');
  // Back to the step, for the second half of the test: leaving it with something typed.
  await page.goBack();

  const partner = page.locator('quorvane-beneficiary-block').first();
  await partner.getByLabel('Prénom').fill('SOPHIA');
  // Both ways out have to ask. Each question is declined, so the loop can go on from the same
  // step, and the first name must still be there afterwards.
  for (const wayOut of ["J'ajoute un bénéficiaire", 'Se déconnecter']) {
    const question = page.waitForEvent('dialog');
    const leaving = press(page, wayOut);
    await (await question).dismiss();
    await leaving;
  }
  await expect(partner.getByLabel('Prénom')).toHaveValue('SOPHIA');

  await partner.getByRole('button', { name: 'J’ai vérifié' }).click();
  await expect(partner.getByRole('button', { name: 'J’ai vérifié' })).toBeHidden();
  // A confirmed block is saved, so nothing may be asked now. No listener waits for a dialog;
  // Playwright would dismiss one, the page would stay and the next line would fail.
  await press(page, "J'ajoute un bénéficiaire");
  await arrive(page, 'Mon contrat santé');

  // The validation has to wait again. On the way to the step that is open, nobody is asked twice.
  await page.getByLabel('Moi uniquement').check();
  // Accepts one question only. A second would be dismissed by Playwright and keep the page from
  // arriving.
  page.once('dialog', (dialog) => dialog.accept());
  await page.evaluate(() => location.assign('#/espace-adhesion/etape/validation'));
  await arrive(page, 'Mes bénéficiaires à assurer');
});

test('Back closes the word about an account abroad, and signs nobody out', async ({ page }) => {
  await openSignedIn(page, '2880259350112', '/espace-adhesion/etape/mes-beneficiaires');
  await press(page, 'Je poursuis');
  await arrive(page, 'Mes données bancaires');
  // A German IBAN is accepted, but brings up a notice before the step is left.
  await page.getByLabel('Compte ou IBAN').first().fill('DE89 3704 0044 0532 0130 00');
  await press(page, 'Je poursuis');
  await expect(page.getByText('La saisie d’IBAN en dehors de la France')).toBeVisible();
  // Going back leaves an unsaved account behind, so a question may come up, and it is answered
  // with yes.
  page.once('dialog', (dialog) => dialog.accept());
  await page.goBack();
  await arrive(page, 'Mes bénéficiaires à assurer');
  await expect(page.getByText('La saisie d’IBAN en dehors de la France')).toBeHidden();
  // Going on again works without signing in, which shows that Back closed the notice and left the
  // session alone.
  await press(page, 'Je poursuis');
  await arrive(page, 'Mes données bancaires');
});

test('an employee of the expatriate edition enrols with an account abroad', async ({
  page,
  control,
}) => {
  test.slow();
  await signIn(page, alice, { password: '11041986' });
  await page.getByLabel('Moi uniquement').check();
  // This company knows no exemption.
  await expect(page.getByRole('switch')).toHaveCount(0);
  await page.getByLabel('Formule Confort').check();
  await press(page, 'Je poursuis mon adhésion');
  // This edition asks for two details more than the other, a staff number and a work e-mail. Both
  // are looked for in the record at the end.
  await page.getByLabel('Numéro identifiant salarié').fill('X-17');
  await page.getByLabel('Email professionnel').fill('alice@travail.example');
  await enterIdentity(page);
  await press(page, 'Je poursuis');
  await arrive(page, 'Mes bénéficiaires à assurer');
  await press(page, 'Je poursuis');
  await arrive(page, 'Mes données bancaires');
  // The account is entered by hand here, as enterAccount types a French IBAN and presses a button
  // for a second account.
  await page.getByLabel('Pays').selectOption('Allemagne');
  await page.getByLabel('Domiciliation bancaire').fill('BERLIN');
  // The locator takes no first match, so the line also fails if a second IBAN field should appear.
  await page.getByLabel('Compte ou IBAN').fill('DE89 3704 0044 0532 0130 00');
  await page.getByLabel('BIC / SWIFT').fill('DEUTDEFF');
  await page.getByLabel('Monnaie de paiement').selectOption('€ - Euro');
  await press(page, 'Je poursuis');
  await expect(page.locator('quorvane-bank-block')).toContainText('ALLEMAGNE');
  await sign(page);

  // The IBAN is stored without its spaces and the currency as EUR. The work e-mail has a field of
  // its own, apart from the private one in typedIdentity.
  expect(await control(`enrolments/${alice}`)).toMatchObject({
    salarie: { matricule: 'X-17' },
    misc: { state: 4, vip: { beneficiaryBankInfos: { A: 'D' } } },
    beneficiaires: [
      {
        ...typedIdentity,
        vip: {
          adresInetCoffre: 'alice@travail.example',
          iban: 'DE89370400440532013000',
          codeBic: 'DEUTDEFF',
          domiciliationBancaire: 'BERLIN',
          monnaie: 'EUR',
        },
      },
    ],
  });
});
