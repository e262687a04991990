/*
 * Walks one signed-in HR session through the help it is offered: the contact page, the questions,
 * the glossary and the useful links. After the contact page, each one is reached through a link in
 * the banner, so the steps share one page and build on each other. Each ends with an accessibility
 * check of what is then on screen.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test(
  'an HR manager finds help: people, answers, words and sites',
  { tag: '@brands' },
  async ({ page }) => {
    await openSignedIn(page, 'sophie.leroy@exemple.fr', '/mon-espace-drh/contact');
    await expect(page.getByText('Laure Bonnet')).toBeVisible();
    await expect(page.getByRole('link', { name: /^adherents@/ })).toBeVisible();
    await checkAccessibility(page);

    const help = page.getByRole('banner');
    await help.getByRole('link', { name: 'FAQ RH' }).click();
    await page.getByRole('button', { name: 'Cotisations' }).click();
    // The button narrows the list: a question on another subject goes, while the one about the DSN
    // can still be opened.
    await expect(page.getByText('Comment déclarer un décès ?')).toBeHidden();
    await page.getByText('Comment fonctionne la DSN ?').click();
    // Either domain passes, so the line holds for both brands.
    await expect(page.getByRole('link', { name: /@(quorvane|sandrel)/ })).toBeVisible();
    await checkAccessibility(page);

    await help.getByRole('link', { name: 'Lexique' }).click();
    await expect(page.getByRole('rowheader', { name: 'PMSS' })).toBeVisible();
    await checkAccessibility(page);

    await help.getByRole('link', { name: 'Liens utiles' }).click();
    await expect(page.getByRole('link', { name: 'https://www.urssaf.fr' })).toBeVisible();
    await checkAccessibility(page);
  },
);
