/*
 * Follows the list of services from its first four titles to its last, through a slow answer and a
 * failed one, then opens an article in a second tab. Each answer is altered through the control
 * fixture before the click that asks for it. The growing count of titles carries the proof: 4,
 * then 8, then 9.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

/**
 * The number put after it counts the further batches: /1 brings titles five to eight, /2 the
 * ninth.
 */
const pages = '/backoffice/api/services/offset';

test(
  'an HR manager reads on in the list of services, and opens one beside it',
  { tag: '@phone' },
  async ({ page, context, control, consoleWatch }) => {
    await openSignedIn(page, 'sophie.leroy@exemple.fr', '/mon-espace-drh/services');
    const highlights = page.getByRole('region', { name: 'Services +' });
    await expect(highlights.getByRole('link', { name: 'Découvrir La prévention' })).toBeVisible();
    const titles = page.getByRole('main').getByRole('listitem').getByRole('heading');
    await expect(titles).toHaveCount(4);
    await checkAccessibility(page);

    const more = page.getByRole('button', { name: 'Voir plus' });
    // Two quick clicks bring one page, and lose none.
    await control('answers', { path: `${pages}/1`, delay: 1000 });
    // The answer is held back, so the second click falls while the first request is still open.
    await more.dblclick();
    await expect(titles).toHaveCount(8);

    // The browser logs a failed response to the console, so the message is announced before it can
    // appear.
    consoleWatch.expect(/status of 503/);
    await control('answers', { path: `${pages}/2`, status: 503 });
    await more.click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    // On the spot of the press before, so soon, it would be the second one of a double click.
    await more.click({ position: { x: 8, y: 8 } });
    await expect(titles).toHaveCount(9);
    // Index 4 is the first title of the batch the double click brought. Its place shows that the
    // failure after it moved nothing.
    await expect(titles.nth(4)).toHaveText('Réforme du tiers payant');
    await expect(titles.last()).toHaveText('Nos nouveaux services');
    await expect(more).toBeHidden();

    // The wait starts before the click, since a tab that opened earlier would be missed.
    const opened = context.waitForEvent('page');
    await titles.nth(4).getByRole('link').click();
    const article = await opened;
    await expect(article.getByRole('heading', { name: 'Réforme du tiers payant' })).toBeVisible();
    await expect(article.getByText('irene.vasseur@exemple.fr')).toBeVisible();
    await expect(article.getByRole('link', { name: 'Brochure' })).toHaveAttribute('href', /^http/);
    await checkAccessibility(article);
    await article.getByRole('link', { name: 'Retour à la liste' }).click();
    await expect(article).toHaveURL(/mon-espace-drh\/services$/);
  },
);
