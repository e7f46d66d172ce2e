import { expect } from 'vitest';
import { barriers } from './barriers';
import { journey } from './harness';

journey('a service pro finds a job on the map and asks for it, and the landlord hires them', async ({ page, signInAs }) => {
  await signInAs('handyman');
  await page.goto('/maintenance/search');
  await page.getByRole('button', { name: '6 jobs' }).first().waitFor();
  expect(await barriers(page)).toEqual([]);
  await page.getByRole('button', { name: '7 jobs' }).click();
  await page.getByText('7 Total').waitFor();
  await page.getByRole('button', { name: 'Chimney needs sweeping' }).click();
  await page.getByText('Denver, CO 80202').first().waitFor();
  expect(await barriers(page)).toEqual([]);

  await signInAs('pm');
  await page.goto('/maintenance/1230/view');
  const card = page.locator('bid-request-card', { hasText: 'Theo Marlowe' });
  await card.getByRole('button', { name: 'Hire' }).click();
  expect(await barriers(page)).toEqual([]);
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByText('Service Pro Assigned').waitFor();

  await signInAs('handyman');
  await page.goto('/maintenance');
  await page.getByRole('link', { name: 'Chimney needs sweeping' }).waitFor();

  await page.setViewportSize({ width: 375, height: 800 });
  await page.goto('/maintenance/search');
  await page.getByRole('button', { name: 'Bathroom fan is loud' }).first().click();
  await page.getByRole('button', { name: 'Request job' }).waitFor();
  expect(await barriers(page)).toEqual([]);
});
