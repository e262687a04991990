/*
 * Fills in the identity step of the enrolment and compares it with the record that control
 * returns. Three employees with logins of their own cover the corrections, a second address, and
 * fields filled by the browser. Each test waits for mes-beneficiaires before it reads the record,
 * since an earlier look could find the old values. Accents do not survive in names and towns:
 * Lefèvre is stored as Lefevre, München as Munchen.
 */
import type { MembershipRecord } from '../src/app/records/enrolment/membership-record.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const step = '/espace-adhesion/etape/mon-identite';

test(
  'an employee corrects everything about themselves, and all of it is in the record',
  { tag: ['@brands', '@phone'] },
  async ({ page, control, consoleWatch }) => {
    // A French social security number starts with the sex, the year and the month of birth. Here
    // 1, 82 and 09 stand for a man born in September 1982, in line with the 1982-09-08 expected in
    // the record.
    const login = '1820933063057';
    await openSignedIn(page, login, step);
    const goOn = page.getByRole('button', { name: 'Je poursuis' });
    await expect(page.getByText('Acte de mariage ou livret de famille')).toBeVisible();
    await checkAccessibility(page);

    // This contradicts the number, but the contradiction comes up only when the step is sent.
    await page.getByLabel('Madame').check();
    await page.getByLabel('Nom *', { exact: true }).fill('Lefèvre');
    await page.getByLabel('Prénom').fill('Jules');
    // The proof asked for follows the family situation: the marriage certificate gives way to the
    // PACS agreement.
    await page.getByLabel('Situation familiale').selectOption('Pacsé(e)');
    await expect(page.getByText('Convention de PACS')).toBeVisible();
    await page.getByLabel('Code postal').fill('69002');
    await page.getByLabel('Nom de la voie').fill('QUAI SAINT ANTOINE');
    await expect(page.getByLabel('Ville')).toHaveValue('LYON');
    await page.getByLabel('Numéro', { exact: true }).fill('8');
    await page.getByLabel('Bâtiment').fill('ESCALIER B');
    await page.getByLabel('E-mail *', { exact: true }).fill('jules@exemple.fr');
    // Both fields have the same accessible name and are told apart by their order, mobile first.
    // all() does not wait for elements, so the form has to be on the page already, as it is after
    // the fills above.
    const [mobile, phone] = await page.getByRole('textbox', { name: 'Numéro de téléphone' }).all();
    await mobile.fill('0698765432');
    await phone.fill('0478123456');
    // This turns the refusal to be notified into consent, stored as notificationEnvoiSMS "O".
    await page.getByRole('button', { name: /refuse d'être averti/ }).click();
    // One field holds two values: 01591 is stored as regime 01 and caisse 591.
    await page.getByRole('textbox', { name: 'Numéro d’organisme' }).fill('01591');
    await page
      .getByLabel('A quel régime')
      .selectOption('Régime LOCAL Alsace Moselle ou RL frontalier');

    // The number says a man.
    await goOn.click();
    await expect(page.getByRole('alertdialog')).toContainText('ne correspond pas au numéro');
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await expect(page.getByRole('textbox', { name: 'Date de naissance' })).toBeFocused();
    await page.getByLabel('Monsieur').check();
    await goOn.click();
    // A changed e-mail address needs its confirmation, and the empty field stops the step.
    await expect(page.getByLabel('Confirmation E-mail')).toBeFocused();
    await expect(page.getByText('Les deux adresses mail doivent être identique')).toBeVisible();
    await page.getByLabel('Confirmation E-mail').fill('jules@exemple.fr');

    consoleWatch.expect(/status of 400/);
    await control('answers', { path: '/backoffice/api/membership', status: 400, body: {} });
    // This attempt meets the 400 arranged above. After the message, the same press is enough, with
    // nothing to type again.
    await goOn.click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await goOn.click();
    await expect(page).toHaveURL(/mes-beneficiaires$/);

    const record = (await control(`enrolments/${login}`)) as MembershipRecord;
    // libellePole and matricule are not touched in this test, so they must come through the saving
    // unchanged.
    expect(record).toMatchObject({
      misc: { state: 2 },
      salarie: { situation: 'P', libellePole: 'Atelier', matricule: '2041' },
    });
    // Number and street are stored as one line in voie. Both telephones swap their leading 0 for
    // +33, so 0478123456 becomes +33478123456.
    expect(record.beneficiaires[0]).toMatchObject({
      civilite: 'M',
      nom: 'Lefevre',
      prenom: 'Jules',
      dateNaissance: '1982-09-08',
      adresse: {
        voie: '8 QUAI SAINT ANTOINE',
        complementId: 'ESCALIER B',
        codePostale: '69002',
        bureauDistributeur: 'LYON',
        localite: 'LYON',
        pays: 'FRANCE',
      },
      email: 'jules@exemple.fr',
      telephonePortable: '+33698765432',
      telephone: '+33478123456',
      notificationEnvoiSMS: 'O',
      css: { regime: '01', caisse: '591' },
      codeCategorieSociale: 'AM',
      teletransmission: 'O',
    });
  },
);

test('an expatriate gives a second address and the contact at work', async ({ page, control }) => {
  const login = '2860475112209';
  // The state is set before the sign-in, so that the page opens on a record that already has it.
  await control(`enrolments/${login}`, { state: 1 });
  await openSignedIn(page, login, step);
  await page.getByLabel('Numéro identifiant salarié').fill('A 77');
  await page.getByRole('button', { name: "Je n'ai pas d'autre adresse" }).click();
  // The main address has fields with the same labels, so those of the second are looked for inside
  // this section only.
  const second = page.locator('section', { hasText: 'Mon adresse secondaire' });
  await page.getByLabel('Email professionnel').fill('alice@atelier.example');
  await page.getByRole('button', { name: 'Je poursuis' }).click();
  // Once the second address is open it has to be filled in, and the step stops at its postcode.
  await expect(second.getByLabel('Code postal')).toBeFocused();
  await second.getByLabel('Pays').selectOption('Allemagne');
  await second.getByLabel('Code postal').fill('80331');
  await second.getByLabel('Ville').fill('München');
  await second.getByLabel('Nom de la voie').fill('SENDLINGER STRASSE');
  await checkAccessibility(page);
  await page.getByRole('button', { name: 'Je poursuis' }).click();
  await expect(page).toHaveURL(/mes-beneficiaires$/);

  const record = (await control(`enrolments/${login}`)) as MembershipRecord;
  expect(record.salarie?.matricule).toBe('A 77');
  expect(record.beneficiaires[0].vip).toMatchObject({
    adresInetCoffre: 'alice@atelier.example',
    adresse: { voie: 'SENDLINGER STRASSE', codePostale: '80331', bureauDistributeur: 'Munchen' },
  });
});

test('what the browser fills in is written plainly, a street stays as typed, and the fund follows a move', async ({
  page,
  control,
}) => {
  const login = '2880259350112';
  await openSignedIn(page, login, step);
  const fund = page.getByRole('textbox', { name: 'Numéro d’organisme' });
  await page.getByRole('switch', { name: /pas pu trouver/ }).check();
  await expect(fund).toHaveValue(/751/);
  await page.getByLabel('Code postal').fill('59000');
  await page.getByLabel('Code postal').press('Tab');
  // The fund changes from 751 to 591 with the new postcode. The pattern looks for the digits
  // anywhere in the field, as the record splits it into regime 01 and caisse 591.
  await expect(fund).toHaveValue(/591/);

  const street = page.getByLabel('Nom de la voie');
  await street.fill('');
  // Typed key by key, so that the suggestions come as they do for a person.
  await street.pressSequentially('Rue');
  await expect(page.getByRole('option', { name: 'Rue des Artisans' })).toBeVisible();
  await expect(page.getByText('Voies proposées : 2')).toBeAttached();
  // Leaving with Tab takes no suggestion: the record keeps "12 Rue" and not "Rue des Artisans".
  await street.press('Tab');
  // Such a field never has the focus.
  await page.getByLabel('Nom *', { exact: true }).evaluate((field: HTMLInputElement) => {
    field.value = 'Lefèvre';
    // A value set by script raises no event, so they are sent by hand. input and change bubble as
    // they do in a browser; blur does not, and is sent separately.
    for (const type of ['input', 'change']) field.dispatchEvent(new Event(type, { bubbles: true }));
    field.dispatchEvent(new Event('blur'));
  });
  await expect(page.getByText('caractères spéciaux')).toHaveCount(0);
  // The name of the button tells the answer that holds now. Two presses switch it and switch it
  // back, and the record must end with teletransmission "O".
  await page.getByRole('button', { name: /^Réponse actuelle : Je souhaite activer/ }).click();
  await page.getByRole('button', { name: /^Réponse actuelle : Je ne souhaite pas/ }).click();
  await page.getByRole('button', { name: 'Je poursuis' }).click();
  await expect(page).toHaveURL(/mes-beneficiaires$/);

  const record = (await control(`enrolments/${login}`)) as MembershipRecord;
  expect(record.beneficiaires[0]).toMatchObject({
    nom: 'Lefevre',
    adresse: { voie: '12 Rue', codePostale: '59000' },
    css: { regime: '01', caisse: '591' },
    teletransmission: 'O',
  });
});
