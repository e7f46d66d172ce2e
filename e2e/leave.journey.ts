import { expect } from 'vitest';
import { journey } from './harness';

journey('whoever stays with what was entered keeps the way back as it was', async ({ page, quiet, signInAs }) => {
  await signInAs('landlord');
  await page.goto('/units');
  // The sidebar shows them only to a pointer.
  const follow = (path: string) => page.locator(`a[href="${path}"]`).first().dispatchEvent('click');
  await follow('/users/tenants');
  await page.locator('[data-test=add-tenant]').click();
  // Links write their address before their page is there: whoever goes on at once has never been on it.
  await page.getByLabel('First name').waitFor();
  for (const [path, name] of [
    ['/property', 'Properties'],
    ['/calendar', 'Calendar'],
  ] as const) {
    await follow(path);
    await page.getByRole('heading', { name, level: 1 }).waitFor();
  }
  await page.evaluate(() => history.go(-2));
  await page.getByLabel('First name').fill('Ann');
  // Nobody presses "Back" in the very moment in which a question closes: the router would take it for the same one.
  const answer = async (name: string) => {
    await page.getByRole('button', { name, exact: true }).click();
    await quiet();
  };

  for (const path of ['/users/tenants', '/units']) {
    await page.goBack();
    await page.waitForURL(path);
  }
  await answer('No');
  await page.waitForURL('/users/tenants/add');
  await follow('/property');
  await answer('No');
  await page.waitForURL('/users/tenants/add');
  await page.goBack();
  await answer('No');
  await page.waitForURL('/users/tenants/add');
  expect(await page.getByLabel('First name').inputValue()).toBe('Ann');

  await page.goBack();
  await answer("Yes, I'm sure");
  await page.waitForURL('/users/tenants');
  await page.goBack();
  await page.waitForURL('/units');
});
