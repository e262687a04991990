/*
 * Presses the phone's back button through FakePhone, which is installed before the app loads. With
 * nothing to go back to the app exits; with the assistant open, the press takes the assistant away
 * instead.
 */
import { FakePhone } from './fake-phone.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

test("the phone's back button leaves the app where there is nothing to go back to", async ({
  page,
}) => {
  const phone = await FakePhone.install(page);
  await page.goto(`${employeeSpace}/#/login`);
  // The press waits for the splash screen to go, a sign that the app has started.
  await expect.poll(() => phone.state()).toMatchObject({ splashHidden: true });
  await phone.pressBack(false);
  await expect.poll(() => phone.state()).toMatchObject({ exited: true });
});

test("the phone's back button closes the assistant and leaves the page in peace", async ({
  page,
}) => {
  const phone = await FakePhone.install(page);
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-decomptes');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Remboursements');
  // As the vendor's script draws it.
  await page.evaluate(() => {
    const assistant = document.createElement('div');
    assistant.className = 'LivingActor_IWindow';
    assistant.textContent = 'Bonjour';
    document.body.append(assistant);
  });
  await phone.pressBack(true);
  await expect(page.getByText('Bonjour')).toHaveCount(0);
  // Without this check, a press that closed the assistant and also went back a page would pass.
  await expect(page).toHaveURL(/mes-decomptes$/);
});
