import { expect } from 'vitest';
import { barriers } from './barriers';
import { journey } from './harness';

journey('a tenant reports on the phone what is broken, and the landlord finds it', async ({ page, signInAs }) => {
  await page.setViewportSize({ width: 375, height: 800 });
  await signInAs('tenant');
  await page.goto('/maintenance');
  await page.getByRole('link', { name: 'Add request' }).click();

  const next = () => page.locator('[data-test=next]').click();
  const title = (text: string) => page.getByRole('heading', { name: text }).waitFor();
  for (const choice of ['Plumbing', 'Sink', 'Faucet', 'Drips']) await page.getByText(choice, { exact: true }).click();
  await title('Describe the problem');
  expect(await page.getByLabel('Title').inputValue()).toBe('Plumbing / Sink / Faucet / Drips');
  await next();
  const buffer = Buffer.alloc(2000, 'It began on Monday. ');
  await page.locator('[data-test=images] input').setInputFiles({ name: 'Since when.txt', mimeType: 'text/plain', buffer });
  await page.getByText('Since when.txt').waitFor();
  expect(await barriers(page)).toEqual([]);
  await next();

  await page.getByLabel('Rental').click();
  await page.getByRole('option', { name: 'Linden House' }).click();
  await next();
  await page.getByText('Yes', { exact: true }).click();
  await page.getByLabel('Alarm code').fill('4711');
  await next();
  await title('Do you want to set up date & time?');
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByText('No', { exact: true }).click();
  await title('Do you want to set up date & time?');
  await page.getByText('No', { exact: true }).click();
  await title('Request priority');
  await next();
  await page.getByText('You have created a new maintenance request').waitFor();
  expect(new URL(page.url()).pathname).toBe('/maintenance');

  await signInAs('landlord');
  await page.goto('/maintenance');
  const card = page.locator('card', { hasText: 'Plumbing / Sink / Faucet / Drips' });
  await card.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await page.getByText('Since when.txt').waitFor();
});
