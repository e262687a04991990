import { FakePhone } from './fake-phone.ts';
import { employeeSpace, expect, test } from './support/test.ts';

test("the phone's back button leaves the app where there is nothing to go back to", async ({
  page,
}) => {
  const phone = await FakePhone.install(page);
  await page.goto(`${employeeSpace}/#/login`);
  await expect.poll(() => phone.state()).toMatchObject({ splashHidden: true });
  await phone.pressBack(false);
  await expect.poll(() => phone.state()).toMatchObject({ exited: true });
});
