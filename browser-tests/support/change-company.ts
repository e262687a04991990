import type { Page } from '@playwright/test';

/** Chooses a company in the header. The page is loaded for it: a test that goes on before would lose its way. */
export async function changeCompany(page: Page, company: string): Promise<void> {
  await page.getByRole('button', { name: "Changer d'entreprise" }).click();
  const companies = page.locator('quorvane-hierarchy-list');
  const loaded = page.waitForEvent('load');
  await companies.getByRole('button', { name: company }).click();
  await loaded;
}
