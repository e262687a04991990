/*
 * Follows members through their contract and their beneficiaries, mainly to see how the state of
 * teletransmission shows and what it changes elsewhere. The first test sends a request to end it
 * and then reads the result on two other pages. The others compare members whose contracts differ,
 * and sign out inside a simulated phone app.
 */
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

const contract = '/mon-espace/mes-informations';
const beneficiaries = '/mon-espace/mes-beneficiaires';

test(
  'a member sees the plan and who is covered, and ends the teletransmission of a child',
  { tag: ['@brands', '@phone'] },
  async ({ page }) => {
    await openSignedIn(page, 'claire.martin@exemple.fr', contract);
    const main = page.getByRole('main');
    await expect(main).toContainText('CLAIRE MARTIN');
    await expect(main).toContainText('Formule Confort');
    await expect(main.getByRole('button', { name: 'Télétransmission activée' })).toBeVisible();
    await expect(main).not.toContainText('chevauchement');
    await checkAccessibility(page);

    await openSignedIn(page, 'claire.martin@exemple.fr', beneficiaries);
    await expect(main.locator('summary strong')).toHaveText([
      'JULIEN MARTIN',
      'HUGO MARTIN',
      'JEANNE MARTIN',
    ]);
    await main.getByText('JEANNE MARTIN').click();
    await expect(main.getByText('30/07/2018')).toBeVisible();
    // Only the entry that was opened may show its details; this date belongs to one still closed.
    await expect(main.getByText('21/03/2014')).toBeHidden();
    await checkAccessibility(page);

    // Jeanne is the last of the three beneficiaries, so the last button is hers.
    await main.getByRole('button', { name: 'Télétransmission activée' }).last().click();
    await page.getByRole('button', { name: 'Désactiver' }).click();
    await expect(page).toHaveURL(/modifier-mon-contrat-ou-mes-beneficiaires\/0\/JEANNE$/);
    await page.getByLabel('Votre message').fill('Elle a désormais sa propre mutuelle.');
    await page.getByRole('button', { name: 'Envoyer' }).click();
    await expect(main).toContainText('Votre demande a bien été prise en compte');
    await page.goBack();
    // Going back must show the request just sent, not the state that the page had before it.
    await expect(main).toContainText('Désactivation Télétransmission en attente');

    // Hospitals are paid directly for those alone whose care records are passed on.
    await page.goto(`${employeeSpace}/#/mon-espace/mes-demandes/demander-une-prise-en-charge`);
    // The list is compared in full and in order: an empty choice, then everyone but Jeanne.
    await expect(page.getByLabel('Personne concernée').getByRole('option')).toHaveText([
      '',
      'CLAIRE MARTIN',
      'JULIEN MARTIN',
      'HUGO MARTIN',
    ]);
  },
);

test('each member reads how teletransmission stands', async ({ page }) => {
  // Locators are looked up anew at each use, so these three serve for every member signed in
  // below.
  const main = page.getByRole('main');
  const state = main.locator('quorvane-teletransmission-status');
  const booklet = main.getByRole('button', { name: 'Consulter mon livret de garanties' });

  await openSignedIn(page, 'lucie.robin@exemple.fr', contract);
  await expect(state).toContainText('Activation Télétransmission en attente');
  // While a request is pending there is no button, so it cannot be made a second time.
  await expect(state.getByRole('button')).toHaveCount(0);
  await expect(main).toContainText('chevauchement');
  await expect(booklet).toBeVisible();

  await openSignedIn(page, 'helene.faure@exemple.fr', contract);
  await expect(state.getByRole('button', { name: 'Télétransmission désactivée' })).toBeVisible();
  await expect(booklet).toHaveCount(0);

  await openSignedIn(page, 'emma.wilson@exemple.com', contract);
  await expect(main).toContainText('Formule Expatrié');
  // The first letter is left out so that the word is found with a capital or a small t.
  await expect(main).not.toContainText('élétransmission');
});

test('the phone app signs out from the contract', async ({ page }) => {
  // Installed before the page opens, so that the app finds the phone when it starts.
  await FakePhone.install(page);
  await openSignedIn(page, 'karim.haddad@exemple.fr', contract);
  await page.getByRole('button', { name: 'Déconnexion' }).click();
  await expect(page).toHaveURL(/login/);
  // The name must be gone from the page altogether, not merely hidden behind the login.
  await expect(page.getByText('KARIM HADDAD')).toHaveCount(0);
});
