/*
 * The last step of an enrolment is tried here, for the employee who signs it and for the HR
 * manager who invites the employee to. All tests use one enrolment, whose data are reset before
 * each. The person confirms having checked the data, which, with the documents that are asked for,
 * frees the button to go on. Meanwhile `control` changes the record or an answer behind the page's
 * back, to see that nothing outdated is signed and nothing is sent twice.
 */
import type { MembershipRecord } from '../src/app/records/enrolment/membership-record.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { loseAnswer } from './support/lose-answer.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const login = '1780313055142';
/**
 * Also the start of longer routes, such as
 * `/backoffice/api/membership/1780313055142/products/prices`.
 */
const record = `/backoffice/api/membership/${login}`;
const verified = { name: "J'ai vérifié" };
const sign = { name: 'Je valide mon adhésion' };

// With both tags it runs in all four projects of the configuration: each brand, on a desk and on a
// phone.
test(
  'an employee checks the enrolment, hands in the documents and goes on to sign',
  { tag: ['@brands', '@phone'] },
  async ({ page, control, ports, consoleWatch }) => {
    await openSignedIn(page, login, '/espace-adhesion/etape/validation');
    await expect(page.getByText('Formule Confort')).toBeVisible();
    await expect(page.getByText('01 - CPAM DE PARIS').first()).toBeVisible();
    await expect(page.getByText('Moi-même, OLIVIER PETIT')).toHaveCount(2);
    await checkAccessibility(page);

    await page.getByRole('button', verified).click();
    await expect(page.getByRole('button', sign)).toBeDisabled();
    const choosers = page.locator('quorvane-attachment-view input[type=file]');
    // Offers two files at once with the same content and type, so that only the name `notes.txt`
    // tells the wrong one. The page shows an accepted file with digits after its name: for
    // `carte`, something like `carte1.pdf`.
    const handIn = async (index: number, name: string) => {
      const file = { name: `${name}.pdf`, mimeType: 'application/pdf', buffer: pdf };
      await choosers.nth(index).setInputFiles([{ ...file, name: 'notes.txt' }, file]);
      await expect(page.getByText(new RegExp(`${name}\\d+.pdf`))).toBeVisible();
    };
    await handIn(0, 'carte');
    await handIn(0, 'livret');
    // The second press comes when the first may already have removed the row, and must not hit
    // `livret`, which is looked for below.
    await page.getByRole('button', { name: 'Retirer carte' }).dblclick({ delay: 50 });
    await handIn(1, 'certificat');
    await expect(page.getByText(/livret\d+.pdf/)).toBeVisible();
    await expect(page.getByText(/notes/)).toHaveCount(0);
    const remove = page.getByRole('button', { name: 'Retirer certificat' });
    await remove.click();
    // The button depends on the documents that are there now: taking one away locks it again.
    await expect(page.getByRole('button', sign)).toBeDisabled();
    await handIn(1, 'certificat');
    consoleWatch.expect(/ERR_FAILED/);
    // The answer to the removal gets lost. The page reports it, and after OK must show what is
    // true: the file is gone.
    await loseAnswer(page, /\/files\//, ports.backOffice);
    await remove.click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await expect(remove).toHaveCount(0);
    await expect(page.getByRole('button', sign)).toBeDisabled();
    await handIn(1, 'certificat');
    await checkAccessibility(page);

    // The channel cannot be stored at first: nothing is signed, and nothing is lost.
    consoleWatch.expect(/status of 400/);
    const channel = `/backoffice/api/membership/signatureCodeSendingMode/${login}`;
    await page.getByRole('button', sign).dblclick();
    await page.getByLabel('SMS').check();
    // Set once the dialog is open, so that it is the confirmation that fails.
    await control('answers', { path: channel, status: 400 });
    await page.getByRole('button', { name: 'Confirmer' }).click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await page.getByRole('button', sign).click();
    await page.getByRole('button', { name: 'Confirmer' }).click();
    await expect(page).toHaveURL(/\/espace-adhesion\/yousign$/);
  },
);

test('what has changed since it was checked is not signed', async ({ page, control }) => {
  // Without a body `control` reads: this is the enrolment as the page will first get it.
  const body = (await control(`enrolments/${login}`)) as MembershipRecord;
  // An empty list of document kinds means that there is nothing to hand in, so the check alone
  // frees the button.
  const codes = { path: '/backoffice/api/membership/piecesjustificatif', status: 200, body: [] };
  await control('answers', { ...codes, times: 2 });
  await openSignedIn(page, login, '/espace-adhesion/etape/validation');
  await page.getByRole('button', verified).click();
  await expect(page.getByText("Vous n'avez aucune pièce justificative à fournir")).toBeVisible();

  // The account holder changes after the check. The page has to read the record again before
  // signing to notice, then show the new name and ask for another check.
  body.beneficiaires[0].banque!.titulaire = 'SOPHIE PETIT';
  await control('answers', { path: record, status: 200, body });
  await page.getByRole('button', sign).click();
  await page.getByRole('button', { name: 'Confirmer' }).click();
  await expect(page.getByText('À vérifier à nouveau')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.locator('quorvane-bank-block')).toContainText('SOPHIE PETIT');
  await expect(page.getByRole('button', sign)).toBeHidden();
});

test('a product that is no longer offered is chosen again', async ({ page, control }) => {
  // No product has a price in this answer, so the chosen one counts as no longer offered.
  await control('answers', { path: `${record}/products/prices`, status: 200, body: {} });
  await openSignedIn(page, login, '/espace-adhesion/etape/validation');
  await page.getByRole('button', { name: "Retourner à l'étape 1" }).click();
  await expect(page).toHaveURL(/ma-mutuelle$/);
});

test('an HR manager checks, and invites the employee to go on', async ({
  page,
  control,
  consoleWatch,
}) => {
  const address = `/mon-espace-drh/adhesion/${login}/validation`;
  await openSignedIn(page, 'sophie.leroy@exemple.fr', address);
  const invite = page.getByRole('button', { name: 'Demander au salarié de finaliser' });
  await expect(invite).toBeDisabled();
  await page.getByRole('button', verified).click();
  // Another tab has changed somebody of the family meanwhile.
  await control(`enrolments/${login}`, { state: 2 });
  await invite.click();
  await expect(page.getByText('rouvert ou modifié')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  // This button is written with a typographic apostrophe, so `verified` would not find it.
  await expect(page.getByRole('button', { name: 'J’ai vérifié' }).first()).toBeVisible();
  // The enrolment is ready again, but coming back to the page does not bring back the earlier
  // check: it has to be confirmed once more.
  await control(`enrolments/${login}`, { state: 4 });
  await page.goBack();
  await page.getByRole('button', verified).click();
  consoleWatch.expect(/status of 500/);
  await control('answers', { path: '/backoffice/api/drh/send-mail', status: 500 });
  await invite.click();
  await page.getByRole('button', { name: /^ok$/i }).click();
  await invite.dblclick();
  await expect(page.getByRole('link', { name: 'Nouvelle adhésion' })).toBeVisible();
  await checkAccessibility(page);
  // One mail in spite of three presses: the first was answered with an error, and the double click
  // counts once.
  expect(await control('mails?to=olivier.petit@exemple.fr')).toHaveLength(1);
});

/**
 * Just the header by which a PDF is recognised. It may stand below the tests, as they run only
 * after the whole module has been read.
 */
const pdf = Buffer.from('%PDF-1.4');
