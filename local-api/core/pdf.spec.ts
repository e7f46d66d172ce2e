import { inflateSync } from 'node:zlib';
import { describe, expect, it, vi } from 'vitest';
import { writePdf } from './pdf';

/** How many lines of text each page has. */
function countLines(file: Buffer): number[] {
  const parts = [...file.toString('latin1').matchAll(/FlateDecode\n>>\nstream\n(.*?)\nendstream/gs)];
  const pages = parts.map(([, part]) => inflateSync(Buffer.from(part!, 'latin1')).toString('latin1'));
  return pages.map((page) => page.split('\nBT\n').length - 1).filter(Boolean);
}

describe('PDF files', () => {
  it('hold the pictures that the reader may see, and fetch none', async () => {
    const fetching = vi.spyOn(globalThis, 'fetch');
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

  it('have the letters of emojis, in texts and not in addresses', async () => {
    const fontsOf = async (html: string) =>
      [...(await writePdf(html)).toString('latin1').matchAll(/\/FontName \/\w+\+(\w+)/g)].map(([, name]) => name);
    expect(await fontsOf('<p>Thank you 👍🏽</p>')).toContain('NotoEmoji');
    expect(await fontsOf('<p><a href="https://a.test/👍">Plan</a> © 2026</p>')).not.toContain('NotoEmoji');
  });

  it('leave no heading alone at the end of a page', async () => {
    const texts = Array.from({ length: 6 }, (_, more) => `${'<p>Clause</p>'.repeat(26 + more)}<h2>Pets</h2><h3>Cats</h3><p>Welcome.</p>`);
    const files = await Promise.all(texts.map((text) => writePdf(text)));
    const last = files.map((file) => countLines(file).slice(1));
    expect(last).toContainEqual([3]);
    expect(last).not.toContainEqual([1]);
    expect(last).not.toContainEqual([2]);
  });
});
