/*
 * Checks the member's home page: what it offers, what a former member still sees, and how it bears
 * answers that fail or come late. The blocks of the page load from separate addresses, so a test
 * can fail or delay one through control and watch the others. Such answers are arranged before
 * signing in, since the page asks for them as it opens. Tabs opened from the page are awaited
 * before the press that opens them.
 */
import type { Page } from '@playwright/test';
import { checkAccessibility } from './support/accessibility.ts';
import { watchLayoutShifts } from './support/layout-shifts.ts';
import { openedDocuments } from './support/opened-documents.ts';
import { openSignedIn, signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const home = '/mon-espace/tableau-de-bord';

// The slides then stay where they are.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

const block = (page: Page, name: string) => page.locator(`quorvane-${name}`);

test(
  'a member looks after everything from home',
  { tag: ['@brands', '@phone'] },
  async ({ page, context, isMobile }) => {
    const documents = await openedDocuments(context);
    await signIn(page, 'claire.martin@exemple.fr');
    await expect(block(page, 'last-refunds').getByRole('listitem').first()).toContainText(
      /(Claire|Julien|Jeanne|Hugo) -\s+\d\d\/\d\d\/\d{4}\s*\D+\d+(,\d\d)? €/,
    );
    await expect(block(page, 'my-reimbursements')).toContainText('% de vos dépenses remboursées');
    await checkAccessibility(page);

    await page.getByRole('button', { name: /Afficher ma carte/ }).click();
    // The tab's content arrives some time after the press, so the latest document is polled.
    await expect.poll(() => documents.at(-1)).toContain('tiers');

    // The card opened in another tab; the keyboard steps below need this page in front again.
    await page.bringToFront();
    const search = context.waitForEvent('page');
    const specialities = page.getByLabel('Santéclair');
    await expect(specialities).toContainText('Opticien');
    // On a phone the choice itself starts the search. With a keyboard, each arrow changes the
    // choice, so the search has to wait for Enter.
    if (isMobile) await specialities.selectOption('Opticien');
    else {
      // The keyboard passes over the teleconsultation, and does not open it.
      for (let press = 0; press < 3; press++) await specialities.press('ArrowDown');
      await specialities.press('Enter');
    }
    await expect((await search).getByRole('paragraph').first()).toContainText(
      'options=optique-resultat',
    );

    // A list is silent about what it shows already: the same search can be opened again.
    await expect(specialities.locator('option:checked')).toHaveText(/Sélectionner/);

    await page.bringToFront();
    await page.getByRole('link', { name: 'Vos relevés, tous au même endroit' }).click();
    await expect(page).toHaveURL(/nos-conseils\/InfoQuorvane\/\d+$/);
    await page.goBack();
    await expect(block(page, 'last-refunds')).toBeVisible();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  },
);

test('a member who left is asked for an account, and sees only what is left', async ({ page }) => {
  await openSignedIn(page, 'oscar.vidal@exemple.fr', home);
  await expect(page.getByText('Contrat résilié')).toBeVisible();
  // With exact, case counts: this 'OK' closes the notice, while the 'Ok' further down leads to the
  // form.
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(block(page, 'my-reimbursements')).toHaveCount(0);
  await expect(page.getByLabel('DOCTOLIB')).toBeVisible();
  await expect(page.getByRole('button', { name: /livret/ })).toHaveCount(0);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(page).toHaveURL(/mes-demandes\/transmettre-un-justificatif\/RIB$/);
});

test('what fails takes nothing else with it', async ({ page, control, consoleWatch }) => {
  consoleWatch.expect(/status of (404|500)/);
  // Nine times is meant to outlast repeated requests, so that a later one does not succeed and
  // bring the block back.
  await control('answers', { path: '/backoffice/api/statistics', status: 500, times: 9 });
  for (const path of ['infosante/article', 'geolocation/speciality']) {
    await control('answers', { path: `/backoffice/api/${path}`, status: 404, times: 9 });
  }
  await openSignedIn(page, 'sonia.fabre@exemple.fr', home);
  await expect(block(page, 'portail-axa-unip')).toBeVisible();
  for (const name of ['my-reimbursements', 'slide-actu', 'geoloc']) {
    // The element of a block may stay in the page as long as nothing of it is visible.
    await expect(block(page, name).filter({ visible: true })).toHaveCount(0);
  }
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  const map = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Accéder aux services' }).click();
  await expect((await map).getByText('API_KEY = example-map-key')).toBeVisible();
});

test('a failed check whether the contract is closed is told', async ({
  page,
  control,
  consoleWatch,
}) => {
  // The pattern names the request too, so a status of 500 from another address is not covered by
  // it.
  consoleWatch.expect(/status of 500 .*isRadie/);
  await control('answers', { path: '/backoffice/api/radiation/isRadie', status: 500 });
  await openSignedIn(page, 'claire.martin@exemple.fr', home);
  await expect(page.locator('ion-modal')).toContainText('Une erreur est survenue');
});

test('nothing jumps, whatever comes late', { tag: '@phone' }, async ({ page, control }) => {
  // The watch has to begin before the page opens, or the first shifts would go unseen.
  const shifted = await watchLayoutShifts(page);
  for (const login of ['claire.martin@exemple.fr', 'oscar.vidal@exemple.fr']) {
    const late = [
      'documents/hr',
      'categorie/type',
      'geolocation/speciality',
      'radiation/isRadie',
      'statistics/reimbursements',
      'infosante/article',
    ];
    for (const [place, path] of late.entries()) {
      // The answers come 300 ms apart, from 300 ms for the first to 1800 ms for the sixth, so that
      // each block arrives into a page already drawn.
      const delay = 300 * (place + 1);
      await control('answers', { path: `/backoffice/api/${path}`, delay, times: 2 });
    }
    await openSignedIn(page, login, home);
    // The article has the longest delay, so its title marks the moment when the shifts can be
    // measured.
    await expect(page.getByText('Vos relevés, tous au même endroit')).toBeVisible();
    // The login is given as the message, to tell which of the two members failed.
    expect(await shifted(), login).toBeLessThan(0.05);
    // Delays left unused would otherwise add up with those set for the next member.
    await control('reset', {});
  }
});
