/*
 * Takes an enrolment through its signing step: signed, refused and taken up again, corrected,
 * changed in a second tab, given up, or turned down for a telephone number. Every test goes in
 * through openSignedIn, with a written session in place of the login page. Clicks on the signing
 * service go through the iframe, while addresses and headings are read from the page around it.
 * Where control prepares an answer, it does so before the step that causes the call.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

const elsa = '2880259350112';
/** With a partner and two children. */
const olivier = '1780313055142';

test('an enrolment is signed in the service’s frame, after a change of mind', async ({ page }) => {
  const signature = page.frameLocator('iframe');
  await openSignedIn(page, elsa, '/espace-adhesion/yousign');
  await signature.getByRole('link', { name: 'Refuser' }).click();

  await expect(page).toHaveURL(/\/espace-adhesion\/cancel$/);
  await expect(page.getByRole('heading', { level: 1 })).toContainText("n'est pas effective");
  await checkAccessibility(page);
  // Not to the page that has led on from there.
  await page.goBack();
  await expect(page).toHaveURL(/\/espace-adhesion\/yousign$/);
  await page.goForward();
  await page.getByRole('link', { name: 'Finaliser la signature' }).click();
  await signature.getByRole('link', { name: 'Signer' }).click();

  await expect(page).toHaveURL(/\/espace-adhesion\/success$/);
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Bienvenue chez Quorvane');
  await checkAccessibility(page);
});

test('whoever is led back inside the frame goes on in the whole window', async ({ page }) => {
  const press = async (name: string) => {
    const link = page.frameLocator('iframe').getByRole('link', { name });
    // Without its target the link loads the next page inside the frame. The address checked after
    // each press is that of the whole window, so it changes to /cancel or /success only if the
    // page in the frame moves the window on.
    await link.evaluate((element) => element.removeAttribute('target'));
    await link.click();
  };
  await openSignedIn(page, elsa, '/espace-adhesion/yousign');
  await press('Refuser');
  await expect(page).toHaveURL(/\/espace-adhesion\/cancel$/);
  await page.getByRole('link', { name: 'Finaliser la signature' }).click();
  await press('Signer');
  await expect(page).toHaveURL(/\/espace-adhesion\/success$/);
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Bienvenue chez Quorvane');
});

test('a correction ends what was opened for signing, and Back does not reach it', async ({
  page,
}) => {
  await openSignedIn(page, elsa, '/espace-adhesion/yousign');
  await expect(page.locator('iframe')).toBeVisible();
  await page.getByRole('link', { name: 'Retour' }).click();
  // Exact, because a label otherwise matches by any part of it, whatever the case: "Nom *" would
  // fit "Prénom *" too.
  await page.getByLabel('Nom *', { exact: true }).fill('LAMBERT-ROY');
  await page.getByRole('button', { name: 'Je poursuis' }).click();
  await expect(page).toHaveURL(/mes-beneficiaires$/);
  await page.goBack();
  await expect(page).toHaveURL(/mon-identite$/);
  // The entry before mon-identite is the signature page, which the correction has made void. Going
  // back to it has to end at mes-beneficiaires, the step still to be done, with a notice.
  await page.goBack();
  await expect(page.getByText('Cette étape reste à terminer')).toBeVisible();
  await expect(page).toHaveURL(/mes-beneficiaires$/);
});

test('the signature page gives way once another tab has changed what it shows, and not before', async ({
  page,
  context,
  control,
}) => {
  await openSignedIn(page, olivier, '/espace-adhesion/yousign');
  await expect(page.locator('iframe')).toBeVisible();
  // A tab of the same context shares localStorage, so it is signed in without a session being
  // written for it.
  const otherTab = await context.newPage();
  await otherTab.goto(`${employeeSpace}/#/espace-adhesion/etape/ma-mutuelle`);
  await expect(otherTab.getByText('€/mois').first()).toBeVisible();
  await otherTab.goto(`${employeeSpace}/#/espace-adhesion/etape/mon-identite`);
  await otherTab.getByLabel('Nom *', { exact: true }).fill('PETIT-ROY');
  // Typing alone saves nothing, so the frame has to be there still; it goes once the press below
  // saves.
  await expect(page.locator('iframe')).toBeVisible();

  await control('answers', { path: `/backoffice/api/membership/${olivier}/insured`, delay: 1000 });
  await otherTab.getByRole('button', { name: 'Je poursuis' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page.getByText('rouvert ou modifié')).toBeVisible();
  await expect(otherTab).toHaveURL(/mes-beneficiaires$/);
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page).toHaveURL(/mes-beneficiaires$/);
  // Unlike Back in the test before, this way comes without that notice. The address is awaited
  // first, because a count of zero would also hold before the step has opened.
  await expect(page.getByText('Cette étape reste à terminer')).toHaveCount(0);
});

test('an enrolment can be given up for good', async ({ page, control, consoleWatch }) => {
  consoleWatch.expect(/status of 400/);
  await control('answers', { path: `/backoffice/api/membership/${elsa}/cancel`, status: 400 });
  await openSignedIn(page, elsa, '/espace-adhesion/cancel');
  const giveUp = page.getByRole('button', { name: "Annuler l'adhésion définitivement" });
  await giveUp.click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  // The refusal is for the first press only: once the popup is closed, the same button has to
  // work.
  await giveUp.click();
  await expect(page.getByRole('heading', { level: 1 })).toContainText("demander l'annulation");
  // A plain value is compared once, without retries, so the heading has to show first that the
  // call was answered.
  expect(await control(`enrolments/${elsa}`)).toMatchObject({ misc: { state: 0 } });
  await page.getByRole('main').getByRole('button', { name: 'Se déconnecter' }).click();
  await expect(page).toHaveURL(/\/login$/);
});

test('a refused telephone number leads to where it is corrected', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/400/);
  await control('answers', {
    path: `/backoffice/api/membership/${elsa}/register`,
    status: 400,
    body: { arguments: ['', 'Error 34 : Phone number invalid'] },
  });
  // Opening the signature page is enough to cause the register call: no press comes before the
  // message.
  await openSignedIn(page, elsa, '/espace-adhesion/yousign');
  await expect(page.getByText('Numéro de téléphone portable invalide')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page).toHaveURL(/\/etape\/mon-identite$/);
});
