/*
 * Fills in the bank step of the enrolment and then reads the stored record, so that what was typed
 * is compared with what arrived. Refunds and contributions have separate forms, and a contribution
 * can also follow the refund account. Both tests sign in directly at the step, and use the control
 * fixture to set a state, prepare an answer or read the record back.
 */
import type { MembershipRecord } from '../src/app/records/enrolment/membership-record.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const login = '1820933063057';

test('an employee gives the accounts of the family, and they are in the record', async ({
  page,
  control,
}) => {
  // The enrolment is put in state 3 before the sign-in; once the step has been sent, the record is
  // expected in state 4.
  await control(`enrolments/${login}`, { state: 3 });
  await openSignedIn(page, login, '/espace-adhesion/etape/mes-coordonnees-bancaires');
  const refund = page.locator('quorvane-refund-form');
  const levy = page.locator('quorvane-levy-form');
  const goOn = page.getByRole('button', { name: 'Je poursuis' });
  const number = refund.getByLabel('Compte ou IBAN').first();

  await levy.getByLabel('Titulaire du compte').selectOption('OTHER');
  await levy.getByLabel('Prénom et nom du titulaire').fill('ANNE MARTIN');
  await levy.getByLabel('Compte ou IBAN').fill('BE68 5390 0754 7034');
  // A German number is not taken for refunds: after "Continuer" the focus is back in this field.
  // The Belgian number of the levy form stays and reaches the record.
  await number.fill('DE89 3704 0044 0532 0130 00');
  await goOn.click();
  await page.getByRole('button', { name: 'Continuer' }).click();
  await expect(number).toBeFocused();

  // Lower case and spaces are typed on purpose; the record holds FR1420041010050500013M02606.
  await number.fill('fr14 2004 1010 0505 0001 3m02 606');
  await refund.getByRole('switch', { name: /CLAIRE MARTIN/ }).check();
  // The switch gives the partner a number field of her own. From here on a locator for the label
  // alone matches two fields, hence first and last.
  await expect(refund.getByLabel('Compte ou IBAN')).toHaveCount(2);
  await refund.getByLabel('Compte ou IBAN').last().fill('FR7630006000011234567890189');
  await checkAccessibility(page);
  await goOn.click();
  await expect(page).toHaveURL(/validation$/);

  const { misc, beneficiaires } = (await control(`enrolments/${login}`)) as MembershipRecord;
  expect(misc).toMatchObject({
    state: 4,
    bank: { refundAccount: 'INSURED', levyAccount: 'OTHER' },
  });
  // Objects are compared by the listed properties, but the array also by its length: there have to
  // be exactly four beneficiaries.
  expect(beneficiaires).toMatchObject([
    {
      banque: { iban: 'FR1420041010050500013M02606', titulaire: 'JULIEN MARTIN', codeBic: '' },
      cotisation: { ibanPrelevement: 'BE68539007547034', titulairePrelevement: 'ANNE MARTIN' },
    },
    { banque: { iban: 'FR7630006000011234567890189', titulaire: 'CLAIRE MARTIN' } },
    { banque: {} },
    { banque: {} },
  ]);
});

test('a contribution from the refund account follows when that is corrected', async ({
  page,
  control,
  consoleWatch,
}) => {
  const elsa = '2880259350112';
  await openSignedIn(page, elsa, '/espace-adhesion/etape/mes-coordonnees-bancaires');
  await expect(page.getByRole('button', { name: 'Compte de prélèvement identique' })).toBeVisible();
  await page.getByLabel('Compte ou IBAN').fill('FR7630006000011234567890189');
  const goOn = page.getByRole('button', { name: 'Je poursuis' });

  consoleWatch.expect(/status of 400/);
  // Prepared before the click it is meant for. The second click gets through without another call,
  // so the refusal does not outlast the first attempt.
  await control('answers', { path: `/backoffice/api/membership/${elsa}/bankAccount`, status: 400 });
  await goOn.click();
  const refusal = page.getByRole('alertdialog', { name: 'Une erreur est survenue.' });
  await expect(refusal).toContainText('Le format de votre numéro d');
  await refusal.getByRole('button', { name: 'OK' }).click();
  await goOn.click();
  await expect(page).toHaveURL(/validation$/);
  const { beneficiaires } = (await control(`enrolments/${elsa}`)) as MembershipRecord;
  expect(beneficiaires[0]).toMatchObject({
    banque: { iban: 'FR7630006000011234567890189' },
    cotisation: { ibanPrelevement: 'FR7630006000011234567890189' },
  });
});
