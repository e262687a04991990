/*
 * Two or three tabs of one browser context are opened here, and each test checks what one does
 * when the session ends, runs out or passes to somebody else in another. Pages of a context share
 * their storage, so a sign-in in one is there for all. Most tests follow one path: sign in, type
 * something, open a second tab, end the session, wait for the notice in `sessionOver`, sign in
 * again and look at what is left. `control` prepares the back office's answers before the step
 * that asks for them. The last two tests use a single tab, and open pages of a company that is not
 * the open one.
 */
import type { Page } from '@playwright/test';
import { hrManagers } from '../back-office/drh/sample-people.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { changeCompany } from './support/change-company.ts';
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, hrSpace, test } from './support/test.ts';

const claire = 'claire.martin@exemple.fr';
/**
 * Part of the notice by which a tab shows that it has noticed the end of its session; `getByText`
 * also finds it inside a longer sentence.
 */
const sessionOver = 'Votre session a expiré';

/** Opens a page that hears nothing of other tabs, as one that sleeps or that Back has brought to life again. */
async function fallAsleep(page: Page): Promise<void> {
  // An init script runs before the page's own scripts at each navigation, so this listener comes
  // first and stops the event before the application's listeners on the window get it. It must be
  // set before the page is opened: a document that is already loaded would go on listening.
  await page.addInitScript(() =>
    addEventListener('storage', (event) => event.stopImmediatePropagation(), true),
  );
}

/** What the page sends to the back office with a session's token. */
function callsOf(page: Page): string[] {
  // The list comes back empty and fills up while the test goes on. Called just before the step in
  // question, it leaves out the requests before it. A request without an authorization header does
  // not count.
  const calls: string[] = [];
  page.on('request', (request) => {
    const { authorization = '' } = request.headers();
    if (/\/api\/|\/zeph\//.test(request.url()) && authorization) calls.push(request.url());
  });
  return calls;
}

// `other` has to be somebody of the same space, as the second tab signs in with that account and
// opens `address` there.
for (const { who, identifier, email, space, other, address } of [
  {
    who: 'a member',
    identifier: '12345',
    email: 'jean.petit@exemple.fr',
    space: employeeSpace,
    other: claire,
    address: '/mon-espace/mon-identite',
  },
  {
    who: 'an HR manager',
    identifier: '54321',
    email: 'julie.blanc@exemple.fr',
    space: hrSpace,
    other: 'marc.fontaine@exemple.fr',
    address: '/mon-espace-drh/profil',
  },
]) {
  test(`the first sign-in of ${who} takes over nobody who signs in meanwhile`, async ({
    page,
    context,
  }) => {
    // Before `steps.open`, as the script works from the next navigation on.
    await fallAsleep(page);
    const steps = new LoginSteps(page);
    await steps.open(space);
    await steps.username(identifier);
    await steps.password();
    const fields = page.locator('input[type=email]');
    await fields.first().fill(email);
    await fields.last().fill(email);

    // The first sign-in stops halfway, with only the new password left to send, while somebody
    // else signs in completely.
    const otherTab = await context.newPage();
    await openSignedIn(otherTab, other, address);
    await expect(otherTab.getByRole('main')).toBeVisible();
    const calls = callsOf(page);
    await steps.newPassword('Etoile-27');
    await expect(page.getByText(sessionOver)).toBeVisible();
    // Checked only after the notice has appeared. Earlier, the list would be empty simply because
    // nothing had happened yet.
    expect(calls).toEqual([]);
    // A reload makes the other tab take up the session from what is stored. Had the first page put
    // its own there, the name of the other person would be missing.
    await otherTab.reload();
    await expect(otherTab.getByText(other).first()).toBeVisible();
  });
}

for (const { when, goOn } of [
  {
    when: 'Back brings it to life again',
    // Browsers send `pageshow` with `persisted` set when a page returns from the back/forward
    // cache. Sending it by hand gives the page the same signal without depending on that cache.
    goOn: (page: Page) =>
      page.evaluate(() => dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }))),
  },
  {
    when: 'its form is sent',
    goOn: (page: Page) => page.getByRole('button', { name: 'Enregistrer' }).click(),
  },
]) {
  test(`a page of somebody who has left goes once ${when}`, async ({ page, context }) => {
    await fallAsleep(page);
    await openSignedIn(page, claire, '/mon-espace/edit-identite');
    await page.getByLabel('Nom de la voie').fill('Rue des Lilas');
    const otherTab = await context.newPage();
    await openSignedIn(otherTab, 'helene.faure@exemple.fr', '/mon-espace/mon-identite');
    await expect(otherTab.getByRole('main')).toBeVisible();

    const calls = callsOf(page);
    await goOn(page);
    await expect(page.getByText(sessionOver)).toBeVisible();
    // The form must have left the document, not just be covered: what the first person typed is
    // not to be found by the next.
    await expect(page.getByLabel('Nom de la voie')).toHaveCount(0);
    expect(calls).toEqual([]);
    await otherTab.reload();
    await expect(otherTab.getByRole('banner')).toContainText('FAURE');
  });
}

test('an HR manager signs in again in one tab, and goes on in all: same company, same form', async ({
  page,
  context,
  control,
  consoleWatch,
}) => {
  // The browser itself writes an error to the console for an answer of 401, and `consoleWatch`
  // would fail the test for it at the end.
  consoleWatch.expect(/status of 401/);
  const marc = 'marc.fontaine@exemple.fr';
  // Found by its accessible name, which stays the same, so that its text can be checked for the
  // company that is open in the given tab.
  const company = (tab: Page) => tab.getByRole('button', { name: "Changer d'entreprise" });
  await openSignedIn(page, marc, '/mon-espace-drh/pre-adhesion');
  const levels = page.locator('quorvane-hierarchy-select select');
  await levels.first().selectOption('ATELIER DU NORD');
  await levels.nth(1).selectOption('ATELIER LILLE');
  await page.getByLabel('Prénom').fill('Lou');

  const otherTab = await context.newPage();
  // No sign-in here: the second tab takes up the session of the first. Then it changes to another
  // company, while the first stays with Atelier du Nord.
  await otherTab.goto(`${hrSpace}/#/mon-espace-drh/tableau-de-bord`);
  await changeCompany(otherTab, "L'Horizon & Fils");
  await otherTab.goto(`${hrSpace}/#/mon-espace-drh/resiliation`);
  await otherTab.getByRole('button', { name: 'Je confirme', exact: true }).first().click();
  await otherTab.getByLabel('Nom *', { exact: true }).fill('Durand');

  // Pressing the company button asks for this list. One refused call in one tab must bring the
  // notice in both.
  await control('answers', { path: '/backoffice/api/dashboard-rh/rh/hierarchies', status: 401 });
  await company(otherTab).click();
  for (const tab of [page, otherTab]) await expect(tab.getByText(sessionOver)).toBeVisible();
  // Only the first tab signs in. The second gets no input, and still has to come back with its own
  // form and its own company.
  const steps = new LoginSteps(page);
  await steps.username(marc);
  await steps.password();
  await expect(page.getByLabel('Prénom')).toHaveValue('Lou');
  await expect(company(page)).toHaveText(/Atelier/);
  await expect(otherTab.getByLabel('Nom *', { exact: true })).toHaveValue('Durand');
  await expect(company(otherTab)).toHaveText(/Horizon/);
  // A tab that is opened after all this has no company of its own to return to, and still must
  // show one.
  const newTab = await context.newPage();
  await newTab.goto(`${hrSpace}/#/mon-espace-drh/tableau-de-bord`);
  await expect(company(newTab)).toBeVisible();
});

test('an HR manager who signs out with a second tab open gets in again, and finds it where it was', async ({
  page,
  context,
}) => {
  const marc = 'marc.fontaine@exemple.fr';
  const address = `${hrSpace}/#/mon-espace-drh/resiliation`;
  await openSignedIn(page, marc, '/mon-espace-drh/tableau-de-bord');
  const otherTab = await context.newPage();
  await otherTab.goto(address);
  await expect(otherTab.getByRole('main')).toBeVisible();

  await page.getByRole('button', { name: 'Déconnexion' }).click();
  await expect(otherTab.getByText(sessionOver)).toBeVisible();
  const steps = new LoginSteps(page);
  await steps.username(marc);
  await steps.password();
  // After signing out the company is chosen anew, unlike after a session that has run out. The
  // other tab has to follow this choice.
  await page.getByRole('button', { name: "L'Horizon & Fils" }).click();
  for (const tab of [page, otherTab]) {
    await expect(tab.getByRole('button', { name: "Changer d'entreprise" })).toHaveText(/Horizon/);
  }
  // `toBe` does not wait, so it comes after the loop, when both tabs are known to show the
  // company.
  expect(otherTab.url()).toBe(address);
});

// `call` is the request that the second tab makes as it opens, and that is refused. The member has
// no `password`, so `steps.password` gets `undefined` and falls back on its default.
for (const { who, login, password, address, call } of [
  {
    who: 'a member',
    login: claire,
    address: '/mon-espace/edit-identite',
    call: '/zeph/adherent',
  },
  {
    who: 'an invited employee',
    login: '1820933063057',
    password: '08091982',
    address: '/espace-adhesion/etape/mon-identite',
    call: '/backoffice/api/membership/1820933063057',
  },
]) {
  test(`a tab of ${who} whose session has run out waits for them, and opens for nobody else`, async ({
    page,
    context,
    control,
    consoleWatch,
  }) => {
    consoleWatch.expect(/status of 401/);
    await openSignedIn(page, login, address);
    const field = 'Nom de la voie';
    await page.getByLabel(field).fill('Rue des Lilas');
    const otherTab = await context.newPage();
    const body = { message: 'Votre session est expirée' };
    // Set before the second tab loads, so that its own first requests find the session over and
    // the first tab learns it from there.
    await control('answers', { path: call, status: 401, body });
    await otherTab.goto(`${employeeSpace}/#${address}`);
    for (const tab of [page, otherTab]) await expect(tab.getByText(sessionOver)).toBeVisible();

    const steps = new LoginSteps(otherTab);
    await steps.username(login);
    await steps.password(password);
    await expect(page.getByLabel(field)).toHaveValue('Rue des Lilas');
    await expect(otherTab.getByLabel(field)).toBeVisible();

    // Now somebody else signs in. The first tab must not open with her session, nor go on with the
    // old one.
    await openSignedIn(otherTab, 'helene.faure@exemple.fr', '/mon-espace/mon-identite');
    await expect(page.getByText(sessionOver)).toBeVisible();
    // Only the part after `#` changes here, which loads nothing anew; the reload does. Even then
    // this tab asks for a sign-in, although a session is open in the other.
    await page.goto(`${employeeSpace}/#/mon-espace/mon-identite`);
    await page.reload();
    await expect(page.locator('#username')).toBeVisible();
    // The first tab's return to the sign-in must not have ended the session of the second.
    await otherTab.reload();
    await expect(otherTab.getByRole('banner')).toContainText('FAURE');
  });
}

test('what was typed waits for nobody who has signed out in another tab', async ({
  page,
  context,
  consoleWatch,
}) => {
  // The pages may still be asking for something.
  consoleWatch.expect(/status of 401/);
  await openSignedIn(page, claire, '/mon-espace/edit-identite');
  const street = page.getByLabel('Nom de la voie');
  await street.fill('Rue des Roses');
  const otherTab = await context.newPage();
  await otherTab.goto(`${employeeSpace}/#/mon-espace/mon-identite`);
  await otherTab.getByRole('button', { name: 'Déconnexion' }).click();
  await expect(page.getByText(sessionOver)).toBeVisible();
  const steps = new LoginSteps(otherTab);
  await steps.username(claire);
  await steps.password();
  // Waits until the field has been filled from the record. Without this, the next line would
  // already pass on a field that is still empty.
  await expect(street).toHaveValue(/./);
  await expect(street).not.toHaveValue('Rue des Roses');
});

test('whoever signs in again while a request is being sent finds it so, and reads that it has arrived', async ({
  page,
  context,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 401/);
  await openSignedIn(page, claire, '/mon-espace/mes-demandes/poser-une-question/DEVIS');
  await page.getByLabel('Objet de la question').fill('Mon devis');
  await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
  await page.getByLabel('Votre message').fill('Où en est-il ?');
  // The answer stays away for 15 s, in which the session ends and begins again. An expectation
  // waits up to 20 s, so the one for the success message outlasts the delay even if the steps
  // between took no time.
  await control('answers', { path: '/backoffice/api/mesEchanges', delay: 15_000 });
  await page.getByRole('button', { name: 'Envoyer' }).click();
  const spinner = page.locator('ion-loading');
  await expect(spinner).toBeVisible();

  const otherTab = await context.newPage();
  const body = { message: 'Votre session est expirée' };
  await control('answers', { path: '/zeph/adherent', status: 401, body });
  await otherTab.goto(`${employeeSpace}/#/mon-espace/mon-identite`);
  await expect(page.getByText(sessionOver)).toBeVisible();
  // The spinner has to go although its request is still running, or it would stand in the way of
  // signing in.
  await expect(spinner).toHaveCount(0);
  const steps = new LoginSteps(page);
  await steps.username(claire);
  await steps.password();
  await expect(page.getByLabel('Votre message')).toHaveValue('Où en est-il ?');
  const form = page.locator('quorvane-page');
  // The message is back, but `inert` keeps the form from being used, so it cannot be sent a second
  // time before the first answer is known.
  await expect(form).toHaveAttribute('inert');
  await expect(page.getByText('a bien été')).toBeVisible();
  await expect(form).not.toHaveAttribute('inert');
});

test('an invitation that was pressed twice ends nothing in the tab that went on first', async ({
  page,
  context,
}) => {
  // The link carries the number and the date of birth in Base64. The same date, typed as day,
  // month and year, is the password `08091982` used above.
  const address = `/login?encoded_credentials=${btoa('1820933063057,1982-09-08')}`;
  const tabs = [page, await context.newPage()].map((tab) => new LoginSteps(tab));
  // Both tabs open the link before either goes on. In a single loop the first would have signed in
  // before the second was there.
  for (const steps of tabs) await steps.open(employeeSpace, address);
  for (const steps of tabs) {
    await steps.captcha();
    await steps.press('Suivant');
  }
  // Looked at after the second sign-in, as that is what could throw out the first tab.
  for (const tab of context.pages()) await expect(tab).toHaveURL(/espace-adhesion\/etape\//);
});

test('an enrolment, a claim and an employee of another company are not taken for those of the open one', async ({
  page,
}) => {
  const addresses = [`${hrSpace}/#/mon-espace-drh/adhesion/1780313055142/validation`];
  // These addresses are read from the lists while Atelier du Nord is open, so each belongs to that
  // company.
  for (const list of ['prevoyance', 'frais']) {
    await openSignedIn(page, 'marc.fontaine@exemple.fr', `/mon-espace-drh/${list}`);
    const row = page.locator('tbody').getByRole('link').first();
    addresses.push(`${hrSpace}/${await row.getAttribute('href')}`);
  }
  for (const address of addresses) {
    await page.goto(`${hrSpace}/#/mon-espace-drh/tableau-de-bord`);
    // The dialog would close with the page before.
    await expect(page.locator('quorvane-rh-dashboard')).toBeAttached();
    // Needed in each round, as the round before ends with Atelier du Nord open again.
    await changeCompany(page, "L'Horizon & Fils");
    await page.goto(address);
    await expect(page.getByText("Cette page concerne l'entreprise Atelier du Nord.")).toBeVisible();
    await checkAccessibility(page);
    await page.getByRole('button', { name: 'Ouvrir Atelier du Nord' }).click();
    const open = page.getByRole('button', { name: "Changer d'entreprise" });
    await expect(open).toHaveText(/Atelier/);
    await expect(page).toHaveURL(address);
    await expect(page.getByRole('button', { name: /^Ouvrir/ })).toHaveCount(0);
  }
});

test('the notice that another company is open can be left by every way', async ({
  page,
  control,
}) => {
  const marc = hrManagers.find(({ account }) => account.login === 'marc.fontaine@exemple.fr')!;
  // Without Atelier du Nord in the list, its enrolment belongs to a company that this manager does
  // not look after, so the notice has no button to open it.
  const others = marc.companies.filter(({ nom }) => nom !== 'Atelier du Nord');
  const list = '/backoffice/api/dashboard-rh/rh/hierarchies';
  await control('answers', { path: list, status: 200, body: others, times: 99 });
  await openSignedIn(page, marc.account.login, '/mon-espace-drh/tableau-de-bord');
  const home = page.locator('quorvane-rh-dashboard');
  const change = () => changeCompany(page, "L'Horizon & Fils");
  await expect(home).toBeVisible();
  await change();

  const notice = page.getByText("une entreprise dont vous n'avez pas la gestion");
  const enrolment = `${hrSpace}/#/mon-espace-drh/adhesion/2880259350112/contract`;
  const menu = page.getByRole('banner').getByRole('link', { name: 'Accueil' });
  // Each way must lead to the dashboard. Going back does so because each round starts from there:
  // the page before the enrolment is the dashboard.
  for (const leave of [() => menu.click(), () => page.goBack(), change]) {
    await page.goto(enrolment);
    await expect(notice).toBeVisible();
    await leave();
    await expect(home).toBeVisible();
  }
  // Apart from the loop, as signing out ends at the sign-in form.
  await page.goto(enrolment);
  await expect(notice).toBeVisible();
  await page.getByRole('button', { name: 'Déconnexion' }).click();
  await expect(page.locator('#username')).toBeVisible();
});
