/*
 * Checks what surrounds the pages: menus, account list, language choice, sign-out, and the header
 * and tabs of the phone app. Many steps use the keyboard alone and follow where the focus goes, so
 * the order of key presses is part of what is tested. A test that needs a narrow screen or a fake
 * phone sets it up before signing in, so that the application starts under those conditions.
 */
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const claire = 'claire.martin@exemple.fr';
const documents = '/mon-espace/mes-documents';
const narrow = { width: 390, height: 844 };

test(
  'the menus open for the keyboard, and Escape gives the focus back',
  { tag: '@brands' },
  async ({ page }) => {
    await openSignedIn(page, claire, documents);
    const requests = page.getByRole('link', { name: 'Démarches' });
    const notifications = page.getByRole('link', { name: 'Notifications' });
    await expect(notifications).toBeHidden();

    // Focus alone has to open the menu, without Enter.
    await requests.focus();
    await expect(notifications).toBeVisible();
    // The link looked for is the second stop after the menu's own link. Another entry ahead of it
    // would need one more Tab.
    await page.keyboard.press('Tab');
    await page.keyboard.press('Tab');
    await expect(notifications).toBeFocused();
    await checkAccessibility(page);
    await page.keyboard.press('Escape');
    await expect(requests).toBeFocused();
    await expect(notifications).toBeHidden();

    // The same menu by mouse. After the move the focus has to go to the main content and not stay
    // on a link of a closed menu.
    await requests.hover();
    await notifications.click();
    await expect(page).toHaveURL(/notifications$/);
    await expect(notifications).toHaveAttribute('aria-current', 'page');
    await expect(page.getByRole('main')).toBeFocused();
  },
);

test('the slide-in menu keeps the focus until it closes', async ({ page }) => {
  await page.setViewportSize(narrow);
  await openSignedIn(page, claire, documents);
  const button = page.getByRole('button', { name: 'Menu' });
  const help = page.getByRole('link', { name: "Besoin d'aide ?" });

  // `press` focuses the button first, so the focus starts from there.
  await button.press('Enter');
  await checkAccessibility(page);
  // Backwards from the button leads to the last link of the menu, and forwards from that link to
  // the button again: the focus goes round in a circle and does not reach the page behind.
  await page.keyboard.press('Shift+Tab');
  await expect(help).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(button).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(help).toBeHidden();
  await expect(button).toBeFocused();

  await button.press('Enter');
  await page.getByRole('button', { name: 'Remboursements' }).press('Enter');
  await page.getByRole('link', { name: 'Décomptes' }).press('Enter');
  await expect(page).toHaveURL(/mes-decomptes$/);

  // The menu is open while the browser goes back. No link in it was used, so the change of page
  // itself has to close it.
  await button.press('Enter');
  await page.goBack();
  await expect(page).toHaveURL(/mes-documents$/);
  await expect(help).toBeHidden();
});

test('the account list closes behind the keyboard', async ({ page }) => {
  await page.setViewportSize(narrow);
  await openSignedIn(page, claire, documents);
  const account = page.getByRole('button', { name: 'Compte' });
  // Narrowed from 390 to 320 after signing in. A ratio of 1 means that the whole button must still
  // fit, not just a part.
  await page.setViewportSize({ ...narrow, width: 320 });
  await expect(account).toBeInViewport({ ratio: 1 });
  const signOut = page.getByRole('button', { name: 'Déconnexion' });
  await account.press('Enter');
  // The link names the page that is already open, so the list cannot count on a change of page to
  // close it, and the focus has to return to its button.
  await page.getByRole('link', { name: 'Mes documents' }).press('Enter');
  await expect(signOut).toBeHidden();
  await expect(account).toBeFocused();

  await account.press('Enter');
  // Sign-out is the last entry, so one Tab leaves the list, which must then close.
  await signOut.focus();
  await page.keyboard.press('Tab');
  await expect(signOut).toBeHidden();
});

test('a refused language changes nothing, and the popup gives the focus back', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/500/);
  await openSignedIn(page, claire, documents);
  const languages = page.getByLabel('Langue');
  // A late refusal comes under a spinner, which takes the focus before the popup does.
  for (const delay of [0, 1000]) {
    await control('answers', { path: '/backoffice/api/userpreferences', status: 500, delay });
    // Gives the focus a known place to come back to once the popup is closed.
    await languages.focus();
    await languages.selectOption('en');

    await expect(page.getByRole('button', { name: 'Ok', exact: true })).toBeFocused();
    // Nobody has read the popup before the spinner has faded.
    await expect(page.locator('ion-loading')).toHaveCount(0);
    await page.keyboard.press('Enter');
    await expect(languages).toBeFocused();
    // The choice falls back to French. The second round depends on it too: choosing English again
    // must be a change, or no call would go out.
    await expect(languages).toHaveValue('fr');
  }
});

test('the service categories follow the language', async ({ page }) => {
  await openSignedIn(page, claire, '/mon-espace/mes-services');
  // Restricts the search to the header, as the page below may name the same categories.
  const menu = page.getByRole('banner');
  await expect(menu.getByRole('link', { name: 'Médecine de ville' })).toBeVisible();
  await page.getByLabel('Langue').selectOption('en');
  await expect(menu.getByRole('link', { name: 'Community medicine' })).toBeVisible();
});

test('a sub-menu keeps more links than today on the screen', async ({ page }) => {
  await page.setViewportSize({ width: 911, height: 800 });
  // Eight entries, numbered 0 to 7, so the one ending in 7 is the last and the first to fall off
  // the screen.
  const categories = Array.from({ length: 8 }, (_, index) => ({
    id: `${index}`,
    name: `Médecine de ville ${index}`,
    slug: `${index}`,
    svg: '/assets/images/ico/mes_services/ico_opf.svg',
  }));
  await openSignedIn(page, claire, '/mon-espace/mes-services');
  await page.route('**/services/fr.json', (route) => route.fulfill({ json: categories }));
  await page.reload();
  const last = page.getByRole('banner').getByRole('link', { name: 'Médecine de ville 7' });
  await expect(last).toBeInViewport({ ratio: 1 });
});

test('two clicks sign out once', async ({ page, consoleWatch }) => {
  // The page may still be asking for something.
  consoleWatch.expect(/status of 401/);
  await openSignedIn(page, claire, documents);
  // Requests are counted when they leave, whatever their answer, and only POSTs to the sign-out
  // address.
  let calls = 0;
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('deconnexion-salarie')) calls++;
  });
  // `dblclick` sends the second click right after the first, before the page has had time to move
  // on.
  await page.getByRole('button', { name: 'Déconnexion' }).dblclick();
  await expect(page).toHaveURL(/login$/);
  expect(calls).toBe(1);

  // The next member does not come to the page that was left.
  await page.goBack();
  // Somebody else signs in from the page reached by going back, and must land on the dashboard and
  // not on the documents opened before.
  const login = new LoginSteps(page);
  await login.username('helene.faure@exemple.fr');
  await login.password();
  await expect(page).toHaveURL(/tableau-de-bord$/);
});

test('the phone app has a header and tabs of its own', async ({ page }) => {
  await page.setViewportSize(narrow);
  // The script of the phone works from the next load on, so it must be installed before the
  // application is opened.
  await FakePhone.install(page);
  const title = page.getByRole('heading', { level: 1 });

  await openSignedIn(page, claire, '/mon-espace/mes-services/optique');
  await expect(title).toHaveText('Optique');
  await checkAccessibility(page);
  await page.getByRole('link', { name: 'Retour' }).click();
  await expect(title).toHaveText('Mes services');
  await page.getByRole('link', { name: 'Démarches' }).click();
  await page.getByRole('link', { name: 'Notifications' }).click();
  // The title is that of the section, even with one of its pages open.
  await expect(title).toHaveText('Démarches');
  // Playwright refuses to click when several links match, hence the choice of the first.
  await page.getByRole('link', { name: 'Accueil' }).first().click();
  await expect(page).toHaveURL(/tableau-de-bord$/);
  await expect(page.getByRole('link', { name: 'Remb.' })).toBeVisible();
});

test('a member in portability is told which proofs to send', async ({ page }) => {
  await openSignedIn(page, 'karim.haddad@exemple.fr', '/mon-espace/tableau-de-bord');
  const leaflet = page.getByRole('link', { name: 'cliquez ici' });
  await expect(leaflet).toHaveAttribute('target', '_blank');
  await page.getByRole('button', { name: "J'ai compris" }).click();

  await expect(page.getByText('Vous êtes en portabilité')).toBeVisible();
  // The notice leaves the menus free.
  await page.getByRole('link', { name: 'Services' }).hover();
  // `hover` succeeds only if the link can really receive the pointer, so a notice lying over the
  // menu would fail here.
  await page.getByRole('link', { name: 'Hospitalisation' }).hover();
  await page.getByRole('button', { name: 'En savoir plus' }).click();
  // The address names both the request and the proof, so the form can open with them filled in.
  await expect(page).toHaveURL(
    /mes-demandes;slug=transmettre-un-justificatif;secondSlug=INDEMNISATION_POLE_EMPLOI$/,
  );
  await page.getByRole('link', { name: 'Portabilité' }).click();
  await page.getByRole('link', { name: 'Transmettre mon justificatif ARE' }).click();
  // Reads the option chosen in the list, to show that the link has preselected the proof.
  const proof = page.getByLabel('Type de justificatif').locator('option:checked');
  await expect(proof).toHaveText('Justificatif ARE');
});
