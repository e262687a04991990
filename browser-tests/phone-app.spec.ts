import { FakePhone } from './fake-phone.ts';
import { employeeSpace, expect, test } from './support/test.ts';

test('the phone app opens the card kept on the phone, before any sign-in', async ({ page }) => {
  const card = 'carte_tiers_payant.pdf';
  const phone = await FakePhone.install(page, { files: { [card]: btoa('%PDF-1.7') } });
  await page.goto(`${employeeSpace}/#/login`);
  await page.getByRole('button', { name: 'Carte de tiers-payant' }).click();
  await expect.poll(() => phone.state()).toMatchObject({ splashHidden: true, opened: [card] });

  await phone.pressBack(false);
  await expect.poll(() => phone.state()).toMatchObject({ exited: true });
});
