/*
 * Follows members through the dashboard and account pages of the phone app, and checks what the
 * app leaves on the device. FakePhone is installed before each sign-in, and its state() tells
 * which files were opened or kept, which secrets are stored and which alerts appeared. The app
 * writes to the device some time after a click, so these checks mostly poll. Where the server has
 * to fail, control changes its answer and consoleWatch is told of the error first.
 */
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test.use({ viewport: { width: 390, height: 844 } });

test(
  'a member shows the card, finds an optician, changes the language and leaves',
  { tag: '@brands' },
  async ({ page, context }) => {
    const phone = await FakePhone.install(page, { system: 'android' });
    await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/tableau-de-bord');
    await page.getByRole('button', { name: 'Carte de tiers payant' }).click();
    await expect.poll(async () => (await phone.state()).opened).toEqual(['carte_tiers_payant.pdf']);
    await expect(page.getByRole('link', { name: 'Les offres' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Livret de garanties' })).toBeVisible();
    await checkAccessibility(page);

    await page.getByRole('link', { name: 'Professionnels de santé' }).click();
    // The wait for the new tab begins before the click, because a tab that opened earlier would be
    // missed. It is awaited only once the click is done.
    const search = context.waitForEvent('page');
    await page.getByRole('button', { name: 'Opticien' }).click();
    await expect((await search).getByRole('paragraph')).toContainText('options=optique-resultat');
    // The new tab has taken the front, so the app's own page is brought back before it is checked
    // and used.
    await page.bringToFront();
    await checkAccessibility(page);
    await page.getByRole('link', { name: 'Retour' }).click();
    await expect(page.getByRole('link', { name: 'Tous mes remboursements' })).toBeVisible();

    await page.getByRole('link', { name: 'Compte', exact: true }).click();
    await checkAccessibility(page);
    await page.getByRole('link', { name: 'Langue' }).click();
    await page.getByRole('button', { name: 'English' }).click();
    await expect(page.getByRole('heading', { name: 'Language' })).toBeVisible();
    // From here on the labels are looked up in English, which shows that the choice of language
    // holds beyond its own page.
    await page.getByRole('link', { name: 'Account', exact: true }).click();
    await page.getByRole('button', { name: 'Disconnect' }).click();
    await expect(page).toHaveURL(/#\/login$/);
  },
);

test('the phone keeps the face’s sign-in and the card only as the member wants it', async ({
  page,
  control,
  consoleWatch,
}) => {
  // The stored login has a face method that is not yet allowed, which is the state in which the
  // app asks its question on the dashboard.
  const login = {
    username: 'claire.martin@exemple.fr',
    password: 'Soleil-26',
    biometricMethod: 'face',
    biometricAllowed: false,
  };
  const phone = await FakePhone.install(page, { secrets: { login: JSON.stringify(login) } });
  const keptLogin = async () => JSON.parse((await phone.state()).secrets['login']);
  const keptFiles = async () => Object.keys((await phone.state()).files);
  await openSignedIn(page, login.username, '/mon-espace/tableau-de-bord');
  await page.getByRole('button', { name: 'Non' }).click();
  // A refusal adds one flag and changes nothing else. toEqual compares the whole object, so a lost
  // password or username would fail here too.
  const refusedTwice = { ...login, forbidBiometricAllowedPopup: true };
  await expect.poll(keptLogin).toEqual(refusedTwice);
  await page.getByRole('link', { name: 'Compte', exact: true }).click();
  await page.getByRole('switch', { name: 'Face ID' }).check();
  // The switch in the account turns only biometricAllowed to true; the flag that stops the
  // question stays.
  await expect.poll(keptLogin).toEqual({ ...refusedTwice, biometricAllowed: true });

  const consent = page.getByRole('switch', { name: 'Carte de tiers payant' });
  await consent.check();
  await expect.poll(keptFiles).toEqual(['carte_tiers_payant.pdf']);

  consoleWatch.expect(/status of 500/);
  await control('answers', { path: '/zeph/person-boolean-flags', status: 500 });
  // This is click and not uncheck, because uncheck fails when the box does not end up unchecked,
  // and here the refused change must leave it checked.
  await consent.click();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(consent).toBeChecked();
  expect(await keptFiles()).toEqual(['carte_tiers_payant.pdf']);

  // The failing answer is withdrawn, so that the same switch can now be turned off and the card
  // leaves the phone.
  await control('reset', {});
  await consent.uncheck();
  await expect.poll(keptFiles).toEqual([]);

  // Consent is given again so that there is a card on the phone for the emptied cache to remove.
  await consent.check();
  await expect.poll(keptFiles).toHaveLength(1);
  await page.getByRole('link', { name: 'À propos' }).click();
  await page.getByRole('button', { name: 'Vider le cache' }).click();
  await expect(page).toHaveURL(/#\/login$/);
  // One reading gives all three values at the same moment. It does not poll, so everything has to
  // be gone by the time the login page shows.
  const { files, secrets, alerts } = await phone.state();
  expect({ files, secrets, alerts }).toEqual({
    files: {},
    secrets: {},
    alerts: ['The cache is emptied'],
  });
});

test('whoever wants the phone to keep a card that is still being made reads so', async ({
  page,
}) => {
  await FakePhone.install(page);
  await openSignedIn(page, 'paul.durand@exemple.fr', '/mon-espace/account');
  await page.getByRole('switch', { name: 'Carte de tiers payant' }).check();
  await expect(page.getByRole('alertdialog')).toContainText('est en cours d’édition');
});

test('each member meets what is theirs', async ({ page, context }) => {
  await FakePhone.install(page);
  const card = 'Carte de tiers payant';
  const booklet = 'Livret de garanties';
  // Each entry holds a login, then the rows of its dashboard in order. toHaveText with a list also
  // compares the count, so a row that belongs to somebody else fails the test.
  for (const [login, ...rows] of [
    ['claire.martin@exemple.fr', card, 'La téléconsultation médicale', booklet, 'Santéclair'],
    ['malik.diallo@exemple.fr', booklet, 'Angel +', 'Itelis'],
    ['oscar.vidal@exemple.fr', card, 'Actualité contrat'],
    ['emma.wilson@exemple.com', "Carte d'assistance", booklet, 'Assistance'],
    ['sonia.fabre@exemple.fr', card, booklet, 'Angel +', 'Kalivia'],
  ]) {
    await openSignedIn(page, login, '/mon-espace/tableau-de-bord');
    await expect(page.locator('quorvane-app-dashboard-menu strong'), login).toHaveText(rows);
    // Only the login ending in .com is treated as abroad, and its link for sending documents leads
    // to another page than that of the others.
    const isAbroad = login.endsWith('.com');
    await expect(page.getByRole('link', { name: 'Envoi de documents' })).toHaveAttribute(
      'href',
      isAbroad ? /mes-demandes$/ : /transmettre-un-justificatif$/,
    );
  }
  // The loop leaves the last member of the list signed in, so it is her map that opens.
  await page.getByRole('link', { name: 'Professionnels de santé' }).click();
  const map = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Dentiste' }).click();
  await expect((await map).getByText('API_KEY = example-map-key')).toBeVisible();
});
