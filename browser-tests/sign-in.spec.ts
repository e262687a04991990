import { openSignedIn, sendLogin, signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const member = 'claire.martin@exemple.fr';

test('a member signs in', { tag: ['@brands', '@phone'] }, async ({ page }) => {
  await signIn(page, member);
  await expect(page).toHaveURL(/#\/mon-espace\/tableau-de-bord$/);
});

test('a wrong password is refused, and the login stays', async ({ page }) => {
  await signIn(page, member, { password: 'Soleil-27' });
  await expect(page.getByText('Désolé, ce mot de passe est erroné.')).toBeVisible();
  await expect(page.getByText(member)).toBeVisible();
});

test('a member who comes back is still signed in, a stranger is sent to the login page', async ({
  page,
  context,
}) => {
  await openSignedIn(page, member, '/mon-espace/mes-remboursements');
  await expect(page.getByRole('main')).toBeVisible();
  await expect(page).toHaveURL(/#\/mon-espace\/mes-remboursements$/);

  await page.evaluate(() => localStorage.clear());
  const otherPage = await context.newPage();
  await otherPage.goto(page.url());
  await expect(otherPage).toHaveURL(/#\/login$/);
});

test('a server error is told, and the typed login stays', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 500 .*zeph\/redirect/);
  await control('answers', { path: '/zeph/redirect', status: 500 });
  await sendLogin(page, member);
  await expect(page.getByRole('heading', { name: 'Une erreur est survenue' })).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect(page.locator('#username')).toHaveValue(member);
  await expect(page.getByRole('button', { name: 'Suivant' })).toBeEnabled();
});
