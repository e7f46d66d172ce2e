/*
 * Checks where texts end up on finished pages. makePdf builds pages that are turned, cropped or
 * scaled, finish puts stamps on them, and readPages returns the words with their places. These are
 * measured from the upper left of the page as it is shown, so they follow from the stamps alone,
 * whatever the page is like.
 */
import { PDFDocument, PDFName, PDFNumber, degrees } from '@cantoo/pdf-lib';
import { expect, it } from 'vitest';
import { readPages } from '../../testing/read-pages';
import { type Stamp, finish } from './finished-pdf';

interface Sheet {
  readonly turn?: number;
  /** Of a page of 600 by 800 whose lower left corner lies at 50, 20. */
  readonly cut?: readonly [x: number, y: number, width: number, height: number];
  /**
   * The UserUnit: how many points one unit of the page measures.
   */
  readonly unit?: number;
}

async function makePdf(sheets: readonly Sheet[]): Promise<Uint8Array> {
  const file = await PDFDocument.create();
  for (const { turn = 0, cut, unit } of sheets) {
    const page = file.addPage();
    // The corner is not at 0, 0, so a place that ignores it would be off.
    page.setMediaBox(50, 20, 600, 800);
    page.setRotation(degrees(turn));
    if (cut) page.setCropBox(...cut);
    if (unit) page.node.set(PDFName.of('UserUnit'), PDFNumber.of(unit));
  }
  return file.save();
}

// Sizes as shown. A crop beyond the edge counts only where it overlaps the page: 50 to 350 across
// and 20 to 420 up make 300 by 400.
it.each<[string, Sheet, { width: number; height: number }]>([
  ['as it is', {}, { width: 600, height: 800 }],
  ['that lies on its side', { turn: 90 }, { width: 800, height: 600 }],
  ['on its head', { turn: 180 }, { width: 600, height: 800 }],
  ['turned to the left', { turn: -90 }, { width: 800, height: 600 }],
  ['that is cropped', { cut: [150, 120, 300, 500] }, { width: 300, height: 500 }],
  ['that is cropped and turned', { cut: [150, 120, 300, 500], turn: 90 }, { width: 500, height: 300 }],
  ['cropped beyond its edge', { cut: [0, 0, 350, 420] }, { width: 300, height: 400 }],
  ['measured in larger units', { unit: 2 }, { width: 1200, height: 1600 }],
])('puts a text where it is seen, on a page %s', async (_kind, sheet, size) => {
  // Depends on the height, so a wrong one shifts the text: on the cropped page, top is 440 and the
  // base 455.
  const box = { left: 40, top: size.height - 60, width: 120, height: 22 };
  // Another size in the same file.
  const content = await finish(await makePdf([sheet, {}]), [
    { ...box, page: 1, text: 'Here' },
    { ...box, page: 2, top: 100, text: 'There' },
  ]);
  expect(await readPages(content)).toEqual([
    { ...size, words: [{ text: 'Here', left: 45, base: size.height - 60 + 15 }] },
    { width: 600, height: 800, words: [{ text: 'There', left: 45, base: 115 }] },
  ]);
});

it('keeps long texts within their fields, in all scripts', async () => {
  const box = { left: 40, top: 40, width: 120, height: 44, page: 1 };
  const texts = [
    'A very long answer that nobody would have expected in such a small field of a form',
    '王小明住在这里，已经收到三把钥匙，并且同意所有条款',
  ];
  const stamps = texts.map((text, index): Stamp => ({ ...box, top: 40 + index * 100, text }));
  const [page] = await readPages(await finish(await makePdf([{}]), stamps));
  const rows = page!.words.map(({ base }) => base);
  // The fields reach from 40 to 84 and from 140 to 184. Each has to hold several pieces of text,
  // even the Chinese one, which has no spaces to break at.
  expect(rows.filter((base) => base > 40 && base <= 84).length).toBeGreaterThan(1);
  expect(rows.filter((base) => base > 140 && base <= 184).length).toBeGreaterThan(1);
  expect(rows.every((base) => base <= 84 || (base > 140 && base <= 184))).toBe(true);
});
