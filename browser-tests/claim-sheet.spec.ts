/*
 * Signs an HR manager in at the sheet of a claim, follows it to the form that sends documents, and
 * checks what the server receives. A claim is picked from the back office's data by a property,
 * and its record travels inside the address, so a test needs no list to click through. Answers
 * that fail are arranged through control before the press that asks for them, and the console
 * messages they cause are announced to consoleWatch first.
 */
import { type Claim, claimRecord, claims } from '../back-office/drh/claims/claims.ts';
import { toBase64Json } from '../src/app/core/reference/base64-json.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const hr = 'sophie.leroy@exemple.fr';
const sheet = '/mon-espace-drh/prevoyance/fiche-sinistre';
/**
 * The exclamation mark only quiets the type checker: if no claim matches, claimRecord is handed
 * undefined.
 */
const find = (matches: (claim: Claim) => boolean) => claimRecord(claims.now.find(matches)!);
/**
 * Base64 text may hold a slash, which would split the path; encoding keeps the record in one
 * segment.
 */
const addressOf = (record: object, page = sheet) =>
  `${page}/${encodeURIComponent(toBase64Json(record))}`;

const pdf = (name: string) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF') });

test(
  'an HR manager sends the documents that a claim waits for',
  { tag: ['@phone'] },
  async ({ page, control, consoleWatch }) => {
    consoleWatch.expect(/status of 500/);
    const record = find(({ documents }) => documents.some((name) => name.includes('A m c')));
    await openSignedIn(page, hr, addressOf(record));
    // Number drops leading zeros, so '0012' would be looked for as 12, while the request further
    // down must carry the number as the record has it.
    const number = Number(record.numSinistre);
    await expect(page.getByRole('heading', { level: 1 })).toContainText(`N° ${number}`);
    await expect(page.getByText('769.5 €')).toBeVisible();
    await expect(page.getByText(/indemnité journalière SS\s*42.74 €/)).toBeVisible();
    await checkAccessibility(page);

    await page.getByRole('link', { name: 'Transmettre une pièce justificative' }).click();
    await expect(page.getByText('uniquement par lettre recommandée')).toBeVisible();
    await checkAccessibility(page);
    const send = page.getByRole('button', { name: 'Valider' });
    await send.click();
    await expect(page.getByText('Champ obligatoire')).toHaveCount(3);
    await page.getByLabel('Votre e-mail').fill('sophie.leroy@exemple.fr');
    await page.getByLabel('Votre message').fill('Voici les pièces.');
    const chooser = page.locator('input[type=file]');
    await chooser.setInputFiles(pdf('avis.pdf'));
    // Playwright replaces the input's own selection here, so both files arrive only if the form
    // keeps those chosen before.
    await chooser.setInputFiles(pdf('bulletin.pdf'));
    // Only the first sending meets this failure: the second press must succeed with the fields and
    // files still in place.
    await control('answers', { path: '/backoffice/api/mesEchanges', status: 500 });
    await send.click();
    // A press would make the next one in the same place its second.
    await page.getByRole('button', { name: /^ok$/i }).press('Enter');
    await send.click();
    await expect(page.getByText('Votre demande a bien été prise en compte')).toBeVisible();

    const file = (name: string) => expect.objectContaining({ name });
    // Arrays are compared in order and in full, so a part that is added, missing or moved fails.
    // One entry is expected although the form was sent twice.
    expect(await control('requests')).toEqual([
      {
        path: 'demandeSinistre',
        parts: [
          { part: 'emailDestinataire', text: 'sophie.leroy@exemple.fr' },
          { part: 'firme', text: record.nomFirme },
          { part: 'idFirme', text: record.idFirme },
          { part: 'dateSinistre', text: record.dateSinistre },
          { part: 'numeroSinistre', text: record.numSinistre },
          { part: 'matricule', text: record.inseeAssure },
          { part: 'numeroInseeBeneficiaire', text: record.inseeAssure },
          { part: 'description', text: 'Voici les pièces.' },
          { part: 'prenom', text: record.prenomAssure },
          { part: 'nom', text: record.nomAssure },
          { part: 'pieces', text: 'A m c Attestation médicale confidentielle.' },
          { part: 'codeSociete', text: '01' },
          { part: 'dateNaissance', text: expect.stringMatching(/^\d\d\/\d\d\/\d{4}$/) },
          { part: 'files[0]', file: file('avis.pdf') },
          { part: 'files[1]', file: file('bulletin.pdf') },
        ],
      },
    ]);
  },
);

test('neither another language that fails nor the way back takes a file from the form', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 404/);
  const waiting = find(({ documents }) => documents.length > 0);
  await openSignedIn(page, hr, addressOf(waiting, `${sheet}/joindre-justificatif`));
  await page.locator('input[type=file]').setInputFiles(pdf('avis.pdf'));
  // Set after the page has loaded, so that the failure meets the request made for the new language
  // and not the first one.
  await control('answers', { path: '/zeph/detail-dossier-sinistre', status: 404 });
  await page.getByLabel('Langue').first().selectOption('en');
  const back = page.getByRole('link', { name: 'Back to the claim sheet' });
  await expect(back).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('avis.pdf')).toBeVisible();

  const question = page.waitForEvent('dialog');
  // Not awaited yet: the click cannot finish while the question is open, so awaiting it before the
  // dismissal would block the test.
  const left = back.click();
  await (await question).dismiss();
  await left;
  await expect(page.getByText('avis.pdf')).toBeVisible();
});

test('nothing more can be sent for a claim that is closed', async ({ page }) => {
  // The claim must still lack documents, or the absence of the link would say nothing about its
  // being closed.
  const closed = find(({ state, documents }) => state === 'CLOS' && documents.length > 0);
  await openSignedIn(page, hr, addressOf(closed));
  await expect(page.getByText('Pièces manquantes')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Transmettre' })).toHaveCount(0);
});

test('an address without a claim leads to the list', async ({ page }) => {
  await openSignedIn(page, hr, `${sheet}/bm90aGluZw==`);
  // The end of the pattern matters, since the address of a sheet contains /prevoyance too.
  await expect(page).toHaveURL(/\/prevoyance$/);
});
