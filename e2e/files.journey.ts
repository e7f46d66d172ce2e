import sharp from 'sharp';
import { expect } from 'vitest';
import { journey } from './harness';

/** Red at the left, blue at the right. */
const photo = await sharp({ create: { width: 1200, height: 600, channels: 3, background: '#00f' } })
  .composite([{ input: { create: { width: 600, height: 600, channels: 3, background: '#f00' } }, left: 0, top: 0 }])
  .jpeg({ quality: 100 })
  .toBuffer();

journey('a picture is cut, saved with its property and shown again', async ({ page, signInAs, expectRefusals }) => {
  await signInAs('pm');
  await page.goto('/property/112/edit');
  const picture = page.locator('upload-image');
  await picture.locator('input').setInputFiles({ name: 'Front.jpg', mimeType: 'image/jpeg', buffer: photo });
  await picture.getByAltText('Main picture').waitFor();

  await picture.getByTitle('Crop').click();
  const part = page.locator('crop .selection');
  await part.dragTo(page.locator('crop'), { targetPosition: { x: 1, y: 1 } });
  await page.getByRole('button', { name: 'Crop', exact: true }).last().click();
  await part.waitFor({ state: 'detached' });

  await page
    .locator('upload-files input')
    .setInputFiles({ name: 'House rules.txt', mimeType: 'text/plain', buffer: Buffer.alloc(2000, 'No noise. ') });
  await page.getByText('House rules.txt').waitFor();
  await page.getByRole('button', { name: 'Update' }).click();
  await page.waitForURL('**/view/profile');
  await page.getByText('House rules.txt').waitFor();

  await page.goto('/property/112/edit');
  const shown = (await picture.getByAltText('Main picture').getAttribute('src'))!;
  const [red, , blue] = await page.evaluate(async (address) => {
    const bitmap = await createImageBitmap(await (await fetch(address)).blob());
    const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!;
    context.drawImage(bitmap, 0, 0);
    return [...context.getImageData(bitmap.width * 0.6, bitmap.height / 2, 1, 1).data];
  }, shown);
  // The part was moved as far to the left as it goes: two thirds of it are red, and not half as of the whole.
  expect([red! > 200, blue! < 50]).toEqual([true, true]);

  await picture.getByTitle('Crop').click();
  await expect.poll(async () => (await part.getAttribute('style')) ?? '').toContain('left: 0%');
  expectRefusals(404);
  expect(await page.evaluate(async (address) => (await fetch(address)).status, shown.replace(/proof=.*/, ''))).toBe(404);
});
