/*
 * Types dates into the filter of the refunds by keyboard, and picks one from its calendar. A
 * complete date is rewritten with zeros when the field is left, while one that is not understood
 * stays as typed, with an explanation, until it is corrected. The steps depend on where the focus
 * stands, so their order matters.
 */
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test('a date is typed as people write it, or picked without a mouse', async ({ page }) => {
  const now = new Date();
  // In January the month becomes -1, which Date turns into December of the year before.
  const lastMonth = new Date(now.getFullYear(), now.getMonth() - 1, 1);
  const [month, year] = [lastMonth.getMonth() + 1, lastMonth.getFullYear()];
  // The zero in front is fixed, so this holds for days 1 to 9 only.
  const shown = (day: number) => `0${day}/${String(month).padStart(2, '0')}/${year}`;

  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-remboursements');
  await expect(page.locator('quorvane-month-block').first()).toBeVisible();
  const field = page.getByLabel('Du', { exact: true });
  await field.click();
  await field.pressSequentially(`1/${month}/${year}`);
  await field.press('Tab');
  await expect(field).toHaveValue(shown(1));

  // The button behind the field opens the calendar at its day.
  await page.keyboard.press('Enter');
  await expect(page.getByLabel(`1-${month}-${year}`, { exact: true })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByLabel('Choisir le mois')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByLabel("Choisir l'année")).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  // The focus is back among the days by now: the arrow moves from the 1st to the 2nd, and Enter
  // takes it.
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Enter');
  await expect(field).toHaveValue(shown(2));
  await expect(field).toBeFocused();
});

test('a date stays where it was typed until people correct it', async ({ page }) => {
  const year = String(new Date().getFullYear());
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-remboursements');
  await expect(page.locator('quorvane-month-block').first()).toBeVisible();
  const field = page.getByLabel('Du', { exact: true });
  // Cells of a closed calendar may remain in the page, so only visible ones are counted; none
  // means closed.
  const day = page.getByRole('gridcell').locator('visible=true');
  await field.click();
  // Two digits for the year are not accepted, which makes this the date to be corrected.
  await page.keyboard.type(`1/2/${year.slice(2)}`);
  // The calendar lies over the next field: people press beside it.
  await page.getByRole('heading', { name: 'Filtres' }).click();
  await expect(day).toHaveCount(0);
  await expect(field).toHaveValue(`1/2/${year.slice(2)}`);
  await expect(field).toHaveAccessibleDescription(/JJ\/MM\/AAAA/);

  // Neither the calendar nor its list of years takes it away, and the filter does not go on without it.
  await field.click();
  await page.getByLabel("Choisir l'année").selectOption({ index: 0 });
  await page.keyboard.press('Escape');
  await expect(day).toHaveCount(0);
  await page.getByRole('button', { name: 'Filtrer' }).click();
  await expect(field).toHaveValue(`1/2/${year.slice(2)}`);

  await field.press('ControlOrMeta+a');
  await page.keyboard.type(`01/02/${year}`);
  await page.keyboard.press('Home');
  // Three deletions take '01/' from the start and '3/' replaces it, leaving '3/02/' and the year.
  // The field must not rewrite the date halfway, and adds the zero only on Tab.
  for (let count = 0; count < 3; count++) await page.keyboard.press('Delete');
  await page.keyboard.type('3/');
  await page.keyboard.press('Tab');
  await expect(field).toHaveValue(`03/02/${year}`);
});
