/*
 * Tests the two forms of the help page: an assistant that answers topics and typed questions, and
 * a list of questions that unfold for a member abroad. Both go from a click to what appears,
 * either in the page or in a new window.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { setPdfViewer } from './support/pdf-viewer.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test(
  'a member asks the virtual assistant, by topic and in words',
  { tag: ['@brands', '@phone'] },
  async ({ page }) => {
    await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/faq');
    await page.getByRole('button', { name: 'Ma carte de tiers-payant' }).click();
    const answer = page.locator('#livingActorAssistant');
    await expect(answer).toContainText('« Ma carte Tiers Payant - Sécurité sociale »');
    await expect(answer).toBeInViewport();
    // The page leads there, away from what is typed before.
    await expect(page.locator('#resultsZone')).toBeFocused();

    // The typed question must replace the answer to the topic in the same area, so the locator
    // from above is used again.
    await page.getByLabel('Posez une question').fill('Mes lunettes');
    await page.getByLabel('Posez une question').press('Enter');
    await expect(answer).toContainText('« Mes lunettes »');
    await checkAccessibility(page);
  },
);

test('a member abroad reads the answers, and opens what they name', async ({ page }) => {
  await setPdfViewer(page, true);
  await openSignedIn(page, 'emma.wilson@exemple.com', '/mon-espace/faq');
  const question = page.getByText('Comment obtenir une attestation de couverture ?');
  // The answer is unfolded before the accessibility check, so that the check covers its text and
  // links too.
  await question.click();
  await checkAccessibility(page);
  // The wait starts before the click, since a window that opens sooner would be missed.
  const request = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Demandez-la en ligne' }).click();
  await expect(await request).toHaveURL(/demander-une-attestation-de-couverture$/);

  await page.getByText('Combien suis-je remboursé ?').click();
  const booklet = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'livret d’accueil' }).click();
  // It is enough that a window opens; if none does, this wait runs out and fails the test.
  await booklet;
});
