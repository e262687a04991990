/*
 * Signs a member in and follows the advice articles in a real browser. One test extends the list,
 * opens its last article and returns, expecting the longer list and the same scroll position. The
 * other goes straight to an article by its address and expects Back to lead to the page before it.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

test(
  'a member reads an article far down the list, and comes back to the same place',
  { tag: ['@brands', '@phone'] },
  async ({ page }) => {
    const articles = page.getByRole('main').getByRole('listitem');
    await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/nos-conseils/ActuSante');
    await page.getByRole('button', { name: 'Voir plus' }).click();
    await expect(articles).toHaveCount(8);
    await expect(page.getByRole('button', { name: 'Voir plus' })).toHaveCount(0);
    await checkAccessibility(page);

    const last = articles.last().getByRole('link');
    await last.scrollIntoViewIfNeeded();
    const title = await last.innerText();
    // Measured after the scroll into view and before the click, so this is the position that Back
    // has to restore.
    const place = await page.evaluate(() => window.scrollY);
    await last.click();
    await expect(page.getByRole('article').getByRole('heading', { name: title })).toBeVisible();
    await expect(page).toHaveURL(/ActuSante\/\d+$/);
    await checkAccessibility(page);

    await page.goBack();
    await expect(articles).toHaveCount(8);
    // Polled, since the position can come back later than the list does.
    await expect.poll(() => page.evaluate(() => window.scrollY)).toBe(place);

    await page.getByLabel('Langue').selectOption('en');
    await expect(articles.first().getByRole('link')).toHaveText('Sleep better in winter');
    await expect(articles).toHaveCount(6);
  },
);

test('an article opens in the member’s language, and Back leads to where it was opened', async ({
  page,
}) => {
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/offres');
  // The English one.
  await page.goto(`${employeeSpace}/#/mon-espace/nos-conseils/ActuSante/1001`);
  await expect(page.getByRole('heading', { name: 'Mieux dormir en hiver' })).toBeVisible();
  // If the change to the French article added a history entry of its own, this Back would stop at
  // the English address.
  await page.goBack();
  await expect(page).toHaveURL(/offres$/);
});
