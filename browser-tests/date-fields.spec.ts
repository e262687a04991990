import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test('a date is typed as people write it, or picked without a mouse', async ({ page }) => {
  const now = new Date();
  const lastMonth = new Date(now.getFullYear(), now.getMonth() - 1, 1);
  const [month, year] = [lastMonth.getMonth() + 1, lastMonth.getFullYear()];
  const shown = (day: number) => `0${day}/${String(month).padStart(2, '0')}/${year}`;

  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-remboursements');
  const field = page.getByLabel('Du', { exact: true });
  await field.click();
  await field.pressSequentially(`1/${month}/${year}`);
  await field.press('Tab');
  await expect(field).toHaveValue(shown(1));

  // The button behind the field opens the calendar at its day.
  await page.keyboard.press('Enter');
  await expect(page.getByLabel(`1-${month}-${year}`, { exact: true })).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  await expect(field).toHaveValue(shown(2));
  await expect(field).toBeFocused();
});
