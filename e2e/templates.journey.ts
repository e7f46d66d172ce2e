import { PDFDocument, PDFName, degrees } from '@cantoo/pdf-lib';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { journey } from './harness';

/** A black square as scanners pack it (JBIG2), which takes a decoder of its own. */
const scanned = 'AAAAADAAAQAAABMAAABAAAAAQAAAAAAAAAAAAAAAAAAAASYAAQAAACkAAABAAAAAQAAAAAAAAAAAAAEmoHhv////////////////////+ACACA==';
const image = { Type: 'XObject', Subtype: 'Image', Width: 64, Height: 64, ColorSpace: 'DeviceGray', BitsPerComponent: 1 };

/** Three pages: the first one is black, and the last one lies on its side. */
async function makePdf(): Promise<Buffer> {
  const file = await PDFDocument.create();
  for (const turn of [0, 0, 90]) file.addPage(turn ? [792, 612] : [612, 792]).setRotation(degrees(turn));
  const { context } = file;
  const [first] = file.getPages();
  const picture = context.stream(Buffer.from(scanned, 'base64'), { ...image, Filter: 'JBIG2Decode' });
  first!.node.setXObject(PDFName.of('Scan'), context.register(picture));
  first!.node.set(PDFName.of('Contents'), context.register(context.stream('q 612 0 0 792 0 0 cm /Scan Do Q')));
  // Smaller ones are taken for a mistake.
  file.setSubject('Lease '.repeat(400));
  return Buffer.from(await file.save({ useObjectStreams: false }));
}

/** Each field with its page, and its place there in points. */
const readFields = (page: Page) =>
  page.locator('pdf-field').evaluateAll((fields) =>
    fields.map((field) => {
      const sheet = field.closest<HTMLElement>('.dropzone-page')!;
      const [own, around] = [field, sheet].map((element) => element.getBoundingClientRect());
      const [left, top, width] = [own!.left - around!.left, own!.top - around!.top, own!.width].map((length) =>
        Math.round((length / around!.width) * 612),
      );
      return { page: sheet.dataset['page'], kind: (field as HTMLElement).dataset['name'], left, top, width };
    }),
  );

async function zoom(page: Page, size: string): Promise<void> {
  await page.getByLabel('Size of the pages').click();
  await page.getByRole('option', { name: size, exact: true }).click();
}

async function drop(page: Page, kind: string, number: number): Promise<void> {
  await page.getByLabel('Page', { exact: true }).fill(String(number));
  await page.getByLabel('Page', { exact: true }).press('Enter');
  await page.locator(`[data-test=${kind}]`).hover();
  await page.mouse.down();
  const { x, y, width, height } = (await page.locator('.pdf-pages').boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2, { steps: 5 });
  await page.mouse.up();
  await page.locator(`[data-page="${number}"] pdf-field`).waitFor();
}

journey('fields on an uploaded PDF stay where they were put', async ({ page, signInAs }) => {
  await signInAs('pm');
  await page.goto('/documents/personal');
  await page.getByText('Create new template').click();
  await page.getByText('Upload a PDF').click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByLabel('Template name').fill('Lease');
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByText('Tenant agreement').click();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.locator('upload-file input').setInputFiles({ name: 'Lease.pdf', mimeType: 'application/pdf', buffer: await makePdf() });
  await page.getByRole('button', { name: 'Choose another file' }).waitFor();
  await page.getByRole('button', { name: 'Continue' }).click();
  const sheet = page.locator('.pdf-sheet canvas').first();
  const readPixel = (canvas: Element) => [...(canvas as HTMLCanvasElement).getContext('2d')!.getImageData(300, 300, 1, 1).data];
  await expect.poll(() => sheet.evaluate(readPixel)).toEqual([0, 0, 0, 255]);

  await zoom(page, '200%');
  await drop(page, 'signature', 2);
  await drop(page, 'text_box', 3);
  const placed = await readFields(page);
  expect(placed).toMatchObject([
    { page: '2', kind: 'signature', width: 135 },
    { page: '3', kind: 'text_box', width: 60 },
  ]);

  await page.getByRole('button', { name: 'Create template' }).click();
  await page.waitForURL('**/view');
  await page.goto(page.url().replace('/view', '/edit'));
  await page.locator('.pdf-sheet canvas').first().waitFor();
  await zoom(page, '50%');
  await expect.poll(() => readFields(page)).toEqual(placed);
});
