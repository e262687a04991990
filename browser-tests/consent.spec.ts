/*
 * Checks that the analytics script is requested only after the visitor agrees, and that a refusal
 * outlasts a reload. The script's address is intercepted, so each request for it is recorded and
 * answered with an empty script. Every load has to go through openWithAnalytics again, because the
 * service is added inside the page and is lost with it.
 */
import type { Page } from '@playwright/test';
import { checkAccessibility } from './support/accessibility.ts';
import { backOffice, employeeSpace, expect, test } from './support/test.ts';

const analytics = `${backOffice}/analytics.js`;

interface ConsentWindow extends Window {
  tarteaucitron: { user: Record<string, string>; job: string[] };
  _paq: [command: string, value?: string][];
}

/** The builds have no analytics address, so the visitor's question is asked from here. */
async function openWithAnalytics(page: Page): Promise<string[]> {
  const requests: string[] = [];
  await page.route(analytics, (route) => {
    requests.push(route.request().url());
    return route.fulfill({ contentType: 'text/javascript', body: '' });
  });
  await page.goto(`${employeeSpace}/#/login?secret=1`);
  await page.locator('#tarteaucitronRoot').waitFor({ state: 'attached' });
  // This function runs in the browser and cannot see the test's variables, hence the address
  // passed as an argument.
  await page.evaluate((address) => {
    const { user, job } = (window as unknown as ConsentWindow).tarteaucitron;
    Object.assign(user, { matomoId: '5', matomoHost: '/', matomoCustomJSPath: address });
    // Pushed after the settings, which the service needs once it is added.
    job.push('matomocloud');
  }, analytics);
  return requests;
}

/** The manager listens to its buttons only some time after it has drawn them. */
async function answer(page: Page, label: string): Promise<void> {
  // A click that comes too early does nothing, so click and check are repeated together, with
  // short limits.
  await expect(async () => {
    await page.getByRole('button', { name: label }).click({ timeout: 500 });
    await expect(page.locator('#tarteaucitronAlertBig')).toBeHidden({ timeout: 200 });
  }).toPass();
}

test(
  'analytics start once the visitor agrees, not before, and hear of no whole address',
  { tag: ['@brands', '@phone'] },
  async ({ page }) => {
    const requests = await openWithAnalytics(page);
    const banner = page.locator('#tarteaucitronAlertBig');
    await expect(banner).toBeVisible();
    await checkAccessibility(page);

    // Neither a reload nor time counts as an answer.
    await page.reload();
    // The newest route answers first, so requests from here on land in this second list.
    const later = await openWithAnalytics(page);
    await expect(banner).toBeVisible();
    expect([...requests, ...later]).toEqual([]);

    await answer(page, 'Tout accepter');
    await expect.poll(() => later).toEqual([analytics]);
    // The empty script never takes over the queue, so the commands can still be read from it.
    const told = await page.evaluate(() => (window as unknown as ConsentWindow)._paq);
    // The part '?secret=1' of the opened address must not appear here.
    expect(told.slice(-2)).toEqual([['setCustomUrl', `${employeeSpace}/login`], ['trackPageView']]);
  },
);

test('a refusal is remembered', async ({ page }) => {
  await openWithAnalytics(page);
  await answer(page, 'Tout refuser');
  await page.reload();
  const requests = await openWithAnalytics(page);
  await expect(page.locator('#tarteaucitronAlertBig')).toBeHidden();
  expect(requests).toEqual([]);
});
