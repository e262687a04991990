/*
 * Drives the declaration of a sick leave in a browser, from the choice of the firm to the request
 * that reaches the back office. The class below bundles the actions of the steps; the tests chain
 * them in the order of the form and go back in between to change something. Employees come partly
 * from the back office's own data, so both sides agree on who has a claim or a later plan.
 * Prepared answers and intercepted routes stand for failures, and the list of received requests
 * shows what was sent and how often.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { claimedDay, declared } from '../back-office/drh/claims/claims.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const hr = 'sophie.leroy@exemple.fr';
const address = '/mon-espace-drh/declaration-de-sinistre';

/** As from a spreadsheet. */
const pasteInto = (field: Locator, text: string) =>
  field.evaluate((element, copied) => {
    // This function runs in the page and sees nothing of the test's scope, so the text is handed
    // over as an argument. A paste event made by script inserts nothing by itself: whatever
    // happens to the field comes from the page's own handler, which can cancel the event.
    const clipboardData = new DataTransfer();
    clipboardData.setData('text', copied);
    const options = { clipboardData, bubbles: true, cancelable: true };
    element.dispatchEvent(new ClipboardEvent('paste', options));
  }, text);

/** The steps as an HR manager goes through them. */
class Declaration {
  /**
   * The page is the only state. A method does not check where the form stands, so the caller has
   * to bring it to the right step first: firm, lookUp, next, stoppage, next, and finally send.
   */
  constructor(private readonly page: Page) {}

  async open(): Promise<void> {
    await openSignedIn(this.page, hr, address);
  }

  async next(): Promise<void> {
    await this.page.getByRole('button', { name: 'Suivant' }).click();
  }

  /** From the employee past the stoppage, which is there already: it is still the same one. */
  async nextTwice(): Promise<void> {
    await this.next();
    // Without this wait the second click could hit the button while the first step is still shown,
    // and the form would be one step short.
    await expect(this.page.getByRole('heading', { name: "l'arrêt de travail" })).toBeVisible();
    await this.next();
  }

  /**
   * Waits until the chosen firm has brought the name of its HR manager, then moves on by itself.
   * Callers go straight to lookUp, without a next of their own.
   */
  async firm(): Promise<void> {
    await this.page.getByRole('button', { name: 'Sélectionner une entité' }).click();
    await this.page.getByRole('option', { name: 'ATELIER DU NORD' }).click();
    await this.page.getByRole('button', { name: 'Valider' }).click();
    await expect(this.page.getByLabel('Gestionnaire RH')).toHaveValue('SOPHIE LEROY');
    await this.next();
  }

  async lookUp(number: string): Promise<void> {
    await this.page.getByLabel('N° de sécurité sociale du salarié').fill(number);
    // The data of the employee who was there before leave meanwhile.
    const answer = this.page.waitForResponse(/declarationSinistre\/assure/);
    await this.page.getByRole('button', { name: 'Rechercher' }).click();
    // The wait began before the click, as a quick answer could otherwise pass unnoticed. An answer
    // of any status ends it, so the method also serves for a search that is made to fail.
    await answer;
  }

  async stoppage(product: string, day: string): Promise<void> {
    const levels = this.page.getByLabel('Sélectionner un niveau');
    await levels.first().selectOption('ATELIER DU NORD');
    await levels.nth(1).selectOption(product);
    await this.page.getByLabel("Origine de l'arrêt").selectOption('Maladie');
    await this.page.getByLabel('Type de reprise').selectOption('Non repris à ce jour');
    // Filling in the date sets off this look-up, so listening has to begin before. The response of
    // a request that breaks off is null and not an error, which lets this method work with the
    // look-up cut off as well.
    const lookUp = this.page.waitForRequest(/sinistreExistant/);
    await this.page.getByLabel("Date d'arrêt de travail").fill(day);
    // Nobody is through with the salaries before it is known whether the stoppage was declared already.
    await (await lookUp).response();
  }

  /**
   * Ticking a box that is ticked already changes nothing, so this can be repeated after a refusal.
   * It does not wait for a result: each test looks for the one it expects.
   */
  async send(): Promise<void> {
    await this.page.getByRole('checkbox', { name: 'La société certifie' }).check();
    await this.page.getByRole('button', { name: 'Valider' }).click();
  }
}

test(
  'an HR manager declares a sick leave with the salaries in the table',
  { tag: ['@phone'] },
  async ({ page, control }) => {
    const { person, internalNumber } = declared().withoutClaim;
    const steps = new Declaration(page);
    await steps.open();
    await checkAccessibility(page);
    await steps.firm();
    await steps.lookUp(person.inseeNumber);
    await expect(page.getByText('Salarié trouvé avec succès')).toBeVisible();
    await checkAccessibility(page);
    await steps.next();
    await steps.stoppage('PREVOYANCE CADRES', '14/04/2026');
    await checkAccessibility(page);
    await steps.next();

    await page.getByLabel('Pour déclarer les salaires').selectOption('TABLEAU');
    const cell = (name: string) => page.getByLabel(`${name} 2026, Salaire fixe hors variable brut`);
    // Typed as people write amounts. Space and currency sign are gone when the value is read again
    // below as 2450,50.
    await cell('Mars').fill('2 450,50 €');
    // For this product the fixed salary is open in March alone, while the variable part can still
    // be filled in for January. The isEditable flags sent below say the same.
    await expect(cell('Février')).toBeDisabled();
    await page.getByLabel('Janvier 2026, Variable brut').fill('100.25');
    await checkAccessibility(page);
    const certification = page.getByRole('checkbox', { name: 'La société certifie' });
    await certification.check();
    // The wrong month in between takes nothing away.
    for (const day of ['15/05/2026', '15/04/2026']) {
      await page.getByRole('button', { name: 'Retour' }).click();
      await page.getByLabel("Date d'arrêt de travail").fill(day);
      await steps.next();
      await expect(certification).toBeVisible();
    }
    await expect(cell('Mars')).toHaveValue('2450,50');
    // The salaries were certified for another stoppage date, so the tick must not survive the
    // change, although the amounts do.
    await expect(certification).not.toBeChecked();
    await cell('Mars').fill('2460,5');
    // A correction stands beside the computed total and does not replace it: the request carries
    // 2460.5 in totalSalaires and 2500.05 in modificationTotalSalaire.
    await page.getByLabel('Modifier si besoin, Salaire fixe hors variable brut').click();
    await page.keyboard.type('2500,05');
    await page.getByLabel('Modifier si besoin, Salaire fixe hors variable net').fill('1900,50');
    await steps.send();
    await expect(page.getByText('Sinistre déclaré avec succès')).toBeVisible();

    const [{ parts }] = (await control('requests')) as { parts: { json: object }[] }[];
    // A declaration with the salaries in the table has no files, so the JSON is the one part of
    // the request.
    expect(parts).toHaveLength(1);
    // The sums over the months: 2460.5 comes from March alone and 100.25 from January alone. The
    // key with "VariabletNet" is spelled as in the request; a tidier spelling here would no longer
    // match.
    const total = {
      salaireFixeHorsVariableBrut: 2460.5,
      salaireFixeHorsVariabletNet: 0,
      variableBrut: 100.25,
      variableNet: 0,
    };
    // A month without amounts. The rows below spread it first and then override what differs; the
    // other order would wipe the amounts out again.
    const noMonth = {
      salaireFixeHorsVariableBrut: 0,
      salaireFixeHorsVariabletNet: 0,
      variableBrut: 0,
      variableNet: 0,
      isEditable: false,
    };
    // Days are sent as midnight UTC, so 15/04/2026 becomes 2026-04-15T00:00:00.000Z whatever the
    // time zone of the browser. The table has twelve rows, three spelled out and nine empty. Where
    // no total was corrected, modificationTotalSalaire repeats the computed one, as with 100.25.
    expect(parts[0].json).toMatchObject({
      nomFirmeRh: 'ATELIER DU NORD',
      idFirmeRh: '41200',
      gestionnaireRh: 'SOPHIE LEROY',
      gestionnairePaie: '',
      scenario: 'FOUND',
      matricule: person.inseeNumber,
      matriculeInterne: internalNumber,
      dateNaissance: `${person.birthdate}T00:00:00.000Z`,
      idFirme: '41200',
      produit: { nomProduit: 'PREVOYANCE CADRES', typeFranchise: 'F', periodeSalaire: '01' },
      dateArretTravail: '2026-04-15T00:00:00.000Z',
      origineArret: 'MAL',
      typeReprise: 'NON_REPRIS',
      dateReprise: null,
      regime: { dateDebutContrat: '2020-01-01T00:00:00.000Z' },
      modeDeclarationSalaires: 'TABLEAU',
      salaires: [
        { ...noMonth, libelle: 'Mars 2026', salaireFixeHorsVariableBrut: 2460.5, isEditable: true },
        { ...noMonth, libelle: 'Février 2026' },
        { ...noMonth, libelle: 'Janvier 2026', variableBrut: 100.25 },
        ...Array<object>(9).fill(noMonth),
      ],
      totalSalaires: { libelle: 'Total automatique', ...total },
      modificationTotalSalaire: {
        ...total,
        libelle: 'Modifier si besoin',
        salaireFixeHorsVariableBrut: 2500.05,
        salaireFixeHorsVariabletNet: 1900.5,
      },
    });

    await page.getByRole('button', { name: 'Déclarer un autre sinistre' }).click();
    // The firm and its manager are kept for the next declaration, while the employee's number has
    // to be empty again.
    await expect(page.getByLabel('Gestionnaire RH')).toHaveValue('SOPHIE LEROY');
    await steps.next();
    await expect(page.getByLabel('N° de sécurité sociale du salarié')).toHaveValue('');
  },
);

test('an HR manager declares nothing else than what stands in the table', async ({
  page,
  control,
}) => {
  const steps = new Declaration(page);
  await steps.open();
  await steps.firm();
  await steps.lookUp(declared().withoutClaim.person.inseeNumber);
  await steps.next();
  await steps.stoppage('PREVOYANCE CADRES', '15/04/2026');
  await steps.next();
  await page.getByLabel('Pour déclarer les salaires').selectOption('TABLEAU');
  const gross = page.getByLabel('Mars 2026, Salaire fixe hors variable brut');
  const net = page.getByLabel('Mars 2026, Salaire fixe hors variable net');
  await gross.click();
  // The semicolon is left standing in the field and not silently changed. It is what holds the
  // declaration back when it is sent further down.
  await page.keyboard.type('2450;55');
  // A tab and a line end, as two neighbouring cells bring them. Two amounts do not fit into one
  // field, so the paste is refused with a message and the field stays empty.
  await pasteInto(net, '1900,50\t100\r\n');
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await expect(net).toHaveValue('');
  await net.fill('1900');
  const [ofNet, correction] = ['Salaire fixe hors variable net', 'Variable brut'].map((column) =>
    page.getByLabel(`Modifier si besoin, ${column}`),
  );
  await ofNet.fill('1950');
  await correction.fill('120');
  // Months that leave the table take what was typed along, and bring it back. A total that stays is still corrected.
  for (const [day, shown, corrected] of [
    ['15/05/2026', '', ''],
    ['15/04/2026', '2450;55', '1950'],
  ]) {
    await page.getByRole('button', { name: 'Retour' }).click();
    await page.getByLabel("Date d'arrêt de travail").fill(day);
    await steps.next();
    await expect(ofNet).toBeVisible();
    // With 15/05/2026 another month heads the table, so its gross is empty, and the correction of
    // the net total is gone as well. With 15/04/2026 both 2450;55 and 1950 are back. The 120 has
    // to hold through both dates.
    await expect(page.getByLabel('Salaire fixe hors variable brut').first()).toHaveValue(shown);
    await expect(ofNet).toHaveValue(corrected);
    await expect(correction).toHaveValue('120');
  }

  const [above, cell] = ['Mars', 'Février'].map((month) =>
    page.getByLabel(`${month} 2026, Variable brut`),
  );
  /** Behind the last digit. */
  const position = { x: (await cell.boundingBox())!.width - 8, y: 20 };
  // The press lands at the end of the text. If arriving in the cell did not select its content,
  // typing 1900 after 2450,55 would give 2450,551900.
  const press = (options = {}) => cell.click({ position, ...options });
  const ways: Record<string, () => Promise<void>> = {
    'a press': press,
    'a press that moves': async () => {
      // A drag of 12 pixels, as from an unsteady hand. It must not leave just the last digits
      // selected.
      await cell.hover({ position });
      await page.mouse.down();
      await cell.hover({ position: { ...position, x: position.x - 12 } });
      await page.mouse.up();
    },
    'a double click': () => press({ clickCount: 2 }),
    'the right button': () => press({ button: 'right' }),
    'Enter, then a press': async () => {
      // Enter is pressed in the cell above, so the press that follows may find this one focused
      // already. It still counts as arriving.
      await above.press('Enter');
      await press();
    },
  };
  for (const [way, come] of Object.entries(ways)) {
    // Each round starts from the same amount and with the focus in another cell; otherwise the
    // next way would not be an arrival. The name of the way is the message of the assertion, so a
    // failure tells which one it was.
    await cell.fill('2450,55');
    await above.click();
    await come();
    await page.keyboard.type('1900');
    await expect(cell, way).toHaveValue('1900');
  }
  // From then on a press leads to where it is made, and a look into another window changes nothing.
  await press();
  // Here the caret matters: 1900 loses its last digit and becomes 190, and typing 1,5 behind it
  // gives 1901,5, the sum expected in the request.
  await page.keyboard.press('Backspace');
  await cell.evaluate((field) => {
    // The events that a change of window would bring, without moving the focus. If they selected
    // the content again, only 1,5 would be left after typing.
    for (const type of ['blur', 'focus']) field.dispatchEvent(new FocusEvent(type));
  });
  await page.keyboard.type('1,5');
  // The correction of 120 belonged to the former sum of this column and goes when a cell in it
  // changes. The net column was not touched, so its 1950 is still sent.
  await expect(correction).toHaveValue('');

  await steps.send();
  await expect(gross).toBeFocused();
  await expect(gross).toHaveAccessibleDescription(/saisir un montant/);
  // Typed without a click: the refusal has put the focus in the field with its content selected,
  // so 2450;55 is replaced as a whole.
  await page.keyboard.type('2450,55');
  const certification = page.getByRole('checkbox', { name: 'La société certifie' });
  await certification.uncheck();
  await page.getByRole('button', { name: 'Valider' }).click();
  await expect(certification).toBeFocused();
  await expect(certification).toHaveAccessibleDescription(/informations saisies soient correctes/);
  // Neither the unreadable amount nor the box left unticked may have let a request through.
  expect(await control('requests')).toEqual([]);
  await steps.send();
  await expect(page.getByText('Sinistre déclaré avec succès')).toBeVisible();
  const [{ parts }] = (await control('requests')) as { parts: { json: object }[] }[];
  expect(parts[0].json).toMatchObject({
    totalSalaires: {
      salaireFixeHorsVariableBrut: 2450.55,
      salaireFixeHorsVariabletNet: 1900,
      variableBrut: 1901.5,
    },
    modificationTotalSalaire: { salaireFixeHorsVariabletNet: 1950, variableBrut: 1901.5 },
  });
});

test('a declaration with the pay slips as files outlives a lost connection, and arrives once', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/declarerSinistre|ERR_|assure/);
  const steps = new Declaration(page);
  await steps.open();
  await steps.firm();
  // Nobody is found under this number, so the employee's data have to be typed in, and the request
  // later carries NOTFOUND as its scenario.
  await steps.lookUp('2860299134999');
  await expect(page.getByText('Salarié non trouvé')).toBeVisible();
  await page.getByRole('radio', { name: 'Madame' }).check();
  await page.getByLabel('Nom patronymique').fill('DURAND');
  await page.getByLabel('Prénom', { exact: false }).fill('LOUISE');
  await page.getByLabel('Date naissance').fill('27/02/1986');
  const number = page.getByLabel('Numéro de sécurité sociale');
  // Differs in its last digit from the number searched for. It is put right only after the
  // stoppage has been filled in, to show that such a correction does not discard the later steps.
  await number.fill('2860299134998');
  await page.getByLabel('Pays').selectOption('France');
  await page.getByLabel('Code postal', { exact: true }).fill('59000');
  await expect(page.getByLabel('Ville', { exact: true })).toHaveValue('LILLE');
  await page.getByLabel('N° et nom de la voie').fill('3 rue Nationale');
  await page.getByLabel('Situation familiale').selectOption('Célibataire');
  await page.getByLabel("Nombre d'enfant(s) à charge").selectOption('1');
  await page.getByLabel("Date d'entrée dans l'entreprise").fill('01/09/2021');
  await page.getByLabel('Catégorie socio-professionnelle').selectOption('Non cadre');
  // A search that fails takes nothing away.
  await control('answers', { path: '/backoffice/api/declarationSinistre/assure', status: 500 });
  await steps.lookUp(declared().withoutClaim.person.inseeNumber);
  const ok = page.getByRole('button', { name: /^ok$/i });
  await ok.click();
  await expect(ok).toHaveCount(0);
  await page.getByLabel('N° de sécurité sociale du salarié').fill('2860299134999');
  await steps.next();
  await steps.stoppage('PREVOYANCE NON CADRES', '02/11/2026');
  const paidFrom = page.getByLabel('Du', { exact: true }).first();
  // One day before the stoppage begins, which is refused. From 02/11 on the periods follow each
  // other: full rate on the 2nd and 3rd, partial rate on the 4th and 5th.
  await paidFrom.fill('01/11/2026');
  await steps.next();
  await expect(page.getByText("Ce jour ne peut pas précéder la date d'arrêt")).toBeVisible();
  await paidFrom.fill('02/11/2026');
  await page.getByLabel('Du', { exact: true }).last().fill('04/11/2026');
  // Without exact, two letters would match within many other labels. The first of the two fields
  // ends the full rate, the last one the partial rate.
  const paidTo = page.getByLabel('au', { exact: true });
  await paidTo.first().fill('03/11/2026');
  await paidTo.last().fill('05/11/2026');
  await page.getByLabel('Montant journalier maintenu').fill('42,5');
  await steps.next();

  await page.getByLabel('Pour déclarer les salaires').selectOption('ENVOI_AVIS_ARRET_TRAVAIL');
  const slip = { name: 'octobre.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') };
  const chooser = page.locator('input[type=file]');
  await chooser.setInputFiles(slip);
  const largest = 10 * 1024 * 1024;
  // One byte above 10 MiB, that is 10485761 bytes. Choosing a second file adds to the first and
  // does not replace it: octobre.pdf is still sent at the end.
  await chooser.setInputFiles({ ...slip, name: 'an.pdf', buffer: Buffer.alloc(largest + 1) });
  await page.getByRole('button', { name: 'Le collaborateur' }).click();
  await number.fill('2860299134999');
  await steps.nextTwice();
  // Cuts off one request. The next send does not use it up, because the file that is too large
  // stops it beforehand; the connection is lost at the attempt after that file has been removed.
  await page.route(/declarerSinistre/, (route) => route.abort(), { times: 1 });
  await steps.send();
  // Whoever attached it believes that it goes too.
  const remove = page.getByRole('button', { name: 'an.pdf' });
  await expect(remove).toBeFocused();
  await remove.click();
  await page.getByRole('button', { name: 'Valider' }).click();
  const words = 'merci de le vérifier auprès de notre équipe de gestion';
  await expect(page.getByRole('alertdialog')).toContainText(words);
  await ok.click();
  await page.getByRole('button', { name: 'Valider' }).click();
  await expect(page.getByText('Sinistre transmis à notre équipe de gestion')).toBeVisible();

  const requests = (await control('requests')) as { parts: object[] }[];
  expect(requests).toHaveLength(1);
  // Compared as a whole, so the removed file must not be among the parts. The JSON comes first,
  // with no plan and no salaries, and 42,5 has become the number 42.5.
  expect(requests[0].parts).toEqual([
    {
      part: 'declarationSinistre',
      json: expect.objectContaining({
        scenario: 'NOTFOUND',
        matricule: '2860299134999',
        ville: 'LILLE',
        regime: null,
        salaires: [],
        totalSalaires: {},
        renseignementsMaintienSalaire: [
          expect.objectContaining({
            dateDebutPaiementTauxPlein: '2026-11-02T00:00:00.000Z',
            dateFinPaiementTauxPlein: '2026-11-03T00:00:00.000Z',
            dateDebutPaiementTauxPartiel: '2026-11-04T00:00:00.000Z',
            dateFinPaiementTauxPartiel: '2026-11-05T00:00:00.000Z',
            tauxPaiementPartiel: 42.5,
          }),
        ],
      }),
    },
    { part: 'files', file: expect.objectContaining({ name: 'octobre.pdf' }) },
  ]);
});

test('a declaration whose answer was lost is not sent again once it has arrived', async ({
  page,
  ports,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/declarerSinistre|sinistreExistant|ERR_/);
  const { withoutClaim, withClaim } = declared();
  const steps = new Declaration(page);
  const path = '/backoffice/api/declarationSinistre/sinistreExistant';
  const failLookUp = () => control('answers', { path, status: 500 });
  // Runs from the employee step up to the sending. The salaries are put off with REPORTER, so
  // there are no amounts to fill in.
  const declare = async (number: string) => {
    await steps.lookUp(number);
    await steps.next();
    await steps.stoppage('PREVOYANCE CADRES', '15/04/2026');
    await steps.next();
    await page.getByLabel('Pour déclarer les salaires').selectOption('REPORTER');
    await steps.send();
  };
  const again = () => page.getByRole('button', { name: 'Valider' }).click();
  const arrived = async () => ((await control('requests')) as object[]).length;
  // Waits until the message is gone, so that the next step does not meet the old one. The filter
  // by text also makes sure that it is the expected message.
  const dismiss = async (text: string) => {
    const alert = page.getByRole('alertdialog').filter({ hasText: text });
    await alert.getByRole('button', { name: 'OK' }).click();
    await expect(alert).toHaveCount(0);
  };
  const loseAnswer = async (route: Route) => {
    const { pathname } = new URL(route.request().url());
    // The request is really passed on to the back office, and only its answer is withheld. The
    // page sees a broken connection although the declaration has arrived, which a plain abort
    // could not show.
    await route.fetch({ url: `http://127.0.0.1:${ports.backOffice}${pathname}` });
    await route.abort();
  };
  await steps.open();
  await steps.firm();
  await page.route(/declarerSinistre/, loseAnswer, { times: 1 });
  await declare(withoutClaim.person.inseeNumber);
  await dismiss('Nous ne savons pas si votre déclaration nous est parvenue');
  // After a lost answer, sending again first asks whether the claim exists. When that fails too,
  // nothing is sent, since it could be a second copy. With the next attempt the look-up finds the
  // claim and success is shown, with the count still at 1.
  await failLookUp();
  await again();
  await dismiss("Votre déclaration n'a pas été envoyée");
  await again();
  await expect(page.getByText('Sinistre déclaré avec succès')).toBeVisible();
  expect(await arrived()).toBe(1);

  // What was corrected since is not passed off as sent.
  await page.getByRole('button', { name: 'Déclarer un autre sinistre' }).click();
  await steps.next();
  await page.route(/declarerSinistre/, loseAnswer, { times: 1 });
  await declare(withClaim.person.inseeNumber);
  await dismiss('Nous ne savons pas si votre déclaration nous est parvenue');
  // The claim found by the look-up is the one without this comment. Reporting success would hide
  // that the addition never arrived, so the form says that a claim exists already, and the count
  // stays at 2.
  await page.getByLabel('Commentaire').fill('Hospitalisée depuis');
  await again();
  await dismiss("a déjà un dossier sinistre pour l'arrêt du 15/04/2026");
  await expect(page.getByRole('button', { name: 'Suivant' })).toBeDisabled();
  expect(await arrived()).toBe(2);

  // Claims that cannot be looked up keep nobody's from being sent.
  await page.getByRole('button', { name: 'Le collaborateur' }).click();
  // No limit on the number of times, so each look-up from here on is cut off. Nothing was sent for
  // this employee before, so there is no copy to fear and the declaration goes out as the third.
  await page.route(/sinistreExistant/, (route) => route.abort());
  await declare('1880813055406');
  await expect(page.getByText('Sinistre déclaré avec succès')).toBeVisible();
  expect(await arrived()).toBe(3);
});

test('nobody declares the same stoppage twice, or one before the plan began', async ({
  page,
  control,
}) => {
  const { withClaim, withLaterPlan } = declared();
  const steps = new Declaration(page);
  await steps.open();
  await steps.firm();
  await steps.lookUp(withClaim.person.inseeNumber);
  await steps.next();
  // Turns the stored day into the order of the form: 2026-04-15, for example, would become
  // 15/04/2026.
  await steps.stoppage('PREVOYANCE CADRES', claimedDay.split('-').reverse().join('/'));
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('a déjà un dossier sinistre');
  await expect(alert.getByRole('link', { name: 'ici' })).toHaveAttribute('href', /fiche-sinistre/);
  await alert.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('button', { name: 'Suivant' })).toBeDisabled();

  await page.getByRole('button', { name: 'Le collaborateur' }).click();
  await steps.lookUp(withLaterPlan.person.inseeNumber);
  await steps.next();
  await steps.stoppage('PREVOYANCE CADRES', '15/04/2026');
  await steps.next();
  const refusal = page.getByText("La date d'arrêt de travail doit être supérieure au");
  await expect(refusal).toBeVisible();
  // Months count from 0 here, so 10 is November and the message has to show 2026-11-05. Noon
  // leaves room for a shift by time zone that would turn midnight into the day before.
  const dateDebutContrat = Date.UTC(2026, 10, 5, 12);
  const path = '/backoffice/api/prevoyance/regime';
  await control('answers', { path, status: 200, body: { dateDebutContrat } });
  // The start of the plan is asked for again at each attempt to go on, so the prepared answer
  // shows in the message at once.
  await steps.next();
  await expect(refusal).toContainText('2026-11-05');
});

test('whoever is declared is the employee whose number stands there', async ({ page }) => {
  const [first, second] = ['1880813055406', '1831069123311'];
  const steps = new Declaration(page);
  await steps.open();
  await steps.firm();
  await steps.lookUp(first);
  const found = page.getByText('Salarié trouvé avec succès');
  await expect(found).toBeVisible();
  const number = page.getByLabel('N° de sécurité sociale du salarié');
  const birthdate = page.getByLabel('Date naissance');
  const former = await birthdate.inputValue();

  // Enter in the field searches like the button does, even for a number that was found already.
  // The wait is set up here because lookUp would press the button.
  const sameAgain = page.waitForResponse(/declarationSinistre\/assure/);
  await number.press('Enter');
  await sameAgain;
  await number.click();
  await page.keyboard.type(second);
  // The data on the page belong to the former number, so the message that confirmed them goes as
  // soon as another one is typed.
  await expect(found).toBeHidden();
  // With a number not searched for yet, this searches instead of leaving the step. The birth year
  // 1983 then shows that the data belong to the second number.
  await steps.next();
  await expect(found).toBeInViewport();
  await expect(birthdate).toHaveValue(/1983$/);
  await number.fill(first);
  // Enter in another field of the step must also go by the number that stands there now, not by
  // the one found last.
  await page.getByLabel('N° et nom de la voie').press('Enter');
  await expect(birthdate).toHaveValue(former);

  // Half a number leaves with its field.
  await number.click();
  // Eight digits are too few for a search. The step is not left, and the focus goes to the number
  // with the reason beside it.
  await page.keyboard.type('18310691');
  await steps.next();
  await expect(number).toBeFocused();
  await expect(number).toHaveAccessibleDescription(/au moins 13 caractères/);
  await number.fill(first);
  await expect(found).toBeVisible();
  await steps.next();
  await expect(page.getByRole('heading', { name: "l'arrêt de travail" })).toBeVisible();
});

test("nobody's stoppage and salaries are declared for somebody else of the same name", async ({
  page,
}) => {
  const steps = new Declaration(page);
  await steps.open();
  await steps.firm();
  await steps.lookUp('1880813055406');
  await steps.next();
  await steps.stoppage('PREVOYANCE CADRES', '15/04/2026');
  await steps.next();
  const way = page.getByLabel('Pour déclarer les salaires');
  await way.selectOption('TABLEAU');

  const employee = page.getByRole('button', { name: 'Le collaborateur' });
  await employee.click();
  await page.getByLabel('N° et nom de la voie').fill('3 rue Nationale');
  // A changed address still means the same employee, so stoppage and salaries are kept. A
  // different number, as below, starts both afresh.
  await steps.nextTwice();
  await expect(way).toBeVisible();
  await expect(way).toHaveValue('TABLEAU');
  await employee.click();
  await steps.lookUp('1831069123311');
  await steps.next();
  // Matches a single field again: the second level is offered only once the first has been chosen.
  await expect(page.getByLabel('Sélectionner un niveau')).toHaveValue(/^--/);
  await steps.stoppage('PREVOYANCE CADRES', '15/04/2026');
  await steps.next();
  await expect(way).toHaveValue('');
});

test('a declaration that was not sent is only left after a question', async ({ page }) => {
  await openSignedIn(page, 'marc.fontaine@exemple.fr', address);
  const number = page.getByLabel('Téléphone');
  await number.fill('0320000001');
  const home = page.getByRole('banner').getByRole('link', { name: 'Accueil' });
  const chooser = page.getByRole('button', { name: "Changer d'entreprise" });
  const changeCompany = async () => {
    await chooser.click();
    await page.getByRole('button', { name: "L'Horizon & Fils" }).click();
  };
  const signOutOnPhone = async () => {
    // The window is narrowed to the size of a phone for this way of signing out, and widened again
    // so that the next way finds the usual layout.
    const size = page.viewportSize()!;
    await page.setViewportSize({ width: 390, height: 844 });
    await page.getByRole('button', { name: 'Déconnexion' }).click();
    await page.setViewportSize(size);
  };
  for (const leave of [() => home.click(), changeCompany, signOutOnPhone]) {
    const question = page.waitForEvent('dialog');
    // Not awaited yet: the click does not finish while the question is open, and waiting for it
    // here would block the test for good. It is awaited after the dismissal.
    const left = leave();
    await (await question).dismiss();
    await left;
    await expect(number).toHaveValue('0320000001');
  }
  // Staying also means that the company shown has not changed in the meantime, not just that the
  // typed number is still there.
  await expect(chooser).not.toHaveText(/L'Horizon/);
  page.once('dialog', (dialog) => dialog.accept());
  await changeCompany();
  await expect(page).toHaveURL(/tableau-de-bord$/);
  await expect(chooser).toHaveText(/L'Horizon/);
});

test('whoever stays with a declaration still finds the page before it with Back', async ({
  page,
}) => {
  await openSignedIn(page, hr, '/mon-espace-drh/prevoyance');
  await page.getByRole('link', { name: 'Déclarer un sinistre' }).click();
  const number = page.getByLabel('Téléphone');
  await number.fill('0320000001');
  const home = page.getByRole('banner').getByRole('link', { name: 'Accueil' });
  // Back comes twice because a refused Back has to leave the history as it was. If the first used
  // up an entry, the second would lead past the page before the declaration.
  for (const leave of [() => home.click(), () => page.goBack(), () => page.goBack()]) {
    const question = page.waitForEvent('dialog');
    const left = leave();
    await (await question).dismiss();
    await left;
    await expect(page).toHaveURL(/declaration-de-sinistre$/);
    await expect(number).toHaveValue('0320000001');
  }
  // Accepted at last, Back leads to the page from which the declaration was opened, in spite of
  // the three refusals before.
  page.once('dialog', (dialog) => dialog.accept());
  await page.goBack();
  await expect(page).toHaveURL(/prevoyance$/);
});
