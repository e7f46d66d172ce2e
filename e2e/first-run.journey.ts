import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { journey } from './harness';

const PASSWORD = { password: 'Demo-1234', password_confirmation: 'Demo-1234', agree_with_terms: true };

/** Opens an account without its form, and signs in to it. */
async function begin(
  page: Page,
  api: <Answer>(method: string, path: string, body?: unknown) => Promise<Answer>,
  role: string,
): Promise<void> {
  const email = `${role}@new.test`;
  await api('POST', '/auth/signup', { ...PASSWORD, email, role, firstName: 'Ada', lastName: 'Wolf' });
  await api('PATCH', '/dev/accounts', { email, is_unconfirmed: false });
  await page.goto(`/login/form?email=${email}`);
  await page.locator('[data-test=password] input').fill(PASSWORD.password);
  await page.keyboard.press('Enter');
}

journey('a new tenant says what home to look for, also on another day', async ({ page, api }) => {
  await begin(page, api, 'tenant');
  await page.getByText('Are you looking for a new place?').waitFor();
  await page.locator('[data-test=Yes] label').click();
  await page.getByRole('combobox').fill('12 maple');
  await page.getByText('Austin').first().click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByText('What kind of home do you look for?').waitFor();

  await page.goto('/');
  await page.getByText('Apartment').click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Finish' }).click();
  await page.getByText('You have successfully set up your perfect home search preferences.').waitFor();
  await page.goto('/on_boarding/tenant/new_place');
  await page.getByText('Welcome, Ada').waitFor();
  expect(new URL(page.url()).pathname).toBe('/');
});

journey('a tenant who is at home skips the rest', async ({ page, api }) => {
  await begin(page, api, 'tenant');
  await page.locator('[data-test=No] label').click();
  await page.getByRole('button', { name: 'Skip' }).click();
  await page.getByText('You have successfully set up your Tenant account.').waitFor();
});

journey('a new service pro chooses services before going on, and gets a website', async ({ page, api }) => {
  await begin(page, api, 'professional');
  const next = page.locator('[data-test=next]');
  await page.getByText('Plumbing').click();
  await page.getByText('Which services do you offer?').waitFor();
  expect(await next.isDisabled()).toBe(true);
  await page.getByText('Pool services').click();
  await next.click();
  await page.getByRole('button', { name: 'Skip' }).click();
  await page.locator('[data-test=Yes] label').click();
  for (const title of ['What is your name?', 'How do customers reach you?']) {
    await page.getByText(title).waitFor();
    await next.click();
  }
  await page.getByRole('combobox').fill('12 oak avenue');
  await next.click();
  await page.getByLabel('Website name').fill('ada-pools');
  await next.click();
  await page.getByText(`You're all set up your Service Pro account.`).waitFor();
});

journey('an account without a role and a name gets both', async ({ page }) => {
  await page.goto('/dev/accounts');
  await page.click('button[value="new@demo.test"]');
  await page.waitForURL('/on_boarding/role');
  await page.getByText('Tenant', { exact: true }).click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('First name').fill('Ann');
  await page.getByLabel('Last name').fill('Lee');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByText('Are you looking for a new place?').waitFor();
});
