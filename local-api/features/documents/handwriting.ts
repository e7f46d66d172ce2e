import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Font, type Glyph, create } from 'fontkit';
import sharp from 'sharp';
import { fontsFor, markFonts } from '../../core/pdf-fonts';

/** The letters of one hand, shared out among files. */
const FILES = ['latin', 'latin-ext', 'cyrillic', 'cyrillic-ext'];
const HEIGHT = 150;
/** Of printed letters: those of the hand are small. */
const SIZE = 0.8;

const open = (name: string) =>
  create(readFileSync(createRequire(import.meta.url).resolve(`@fontsource/caveat/files/caveat-${name}-400-normal.woff`))) as Font;

let fonts: Font[] | undefined;

const findGlyph = (letter: string): Glyph | undefined => {
  const code = letter.codePointAt(0)!;
  return fonts!.find((font) => font.hasGlyphForCodePoint(code))?.glyphForCodePoint(code);
};

/** Without its accents: "ễ" is more than the hand knows. */
const bareOf = (letter: string): string => letter.normalize('NFD')[0]!;

/** Words in one script, as `markFonts` tells them apart: with a font where the hand lacks its letters. */
const RUN = /<span data-pdfmake='{"font":"(\w+)"}'>([^<]+)<\/span>|(?<=^|>)([^<>]+)/g;

/** A picture of typed words. They are drawn as outlines, since a machine may lack fonts. Scripts that the hand lacks are printed. */
export function writeByHand(words: string): Promise<Buffer> {
  fonts ??= FILES.map(open);
  const { ascent, descent } = fonts[0]!;
  let x = 0;
  const draw = (glyph?: Glyph, size = 1): string => {
    if (!glyph) return '';
    const { path, advanceWidth } = glyph;
    const outline = `<path transform="translate(${x}) scale(${size})" d="${path.toSVG()}"/>`;
    x += advanceWidth * size;
    return outline;
  };
  const marked = markFonts(words.normalize().replace(/[<>]/g, ''));
  const printed = fontsFor(marked);
  const outlines = [...marked.matchAll(RUN)].flatMap(([, name, text, written = '']) => {
    if (!name) return [...written].map((letter) => draw(findGlyph(letter) ?? findGlyph(bareOf(letter))));
    const font = create(readFileSync(printed[name]!.normal)) as Font;
    return font.layout(text!).glyphs.map((glyph) => draw(glyph, (SIZE * fonts![0]!.unitsPerEm) / font.unitsPerEm));
  });
  const [width, height] = [Math.max(x, 1) + 300, ascent - descent];
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${(width / height) * HEIGHT}" height="${HEIGHT}"><g fill="#102a43" transform="translate(150 ${ascent}) scale(1 -1)">${outlines.join('')}</g></svg>`;
  return sharp(Buffer.from(picture)).png().toBuffer();
}
