/*
 * Opens the pages that visitors and members reach from the footer, in French and in English, and
 * the page of a closed phone app. walkFooter goes through the table of links for one language and
 * hands each page to expectPage. The tests switch the language between two walks, because the
 * links are looked up by their translated names.
 */
import type { Page } from '@playwright/test';
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

/** Each link of the footer, and the title of its page. */
const footer = {
  fr: {
    Contact: 'Nous contacter',
    Réclamations: 'Réclamations',
    'Liens utiles': 'Liens utiles',
    'Mentions légales': /^Mentions légales/,
    'Données personnelles': 'Politique de protection des données personnelles',
  },
  en: {
    Contact: 'Contact us',
    Claims: 'Claims',
    'Useful links': 'Useful links',
    'Legal notices': /legal (notices|information)/i,
    'Personal Information': 'Personal data protection policy',
  },
};

async function expectPage(page: Page, title: string | RegExp) {
  await expect(page.getByRole('heading', { level: 1, name: title })).toBeVisible();
  await checkAccessibility(page);
  const { clientWidth, scrollWidth } = await page.evaluate(() => document.documentElement);
  expect(scrollWidth, 'no scrolling sideways').toBe(clientWidth);
}

/** Opens every link of the footer, in a tab of its own or in this one. */
async function walkFooter(page: Page, language: keyof typeof footer) {
  for (const [name, title] of Object.entries(footer[language])) {
    const link = page.getByRole('contentinfo').getByRole('link', { name, exact: true });
    // The target is read first, because the two kinds of link need different waits. A link that
    // stays in this tab leaves the walk on the page it opened, so the next link is taken from that
    // page's footer.
    if ((await link.getAttribute('target')) === '_blank') {
      // The wait for the new tab starts along with the click, so that a tab that opens at once is
      // not missed.
      const [opened] = await Promise.all([page.waitForEvent('popup'), link.click()]);
      await expectPage(opened, title);
      await opened.close();
    } else {
      await link.click();
      await expectPage(page, title);
    }
  }
}

test(
  'every link of the footer leads to its page, for visitors',
  { tag: ['@brands', '@phone'] },
  async ({ page }) => {
    await page.goto(`${employeeSpace}/#/link-offline`);
    await walkFooter(page, 'fr');
    await page.getByRole('button', { name: 'EN', exact: true }).click();
    await walkFooter(page, 'en');
  },
);

test(
  'every link of the footer leads to its page, for members',
  { tag: ['@brands', '@phone'] },
  async ({ page }) => {
    await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/link');
    await walkFooter(page, 'fr');
    await page.getByLabel('Langue').selectOption('en');
    await walkFooter(page, 'en');
  },
);

test('a closed phone app offers the site, and opens again by itself', async ({ page, control }) => {
  // The clock is replaced before the app loads, so that the app's timers run on it and can be
  // moved forward.
  await page.clock.install();
  await FakePhone.install(page);
  await control('answers', {
    path: '/backoffice/api/property/ora',
    status: 200,
    body: { value: false },
  });
  await page.goto(employeeSpace);
  await expect(page.getByRole('button', { name: 'Accèder au site web' })).toBeVisible();
  await checkAccessibility(page);
  // A minute passes at once. The sign-in must then appear with no click and no reload.
  await page.clock.fastForward(60_000);
  await expect(page.getByLabel('Identifiant', { exact: true })).toBeVisible();
});
