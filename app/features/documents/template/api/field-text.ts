import type { FieldSize } from './field-position';

/** A field's text as it stands in its box, in points: on the screen as on paper. */
export interface FieldText {
  readonly fontSize: number;
  /** Below the edge of the box. */
  readonly top: number;
  readonly lines: readonly string[];
  /** False when even the smallest letters need more room. */
  readonly isWhole: boolean;
}

const [LARGEST, SMALLEST, STEP] = [12, 5, 0.5];
const LINE = 1.2;
/** Between the letters and either side of the box, and at most above them. */
export const FIELD_PADDING = 5;
const TOP = 4;

/** In hundredths of the size of a letter, from the space on: of our fonts the wider one, so that each line has room in both. */
const WIDTHS = [
  ...[28, 29, 47, 63, 64, 98, 64, 30, 36, 36, 50, 66, 29, 46, 29, 41, 63, 56, 61, 62, 65, 59, 62, 57, 62, 62, 29, 30, 66, 66, 66, 51],
  ...[97, 69, 65, 73, 72, 60, 59, 75, 74, 27, 57, 67, 57, 90, 75, 76, 64, 76, 64, 64, 65, 74, 69, 99, 68, 68, 63, 36, 41, 36, 47, 46],
  ...[32, 56, 61, 57, 61, 58, 37, 61, 59, 24, 24, 55, 24, 88, 59, 60, 61, 61, 38, 53, 33, 59, 56, 82, 55, 56, 55, 43, 33, 43, 68],
];
/** Those of the Far East, and pictures, are as wide as they are high. */
const widthOf = (letter: string): number => (WIDTHS[letter.codePointAt(0)! - 32] ?? (letter >= '\u2e80' ? 100 : 66)) / 100;

const measure = (text: string): number => Array.from(text, widthOf).reduce((sum, width) => sum + width, 0);

/** Between words, and within those that are longer than a line. `room` is measured in letters. */
function breakLine(line: string, room: number): string[] {
  const lines = [''];
  for (const word of line.split(/(?<=\s)/)) {
    // A space at the end of a line needs no room.
    if (measure(lines.at(-1)! + word.trimEnd()) <= room) lines[lines.length - 1] += word;
    else if (measure(word.trimEnd()) <= room) lines.push(word);
    else {
      for (const letter of word) {
        if (measure(lines.at(-1)! + letter) > room && lines.at(-1)) lines.push('');
        lines[lines.length - 1] += letter;
      }
    }
  }
  return lines.map((each) => each.trimEnd());
}

/** In the largest letters that find room in the box. */
export function fitText(text: string, { width, height }: FieldSize): FieldText {
  const room = width - 2 * FIELD_PADDING;
  for (let fontSize = LARGEST; ; fontSize -= STEP) {
    const lines = text.split('\n').flatMap((line) => breakLine(line, room / fontSize));
    const left = height - lines.length * fontSize * LINE;
    const isWhole = left >= 0;
    // Words are broken in small letters alone.
    const isBroken = text.split(/\s+/).some((word) => measure(word) * fontSize > room);
    if ((isWhole && !isBroken) || fontSize <= SMALLEST) return { fontSize, top: Math.max(0, Math.min(TOP, left / 2)), lines, isWhole };
  }
}
