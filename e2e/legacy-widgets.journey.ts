import sharp from 'sharp';
import { expect } from 'vitest';
import { journey } from './harness';

journey('legacy screens take files and periods by the fields of the current generation', async ({ page, signInAs, asked }) => {
  await signInAs('tenant');
  await page.goto('/legacy');

  await page.locator('[data-test=picture]').setInputFiles({ name: 'cat.gif', mimeType: 'image/gif', buffer: Buffer.alloc(2000, 'GIF89a') });
  const notice = page.getByRole('dialog');
  await notice.getByText('Only pictures of the types JPG and PNG').waitFor();
  await page.keyboard.press('Escape');
  await notice.waitFor({ state: 'detached' });

  const buffer = await sharp({ create: { width: 60, height: 60, channels: 3, background: '#00f' } })
    .png()
    .toBuffer();
  const pictures = [1, 2, 3, 4, 5, 6].map((number) => ({ name: `${number}.png`, mimeType: 'image/png', buffer }));
  await page.locator('[data-test=attachments]').setInputFiles(pictures);
  await notice.getByText('You can add 5 files at most.').waitFor();
  await page.keyboard.press('Escape');
  await notice.waitFor({ state: 'detached' });
  await page.getByText('5.png', { exact: true }).waitFor();
  await expect.poll(async () => (await asked('/files')).filter(({ method }) => method === 'POST').length).toBe(5);

  const period = page.locator('custom-pickline-date-range-wrapper');
  await period.getByRole('combobox', { name: 'Period' }).click();
  await page.getByRole('option', { name: 'Last month' }).click();
  await page.getByText('"range":"last_month"').waitFor();
  await period.locator('pickline-date-range input').click();
  for (const day of [3, 5]) await page.locator('.mat-calendar-body-cell').nth(day).click();
  await page.getByText('"range":"custom_range"').waitFor();
});
