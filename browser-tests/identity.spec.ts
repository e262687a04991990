/*
 * Changes a member's address, phone, e-mail and refund account, and checks what is sent, what is
 * refused and what is found again later. The tests cover a member, a page left open while another
 * tab saves, the lookup of a town by postcode, an expatriate and a partner who can only ask for
 * changes. Most read the outcome on the page; some also collect the page's requests to prove that
 * nothing superfluous was sent.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

/**
 * Used twice: to have the call refused, and to recognise it among the requests that follow.
 */
const refundCall = '/backoffice/api/mesEchanges/rib/remboursement';

test(
  'a member changes address and refund account, corrects what is refused, and finds both again',
  { tag: ['@brands', '@phone'] },
  async ({ page, browser, control, consoleWatch }) => {
    await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mon-identite');
    await checkAccessibility(page);
    await page.getByRole('link', { name: 'Modifier coordonnées' }).click();

    const street = page.getByLabel('Nom de la voie');
    await expect(page.getByLabel('Ville')).toHaveValue('PARIS');
    // Emptying a required field must stop the saving and bring the focus back to that field, with
    // the reason in its description.
    await street.fill('');
    await page.getByRole('button', { name: 'Enregistrer' }).click();
    await expect(street).toBeFocused();
    await expect(street).toHaveAccessibleDescription(/Champ obligatoire/);

    await street.fill('RUE DE REUILLY');
    const holder = page.getByLabel('Titulaire du compte');
    await holder.selectOption('Autre');
    const name = page.getByLabel('Prénom et nom du titulaire');
    await name.fill('Marie Dupont');
    await holder.selectOption('Moi - CLAIRE MARTIN');
    await holder.selectOption('Autre');
    // A name typed for another holder survives a detour over "Moi", so a wrong choice in the list
    // costs nothing.
    await expect(name).toHaveValue('Marie Dupont');
    await holder.selectOption('Notre compte joint');
    // The joint account does not inherit that name, as it would be shown for an account it was not
    // typed for.
    await expect(name).toHaveValue('');
    await holder.selectOption('Mon conjoint - JULIEN MARTIN');
    const iban = page.getByLabel('Compte ou IBAN');
    await iban.fill('FR76 3000 6000 0112 3456 7890 189');
    consoleWatch.expect(/status of 400/);
    // Only the call for the account is refused. The address saved by the same button goes through,
    // which is what the message about the other changes says.
    await control('answers', { path: refundCall, status: 400, body: { message: 'IBAN inconnu' } });
    await page.getByRole('button', { name: 'Enregistrer' }).click();
    await expect(page.getByRole('alertdialog', { name: 'IBAN inconnu' })).toBeVisible();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await expect(iban).toBeFocused();
    await expect(iban).toHaveValue('FR76 3000 6000 0112 3456 7890 189');
    await expect(page.getByText('Vos autres changements sont enregistrés.')).toBeVisible();
    await checkAccessibility(page);

    // Collecting starts after the first saving, so the list holds only what the second one posts.
    const sent: string[] = [];
    page.on('request', (request) => {
      if (request.method() === 'POST') sent.push(new URL(request.url()).pathname);
    });
    await iban.fill('BE68 5390 0754 7034');
    await page.getByRole('button', { name: 'Enregistrer' }).click();
    await expect(page).toHaveURL(/mon-identite$/);
    await expect(page.getByText('Vos changements sont enregistrés.')).toBeVisible();
    // The address is stored already, so the corrected account goes out alone. Any other POST, even
    // a repeated one, would make the lists differ.
    expect(sent).toEqual([refundCall]);

    // A page made by the browser gets a context of its own, without the session or storage of the
    // first. It has to sign in, and what it shows must have been stored by the back office.
    const again = await browser.newPage();
    await signIn(again, 'claire.martin@exemple.fr');
    await again.locator('quorvane-page').waitFor();
    await again.goto(`${new URL(again.url()).origin}/#/mon-espace/mon-identite`);
    for (const text of ['12, RUE DE REUILLY', 'JULIEN MARTIN', 'BE68 5390 0754 7034']) {
      await expect(again.getByText(text)).toBeVisible();
    }
    await again.close();
  },
);

test('a page left open starts from what was saved elsewhere, and changes that alone', async ({
  page,
  context,
}) => {
  const oscar = 'oscar.vidal@exemple.fr';
  await openSignedIn(page, oscar, '/mon-espace/mon-identite');
  // The first page must have read the old address before the other tab changes it; otherwise
  // nothing in it would be out of date.
  await page.getByRole('link', { name: 'Modifier coordonnées' }).waitFor();
  // This tab belongs to the same context and shares its session, so it needs no sign-in.
  const other = await context.newPage();
  await other.goto(page.url().replace('mon-identite', 'edit-identite'));
  // He has no refund account, and is not asked for one.
  await other.getByLabel('Nom de la voie').fill('Avenue du Maréchal de Lattre de Tassigny');
  await other.getByRole('button', { name: 'Enregistrer' }).click();
  await expect(other).toHaveURL(/mon-identite$/);

  await page.getByRole('link', { name: 'Modifier coordonnées' }).click();
  const street = page.getByLabel('Nom de la voie');
  // The street comes back in its stored, shortened form: "Avenue du Maréchal" has become "AV du
  // MAL". Finding it here shows that the form read the address anew when it opened.
  await expect(street).toHaveValue('AV du MAL de Lattre de Tassigny');
  await page.getByLabel('E-mail').fill('oscar@exemple.fr');
  // The wait accepts a call for the account or for the address, whichever comes first. The body
  // checked below is that of an address, so a call for the account sent ahead of it would fail the
  // test.
  const sent = page.waitForRequest(/rib|adress/);
  await page.getByRole('button', { name: 'Enregistrer' }).click();
  expect((await sent).postDataJSON()).toMatchObject({
    voie: expect.stringContaining('AV du MAL de Lattre de Tassigny'),
    adressInternet: 'oscar@exemple.fr',
  });
});

test('Enter in an address looks up the town of a new postcode, once, and sends nothing', async ({
  page,
}) => {
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/edit-identite');
  const city = page.getByLabel('Ville');
  await expect(city).toHaveValue('PARIS');
  const calls: string[] = [];
  page.on('request', (request) => {
    // Both lookups and savings are noted by the last part of their address: a lookup of 69002
    // leaves "69002", and a saving would leave an entry of its own.
    if (/zips\/\d+$|update-adress/.test(request.url()))
      calls.push(request.url().split('/').at(-1)!);
  });
  const zipcode = page.getByLabel('Code postal');
  await zipcode.click();
  // The old postcode is selected and typed over key by key, as at a keyboard, with Enter following
  // directly on the last digit.
  await zipcode.press('ControlOrMeta+a');
  await zipcode.pressSequentially('99999');
  await zipcode.press('Enter');
  await expect(zipcode).toHaveAccessibleDescription(/Aucune ville/);
  await expect(zipcode).toBeFocused();
  await zipcode.press('ControlOrMeta+a');
  await zipcode.pressSequentially('69002');
  await zipcode.press('Enter');
  await expect(city).toHaveValue('LYON');
  // The postcode has not changed since its lookup, so this Enter must not ask again. The same key
  // in the two fields below must not send the form either.
  await zipcode.press('Enter');
  await page.getByLabel('Numéro', { exact: true }).click();
  await page.keyboard.press('Enter');
  await page.getByLabel('Nom de la voie').click();
  await expect(page).toHaveURL(/edit-identite$/);
  // The exact list proves both halves of the title: one lookup for each postcode, and no saving.
  expect(calls).toEqual(['99999', '69002']);
});

test('an expatriate gives up the second address, and changes the account elsewhere', async ({
  page,
  control,
  consoleWatch,
}) => {
  await openSignedIn(page, 'emma.wilson@exemple.com', '/mon-espace/mon-identite');
  await expect(page.getByText('14, QUAI DE LA FOSSE')).toBeVisible();
  await expect(page.getByText('élétransmission')).toHaveCount(0);
  // Two links bear this name. The last one leads to the requests, since the account is not changed
  // here; the first, used next, opens the form.
  await expect(page.getByRole('link', { name: 'Modifier coordonnées' }).last()).toHaveAttribute(
    'href',
    /mes-demandes/,
  );

  await page.getByRole('link', { name: 'Modifier coordonnées' }).first().click();
  await expect(page.getByLabel('Compte ou IBAN')).toHaveCount(0);
  // The second address is switched off here, and the page must no longer show its street at the
  // end.
  await page.getByRole('button', { name: 'Je souhaite renseigner une seconde' }).click();
  // Sent from a field whose rules change with what was typed.
  const mobile = page.getByRole('group', { name: 'Téléphone portable' }).getByRole('textbox');
  await mobile.click();
  await mobile.press('ControlOrMeta+a');
  await mobile.pressSequentially('07911 123456');
  // Without its country code the number stays as it was typed, and is refused only when Enter
  // sends the form.
  await expect(mobile).toHaveValue('07911 123456');
  await mobile.press('Enter');
  await expect(mobile).toHaveAccessibleDescription(/pas au bon format/);
  await mobile.fill('+44 (0)7911 123456');
  // The unsaved changes must raise a question on leaving. The click is awaited only after the
  // answer, as it may hang while the dialog is open.
  const question = page.waitForEvent('dialog');
  const leaving = page.getByRole('link', { name: 'Remboursements' }).first().click();
  await (await question).dismiss();
  await leaving;
  consoleWatch.expect(/status of 503/);
  // Only one answer fails, so pressing Enter again in the same field sends the form successfully.
  await control('answers', { path: '/zeph/update-adress', status: 503, times: 1 });
  await mobile.press('Enter');
  await page.getByRole('button', { name: /^ok$/i }).click();
  await mobile.press('Enter');
  await expect(page.getByText('27, BAKER STREET')).toBeVisible();
  // The "(0)" that was typed is gone from the number shown: "+44 (0)7911" reads "+44 7911".
  await expect(page.getByText('+44 7911 123456')).toBeVisible();
  // After a reload the page has nothing left in memory, so what it shows was really stored.
  await page.reload();
  await expect(page.getByText('27, BAKER STREET')).toBeVisible();
  await expect(page.getByText('QUAI DE LA FOSSE')).toHaveCount(0);
});

test('a partner reads the same data, and asks for changes', async ({ page }) => {
  await openSignedIn(page, 'lucie.robin@exemple.fr', '/mon-espace/mon-identite');
  await expect(page.getByText('Conjoint', { exact: true })).toBeVisible();
  await expect(page.getByText('Activation Télétransmission en attente')).toBeVisible();
  // The locator must match a single link, and that one leads to the requests instead of the form.
  await expect(page.getByRole('link', { name: 'Modifier coordonnées' })).toHaveAttribute(
    'href',
    /mes-demandes/,
  );
  await expect(page.getByRole('button', { name: 'Modifier coordonnées' })).toHaveCount(0);
});
