import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

const { resolve } = createRequire(import.meta.url);

const roboto = (style: string): string => resolve(`pdfmake/fonts/Roboto/Roboto-${style}.ttf`);
const styled = (normal: string, bold = normal) => ({ normal, bold, italics: normal, bolditalics: bold });
/** These packages name no file but their main one. */
const noto = (name: string, file: string, bold = 'Bold') => {
  const folder = join(dirname(resolve(`@embedpdf/fonts-${name}`)), '../fonts');
  const [regular, strong] = ['Regular', bold].map((weight) => join(folder, file.replace('*', weight)));
  return styled(regular!, strong);
};
const google = (name: string, file: string) => {
  const [regular, bold] = ['400Regular', '700Bold'].map((weight) => resolve(`@expo-google-fonts/${name}/${weight}/${file}_${weight}.ttf`));
  return styled(regular!, bold);
};

const files = {
  Icons: () => styled(resolve('remixicon/fonts/remixicon.ttf')),
  Emoji: () => styled(resolve('@expo-google-fonts/noto-emoji/400Regular/NotoEmoji_400Regular.ttf')),
  Arabic: () => noto('arabic', 'NotoNaskhArabic-*.ttf'),
  Hebrew: () => noto('hebrew', 'NotoSansHebrew-*.ttf'),
  Devanagari: () => google('noto-sans-devanagari', 'NotoSansDevanagari'),
  Thai: () => google('noto-sans-thai', 'NotoSansThai'),
  Hangul: () => noto('kr', 'NotoSansKR-*.otf'),
  Han: () => noto('sc', 'NotoSansHans-*.otf'),
};
type FontName = keyof typeof files;

type Styles = ReturnType<typeof styled>;
const fonts: Partial<Record<FontName, Styles>> & { Roboto: Styles } = {
  Roboto: { normal: roboto('Regular'), bold: roboto('Medium'), italics: roboto('Italic'), bolditalics: roboto('MediumItalic') },
};

/** The fonts that this markup needs, and any before it. */
export function fontsFor(markup: string): Record<string, Styles> {
  const names = Object.keys(files) as FontName[];
  for (const name of names) if (markup.includes(`"font":"${name}"`)) fonts[name] ??= files[name]();
  return fonts;
}

/** Signs of printed forms that Roboto lacks, as icons. */
const signs: Readonly<Record<string, string>> = {
  '☐': '\ueb7f',
  '□': '\ueb7f',
  '☑': '\ueb85',
  '☒': '\ueb85',
  '✓': '\ueb7b',
  '✔': '\ueb7b',
  '✗': '\ueb99',
  '✘': '\ueb99',
  '→': '\uea6c',
  '←': '\uea60',
};

/** Emojis, with what joins or colours them. Roboto has "©", "®" and "™" itself. */
const EMOJIS = /(?:(?![©®™])[\p{Extended_Pictographic}\p{Regional_Indicator}](?:\p{Emoji_Modifier}|\u200d|\ufe0f)*)+/gu;

const scripts: readonly [FontName, RegExp][] = [
  ['Devanagari', /\p{scx=Devanagari}[\p{scx=Devanagari}\u200c\u200d]*/gu],
  ['Thai', /\p{scx=Thai}+/gu],
  ['Hangul', /\p{Script=Hangul}+/gu],
  ['Han', /[\p{scx=Han}\p{scx=Hiragana}\p{scx=Katakana}\p{scx=Bopomofo}\uff01-\uffee]+/gu],
];

const HEBREW = /^\p{Script=Hebrew}/u;
/** Words that are read from the right, with the numbers and signs between them. */
const FROM_RIGHT =
  /[\p{scx=Hebrew}\p{scx=Arabic}](?:[\p{scx=Hebrew}\p{scx=Arabic}\u200c\u200d\d\s.,:'"/-]*[\p{scx=Hebrew}\p{scx=Arabic}\d])?/gu;
const PIECE = /(?:(?!\p{Nd})[\p{scx=Hebrew}\p{scx=Arabic}\u200c\u200d])+|\p{Nd}+(?:[.,:/]\p{Nd}+)*|./gsu;
/** The width of a line in letters. The printer can't break lines that are read from the right, so we do. */
const LINE = 60;

const inFont = (font: FontName, text: string): string => `<span data-pdfmake='{"font":"${font}"}'>${text}</span>`;

/** Pieces of a line in the order in which they stand on paper. */
function turn(line: string): string {
  const pieces = line.match(PIECE) ?? [];
  return pieces.reverse().map(markPiece).join('');
}

function markPiece(piece: string): string {
  if (/\s/.test(piece)) return '\u00a0';
  if (!/[\p{scx=Hebrew}\p{scx=Arabic}]/u.test(piece)) return piece;
  // The font turns all that it has, numbers too.
  const turned = /^\p{Nd}/u.test(piece) ? [...piece].reverse().join('') : piece;
  return inFont(HEBREW.test(piece) ? 'Hebrew' : 'Arabic', turned);
}

function fromRight(text: string): string {
  const lines = [''];
  for (const word of text.split(/\s+/)) {
    if (lines.at(-1)!.length + word.length > LINE) lines.push('');
    lines.push(`${lines.pop()} ${word}`.trim());
  }
  return lines.map(turn).join('<br>');
}

/** Gives letters and signs that Roboto lacks the font that has them. Tags stay as they are. */
export function markFonts(html: string): string {
  return html.replace(/(?<=^|>)[^<>]+(?=<|$)/g, (text) => {
    let marked = text.replace(/[☐□☑☒✓✔✗✘→←]/g, (sign) => inFont('Icons', signs[sign]!)).replace(EMOJIS, (found) => inFont('Emoji', found));
    for (const [font, letters] of scripts) marked = marked.replace(letters, (found) => inFont(font, found));
    return marked.replace(FROM_RIGHT, fromRight);
  });
}
