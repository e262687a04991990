/*
 * Signs a member in, loads the older notifications, opens one and follows the link inside it.
 * Going back must bring back both the longer list and the open entry, and a last click must close
 * that entry again.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test(
  'a member follows a link of an older notification, and finds it open again',
  { tag: '@phone' },
  async ({ page }) => {
    const entries = page.getByRole('main').locator('[aria-expanded]');
    const message = page.getByText('Vous les retrouvez aussi');
    await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/notifications');
    await expect(page.getByText('il vous restera 38,50 €')).toBeVisible();
    await checkAccessibility(page);

    await page.getByRole('button', { name: 'Afficher plus de notifications' }).click();
    await expect(entries).toHaveCount(8);
    // The double click must leave the entry open, not open and shut it again. Opening it also
    // closes the first entry, whose text has to leave the page.
    await page.getByRole('button', { name: 'Vos relevés arrivent par e-mail' }).dblclick();
    await expect(message).toBeInViewport();
    await expect(page.getByText('il vous restera')).toHaveCount(0);

    await page.getByRole('link', { name: 'vos décomptes' }).click();
    await expect(page).toHaveURL(/mes-decomptes$/);
    await page.goBack();
    await expect(entries).toHaveCount(8);
    await expect(message).toBeInViewport();

    await page.getByRole('button', { name: 'Vos relevés arrivent par e-mail' }).click();
    await expect(message).toHaveCount(0);
  },
);
