/*
 * Checks finished PDF files by searching their raw bytes for pictures, fonts and lines of text,
 * and checks the marking of fonts on the markup alone, where order and tags can be compared
 * exactly.
 */
import { inflateSync } from 'node:zlib';
import { describe, expect, it, vi } from 'vitest';
import { writePdf } from './pdf';
import { markFonts } from './pdf-fonts';

/** How many lines of text each page has. */
function countLines(file: Buffer): number[] {
  // In latin1 each byte is one character, so the compressed streams survive the way into a string
  // and back.
  const parts = [...file.toString('latin1').matchAll(/FlateDecode\n>>\nstream\n(.*?)\nendstream/gs)];
  const pages = parts.map(([, part]) => inflateSync(Buffer.from(part!, 'latin1')).toString('latin1'));
  // Each line of text opens with `BT`, so there is one part more than lines. Streams without text
  // count 0 and drop out.
  return pages.map((page) => page.split('\nBT\n').length - 1).filter(Boolean);
}

describe('PDF files', () => {
  it('hold the pictures that the reader may see, and fetch none', async () => {
    const fetching = vi.spyOn(globalThis, 'fetch');
    // The first two get nothing from the default `pictureOf`; the third is inline, but its bytes
    // are no picture, so `takeIn` removes it.
    const pictures = '<img src="https://elsewhere.test/a.png"><img src="file:///etc/hostname"><img src="data:image/png;base64,AAAA">';
    const without = await writePdf(`<p>José Łuk ${pictures}</p>`);
    const drawn = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><rect width="9" height="9"/></svg>');
    const withOne = await writePdf('<p>José Łuk <img src="/files/own"></p>', (address) => (address === '/files/own' ? drawn : undefined));

    const countPictures = (file: Buffer) => file.toString('latin1').split('/Subtype /Image').length - 1;
    expect(without.subarray(0, 5).toString()).toBe('%PDF-');
    expect(countPictures(without)).toBe(0);
    expect(countPictures(withOne)).toBeGreaterThan(0);
    expect(fetching).not.toHaveBeenCalled();
  });

  it('have the letters of emojis and of all scripts, in texts and not in addresses', async () => {
    // Embedded fonts are named like "ABCDEF+NotoSansThai-Regular"; this takes what stands between
    // the plus and the hyphen.
    const fontsOf = async (html: string) =>
      [...(await writePdf(html)).toString('latin1').matchAll(/\/FontName \/\w+\+(\w+)/g)].map(([, name]) => name);
    expect(await fontsOf('<p>Thank you 👍🏽</p>')).toContain('NotoEmoji');
    const names = '<p>王小明, 김철수, <b>दीपा</b>, สมชาย, דוד, محمد</p>';
    const noto = ['NotoSansHans', 'NotoSansKR', 'NotoSansDevanagari', 'NotoSansThai', 'NotoSansHebrew', 'NotoNaskhArabic'];
    expect((await fontsOf(names)).map((name) => noto.find((each) => name!.startsWith(each)))).toEqual(expect.arrayContaining(noto));
    // The emoji stands inside a tag, which `markFonts` skips, and "©" is left to Roboto.
    expect(await fontsOf('<p><a href="https://a.test/👍">Plan</a> © 2026</p>')).not.toContain('NotoEmoji');
  });

  it.each([
    ['王小明、ひらがな', 'Han'],
    ['김철수', 'Hangul'],
    ['दीपा', 'Devanagari'],
    ['สมชาย', 'Thai'],
    ['דוד', 'Hebrew'],
    ['محمد', 'Arabic'],
  ])('have %s in the font %s', (name, font) => {
    expect(markFonts(`<p title="${name}">Ann ${name}</p>`)).toBe(
      `<p title="${name}">Ann <span data-pdfmake='{"font":"${font}"}'>${name}</span></p>`,
    );
  });

  it('hold words that are read from the right in that order, with their numbers as they are', () => {
    const words = (html: string) =>
      markFonts(html)
        .replace(/<[^>]+>/g, '')
        .replaceAll('\u00a0', ' ');
    // The pieces swap places, while "12.5" is one piece and keeps its digits in order.
    expect(words('Home of דוד כהן, הרצל 12.5 and others')).toBe('Home of 12.5 הרצל ,כהן דוד and others');
  });

  it('leave no heading alone at the end of a page', async () => {
    // From 26 to 31 clauses, so that in one of the texts the headings meet the end of the page.
    const texts = Array.from({ length: 6 }, (_, more) => `${'<p>Clause</p>'.repeat(26 + more)}<h2>Pets</h2><h3>Cats</h3><p>Welcome.</p>`);
    const files = await Promise.all(texts.map((text) => writePdf(text)));
    const last = files.map((file) => countLines(file).slice(1));
    // Both headings moved over with their text. One line would be the text alone, two would have
    // left the `h2` behind.
    expect(last).toContainEqual([3]);
    expect(last).not.toContainEqual([1]);
    expect(last).not.toContainEqual([2]);
  });
});
