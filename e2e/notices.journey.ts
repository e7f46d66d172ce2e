import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { barriers } from './barriers';
import { journey } from './harness';

async function typeSignature(page: Page, initials: string, name: string): Promise<void> {
  await page.getByText('Type signature').click();
  await page.getByLabel('Initials').fill(initials);
  await page.getByLabel('Full name').fill(name);
}

journey('a landlord writes a notice, which the tenant signs on a phone', async ({ page, signInAs }) => {
  await signInAs('landlord');
  await page.goto('/notice?tenant_id=101');
  await page.getByRole('combobox', { name: 'Lease' }).click();
  await page.getByRole('option').first().click();
  await page.getByText('Create new template', { exact: true }).click();
  await page.getByLabel('Document title').fill('New locks');
  await page.locator('[contenteditable=true]').fill('The locks are changed on Monday.');
  await page.getByText('Add signatures').click();
  expect(await barriers(page)).toEqual([]);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await typeSignature(page, 'OB', 'Olivia Bennett');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.waitForURL('/users/tenants/101/view');

  await page.setViewportSize({ width: 375, height: 812 });
  await signInAs('tenant');
  await page.goto('/messages');
  await page.getByText('New locks').click();
  await page.getByRole('link', { name: 'sign', exact: true }).last().click();
  await page.getByText('The locks are changed on Monday.').waitFor();
  await typeSignature(page, 'EB', 'Ethan Brooks');
  await page.getByText('I have read and agree').click();
  expect(await barriers(page)).toEqual([]);
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Sign the notice' }).click();
  expect((await download).suggestedFilename()).toBe('New locks.pdf');
  await page.waitForURL('/messages/**');
});
