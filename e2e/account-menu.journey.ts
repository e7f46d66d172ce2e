import { expect } from 'vitest';
import { homeOf, journey } from './harness';

journey('the account menu lets go of a linked account, and of a user whose organization is closed', async ({ page, signInAs, api }) => {
  await signInAs('landlord');
  const menu = page.getByRole('dialog', { name: 'Account' });
  const account = menu.locator('[data-test=multi-account]', { hasText: 'Grace Whitfield' });
  await page.locator('[data-test=account-avatar]').click();
  await account.getByRole('button', { name: 'Unlink account' }).click();
  await page.locator('[data-test=confirm]').click();
  await account.waitFor({ state: 'detached' });
  await page.keyboard.press('Escape');
  await menu.waitFor({ state: 'detached' });

  await api('POST', '/dev/faults', { path: '/auth/multi-accounts', status: 226, body: ['organization_deactivated'] });
  await page.reload();
  await page.locator('[data-test=account-avatar]').click();
  await page.getByRole('heading', { name: 'This account is closed' }).waitFor();
  await api('DELETE', '/dev/faults');
  await page.reload();
  await homeOf(page, 'Olivia').waitFor();
  expect(new URL(page.url()).pathname).toBe('/');
});

journey('another account is added in a dialog, and from then on it is one click away, in all tabs', async ({ page, newTab, signInAs }) => {
  const field = (name: string) => page.locator(`multi-account-modal [data-test=${name}] input`);
  const menu = page.getByRole('dialog', { name: 'Account' });
  const openMenu = async () => {
    await page.locator('[data-test=account-avatar]').click();
    await menu.waitFor();
  };
  await signInAs('pm');
  const other = await newTab();
  await other.goto('/');
  for (const tab of [page, other]) await homeOf(tab, 'Marcus').waitFor();

  await openMenu();
  await menu.getByRole('button', { name: 'Add account' }).click();
  await field('email').fill('tenant@demo.test');
  await page.keyboard.press('Enter');
  await field('password').fill('Demo-1234');
  expect(new URL(page.url()).pathname).toBe('/');
  await page.keyboard.press('Enter');
  for (const tab of [page, other]) await homeOf(tab, 'Ethan').waitFor();

  await openMenu();
  await menu.getByRole('button', { name: 'Marcus Reed' }).click();
  for (const tab of [page, other]) await homeOf(tab, 'Marcus').waitFor();
});
