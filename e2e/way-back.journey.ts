import { expect } from 'vitest';
import { journey } from './harness';

journey('whoever works through a list comes back to where they were, also from a form', async ({ page, signInAs }) => {
  await signInAs('pm');
  await page.goto('/users/tenants?search=a');
  await page.getByRole('navigation', { name: 'Pages' }).getByText('2', { exact: true }).click();
  await page.waitForURL('/users/tenants?search=a&page=2');
  await page.locator('a[href*="/view"]').first().click();
  await page.getByRole('tab', { name: 'Transactions' }).click();
  const tab = /view\?tab=transactions$/;
  await page.waitForURL(tab);

  await page.locator('[data-test=edit]').click();
  await page.waitForURL(/edit$/);
  const trail = page.getByRole('navigation', { name: 'Breadcrumbs' }).getByRole('listitem');
  await expect.poll(() => trail.allInnerTexts()).toEqual(['Dashboard', 'Tenants', expect.any(String), 'Edit tenant']);
  await page.getByLabel('First name').fill('Ann');
  await page.getByRole('button', { name: 'Update' }).click();
  await page.waitForURL(tab);
  expect(await page.getByRole('tab', { selected: true }).textContent()).toContain('Transactions');

  await page.getByRole('link', { name: 'Back' }).click();
  await page.waitForURL('/users/tenants?search=a&page=2');
  // The form is no longer on the way.
  await page.goBack();
  await page.waitForURL('/users/tenants?search=a');
});
