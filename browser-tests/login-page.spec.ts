/*
 * Opens the login page of both spaces and holds it to limits: accessible, named before scripts
 * run, small to load and steady while loading. Most tests start through one helper that waits
 * until the form can be used. The size is added up from the responses, while the movement is read
 * from the browser's own layout entries.
 */
import type { Page } from '@playwright/test';
import { checkAccessibility } from './support/accessibility.ts';
import { employeeSpace, expect, hrSpace, test } from './support/test.ts';

/**
 * Returns once the name can be typed and the button pressed, so what follows looks at a page that
 * is ready.
 */
async function openLogin(page: Page, space = employeeSpace): Promise<void> {
  await page.goto(`${space}/#/login`);
  await expect(page.locator('#username')).toBeEditable();
  await expect(page.getByRole('button', { name: 'Suivant' })).toBeEnabled();
}

for (const [name, space] of Object.entries({ employee: employeeSpace, HR: hrSpace })) {
  test(
    `the ${name} space opens its login page`,
    { tag: ['@brands', '@phone'] },
    async ({ page }) => {
      await openLogin(page, space);
      await checkAccessibility(page);
    },
  );
}

test.describe('before any script has run', () => {
  test.use({ javaScriptEnabled: false });

  test('the page has the name of its brand', { tag: '@brands' }, async ({ page, brand }) => {
    // Without scripts the helper above is of no use, and the title can only come from the HTML as
    // it was served.
    await page.goto(employeeSpace);
    const name = { nelvora: 'Quorvane', sandrel: 'Sandrel' }[brand];
    await expect(page).toHaveTitle(`Mon Espace Santé ${name}`);
  });
});

test('the login page is light', { tag: '@brands' }, async ({ page }) => {
  const files: { address: string; bytes: number }[] = [];
  // Listening starts before the page opens, so its very first files count too.
  page.on('requestfinished', async (request) => {
    if (!['script', 'stylesheet'].includes(request.resourceType())) return;
    // This is the size of the body as transferred, so compression counts in its favour.
    files.push({ address: request.url(), bytes: (await request.sizes()).responseBodySize });
  });
  await openLogin(page);
  await page.waitForLoadState('networkidle');

  const kilobytes = files.reduce((sum, { bytes }) => sum + bytes, 0) / 1000;
  const biggest = files
    .sort((one, other) => other.bytes - one.bytes)
    .slice(0, 8)
    .map(({ address, bytes }) => `${(bytes / 1000).toFixed(1)} kB  ${address}`);
  // A kilobyte is 1000 bytes here: 219,900 bytes give 219.9 and pass. On failure the message names
  // the eight biggest files.
  expect(kilobytes, ['scripts and styles, in kB:', ...biggest].join('\n')).toBeLessThanOrEqual(220);
});

test('the login page does not jump while it loads', { tag: '@phone' }, async ({ page }) => {
  await openLogin(page);
  await page.waitForLoadState('networkidle');
  const shift = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // Entries of the past arrive at once, and only when there are some.
        let sum = 0;
        new PerformanceObserver((list) => {
          // The general type of an entry has no value field, which only layout shifts carry, hence
          // the cast.
          for (const entry of list.getEntries())
            sum += (entry as unknown as { value: number }).value;
        }).observe({ type: 'layout-shift', buffered: true });
        // The timer ends the wait in every case. A page that never moved gives the observer
        // nothing to report, and the promise would otherwise stay open.
        setTimeout(() => resolve(sum), 200);
      }),
  );
  expect(shift).toBeLessThanOrEqual(0.05);
});
