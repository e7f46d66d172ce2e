import { describe, expect, it, vi } from 'vitest';
import { writePdf } from './pdf';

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
});
