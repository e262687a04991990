/*
 * Follows members through their reimbursements: filtering by person and date, opening a detail,
 * fetching a statement and coming back. monthsAgo gives both the id of a month on the page and the
 * date to type, so that the tests keep working as time passes. openFilters evens out the
 * difference between wide and narrow screens. The tests cover the browser and the phone app, where
 * a detail opens over the page and a statement goes to the phone's viewer.
 */
import type { Page } from '@playwright/test';
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const member = 'claire.martin@exemple.fr';
const rows = (page: Page) => page.locator('quorvane-refund-acts li > button');

/** On a phone the filters open over the page. */
async function openFilters(page: Page): Promise<void> {
  const button = page.getByRole('button', { name: 'Filtres' });
  // isVisible answers at once and does not wait, so the page has to be drawn before this is
  // called. On a wide screen the button is not shown and nothing has to be opened.
  if (await button.isVisible()) await button.click();
}

/**
 * Uses the 15th, because a day such as the 31st would spill into the next month where a month is
 * shorter. Months below zero roll back into earlier years: in March 2025, a count of 13 gives
 * February 2024, so key is 2-2024 and typed is 15022024.
 */
function monthsAgo(count: number) {
  const today = new Date();
  const day = new Date(today.getFullYear(), today.getMonth() - count, 15);
  const [month, year] = [day.getMonth() + 1, day.getFullYear()];
  return { key: `${month}-${year}`, typed: `15${String(month).padStart(2, '0')}${year}` };
}

test(
  'a member finds a child’s reimbursement of last year, and its statement',
  { tag: ['@brands', '@phone'] },
  async ({ page, isMobile }) => {
    await openSignedIn(page, member, '/mon-espace/tableau-de-bord');
    const link = isMobile ? 'Toutes mes dépenses' : 'Tous mes remboursements';
    await page.getByRole('link', { name: link }).first().click();
    await expect(page.locator('quorvane-month-block')).toHaveCount(3);
    // The double click must leave the detail open, not close it again.
    await rows(page).first().dblclick();
    await expect(page.getByText('Reste à charge')).toBeVisible();
    await checkAccessibility(page);
    if (isMobile) await page.getByRole('button', { name: 'Retour' }).click();

    await openFilters(page);
    await page.getByLabel('Toute la famille').uncheck();
    // With the whole family and these three unchecked, only Hugo is left, which the count of rows
    // without his name checks below.
    for (const name of ['Claire', 'Julien', 'Jeanne']) await page.getByLabel(name).uncheck();
    const { key, typed } = monthsAgo(13);
    await page.getByLabel('Du', { exact: true }).click();
    await page.keyboard.type(typed);
    // The calendar has made room for the next field.
    await page.getByLabel('Au', { exact: true }).click();
    await expect(page.locator('ngb-datepicker')).toBeVisible();
    // Closes the calendar that the click on the field opened, before the filter is applied.
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: 'Filtrer' }).click();

    // The id starts with a digit, which a selector with # does not accept, so it is matched as an
    // attribute.
    const month = page.locator(`[id="${key}"]`);
    await expect(month).toBeInViewport();
    await expect(page.locator('.when').filter({ hasNotText: 'Hugo' })).toHaveCount(0);

    await month.getByRole('link').click();
    await expect(page).toHaveURL(new RegExp(`mes-decomptes#${key}$`));
    // The wait for the download starts together with the click, so that a quick one is not missed.
    const [file] = await Promise.all([
      page.waitForEvent('download'),
      month.getByRole('button', { name: 'Relevé' }).click(),
    ]);
    expect(file.suggestedFilename()).toBe('Décompte.pdf');
    await checkAccessibility(page);

    if (isMobile) {
      await page.getByRole('button', { name: 'Menu' }).click();
      await page.getByRole('button', { name: 'Remboursements' }).click();
    }
    await page.getByRole('link', { name: 'Analyse' }).click();
    await expect(page.locator('canvas')).toHaveCount(3);
    if (isMobile) await page.getByRole('button', { name: 'Compte' }).click();
    await page.getByRole('button', { name: 'Déconnexion' }).click();
    await expect(page).toHaveURL(/login$/);
  },
);

test('a month of long ago comes into view in a very long list', async ({ page }) => {
  // So narrow that many rows are higher than the room kept for them.
  await page.setViewportSize({ width: 320, height: 700 });
  await openSignedIn(page, 'victor.grand@exemple.fr', '/mon-espace/mes-remboursements');
  const { key, typed } = monthsAgo(23);
  await page.getByRole('button', { name: 'Filtres' }).click();
  await page.getByLabel('Du', { exact: true }).fill(typed);
  await page.getByRole('button', { name: 'Filtrer' }).click();
  const title = page.locator(`[id="${key}"]`).getByRole('heading');
  await expect(title).toBeInViewport();
  await expect(title).toBeFocused();
  // The last row is waited for because rows that are drawn later can change the height of the
  // list. The title is then checked again, since it must not have been pushed out of view.
  await expect(rows(page).last()).toBeAttached();
  await expect(title).toBeInViewport();
});

test.describe('in the phone app', () => {
  test.use({ viewport: { width: 390, height: 844 } });

  test('Back closes a detail, and a statement opens in the phone’s viewer', async ({ page }) => {
    const phone = await FakePhone.install(page, { system: 'android' });
    await openSignedIn(page, member, '/mon-espace/mes-remboursements');
    await rows(page).first().click();
    await expect(page.getByText('Reste à charge')).toBeVisible();
    await checkAccessibility(page);
    // Several steps with Tab must keep the focus inside the open detail and not let it reach the
    // page behind.
    for (let count = 0; count < 4; count++) await page.keyboard.press('Tab');
    await expect(page.locator('ion-modal :focus')).toBeVisible();
    await phone.pressBack(true);
    // Closing the detail gives the focus back to the row that opened it, so that a member using
    // the keyboard does not lose their place.
    await expect(rows(page).first()).toBeFocused();

    const { key, typed } = monthsAgo(13);
    await openFilters(page);
    // Turns the typed digits into year, month and day for the phone's date field: 15022024 becomes
    // 2024-02-15.
    await page.getByLabel('Du', { exact: true }).fill(typed.replace(/(..)(..)(....)/, '$3-$2-$1'));
    await page.getByRole('button', { name: 'Filtrer' }).click();
    await expect(page.getByRole('button', { name: 'Filtres' })).toBeFocused();
    const month = page.locator(`[id="${key}"]`);
    await expect(month).toBeInViewport();

    await month.getByRole('link').click();
    await month.getByRole('button', { name: 'Relevé' }).click();
    await expect.poll(async () => (await phone.state()).opened).toEqual(['Décompte.pdf']);
  });
});

test('Back finds the reimbursements where they were left', async ({ page }) => {
  await openSignedIn(page, member, '/mon-espace/mes-remboursements');
  await page.getByRole('button', { name: 'Voir plus' }).click();
  // The index counts from zero, so this is the fifth statement, beyond the three months that the
  // list starts with in the first test. After going back it is there only if the longer list was
  // restored.
  const lastStatement = page.locator('quorvane-month-block').getByRole('link').nth(4);
  await lastStatement.click();
  await expect(page.getByRole('heading', { name: 'Mes décomptes' })).toBeVisible();
  await page.goBack();
  await expect(lastStatement).toBeInViewport();
});

test('a failed load can be tried again', async ({ page, control, consoleWatch }) => {
  // One failure causes two messages in the console, that of the failed request and the app's own,
  // so both are announced.
  consoleWatch.expect(/status of 500 .*reimbursementsV2/);
  consoleWatch.expect(/Erreur reimbursementsV2 api/);
  await openSignedIn(page, member, '/mon-espace/mes-remboursements');
  await expect(rows(page).first()).toBeVisible();

  // The failure is set up only after the first load has worked, so that filtering meets it with
  // rows already on the page.
  await control('answers', { path: '/zeph/reimbursementsV2', status: 500 });
  await page.getByRole('button', { name: 'Filtrer' }).click();
  await page.locator('ion-modal').getByRole('button').click();
  // Rows of the earlier load must not stay, or they would pass for the result of the new filter.
  await expect(rows(page)).toHaveCount(0);

  await page.getByRole('main').getByRole('button', { name: 'Réessayer' }).click();
  await expect(rows(page).first()).toBeVisible();
});

test('an expatriate reads amounts in the currency of the care, or in euros', async ({ page }) => {
  await openSignedIn(page, 'emma.wilson@exemple.com', '/mon-espace/mes-remboursements');
  await expect(page.locator('.amount').first()).toContainText('£');
  await page.getByLabel('Euros').check();
  // The choice of euros takes effect when the filters are applied, like the other filters.
  await page.getByRole('button', { name: 'Filtrer' }).click();
  await expect(page.locator('.amount').first()).toContainText('€');
});
