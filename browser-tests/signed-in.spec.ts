/*
 * Signs each listed account in twice, first through the login page and then with a written
 * session, and compares the names of the keys that both ways leave in localStorage. The values
 * behind the keys are not compared.
 */
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, hrSpace, test } from './support/test.ts';

/** The helper that spares other tests the login page has to leave what the login page leaves. */
for (const { login, password, space, address } of [
  {
    login: 'emma.wilson@exemple.com',
    space: employeeSpace,
    address: '/mon-espace/tableau-de-bord',
  },
  { login: 'sophie.leroy@exemple.fr', space: hrSpace, address: '/mon-espace-drh/tableau-de-bord' },
  {
    login: '1820933063057',
    password: '08091982',
    space: employeeSpace,
    address: '/espace-adhesion/etape/mes-beneficiaires',
  },
]) {
  test(`a written session is like a real one at ${address}`, async ({ page }) => {
    const stored = () =>
      page.evaluate(() =>
        Object.keys(localStorage).filter(
          (key) =>
            !/^(rediretUser|rememberMe.*)$/.test(key) &&
            // The home writes these in its own time.
            !/^(chatbot_livret|showPopupMfaSms|urlRedirection|idMeq)$/.test(key),
        ),
      );
    const steps = new LoginSteps(page);
    await steps.open(space);
    await steps.username(login);
    // Undefined where the list names none, which makes the step fall back on its default,
    // samplePassword.
    await steps.password(password);
    await expect(page).toHaveURL(`${space}/#${address}`);
    const real = await stored();

    // Otherwise keys from the login page would still be there and hide one that the helper fails
    // to write.
    await page.evaluate(() => localStorage.clear());
    await openSignedIn(page, login, address);
    await expect(page.getByRole('main')).toBeVisible();
    // localStorage promises no order of its keys, so both lists are sorted.
    expect((await stored()).sort()).toEqual(real.sort());
  });
}
