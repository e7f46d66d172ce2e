import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Font, type Glyph, create } from 'fontkit';
import sharp from 'sharp';

/** The letters of one hand, shared out among files. */
const FILES = ['latin', 'latin-ext', 'cyrillic', 'cyrillic-ext'];
const HEIGHT = 150;

const open = (name: string) =>
  create(readFileSync(createRequire(import.meta.url).resolve(`@fontsource/caveat/files/caveat-${name}-400-normal.woff`))) as Font;

let fonts: Font[] | undefined;

const findGlyph = (letter: string): Glyph | undefined => {
  const code = letter.codePointAt(0)!;
  return fonts!.find((font) => font.hasGlyphForCodePoint(code))?.glyphForCodePoint(code);
};

/** Without its accents: "ễ" is more than the hand knows. */
const bareOf = (letter: string): string => letter.normalize('NFD')[0]!;

/** A picture of typed words. They are drawn as outlines, since a machine may lack fonts. Letters that the hand lacks are left out. */
export function writeByHand(words: string): Promise<Buffer> {
  fonts ??= FILES.map(open);
  const { ascent, descent } = fonts[0]!;
  let x = 0;
  const outlines = [...words.normalize()].map((letter) => {
    const glyph = findGlyph(letter) ?? findGlyph(bareOf(letter));
    if (!glyph) return '';
    const { path, advanceWidth } = glyph;
    const outline = `<path transform="translate(${x})" d="${path.toSVG()}"/>`;
    x += advanceWidth;
    return outline;
  });
  const [width, height] = [Math.max(x, 1) + 300, ascent - descent];
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${(width / height) * HEIGHT}" height="${HEIGHT}"><g fill="#102a43" transform="translate(150 ${ascent}) scale(1 -1)">${outlines.join('')}</g></svg>`;
  return sharp(Buffer.from(picture)).png().toBuffer();
}
