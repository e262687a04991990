/*
 * Confirms the members of a family one by one and checks that the enrolment can go on once nobody
 * is left to confirm. The first test types, corrects and reopens the blocks, lives through a
 * refused save and compares the stored record. The second prepares a record with a child above the
 * age limit and follows the popup that this raises until the employee leaves for an earlier step.
 */
import type { MembershipRecord } from '../src/app/records/enrolment/membership-record.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const login = '1820933063057';
const step = '/espace-adhesion/etape/mes-beneficiaires';

test(
  'an employee confirms partner and children, and all that was typed is in the record',
  { tag: ['@brands', '@phone'] },
  async ({ page, control, consoleWatch }) => {
    await openSignedIn(page, login, step);
    // The locators search by the displayed name again at each use. Once a first name is edited,
    // its block may no longer match, so the last confirmation is looked for on the whole page.
    const [partner, hugo, jeanne] = ['CLAIRE MARTIN', 'HUGO MARTIN', 'JEANNE MARTIN'].map((name) =>
      page.locator('quorvane-beneficiary-block', { hasText: name }),
    );
    const verified = { name: 'J’ai vérifié' };
    const goOn = page.getByRole('button', { name: 'Je poursuis' });
    await expect(goOn).toBeDisabled();
    await expect(page.getByText('Acte de mariage ou livret de famille')).toBeVisible();
    await checkAccessibility(page);

    await partner.getByLabel('Nom de jeune fille').fill('Lefèvre');
    // The button names the present choice, and a press reverses it: "même adresse" opens an
    // address of her own. The one about her own mutuelle works alike and leaves hasMutuelle at '0'
    // in the record.
    await partner.getByRole('button', { name: /même adresse/ }).click();
    await partner.getByLabel('Code postal').fill('69002');
    await partner.getByLabel('Nom de la voie').fill('QUAI SAINT ANTOINE');
    // The town is not typed: 69002 brings LYON. Waiting for it makes sure that the town is there
    // before the block is confirmed.
    await expect(partner.getByLabel('Ville')).toHaveValue('LYON');
    // Labels match by part of their text unless exact is set, and other labels in this block
    // contain the same word.
    await partner.getByLabel('Numéro', { exact: true }).fill('8');
    await partner.getByRole('button', { name: 'Elle a sa propre mutuelle' }).click();
    await partner.getByLabel('E-mail').fill('claire@exemple.fr');
    await partner.getByRole('textbox', { name: 'Numéro de téléphone' }).fill('0698765432');
    await partner.getByRole('button', verified).click();
    await expect(partner.getByLabel('Nom de jeune fille')).toBeHidden();

    await hugo.getByRole('button', verified).click();
    // A confirmation with nothing chosen leads to the first choice that is open, and the block
    // stays unfolded.
    await expect(hugo.getByLabel('Garçon')).toBeFocused();
    await hugo.getByLabel('Garçon').check();
    await hugo.getByLabel('Mon/ma conjoint(e)').check();
    consoleWatch.expect(/status of 400/);
    // The next save is refused once. What was chosen has to be still there after the message, so
    // that the same button can simply be pressed again.
    await control('answers', { path: '/backoffice/api/membership', status: 400, body: {} });
    await hugo.getByRole('button', verified).click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await expect(hugo.getByLabel('Mon/ma conjoint(e)')).toBeChecked();
    await hugo.getByRole('button', verified).click();
    await expect(hugo.getByLabel('Garçon')).toBeHidden();

    await jeanne.getByLabel('Fille').check();
    await jeanne.getByLabel('Une autre personne').check();
    await jeanne.getByRole('checkbox', { name: 'Moi', exact: true }).uncheck();
    // The field takes number and key together, and the record splits them into idSS 1850578006084
    // and clefSS 91. The key fits: the number leaves 6 when divided by 97, and 97 - 6 = 91.
    await jeanne.getByLabel('Numéro de Sécurité sociale').fill('1850578006084 91');
    // Split in the record as well: '01' becomes the regime and '591' the caisse.
    await jeanne.getByRole('textbox', { name: 'Numéro d’organisme' }).fill('01591');
    await jeanne.getByLabel('A quel régime').selectOption('Régime Général');
    await checkAccessibility(page);
    await jeanne.getByRole('button', verified).click();
    await expect(goOn).toBeFocused();

    // What is changed after its confirmation has to be confirmed again.
    await jeanne.locator('summary').click();
    await jeanne.getByRole('button', { name: /même adresse/ }).click();
    await expect(goOn).toBeDisabled();
    await jeanne.getByRole('button', { name: /adresse différente/ }).click();
    // Looked for on the whole page, this click needs exactly one such button. It therefore also
    // shows that the blocks confirmed earlier do not offer theirs.
    await page.getByRole('button', verified).click();
    await expect(goOn).toBeFocused();
    await jeanne.locator('summary').click();
    await jeanne.getByLabel('Prénom').fill('JEANNE LOU');
    await expect(goOn).toBeDisabled();
    await page.getByRole('button', verified).click();
    await goOn.click();
    await expect(page).toHaveURL(/mes-coordonnees-bancaires$/);

    const record = (await control(`enrolments/${login}`)) as MembershipRecord;
    expect(record.misc).toMatchObject({ state: 3, partner: { hasMutuelle: '0' } });
    // The employee comes first in the list and is left out here. The rest shows what becomes of
    // the input: the accent of the maiden name is dropped, number and street are joined in voie,
    // and 0698765432 turns into +33698765432.
    expect(record.beneficiaires.slice(1)).toMatchObject([
      {
        type: 'C',
        civilite: 'MME',
        nom: 'MARTIN',
        nomMarital: 'Lefevre',
        adresse: {
          voie: '8 QUAI SAINT ANTOINE',
          codePostale: '69002',
          bureauDistributeur: 'LYON',
          pays: 'FRANCE',
        },
        email: 'claire@exemple.fr',
        telephonePortable: '+33698765432',
        teletransmission: 'O',
        rattachement: 'N',
        idSS: '2840575112034',
        css: { regime: '01', caisse: '751' },
      },
      { type: 'E01', civilite: 'M', prenom: 'HUGO', adresse: {}, rattachement: 'M' },
      {
        type: 'E02',
        civilite: 'MME',
        prenom: 'JEANNE LOU',
        rattachement: '',
        idSS: '1850578006084',
        clefSS: '91',
        css: { regime: '01', caisse: '591' },
        codeCategorieSociale: 'AS',
      },
    ]);
  },
);

test('a child who is too old keeps the family from being confirmed, unless disabled', async ({
  page,
  control,
}) => {
  const body = (await control(`enrolments/${login}`)) as MembershipRecord;
  // Index 2 is the first child, after the employee and the partner. The changed copy is served as
  // the answer for the membership, so the age is wrong from the moment the page opens.
  body.beneficiaires[2].dateNaissance = '1980-03-21';
  await control('answers', { path: `/backoffice/api/membership/${login}`, status: 200, body });
  await openSignedIn(page, login, step);
  const popup = page.getByRole('alertdialog', { name: 'Erreur' });
  const verified = page.getByRole('button', { name: 'J’ai vérifié' });
  const status = page.getByLabel('Statut');
  await expect(popup).toContainText('Les enfants de plus de 28 ans');
  await popup.getByRole('button', { name: 'Annuler' }).click();
  await expect(page.getByLabel('Madame')).toBeFocused();
  // Cancelling does not settle the matter: confirming the partner brings the same popup again.
  await verified.first().click();
  await popup.getByRole('button', { name: 'Annuler' }).click();

  await status.selectOption('Handicapé(e)');
  await expect(page.getByText('Allocation Adulte Handicapé')).toBeVisible();
  await verified.nth(1).click();
  // With the disabled status the age no longer stands in the way. The confirmation gets as far as
  // the ordinary check, which asks for the choice still open.
  await expect(page.getByLabel('Garçon').first()).toBeFocused();

  await status.selectOption('Etudiant(e)');
  // Registered before the click, because Playwright dismisses a native dialog that nobody listens
  // for, and the employee would then stay on the step.
  page.once('dialog', (dialog) => dialog.accept());
  await popup.getByRole('button', { name: 'Modifier mes bénéficiaires' }).click();
  await expect(page).toHaveURL(/ma-mutuelle$/);
});
