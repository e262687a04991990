/*
 * Drives the reimbursement pages as a signed-in member: looking up an old entry by filters and
 * downloading its statement, opening a statement in another tab, and trying again after the list
 * failed to load. Each test signs in through `openSignedIn`, which also takes the address to open,
 * so none leans on a session from another. The first test takes from `monthsAgo` both the date it
 * types and the id under which it then looks for the month on two pages.
 */
import type { Page } from '@playwright/test';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const member = 'claire.martin@exemple.fr';
const rows = (page: Page) => page.locator('quorvane-refund-acts li > button');

/** On a phone the filters open over the page. */
async function openFilters(page: Page): Promise<void> {
  // `isVisible` answers at once instead of waiting, so the page has to be drawn before this is
  // called. Where the button is not shown, nothing happens and the filters are used as they stand.
  const button = page.getByRole('button', { name: 'Filtres' });
  if (await button.isVisible()) await button.click();
}

/**
 * A month index below zero rolls back into earlier years: in March 2026, 13 months ago is index 2
 * - 13 = -11, February 2025, giving key `2-2025` and typed `15022025`. Day 15 exists in each
 * month, so the date cannot spill into the next one. Only the typed form pads the month.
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
    await openSignedIn(page, member, '/mon-espace/mes-remboursements');
    await expect(page.locator('quorvane-month-block')).toHaveCount(3);
    await rows(page).first().click();
    await expect(page.getByText('Reste à charge')).toBeVisible();
    await checkAccessibility(page);
    if (isMobile) await page.getByRole('button', { name: 'Retour' }).click();

    await openFilters(page);
    await page.getByLabel('Toute la famille').uncheck();
    // With the whole family and these three unticked, the child checked for further down is the
    // one left.
    for (const name of ['Claire', 'Julien', 'Jeanne']) await page.getByLabel(name).uncheck();
    const { key, typed } = monthsAgo(13);
    // Labels match by part unless `exact` is set, and "du" is part of many words. The digits go in
    // one key at a time, without separators.
    await page.getByLabel('Du', { exact: true }).pressSequentially(typed);
    await page.getByRole('button', { name: 'Filtrer' }).click();

    // An id that starts with a digit cannot be written as `#2-2025` in a selector, hence the
    // attribute form.
    const month = page.locator(`[id="${key}"]`);
    await expect(month).toBeInViewport();
    await expect(page.locator('.when').filter({ hasNotText: 'Hugo' })).toHaveCount(0);

    await month.getByRole('link').click();
    await expect(page).toHaveURL(new RegExp(`mes-decomptes#${key}$`));
    // Waiting starts together with the click; begun afterwards, it could miss a quick download.
    const [file] = await Promise.all([
      page.waitForEvent('download'),
      month.getByRole('button').first().click(),
    ]);
    expect(file.suggestedFilename()).toBe('Décompte.pdf');
    await checkAccessibility(page);
  },
);

test('a statement opens in a tab of its own', async ({ page, context }) => {
  await openSignedIn(page, member, '/mon-espace/mes-decomptes');
  const link = page.getByRole('link', { name: 'Ouvrir le décompte' }).first();
  const [tab] = await Promise.all([context.waitForEvent('page'), link.click()]);
  // A new tab may be announced before it has its final address, so the addresses are read again
  // until one is a blob.
  await expect.poll(() => context.pages().some((opened) => /^blob:/.test(opened.url()))).toBe(true);
  expect(tab.url()).not.toBe(page.url());
});

test('a failed load can be tried again', async ({ page, control, consoleWatch }) => {
  consoleWatch.expect(/status of 500 .*reimbursementsV2/);
  consoleWatch.expect(/Erreur reimbursementsV2 api/);
  await openSignedIn(page, member, '/mon-espace/mes-remboursements');
  await expect(rows(page).first()).toBeVisible();

  // Ordered after the first good load, which would otherwise use it up. It serves one request: the
  // second "Filtrer" below succeeds without any reset.
  await control('answers', { path: '/zeph/reimbursementsV2', status: 500 });
  await page.getByRole('button', { name: 'Filtrer' }).click();
  await page.locator('ion-modal').getByRole('button').click();
  await page.locator('ion-alert').getByRole('button').click();
  await expect(page.getByRole('main').getByText('Veuillez réessayer')).toBeVisible();
  // The rows loaded earlier must go as well, so that old results don't pass for the answer to the
  // failed search.
  await expect(rows(page)).toHaveCount(0);

  await page.getByRole('button', { name: 'Filtrer' }).click();
  await expect(rows(page).first()).toBeVisible();
});
