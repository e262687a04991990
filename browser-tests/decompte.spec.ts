/*
 * Opens the first statement from the list and checks that a PDF arrives in another tab while the
 * list keeps its address.
 */
import { openedDocuments } from './support/opened-documents.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test('a statement opens in a tab of its own', async ({ page, context }) => {
  // Listening starts before the click, so the new tab cannot be missed.
  const documents = await openedDocuments(context);
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-decomptes');
  await expect(page.getByRole('heading', { name: 'Mes décomptes' })).toBeVisible();
  const address = page.url();
  await page.getByRole('link', { name: 'Ouvrir le décompte' }).first().click();
  await expect.poll(() => documents.join()).toContain('%PDF');
  expect(page.url()).toBe(address);
});
