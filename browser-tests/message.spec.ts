/*
 * Fills in the forms under `mes-demandes` in a browser and compares what the back office recorded
 * with what was typed. Most cases are rows of `requests`: one loop turns each row into a test that
 * signs in, opens the form, runs the row's `fill`, waits for the sent screen, then asks `control`
 * for the recorded requests and flattens their parts with `readPart`. The tests after the loop
 * cover what a row cannot express: failed sends, leaving a form, and flows of several calls.
 * Answers prepared through `control('answers', ...)` must be in place before the page makes the
 * call they are meant for.
 */
import type { Page } from '@playwright/test';
import type { SentPart } from '../back-office/tools/multipart.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

/**
 * A row says how to reach a form, how to fill it, and what must have been recorded. The order
 * within `arrived` counts, because the parts are compared as one whole list.
 */
interface RequestCase {
  /**
   * Becomes the subject of the title "... arrives as it was typed", which is why a kind that ends
   * in an inserted clause also ends in a comma.
   */
  kind: string;
  /** Who asks; Claire when nobody is named. */
  login?: string;
  /** Behind `mes-demandes/`. */
  address: string;
  /** Fills the form and sends it. */
  fill: (page: Page) => Promise<void>;
  /**
   * Relative to `/backoffice/api/mesEchanges/`, as the claim test at the end shows. It is compared
   * with the full list of recorded paths, so a request that was sent twice fails the test too.
   */
  path: string;
  /** Texts as they were typed, JSON as a record, files by name without the time in front. */
  arrived: [part: string, value: unknown][];
}

/**
 * Only names and sizes are compared, never contents, so filler bytes will do. Each file has its
 * own size, which tells a mix-up apart from a mere renaming.
 */
const invoice = { name: 'facture.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(2000) };
/**
 * The accent and the space in the name have to survive the upload, and its 8,000,000 bytes have to
 * be accepted.
 */
const photo = { name: 'photo été.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(8_000_000, 7) };
const letter = { name: 'lettre.png', mimeType: 'image/png', buffer: Buffer.alloc(3000) };
/**
 * A PNG like `letter`, so its size is what sets it apart: the form takes 8,000,000 bytes and
 * refuses these 11,000,000.
 */
const tooLarge = { name: 'radio.png', mimeType: 'image/png', buffer: Buffer.alloc(11_000_000) };

/**
 * Only presses the button. A press that the form refuses and one that sends look the same here, so
 * whatever follows the call has to tell them apart.
 */
const send = (page: Page) => page.getByRole('button', { name: 'Envoyer' }).click();
/**
 * Finds the selected option and not the field, so that tests can compare the name people read
 * instead of the option's value.
 */
const chosenPerson = (page: Page) =>
  page.getByLabel('Personne concernée').locator('option:checked');
/**
 * Hands over the files in one go and in the given order, without a file chooser. The locator is
 * strict, so the page must hold exactly one file input.
 */
const attach = (page: Page, ...files: (typeof invoice)[]) =>
  page.locator('input[type=file]').setInputFiles(files);

/** A press that sends nothing, and leads to the document that is missing. */
async function sendTooEarly(page: Page): Promise<void> {
  // That nothing was sent is proven later: the loop allows a single recorded request, and a
  // request from this press would be a second one.
  await send(page);
  await expect(page.locator(':focus')).toContainText('Sélectionner');
}

/**
 * In the order in which the parts arrive. Rows either spread the pairs into `arrived` or turn them
 * into a record with `Object.fromEntries` for the JSON of the teletransmission cases.
 */
const hugo: [string, string][] = [
  ['prenom', 'HUGO'],
  ['nom', 'MARTIN'],
  ['quality', 'E'],
  ['userId', '2840575112034'],
];

/** While it fades in, its label has too little contrast. */
async function dropZoneShown(page: Page): Promise<void> {
  // `count` does not wait, so the form has to be drawn before this is called. Forms without a file
  // field return here.
  if (!(await page.locator('quorvane-files').count())) return;
  // A value on the way, such as `opacity: 0.6;`, does not match, so the check is repeated until
  // the fade has ended.
  await expect(page.locator('.filepond--drop-label')).toHaveAttribute('style', /opacity: 1;/);
}

/**
 * Shared by the refund row and the last test, which prepares a failing answer first. It therefore
 * ends with the press and leaves the outcome to the caller.
 */
async function claimRefund(page: Page): Promise<void> {
  await page.getByLabel('Personne concernée').selectOption('ALMA VIDAL');
  await page.getByLabel('Motif').selectOption('Maladie');
  await page.getByLabel('Type de prestation').selectOption('Dentaire');
  await page.getByLabel('Pays de réalisation').selectOption('Espagne');
  await page.getByLabel('Monnaie').selectOption('EUR - Euro');
  // Two files, because this request repeats the part name `files` for each of them instead of
  // numbering them as `files[0]` and `files[1]`.
  await attach(page, invoice, letter);
  // The amount is still missing, so this press must send nothing and lead to its field. The typing
  // below depends on that, since `keyboard.type` writes wherever the focus is.
  await send(page);
  await expect(page.getByLabel('Montant')).toBeFocused();
  // With the euro still chosen, `12.500` can be read as twelve thousand five hundred. The letters
  // in front must not spoil the number either.
  await page.keyboard.type('KD 12.500');
  // The currency says that these are no thousands.
  await page.getByLabel('Monnaie').selectOption('KWD');
  // The dinar has three decimals, so `.500` is a fraction: the field shows `12,50` and the JSON
  // carries the number 12.5.
  await expect(page.getByLabel('Montant')).toHaveValue('12,50');
  await send(page);
}

/** Each kind of request: what somebody types and attaches, and what arrived, part by part. */
const requests: RequestCase[] = [
  {
    kind: 'a question',
    address: 'poser-une-question/DEVIS',
    fill: async (page) => {
      await page.getByLabel('Objet de la question').fill('Mon devis « optique »');
      await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
      // The break typed as `\n` arrives as `\r\n`, because multipart form data writes line breaks
      // in text fields that way.
      await page.getByLabel('Votre message').fill('Où en est-il ?\nMerci.');
      // The refused file stands second on purpose: once it is removed, the numbering must close
      // the gap, so the three others arrive as `files[0]` to `files[2]`.
      await attach(page, photo, tooLarge, invoice, letter);
      await send(page);
      // `nth` counts from 0, so this is the button of the second file, `tooLarge`. The first press
      // must send nothing and move the focus here, where Enter removes the file.
      const refused = page.getByRole('button', { name: 'Retirer' }).nth(1);
      await expect(refused).toBeFocused();
      await refused.press('Enter');
      await send(page);
    },
    path: 'poserQuestion',
    arrived: [
      ...hugo,
      ['objet', 'Mon devis « optique »'],
      ['description', 'Où en est-il ?\r\nMerci.'],
      ['type', 'DEVIS'],
      ['files[0]', 'photo été.jpg, 8000000'],
      ['files[1]', 'facture.pdf, 2000'],
      ['files[2]', 'lettre.png, 3000'],
    ],
  },
  {
    kind: 'a quote, its type chosen last,',
    address: 'envoyer-un-devis',
    fill: async (page) => {
      await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
      await attach(page, invoice);
      await page.getByLabel('Type de devis').selectOption('Orthodontie');
      // Choosing the type changes the address. The person and the file were chosen before that,
      // and both still have to be there when the form is sent.
      await expect(page).toHaveURL(/envoyer-un-devis\/ORTHODONTIE$/);
      await send(page);
      await expect(page.getByText('auprès de Santéclair')).toBeVisible();
    },
    path: 'demandeDevis',
    arrived: [
      ['type', 'ORTHODONTIE'],
      ['description', ''],
      ...hugo,
      ['files[0]', 'facture.pdf, 2000'],
    ],
  },
  {
    kind: 'an expatriate’s quote',
    login: 'emma.wilson@exemple.com',
    address: 'envoyer-un-devis/optique',
    fill: async (page) => {
      await page.getByLabel('Personne concernée').selectOption('EMMA WILSON');
      // The person is chosen, but a quote also needs a document. Apart from the missing file the
      // form is complete, so the focus can only be led to that field.
      await sendTooEarly(page);
      await attach(page, letter);
      await send(page);
    },
    path: 'qb/demandeDevis',
    arrived: [
      ['type', 'OPTIQUE'],
      ['description', ''],
      ['prenom', 'EMMA'],
      ['nom', 'WILSON'],
      ['quality', 'T'],
      ['userId', '2790499132015'],
      ['files[0]', 'lettre.png, 3000'],
    ],
  },
  {
    kind: 'an invoice, which was missing at first,',
    address: 'transmettre-un-justificatif',
    fill: async (page) => {
      // Written first, so that it has to outlast the fields which the choices below bring in.
      await page.getByLabel('Votre message').fill('Ses nouvelles lunettes');
      await page.getByLabel('Type de justificatif').selectOption('Facture');
      // Each choice names the next field, so the order is fixed: `Facture` leads to `Précisez :
      // Facture`, and `Optique` to `Précisez : Optique`. The three arrive as `categoryA` to
      // `categoryC`, and the first one also as `type`.
      await page.getByLabel('Précisez : Facture').selectOption('Optique');
      await page.getByLabel('Précisez : Optique').selectOption('Lunettes');
      await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
      await sendTooEarly(page);
      await attach(page, invoice);
      await send(page);
    },
    path: 'justificatif',
    arrived: [
      ['type', 'FACTURE'],
      ['categoryA', 'FACTURE'],
      ['description', 'Ses nouvelles lunettes'],
      ['categoryB', 'OPTIQUE'],
      ['categoryC', 'LUNETTES'],
      ...hugo,
      ['files[0]', 'facture.pdf, 2000'],
    ],
  },
  {
    kind: 'the end of a child’s cover, chosen after another change,',
    address: 'modifier-mon-contrat-ou-mes-beneficiaires',
    fill: async (page) => {
      await page.getByLabel('Votre message').fill('Notre fille est née en mai.');
      // Attached before any type is chosen. It must survive both changes of type below, as
      // `files[0]` shows.
      await attach(page, letter);
      await page.getByLabel('Type').selectOption("Ajout d'un enfant");
      await expect(page.getByLabel('Votre message')).toHaveValue('Notre fille est née en mai.');
      await page.getByLabel('Type').selectOption("Radiation d'un bénéficiaire");
      await page.getByLabel('Objet de la demande').fill('Hugo');
      await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
      // `fill` replaces the earlier text, so nothing of the first message may arrive.
      await page.getByLabel('Votre message').fill('Il a sa propre mutuelle.');
      await send(page);
    },
    path: 'modifierBeneficiaires',
    arrived: [
      ...hugo,
      ['typeDemande', 'RADIATION_BENEFICIAIRE'],
      ['objet', 'Hugo'],
      ['description', 'Il a sa propre mutuelle.'],
      ['files[0]', 'lettre.png, 3000'],
    ],
  },
  {
    kind: 'the end of the teletransmission of whom the address names',
    address: ';slug=modifier-mon-contrat-ou-mes-beneficiaires;teletransmission=0;firstname=HUGO',
    // Neither type nor person is chosen by hand: both come from the address, where
    // `teletransmission=0` ends as `activerTeletransmission: false` and `firstname` picks the
    // person. No document is needed to switch it off.
    fill: async (page) => {
      await page.getByLabel('Votre message').fill('Il est couvert par ailleurs.');
      await send(page);
    },
    path: 'activer/teletransmission',
    arrived: [
      [
        'activerTeletransmission',
        {
          data: {
            ...Object.fromEntries(hugo),
            description: 'Il est couvert par ailleurs.',
            object: '',
          },
          activerTeletransmission: false,
        },
      ],
    ],
  },
  {
    kind: 'the teletransmission of whom the address names',
    address: 'modifier-mon-contrat-ou-mes-beneficiaires/1/HUGO',
    fill: async (page) => {
      // Checked before anything is touched, so the person can only have come from the last segment
      // of the address.
      await expect(chosenPerson(page)).toHaveText('HUGO MARTIN');
      await page.getByLabel('Votre message').fill('Il est couvert à nouveau.');
      // What stays on the screen keeps its answer, whichever kinds are passed on the way.
      await page.getByLabel('Type').selectOption('Désactiver la télétransmission');
      await page.getByLabel('Type').selectOption('Activer la télétransmission');
      await page.getByLabel('Objet de la demande').fill('Sa carte');
      // Switching the teletransmission on asks for a document, whereas switching it off in the row
      // above went through without one.
      await sendTooEarly(page);
      await attach(page, letter);
      await send(page);
    },
    path: 'activer/teletransmission',
    arrived: [
      [
        'activerTeletransmission',
        {
          data: {
            ...Object.fromEntries(hugo),
            description: 'Il est couvert à nouveau.',
            object: 'Sa carte',
          },
          activerTeletransmission: true,
        },
      ],
      ['files', 'lettre.png, 3000'],
    ],
  },
  {
    kind: 'an expatriate’s new bank account',
    login: 'emma.wilson@exemple.com',
    address: 'modifier-mon-contrat-ou-mes-beneficiaires/MODIFICATION_IBAN',
    fill: async (page) => {
      // A document that another change had asked for stays behind.
      await page.getByLabel('Type').selectOption('Modifier mon affiliation');
      // `arrived` lists no file part for this row, so a file that slipped through with the bank
      // details would fail the comparison.
      await attach(page, letter);
      await page.getByLabel('Type').selectOption('Modifier mes coordonnées bancaires');
      await page.getByLabel('Pays').selectOption('Allemagne');
      // The comma does not arrive: the expected part is `Unter den Linden 1 Berlin`.
      await page.getByLabel('Domiciliation bancaire').fill('Unter den Linden 1, Berlin');
      // Typed in small letters and in groups, the number arrives as one run of capitals,
      // `DE89370400440532013000`. The BIC below likewise gains capitals and loses its trailing
      // space.
      await page.getByLabel('Compte ou IBAN').fill('de89 3704 0044 0532 0130 00');
      await page.getByLabel('BIC').fill('deutdeff ');
      // The label differs from the refund form's `EUR - Euro`; what arrives is the code `EUR`.
      await page.getByLabel('Monnaie').selectOption('€ - Euro');
      await send(page);
    },
    path: 'qb/modifierBeneficiaires',
    arrived: [
      ['prenom', 'EMMA'],
      ['nom', 'WILSON'],
      ['quality', ''],
      ['userId', '2790499132015'],
      ['typeDemande', 'MODIFICATION_IBAN'],
      ['objet', ''],
      ['description', ''],
      ['bankCountry', 'D'],
      ['institution', 'Unter den Linden 1 Berlin'],
      ['bankNumber', 'DE89370400440532013000'],
      ['bic', 'DEUTDEFF'],
      ['bankCurrency', 'EUR'],
    ],
  },
  {
    kind: 'an expatriate’s refund claim',
    login: 'diego.vidal@exemple.fr',
    address: 'demander-un-remboursement',
    fill: claimRefund,
    path: 'qb/demande/remboursement/cfe',
    arrived: [
      [
        'demande',
        {
          beneficiarySocialSecurityNumber: '1860299134052',
          beneficiaryLastName: 'VIDAL',
          beneficiaryFirstName: 'ALMA',
          reason: 'MALADIE',
          deed: 'deed.dentaire',
          careDeliveryCountryCode: 'E',
          currency: 'KWD',
          invoiceAmount: 12.5,
          commentary: null,
        },
      ],
      ['files', 'facture.pdf, 2000'],
      ['files', 'lettre.png, 3000'],
    ],
  },
  {
    kind: 'an expatriate’s certificate of cover',
    login: 'diego.vidal@exemple.fr',
    address: 'demander-une-attestation-de-couverture',
    fill: async (page) => {
      // An empty form must be answered with a message. As one request is recorded in the end, this
      // press cannot have sent anything.
      await send(page);
      await expect(page.getByText("Veuillez sélectionner un type d'attestation")).toBeVisible();
      for (const box of ['Responsabilité civile', 'Frais de santé', 'ALMA VIDAL', 'DIEGO VIDAL']) {
        await page.getByRole('checkbox', { name: box }).check();
      }
      // Unticking has to take the name out again: `prenoms` arrives with one name, not two.
      await page.getByRole('checkbox', { name: 'DIEGO VIDAL' }).uncheck();
      await page.getByLabel("Langue de l'attestation").selectOption('Anglais');
      await page.getByLabel('Lieu de la mission').fill('Séoul');
      await page.getByLabel('Date de départ').fill('03/05/2027');
      // 10 April lies before the departure on 3 May, so the press must stop at this field. With 10
      // June the order is right, and the dates arrive with the year first, as `2027/05/03` and
      // `2027/06/10`.
      await page.getByLabel('Date de retour').fill('10/04/2027');
      await send(page);
      await expect(page.getByLabel('Date de retour')).toBeFocused();
      await page.getByLabel('Date de retour').fill('10/06/2027');
      await send(page);
    },
    path: 'qb/demande/attestation/couverture',
    arrived: [
      [
        '',
        {
          prenoms: ['ALMA'],
          type: ['RESPONSABILITE_CIVILE', 'FRAIS_DE_SANTE'],
          langueAttestation: 'Anglais',
          lieuMission: 'Séoul',
          dateDepart: '2027/05/03',
          dateRetour: '2027/06/10',
          nomSociete: '',
        },
      ],
    ],
  },
  {
    kind: 'a termination, changed after its summary and confirmed again,',
    address: 'resilier-mon-contrat',
    fill: async (page) => {
      // In November a popup tells that this year's end is too near.
      await page.clock.install({ time: new Date('2027-03-15T12:00') });
      // Names match by substring unless `exact` is set, so without it this locator would find `Je
      // confirme ma demande` as well.
      const confirm = page.getByRole('button', { name: 'Je confirme', exact: true });
      const sendTermination = page.getByRole('button', { name: 'Je confirme ma demande' });
      await confirm.click();
      await page.getByLabel('Mon contrat Prévoyance').check();
      const motif = page.getByLabel('Pour le motif suivant');
      const day = page.getByLabel('Date de résiliation');
      // Only a contract for care can end in the course of a year.
      await expect(motif.locator('option')).toHaveText(['', /fin d'année/, 'Autre motif']);
      await motif.selectOption('Autre motif');
      await attach(page, letter);
      // Index 1 is the end of the year, since the blank option checked above has index 0. It is
      // chosen by position because its label is only known by a pattern.
      await motif.selectOption({ index: 1 });
      // The file field goes out of sight with this motive, but the letter must not be lost: its
      // `Retirer` button has to be back once the other motive is chosen again.
      await expect(page.locator('quorvane-files')).toBeHidden();
      await expect(day).toHaveValue('31/12/2027');
      await motif.selectOption('Autre motif');
      await expect(page.getByRole('button', { name: 'Retirer' })).toBeVisible();
      // A day before the page's today, so confirming must lead back to the date instead of on to
      // the summary.
      await day.fill('31/12/2026');
      await page.getByLabel('Merci de justifier').fill('Je déménage');
      await confirm.click();
      await expect(day).toBeFocused();
      await day.fill('31/12/2099');
      await confirm.click();
      // `definition` is the role of a `dd` element, so this reads the summary and not the date
      // field, which holds the same text.
      await expect(page.getByRole('definition').filter({ hasText: '31/12/2099' })).toBeVisible();
      await expect(page.getByText('1 document(s)')).toBeVisible();
      // Pressed before the consent is ticked: nothing may be sent, and the focus has to go to the
      // box.
      await sendTermination.click();
      const consent = page.getByLabel('J’ai bien pris connaissance');
      await expect(consent).toBeFocused();
      await consent.check();

      await page.getByRole('button', { name: 'Modifier ma demande' }).click();
      await page.getByLabel('Merci de justifier').fill('Je pars à l’étranger');
      // Goes to the summary by its heading, past the `Je confirme` button. The changed step is
      // unconfirmed at that point, so the press that follows must bring a message and no request.
      await page.getByText('Récapitulatif').click();
      await sendTermination.click();
      await expect(page.getByText('Veuillez valider les précédentes étapes.')).toBeVisible();
      await page.getByRole('button', { name: 'OK', exact: true }).click();
      // The consent is not ticked a second time, so the tick from before the change still has to
      // count.
      await confirm.click();
      await sendTermination.click();
    },
    path: 'insured/contract/termination',
    arrived: [
      [
        'terminationForm',
        {
          contractType: 'PENSION_CONTRACT',
          terminationMotif: 'OTHER',
          terminationWishedDate: '2099-12-31',
          comment: 'Je pars à l’étranger',
        },
      ],
      ['files', 'lettre.png, 3000'],
    ],
  },
];

/**
 * Turns a recorded part into the pair that the rows use: `1234567890123facture.pdf` of 2000 bytes
 * becomes `facture.pdf, 2000`. The `??` lets an empty text stand as `''`, as in `['description',
 * '']`, where `||` would pass on to `json`.
 */
const readPart = ({ part, text, json, file }: SentPart) => [
  part,
  file ? `${file.name.replace(/^\d{13}/, '')}, ${file.size}` : (text ?? json),
];

for (const { kind, login, address, fill, path, arrived } of requests) {
  test(`${kind} arrives as it was typed`, async ({ page, control }) => {
    // An address that begins with `;` holds parameters of `mes-demandes` itself, so the slash
    // between them has to go: `mes-demandes/;slug=` becomes `mes-demandes;slug=`.
    await openSignedIn(
      page,
      login ?? 'claire.martin@exemple.fr',
      `/mon-espace/mes-demandes/${address}`.replace('/;', ';'),
    );
    // Waits until the form is drawn. Otherwise `dropZoneShown` could count no file field yet and
    // let the accessibility check run during the fade.
    await page.locator('h2').first().waitFor();
    await dropZoneShown(page);
    await checkAccessibility(page);
    await fill(page);
    // The sent screen comes first, because a request still under way might be missing from the
    // recorded list.
    await expect(page.locator('quorvane-form-sent')).toBeFocused();
    const received = (await control('requests')) as { path: string; parts: SentPart[] }[];
    expect(received.map((request) => request.path)).toEqual([path]);
    expect(received[0].parts.map(readPart)).toEqual(arrived);
  });
}

test('a form stays until it is sent, over a lost connection too, and makes room for the next', async ({
  page,
  control,
  consoleWatch,
}) => {
  // What only another form has to know stands in nobody's way.
  consoleWatch.expect(/status of 500/);
  // Prepared for nine calls, so that asking again does not quietly turn the failure into a
  // success.
  await control('answers', { path: '/backoffice/api/hierarchy', status: 500, body: {}, times: 9 });
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-demandes');
  await checkAccessibility(page);
  await page.getByRole('link', { name: 'Envoyer un devis' }).click();
  await expect(page.getByRole('heading', { name: 'Envoyer un devis' })).toBeFocused();
  await page.getByLabel('Type de devis').selectOption('Optique');
  await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
  await attach(page, photo);
  const question = page.waitForEvent('dialog');
  // Not awaited here, because the click cannot finish while the dialog is open. The dialog is
  // dismissed first, and only then is the click awaited.
  const leaving = page.getByRole('link', { name: 'Retour à la liste' }).click();
  await (await question).dismiss();
  await leaving;
  await expect(page).toHaveURL(/envoyer-un-devis\/OPTIQUE$/);

  // Covers both network errors provoked below, one for being offline and one for the cut
  // connection, along with the page's own message about a failed save.
  consoleWatch.expect(/ERR_INTERNET_DISCONNECTED|ERR_CONNECTION_RESET|erreur saveRequest/);
  // Closes the dialog again, so that the next press reaches the form.
  const sendInVain = async (words: string) => {
    await send(page);
    await expect(page.getByRole('alertdialog')).toContainText(words);
    await page.getByRole('button', { name: 'OK', exact: true }).click();
  };
  await page.context().setOffline(true);
  await sendInVain('Veuillez réessayer.');
  await page.context().setOffline(false);
  // Cut off during the call, the page cannot know whether the request arrived, so its words differ
  // from those for being offline. `times: 1` lets the later send through.
  await page.route(/demandeDevis$/, (call) => call.abort('connectionreset'), { times: 1 });
  await sendInVain('Nous ne savons pas si votre demande nous est parvenue');
  await expect(page.locator('quorvane-form-sent')).toHaveCount(0);
  await expect(chosenPerson(page)).toHaveText('HUGO MARTIN');

  // Back while it is on its way asks nothing, and leads nowhere.
  page.on('dialog', (dialog) => void dialog.accept());
  // Holds the answer back, which leaves time to see the form busy and to go back before it comes.
  await control('answers', { path: '/backoffice/api/mesEchanges', delay: 1000 });
  await send(page);
  await expect(page.locator('form[aria-busy]')).toBeVisible();
  await page.evaluate(() => history.back());
  await expect(page.locator('quorvane-form-sent')).toBeVisible();
  const received = (await control('requests')) as { parts: SentPart[] }[];
  // Neither failed attempt may have been recorded, and the one that succeeded still carries the
  // whole photo.
  expect(received).toHaveLength(1);
  expect(received[0].parts.at(-1)!.file!.size).toBe(8_000_000);

  // Relies on the address still naming `OPTIQUE` after the step back. The type then comes from the
  // new address, while the person must be empty again.
  await page.goto(page.url().replace('OPTIQUE', 'ORTHODONTIE'));
  await expect(page.getByLabel('Type de devis')).toHaveValue('ORTHODONTIE');
  await expect(chosenPerson(page)).toHaveText('');
});

test('changes that the HR department handles cannot be asked for, though this was not known at first', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 503/);
  const path = '/backoffice/api/hierarchy/parametrages';
  await control('answers', { path, status: 503 });
  // The wait begins before the sign-in, as the call may already be made while the page loads.
  const failed = page.waitForResponse((answer) => answer.url().endsWith(path));
  await openSignedIn(page, 'louis.garnier@exemple.fr', '/mon-espace/mes-demandes');
  // The failed answer has to be complete before the link is pressed, so that the page really
  // starts without knowing about the HR department.
  await (await failed).finished();
  await page.getByRole('link', { name: 'Modifier mon contrat' }).click();
  await expect(page.getByRole('main')).toContainText('rapprocher de votre service RH');
  // An absence is true at once on a page not yet drawn, which is why the text is awaited first.
  await expect(page.getByLabel('Type')).toHaveCount(0);
});

test('a hospital cover is corrected after a refusal, and confirmed for the same child', async ({
  page,
  control,
}) => {
  const today = new Date().toLocaleDateString('fr-FR');
  await openSignedIn(
    page,
    'claire.martin@exemple.fr',
    '/mon-espace/mes-demandes/demander-une-prise-en-charge',
  );
  await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
  const day = page.getByLabel('Date d’entrée prévue');
  // Two faults are met in turn: the past day is stopped in the form, while the unknown
  // establishment number is only refused by the back office.
  await day.fill('01/01/2020');
  await page.getByRole('textbox', { name: 'N° FINESS' }).fill('123');
  await page.getByLabel("Type d'hospitalisation").selectOption('Hospitalisation chirurgicale');
  await send(page);
  await expect(day).toBeFocused();
  await day.fill(today);
  await send(page);
  await expect(page.getByText('Cet établissement est inconnu')).toBeVisible();

  await page.getByRole('switch', { name: 'Je ne connais pas le numéro FINESS' }).check();
  await page.getByLabel('Localité').fill('Lyon ');
  await page.getByLabel('Localité').press('Enter');
  await page.getByRole('button', { name: 'HOPITAL DU QUAI' }).click();
  await expect(page.locator('.notice', { hasText: 'HOPITAL DU QUAI' })).toBeFocused();
  await checkAccessibility(page);
  // The second `information` request. Its success opens the confirmation, where the person can no
  // longer be changed.
  await send(page);

  const fax = page.getByLabel('Fax');
  await fax.fill('+32 2 555 12 12');
  await expect(page.getByLabel('Personne concernée')).toBeDisabled();
  await send(page);
  await expect(fax).toHaveAccessibleDescription(/pas au bon format/);
  await fax.fill('');
  // Typed key by key, as the number is formatted. Eleven digits are one too many; Backspace drops
  // the last, and the remaining ten arrive as `04 78 00 00 01`.
  await fax.pressSequentially('04780000012');
  await expect(fax).toHaveAccessibleDescription(/pas au bon format/);
  await fax.press('Backspace');
  await checkAccessibility(page);
  await send(page);
  await expect(page.locator('quorvane-form-sent')).toBeFocused();
  const received = (await control('requests')) as { path: string; parts: SentPart[] }[];
  // Five presses, three requests: the past day and the badly formed fax number sent nothing.
  expect(received.map(({ path }) => path)).toEqual([
    'priseEnCharge/information',
    'priseEnCharge/information',
    'priseEnCharge/confirmation',
  ]);
  expect(received[2].parts.map(readPart)).toEqual([
    ...hugo,
    ['isIsante', 'N'],
    ['type', 'HOSPITALIERE'],
    ['numeroEntree', ''],
    ['dateEntree', today],
    ['etablissementHospitalier', '690000245'],
    ['typeHospitalisation', 'CHIRURGIE'],
    ['numeroFax', '04 78 00 00 01'],
  ]);
});

test('a claim is confirmed when only its acknowledgment failed, and stands when it was not registered', async ({
  page,
  control,
  consoleWatch,
}) => {
  const claims = '/backoffice/api/mesEchanges/qb/demande/remboursement/cfe';
  // Both failures share the status 400, so `typeErreur` alone decides the outcome. Each holds for
  // one call, and the next one has to be prepared again.
  const failWith = (typeErreur: string) =>
    control('answers', { path: claims, status: 400, body: { typeErreur }, times: 1 });
  consoleWatch.expect(/400|erreur saveRequest/);
  await openSignedIn(
    page,
    'diego.vidal@exemple.fr',
    '/mon-espace/mes-demandes/demander-un-remboursement',
  );

  await failWith('MANAGEMENT_MAIL_ERROR');
  await claimRefund(page);
  await expect(page.getByText("votre demande n'a pu aboutir")).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  // The claim was not registered, so the form must keep its answers; the next send presses the
  // button without filling in anything again.
  await expect(page.getByLabel('Montant')).toHaveValue('12,50');

  // Here the claim itself is registered and only the mail failed, so the sent screen must follow
  // the message although the answer was a 400.
  await failWith('INSURED_MAIL_ERROR');
  await send(page);
  await expect(page.getByText("le mail d'accusé de réception n'a pu être envoyé")).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.locator('quorvane-form-sent')).toBeVisible();
});
