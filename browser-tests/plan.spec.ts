/*
 * Takes employees through the enrolment step where they choose whom to cover and at what price.
 * The tests fill in the form as an employee would, then read the stored record through control,
 * since a page that looks right does not prove that the right data was saved. Prices depend on the
 * family, so the tests also watch what shows while a price is missing or on its way. Several tests
 * make the server refuse once and check that the employee can still go on.
 */
import type { MembershipRecord } from '../src/app/records/enrolment/membership-record.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const step = '/espace-adhesion/etape/ma-mutuelle';
const invited = '2970835238047';
/** Halfway through, with a partner and two children. */
const julien = '1820933063057';

test(
  'an employee enrols a family at its own price, and all that was typed is in the record',
  { tag: ['@brands', '@phone'] },
  async ({ page, control }) => {
    await openSignedIn(page, invited, step);
    const goOn = page.getByRole('button', { name: 'Je poursuis mon adhésion' });
    await expect(page.getByText('+42,50€/mois')).toBeVisible();
    await checkAccessibility(page);

    await page.getByLabel('Mon/mes enfant(s), mon/ma conjoint(e) et moi').check();
    // With a family chosen but not yet described, no price may show, not even the one for the
    // employee alone.
    await expect(page.getByText('€/mois')).toHaveCount(0);
    await goOn.click();
    // Going on too early moves the focus to the first unanswered question and shows its message,
    // so the employee is led to what is missing.
    await expect(page.getByLabel('Toute ma famille est à ma charge')).toBeFocused();
    await expect(page.getByText('Veuillez renseigner un motif')).toBeVisible();
    await checkAccessibility(page);

    await page.getByLabel('Toute ma famille est à ma charge').check();
    await page.getByLabel('Sa date de naissance').fill('1990-02-03');
    await page.getByLabel('Son activité').selectOption('non salarié(e)');
    await page.getByLabel('Sa couverture santé').selectOption('dispose d’une complémentaire santé');
    await page.getByLabel("Nombre d'enfant(s)").selectOption('2 enfants');
    await page.getByLabel('Mon 1er enfant est né le').fill('2020-02-01');
    // The plan is chosen before the second birth date on purpose. That date changes the price, and
    // the choice must survive the new prices.
    await page.getByLabel('Formule Sérénité').check();
    await page.getByLabel('Mon 2ème enfant est né le').fill('2022-06-05');
    await expect(page.getByText('+166,86€/mois')).toBeVisible();
    await expect(page.getByLabel('Formule Sérénité')).toBeChecked();
    await goOn.click();
    await expect(page).toHaveURL(/mon-identite$/);

    const record = (await control(`enrolments/${invited}`)) as MembershipRecord;
    // Prices are stored in cents: 16686 is the 166,86 € shown above. The partner's answers are
    // stored as '0' for not employed and '1' for having a health cover of their own.
    expect(record).toMatchObject({
      demande: { produit: '320' },
      conjoint: { present: true },
      misc: {
        state: 1,
        isDispense: false,
        product: { price: 16686, frequence: 'M' },
        partner: { isActive: '0', hasMutuelle: '1' },
      },
      motifAttestation: { id: 41 },
      typeAttestationFamiliale: { compositionFamiliale: 'WITH_PARTNER_AND_CHILDREN' },
    });
    // The first beneficiary is left out, and toEqual allows nobody besides the partner and the two
    // children, in the order of the form's fields.
    expect(record.beneficiaires.slice(1)).toEqual([
      { type: 'C', dateNaissance: '1990-02-03' },
      { type: 'E01', dateNaissance: '2020-02-01' },
      { type: 'E02', dateNaissance: '2022-06-05' },
    ]);
  },
);

test('a family that changes later loses nobody else, and never sees a former price', async ({
  page,
  control,
  consoleWatch,
}) => {
  await openSignedIn(page, julien, step);
  await expect(page.getByText('+114,75€/mois')).toBeVisible();
  await page.getByLabel('Toute ma famille est à ma charge').check();
  const goOn = page.getByRole('button', { name: 'Je poursuis mon adhésion' });

  const path = `/backoffice/api/membership/${julien}/products/prices`;
  // The delay of one second holds the new price back long enough to see the state in between: no
  // price, and no way to go on.
  await control('answers', { path, delay: 1000 });
  // When Hugo goes, the next child moves up. The second click of the pair must not take that child
  // out as well, which the birth date below confirms.
  await page.getByRole('button', { name: 'Retirer HUGO' }).dblclick({ delay: 50 });
  await expect(page.getByText('€/mois')).toHaveCount(0);
  await expect(goOn).toBeDisabled();
  await expect(page.getByLabel('Mon 1er enfant est né le')).toHaveValue('30/07/2018');
  await expect(page.getByText('+97,75€/mois')).toBeVisible();
  // What could not be saved is sent again.
  consoleWatch.expect(/status of 400/);
  const choice = `/backoffice/api/membership/${julien}/chooseProduct`;
  // The choice is refused once. After the message is closed, another click has to send it again,
  // not treat it as already saved.
  await control('answers', { path: choice, status: 400 });
  await goOn.click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await goOn.click();
  await expect(page).toHaveURL(/mon-identite$/);

  const record = (await control(`enrolments/${julien}`)) as MembershipRecord;
  expect(record.misc?.product?.price).toBe(9775);
  // Lists of different lengths do not match, so this also proves that Hugo is gone. The partner
  // keeps the details that were not touched, and Jeanne is now the first child.
  expect(record.beneficiaires.slice(1)).toMatchObject([
    { type: 'C', prenom: 'CLAIRE', idSS: '2840575112034', css: { caisse: '751' } },
    { type: 'E01', prenom: 'JEANNE', dateNaissance: '2018-07-30', statusEnfant: 'L' },
  ]);
});

test('new children can be taken out one by one, and those who are left come back with their family', async ({
  page,
}) => {
  await openSignedIn(page, invited, step);
  const family = page.getByLabel('Mon/mes enfant(s) et moi');
  const count = page.getByLabel("Nombre d'enfant(s)");
  const first = page.getByLabel('Mon 1er enfant est né le');
  await family.check();
  await page.getByLabel('Mes enfants sont à ma charge').check();
  await count.selectOption('2 enfants');
  await first.fill('1995-02-01');
  await page.getByLabel('Mon 2ème enfant est né le').fill('2015-06-05');
  await page.getByRole('button', { name: 'Retirer 1er enfant' }).click();
  // The second child has become the first. Dates are filled in as 2015-06-05 but read back as
  // 05/06/2015.
  await expect(first).toHaveValue('05/06/2015');
  await expect(count).toHaveValue(/1/);

  // Choosing to be covered alone only hides the children. Choosing the family again has to bring
  // back the one who was left, with the count of 1.
  await page.getByLabel('Moi uniquement').check();
  await expect(first).toBeHidden();
  await family.check();
  await expect(first).toHaveValue('05/06/2015');
  await expect(count).toHaveValue(/1/);

  // Once the last child is taken out, the family comes back with no birth date to fill in, and
  // going on leads to the number of children.
  await page.getByRole('button', { name: 'Retirer 1er enfant' }).click();
  await family.check();
  await expect(first).toBeHidden();
  await page.getByLabel('Mes enfants sont à ma charge').check();
  await page.getByRole('button', { name: 'Je poursuis mon adhésion' }).click();
  await expect(count).toBeFocused();
});

test('a family that was only looked at is not the one that is signed', async ({
  page,
  control,
}) => {
  const olivier = '1780313055142';
  // Reads the stored record afresh at each call, so that it can be polled.
  const composition = async () =>
    ((await control(`enrolments/${olivier}`)) as MembershipRecord).typeAttestationFamiliale
      ?.compositionFamiliale;
  await openSignedIn(page, olivier, '/espace-adhesion/etape/validation');
  await page.getByRole('link', { name: 'Modifier : Mon contrat santé' }).click();
  await page.getByLabel('Moi uniquement').check();
  // Merely looking at another family is already saved, so the former one has to be put back when
  // the employee leaves the step.
  await expect.poll(composition).toBe('ALONE');
  // The listener is set before going back. Playwright dismisses a dialog that nobody listens to,
  // and here the question has to be accepted.
  page.once('dialog', (dialog) => dialog.accept());
  await page.goBack();
  await expect(page.getByRole('button', { name: "J'ai vérifié" })).toBeVisible();
  // This reads once, without polling: the family must be back in the record by the time the
  // summary shows.
  expect(await composition()).toBe('WITH_PARTNER_AND_CHILDREN');
});

test('a reason that is no longer accepted leads back to where another is chosen', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/400/);
  const olivier = '1780313055142';
  // Puts a reason into the record that the server no longer accepts, before the employee signs in
  // and the app reads it.
  await control(`enrolments/${olivier}`, { reasonId: 99 });
  await signIn(page, olivier, { password: '14031978' });
  await expect(page.getByText("n'est plus accepté")).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page).toHaveURL(/ma-mutuelle$/);
  await page.getByLabel('Toute ma famille est à ma charge').check();
  await page.getByRole('button', { name: 'Je poursuis mon adhésion' }).click();
  await expect(page).toHaveURL(/mon-identite$/);
});

test('an employee who is covered elsewhere leaves for the exemption', async ({
  page,
  control,
  consoleWatch,
}) => {
  await openSignedIn(page, invited, step);
  await page.getByRole('switch', { name: 'Je renonce à la couverture' }).check();
  await expect(page.getByText('Formule Confort', { exact: true })).toBeHidden();
  // A name given as text matches any part of the label, so this finds the button even if its label
  // goes on after these words.
  const goOn = page.getByRole('button', { name: 'Je poursuis' });
  consoleWatch.expect(/status of 400/);
  const path = `/backoffice/api/membership/${invited}/setDispense`;
  // The first request is refused. The employee must see the error, stay on the step and be able to
  // send the same choice again.
  await control('answers', { path, status: 400 });
  await goOn.click();
  await expect(page.getByRole('alertdialog')).toContainText('Une erreur est survenue');
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await goOn.click();
  await expect(page).toHaveURL(/dispense\/mes-informations$/);
  const record = (await control(`enrolments/${invited}`)) as MembershipRecord;
  expect(record).toMatchObject({ misc: { isDispense: true, state: 1 }, demande: { etat: 'A00' } });
});
