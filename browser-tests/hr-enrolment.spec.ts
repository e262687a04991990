/*
 * Follows the registration of an employee by HR, from the form to the stored enrolment, the e-mail
 * and the signature. The helpers fill in the form without sending it, and a test then takes one of
 * two ways: the employee goes on from an e-mail, or HR goes through the enrolment steps. What the
 * page says is compared with the back office through control, which reads mails and enrolments and
 * can also set a state or force a failure. Several tests lose or refuse an answer, to see that
 * nobody is registered twice.
 */
import type { Page } from '@playwright/test';
import { daysFromNow, frenchDate } from '../back-office/tools/calendar.ts';
import { frenchIban, inseeNumber } from '../back-office/tools/identifiers.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { changeCompany } from './support/change-company.ts';
import { LoginSteps } from './support/login-steps.ts';
import { loseAnswer } from './support/lose-answer.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, hrSpace, test } from './support/test.ts';

/** From Corsica, where numbers have a letter. */
const number = inseeNumber('F', '1994-03-08', '2A004', '246');
/**
 * Typed by HR on the bank step and expected twice in the stored enrolment, the second time as the
 * account the employee pays from.
 */
const iban = frenchIban('30076', '02018', '00001234567');

/**
 * Leaves the form filled in but unsent, so that a test can still change a field or choose its
 * button. The number is that of a woman born on 8 March 1994 and has to agree with the title and
 * birth date that fillIn enters.
 */
async function register(page: Page): Promise<void> {
  await openSignedIn(page, 'sophie.leroy@exemple.fr', '/mon-espace-drh/pre-adhesion');
  await fillIn(page, 'ATELIER DU NORD', 'ATELIER LILLE');
  await page.getByLabel('N° de Sécurité sociale').pressSequentially(number);
}

/** A company of people abroad: no social-security number is needed. */
async function registerAbroad(page: Page): Promise<void> {
  await openSignedIn(page, 'marc.fontaine@exemple.fr', '/mon-espace-drh/frais');
  await changeCompany(page, 'Alizés Conseil');
  await page.goto(`${hrSpace}/#/mon-espace-drh/pre-adhesion`);
  await fillIn(page, 'ALIZÉS CONSEIL', 'CADRES');
}

/**
 * Takes one name per level from the top down: select 0 gets the first, select 1 the next. The
 * order matters because a lower list depends on the level above it. The social-security number is
 * left to the caller.
 */
async function fillIn(page: Page, ...levels: string[]): Promise<void> {
  for (const [index, level] of levels.entries()) {
    await page.locator('quorvane-hierarchy-select select').nth(index).selectOption(level);
  }
  const today = new Date().toLocaleDateString('fr-FR');
  await page.getByLabel("Date d'adhésion du salarié au contrat").fill(today);
  await page.getByRole('radio', { name: 'Madame' }).check();
  // Without exact, the label also matches Prénom and Nom de la voie, so the first match is taken.
  await page.getByLabel('Nom', { exact: false }).first().fill('Dupré');
  await page.getByLabel('Prénom').fill('Lou');
  await page.getByLabel('Date de naissance').fill('08/03/1994');
  await page.getByLabel("E-mail de l'assuré").fill('lou.dupre@exemple.fr');
  await page.getByLabel('Code postal').fill('59000');
  // Leaving the postcode field brings the town, here LILLE for 59000. The wait keeps a test from
  // sending the form before it is there.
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
  const goOn = page.getByRole('button', { name: 'Le salarié poursuit son adhésion' });
  const levels = page.locator('quorvane-hierarchy-select select');
  const coverStart = page.getByLabel("Date d'adhésion du salarié au contrat");
  const [joinedOn, coveredFrom] = [daysFromNow(-20), daysFromNow(-10)];
  // Without a level the form must not go out. The next expectation uses the locator whole and
  // demands a single match, so it also shows that the second list went away with the choice.
  await levels.first().selectOption({ index: 0 });
  await goOn.click();
  await expect(levels).toBeFocused();
  await levels.selectOption('ATELIER DU NORD');
  await levels.nth(1).selectOption('ATELIER LILLE');

  // Two errors at once: a start 100 days back, and a title that contradicts the number. The focus
  // goes to the date, and a mismatch is reported as well.
  await coverStart.fill(frenchDate(daysFromNow(-100)));
  await page.getByRole('radio', { name: 'Monsieur' }).check();
  await goOn.click();
  await expect(coverStart).toBeFocused();
  await expect(page.getByText('ne correspond pas')).toBeVisible();
  await coverStart.fill(frenchDate(coveredFrom));
  await page.getByRole('radio', { name: 'Madame' }).check();
  await page.getByLabel("Date d'entrée du salarié").fill(frenchDate(joinedOn));
  await page.getByLabel('Matricule').fill('B204');
  await goOn.click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  expect(await control('mails?to=lou.dupre@exemple.fr')).toHaveLength(1);
  expect(await control(`enrolments/${number}`)).toMatchObject({
    demande: { niveau: '412001', typeValidation: 'U' },
    salarie: { dateEntreeFirme: joinedOn, dateEntreeRegime: coveredFrom, matricule: 'B204' },
    beneficiaires: [{ nom: 'Dupre', prenom: 'Lou', adresse: { codePostale: '59000' } }],
  });
  await page.getByRole('link', { name: 'Retour à la liste des mouvements' }).click();
  await page.getByLabel('Par nom').fill('dupre');
  await page.getByRole('button', { name: 'Rechercher' }).click();
  await expect(page.getByText('DUPRE')).toBeVisible();
});

test('whoever is registered already is not registered again, and HR goes on or keeps what was typed', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 409/);
  await register(page);
  const email = page.getByLabel("E-mail de l'assuré");
  const taken = page.getByRole('alertdialog').filter({ hasText: `${number} est déjà enregistré` });
  const press = (name: string) => page.getByRole('button', { name }).click();
  // Enter decides nothing: two buttons could be meant.
  await email.press('Enter');
  await press('Le salarié poursuit son adhésion');
  await press('OK');
  await press('Nouvelle adhésion');

  // The same number with another level and e-mail, so the checks below can tell which of the two
  // registrations was stored.
  await fillIn(page, 'ATELIER DU NORD', 'ATELIER ARRAS');
  await page.getByLabel('N° de Sécurité sociale').pressSequentially(number);
  await email.fill('lou@exemple.fr');
  await press('Le salarié poursuit son adhésion');
  await expect(taken).toContainText('Adhésion en cours : Lou DUPRE');
  await press('Retour au formulaire');
  await expect(taken).toHaveCount(0);
  await expect(email).toHaveValue('lou@exemple.fr');
  // Read once, without retrying, so it has to come after the dialog that shows the refusal. The
  // record must still have the level and address of the first registration.
  expect(await control('mails?to=lou@exemple.fr')).toEqual([]);
  expect(await control(`enrolments/${number}`)).toMatchObject({
    demande: { niveau: '412001' },
    beneficiaires: [{ email: 'lou.dupre@exemple.fr' }],
  });

  await control(`enrolments/${number}`, { state: 1 });
  await page.getByRole('main').getByRole('button', { name: "Je poursuis l'adhésion" }).click();
  await taken.getByRole('button', { name: "Je poursuis l'adhésion" }).click();
  await expect(page).toHaveURL(new RegExp(`${number}/contract$`));
});

test('a registration that was corrected after its answer was lost is said to be the first one', async ({
  page,
  control,
  consoleWatch,
  ports,
}) => {
  consoleWatch.expect(/ERR_FAILED/);
  await register(page);
  const email = page.getByLabel("E-mail de l'assuré");
  // The browser's own question blocks the page until it is answered, so the click is awaited only
  // afterwards; awaiting it at once would run into the time limit. Dismissing means staying, and
  // the form keeps its content.
  const question = page.waitForEvent('dialog');
  const left = page.getByRole('banner').getByRole('link', { name: 'Accueil' }).click();
  await (await question).dismiss();
  await left;
  await expect(email).toHaveValue('lou.dupre@exemple.fr');

  // The registration reaches the back office, but its answer does not reach the page, which
  // therefore cannot tell the outcome. The corrected address sent next must not replace the first
  // one, as the record shows below.
  await loseAnswer(page, /drh\/membership$/, ports.backOffice);
  const goOn = page.getByRole('button', { name: "Je poursuis l'adhésion" });
  await goOn.click();
  await expect(page.getByRole('alertdialog')).toContainText('Nous ne savons pas si');
  await page.getByRole('button', { name: 'OK' }).click();
  await email.fill('lou@exemple.fr');
  await goOn.click();
  await page.getByRole('button', { name: 'Oui, la même personne' }).click();
  await expect(page.getByText('avec les informations du premier envoi')).toBeVisible();
  await expect(email).toHaveCount(0);
  expect(await control(`enrolments/${number}`)).toMatchObject({
    beneficiaires: [{ email: 'lou.dupre@exemple.fr' }],
  });
  await goOn.click();
  await expect(page).toHaveURL(new RegExp(`${number}/contract$`));
});

test('abroad, HR says whether somebody without a number is registered already, and names no fund', async ({
  page,
  control,
  consoleWatch,
  ports,
}) => {
  consoleWatch.expect(/ERR_FAILED/);
  await registerAbroad(page);
  await loseAnswer(page, /drh\/membership$/, ports.backOffice);
  // In this test the name means the button, and hides the function above that fills in the form.
  const register = page.getByRole('button', { name: 'Le salarié poursuit son adhésion' });
  const press = (name: string) => page.getByRole('button', { name }).click();
  await register.click();
  await press('OK');
  await register.click();
  // Without a number the page cannot tell whether this is the same person, so HR is asked. Yes
  // leads back to the first registration, and the single mail shows that the employee was not
  // written to twice.
  await press('Oui, la même personne');
  await expect(page.getByText('Le salarié Lou Dupre est enregistré')).toBeVisible();
  expect(await control('mails?to=lou.dupre@exemple.fr')).toHaveLength(1);

  await press('Nouvelle adhésion');
  await fillIn(page, 'ALIZÉS CONSEIL', 'CADRES');
  const email = 'une.autre@exemple.fr';
  await page.getByLabel("E-mail de l'assuré").fill(email);
  // Here the request itself is dropped, once, before it reaches the back office, unlike the lost
  // answer above. Once HR says that this is another person, the registration goes through and the
  // new address gets one mail.
  await page.route(/drh\/membership$/, (route) => route.abort(), { times: 1 });
  await register.click();
  await press('OK');
  await register.click();
  await press('Non, une autre personne');
  await expect(page.getByText('Un e-mail a été envoyé au salarié').first()).toBeVisible();
  expect(await control(`mails?to=${email}`)).toHaveLength(1);

  const alice = '2860475112209';
  await control(`enrolments/${alice}`, { state: 1 });
  await page.goto(`${hrSpace}/#/mon-espace-drh/adhesion/${alice}/information`);
  // Awaited before the next check, because a field is also absent while the page is still loading.
  await expect(page.getByLabel('Prénom')).toHaveValue('ALICE');
  await expect(page.getByRole('textbox', { name: 'Numéro d’organisme' })).toHaveCount(0);
  await press('Suivant');
  await expect(page).toHaveURL(/beneficiary$/);
});

test('an employee without a number enrols from the e-mail to the signature', async ({
  page,
  control,
}) => {
  test.slow();
  const press = (name: string) => page.getByRole('button', { name }).click();
  await registerAbroad(page);
  await press('Le salarié poursuit son adhésion');
  await press('OK');
  const [{ link }] = (await control('mails?to=lou.dupre@exemple.fr')) as { link: string }[];
  await page.goto(link);
  const login = new LoginSteps(page);
  await login.captcha();
  await login.press('Suivant');

  await page.getByLabel('Moi uniquement').check();
  await page.getByLabel('Formule Sérénité').check();
  await press('Je poursuis mon adhésion');
  await expect(page.getByLabel('Email professionnel')).toBeVisible();
  await page.getByLabel('Indicatif du pays').first().selectOption('49');
  await page.getByRole('textbox', { name: 'Numéro de téléphone' }).first().fill('1512 3456789');
  await press('Je poursuis');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Mes bénéficiaires à assurer');
  await press('Je poursuis');
  // For an account in Germany the bank, the BIC and the currency are filled in too; for the French
  // account below the IBAN is enough.
  await page.getByLabel('Pays').selectOption('Allemagne');
  await page.getByLabel('Domiciliation bancaire').fill('BERLIN');
  await page.getByLabel('Compte ou IBAN').fill('DE89 3704 0044 0532 0130 00');
  await page.getByLabel('BIC / SWIFT').fill('DEUTDEFF');
  await page.getByLabel('Monnaie de paiement').selectOption('€ - Euro');
  await press('Je poursuis');
  await press("J'ai vérifié");
  await press('Je valide mon adhésion');
  await page.getByRole('radio', { name: 'SMS' }).check();
  await press('Confirmer');
  await page.frameLocator('iframe').getByRole('link', { name: 'Signer' }).click();
  await expect(page).toHaveURL(/\/success$/);
});

test('HR registers an employee, fills in the enrolment, and the employee goes on from the e-mail', async ({
  page,
  control,
  consoleWatch,
}) => {
  test.slow();
  const press = (name: string) => page.getByRole('button', { name }).click();
  const arrive = (step: string) => expect(page).toHaveURL(new RegExp(`${number}/${step}$`));
  await register(page);
  // Once registered, the employee is neither corrected nor registered again when the enrolment fails to open.
  consoleWatch.expect(/status of 500/);
  // Fails the opening of the enrolment and not the registration, whose address has no number at
  // its end. So the form is gone in spite of the error, and the same button then only opens the
  // enrolment.
  await control('answers', { path: `/backoffice/api/drh/membership/${number}`, status: 500 });
  await press("Je poursuis l'adhésion");
  await press('OK');
  await expect(page.getByLabel("E-mail de l'assuré")).toHaveCount(0);
  await press("Je poursuis l'adhésion");

  await arrive('contract');
  await page.getByLabel('Assuré(e) seul(e)').check();
  await page.getByLabel('Formule Sérénité').check();
  // Only the employee can ask for an exemption.
  await expect(page.getByRole('switch')).toHaveCount(0);
  await press('Suivant');

  await arrive('information');
  await expect(page.getByLabel('Nom *', { exact: true })).toHaveValue('Dupre');
  // HR was not asked for the telephone before, and is led to it.
  await press('Suivant');
  const mobile = page.getByRole('textbox', { name: 'Numéro de téléphone' }).first();
  await expect(mobile).toBeFocused();
  // Typed the French way and kept with the country code: the leading 0 goes and +33 comes, so the
  // summary reads +33 6 98 76 54 32 and the record +33698765432.
  await mobile.fill('0698765432');
  await page.getByRole('textbox', { name: 'Numéro d’organisme' }).pressSequentially('015910000');
  await page.getByLabel('A quel régime').selectOption('Régime Général');
  await press('Suivant');

  await arrive('beneficiary');
  await press('Je poursuis');

  await arrive('bank');
  await page.getByLabel('Compte ou IBAN').fill(iban);
  await press('Je poursuis');

  await arrive('validation');
  const summary = page.locator('quorvane-enrolment-summary');
  for (const text of ['Formule Sérénité', '+33 6 98 76 54 32', 'CPAM DES FLANDRES']) {
    await expect(summary).toContainText(text);
  }
  // Absent now and present after the employee's own bank step, which settles the account to pay
  // from.
  await expect(summary).not.toContainText('Pour prélèvement');
  await press("J'ai vérifié");
  // On this way the registration sends no mail; one goes out when HR hands over to the employee.
  expect(await control('mails?to=lou.dupre@exemple.fr')).toEqual([]);
  await press('Demander au salarié de finaliser');
  await expect(
    page.getByText('Un email vient d’être envoyé à votre salarié').first(),
  ).toBeVisible();

  const [{ link }] = (await control('mails?to=lou.dupre@exemple.fr')) as { link: string }[];
  await page.goto(link);
  const login = new LoginSteps(page);
  await login.captcha();
  await login.press('Suivant');
  // HR was not asked from which account the employee pays.
  await expect(page).toHaveURL(/espace-adhesion\/etape\/mes-coordonnees-bancaires$/);
  await press('Je poursuis');
  await expect(page).toHaveURL(/espace-adhesion\/etape\/validation$/);
  await expect(summary).toContainText('Formule Sérénité');
  await expect(summary).toContainText('Pour prélèvement');
  expect(await control(`enrolments/${number}`)).toMatchObject({
    demande: { niveau: '412001', produit: '320' },
    beneficiaires: [
      {
        telephonePortable: '+33698765432',
        banque: { iban },
        cotisation: { ibanPrelevement: iban, titulairePrelevement: 'Lou Dupre' },
      },
    ],
  });
});

test('speaks to HR of the employee, not as the employee', async ({ page }) => {
  const enrolment = '/mon-espace-drh/adhesion/1780313055142';
  await openSignedIn(page, 'sophie.leroy@exemple.fr', `${enrolment}/information`);
  const step = page.locator('quorvane-adhesion');
  for (const [slug, words] of [
    ['information', 'Je n’ai pas pu trouver son numéro'],
    ['beneficiary', 'à la Sécurité sociale du salarié'],
    ['bank', 'Leur compte commun'],
    ['validation', 'à la Sécurité sociale du salarié'],
  ]) {
    await page.goto(`${hrSpace}/#${enrolment}/${slug}`);
    // The expected words come first: they show that the step has arrived, without which the
    // negative check could pass on an empty page.
    await expect(step).toContainText(words);
    // Whole words only. \b would not do, since it sees a boundary beside é and would find mon in
    // démon. The lookarounds refuse a letter of any alphabet on either side, which needs the u
    // flag.
    await expect(step).not.toContainText(/(?<!\p{L})(moi|mon|ma|mes|notre)(?!\p{L})/iu);
  }
});

test('a step opened over that of another employee is about the new one', async ({ page }) => {
  const address = (login: string) => `/mon-espace-drh/adhesion/${login}/information`;
  await openSignedIn(page, 'sophie.leroy@exemple.fr', address('1780313055142'));
  await expect(page.getByLabel('Prénom')).toHaveValue('OLIVIER');
  // Only the part after # changes, so the browser keeps the document and the step does not start
  // from a fresh load. The first name shows whether the data of the former employee gave way.
  await page.goto(`${hrSpace}/#${address('2880259350112')}`);
  await expect(page.getByLabel('Prénom')).toHaveValue('ELSA');
});
