import { checkAccessibility } from './support/accessibility.ts';
import { signIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

test('employees of a closed company are turned away with its message', async ({ page }) => {
  await signIn(page, '1791244109118', { password: '03121979' });
  await expect(page).toHaveURL(/\/espace-adhesion\/closed-hierarchy$/);
  await expect(page.getByText('L’adhésion est momentanément indisponible')).toBeVisible();
  await checkAccessibility(page);
});
