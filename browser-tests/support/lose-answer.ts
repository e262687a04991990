import type { Page, Route } from '@playwright/test';

/** The next call of this address does its work, and the line breaks before its answer has come. */
export async function loseAnswer(page: Page, address: RegExp, backOfficePort: number) {
  const lose = async (route: Route) => {
    const { pathname } = new URL(route.request().url());
    await route.fetch({ url: `http://127.0.0.1:${backOfficePort}${pathname}` });
    await route.abort();
  };
  await page.route(address, lose, { times: 1 });
}
