import { deflateRawSync, InflateRaw } from 'node:zlib';
import { CFB, type CellObject, type Range, SSF, type WorkSheet, read, set_cptable, utils, write } from '@e965/xlsx';
import * as codePages from '@e965/xlsx/dist/cpexcel.full.mjs';
import { beside } from './beside';
import { MILLISECONDS_PER_DAY } from './time';

// Without it, old files lose every letter that English doesn't have.
set_cptable(codePages);

/** A small file may unpack to a thousand times its size. */
const MOST_BYTES = 100_000_000;
let room = MOST_BYTES;

CFB.utils.use_zlib({
  deflateRawSync,
  InflateRaw: class extends InflateRaw {
    constructor() {
      super({ maxOutputLength: Math.max(1, room) });
    }

    _processChunk(part: Buffer, flush: number): Buffer {
      // @ts-expect-error -- what the reader calls, and no type tells
      const unpacked: Buffer = super._processChunk(part, flush);
      room -= unpacked.length;
      return unpacked;
    }

    override get bytesRead(): number {
      return this.bytesWritten;
    }
  },
});

/** A day, "yyyy-MM-dd", and an amount of money are shown as what they are. */
export type Cell = string | number | null | { readonly day: string } | { readonly amount: number };

export type SheetFormat = 'csv' | 'xlsx';

/** Text stays text, whatever it begins with: a spreadsheet program would run some as a formula. */
export const writeSheet = (rows: Rows, format: SheetFormat): Buffer =>
  write(utils.book_new(sheetOf(rows, format), 'Sheet 1'), { bookType: format, type: 'buffer', compression: true });

export const writeSheetBeside = beside(import.meta.filename, writeSheet);

/** A file of several sheets, by their names. */
export function writeBook(sheets: Readonly<Record<string, Rows>>): Buffer {
  const book = utils.book_new();
  for (const [name, rows] of Object.entries(sheets)) utils.book_append_sheet(book, sheetOf(rows, 'xlsx'), name);
  return write(book, { bookType: 'xlsx', type: 'buffer', compression: true });
}

export const writeBookBeside = beside(import.meta.filename, writeBook);

type Rows = readonly (readonly Cell[])[];

function sheetOf(rows: Rows, format: SheetFormat): WorkSheet {
  const sheet = utils.aoa_to_sheet(rows.map((row) => row.map(format === 'csv' ? asText : asCell)));
  const columns = Math.max(...rows.slice(0, 100).map((row) => row.length));
  sheet['!cols'] = Array.from({ length: columns }, (_, column) => ({ wch: widthOf(rows, column) }));
  return sheet;
}

const plain = (cell: Cell | undefined): string | number | null => {
  if (!cell || typeof cell !== 'object') return cell ?? null;
  return 'day' in cell ? cell.day.replace(/^(\d+)-(\d+)-(\d+)$/, '$2/$3/$1') : cell.amount;
};

/** A csv file can't say what is text. The apostrophe in front does. */
function asText(cell: Cell): string | number | null {
  const value = plain(cell);
  return typeof value === 'string' && /^[=+\-@\t\r]/.test(value) ? `'${value}` : value;
}

/** The first day that all spreadsheet programs count alike. */
const FIRST_DAY = '1900-03-01';

function asCell(cell: Cell): CellObject | string | number | null {
  if (!cell || typeof cell !== 'object') return cell;
  if ('amount' in cell) return { t: 'n', v: cell.amount, z: '#,##0.00' };
  return cell.day < FIRST_DAY ? plain(cell) : { t: 'n', v: Date.parse(cell.day) / MILLISECONDS_PER_DAY + 25_569, z: 'mm/dd/yyyy' };
}

const widthOf = (rows: Rows, column: number): number =>
  Math.min(50, 2 + Math.max(...rows.slice(0, 100).map((row) => String(plain(row[column]) ?? '').length)));

type Texts = readonly (string | null)[];

export interface Sheet {
  /** The titles of all columns. */
  readonly titles: Texts;
  /** The first one holds the titles. Empty rows are left out. */
  readonly rows: readonly Texts[];
}

/** The first sheet of an xlsx, xls or csv file that holds something. Of a long one no more than `most` lines are read. */
export function readSheet(content: Uint8Array, ext: string, most: number): Sheet {
  room = MOST_BYTES;
  const options = { sheetRows: most, cellNF: true, cellFormula: false, cellHTML: false };
  const book = ext === 'csv' ? read(decode(content), { ...options, type: 'string', raw: true }) : read(content, options);
  const holdsText = (each: WorkSheet): boolean => Object.entries(each).some(([address, cell]) => textAt(address, cell) !== null);
  const sheet = book.SheetNames.map((name) => book.Sheets[name]!).find(holdsText) ?? {};
  const lines = linesOf(sheet);
  const merges = sheet['!merges'] ?? [];
  const spread = (line?: Line): Range[] => merges.filter(({ s, e }) => s.r === line?.number && e.c > s.c);

  // A heading of the whole table stands above its titles. Where most lines have one text, the table has a single column.
  const hasOne = ({ texts }: Line): boolean => texts.filter(Boolean).length === 1;
  const isWide = lines.filter(hasOne).length <= lines.length / 2;
  while (lines.length > 1 && hasOne(lines[0]!) && (isWide || spread(lines[0]).length)) lines.shift();
  const [first, second] = lines;
  if (!first) return { titles: [], rows: [] };
  const parts = second ? partsOf(second, spread(first)) : undefined;
  const titles = first.texts.map((title, column) => parts?.[column] ?? title);
  return { titles, rows: [titles, ...lines.slice(parts ? 2 : 1).map(({ texts }) => texts)] };
}

export const readSheetBeside = beside(import.meta.filename, readSheet);

/** The titles of single columns below those that stand over several: a line that has texts there and nowhere else. */
function partsOf({ texts }: Line, spread: readonly Range[]): Texts | undefined {
  const isBelow = (column: number): boolean => spread.some(({ s, e }) => s.c <= column && column <= e.c);
  return spread.length && texts.every((text, column) => !!text === isBelow(column)) ? texts : undefined;
}

interface Line {
  /** The number of this line in the sheet. */
  readonly number: number;
  readonly texts: Texts;
}

/** Sheets may claim to be far larger than what they hold. */
function linesOf(sheet: WorkSheet): Line[] {
  const found = new Map<number, (string | null)[]>();
  let width = 0;
  for (const [address, cell] of Object.entries(sheet)) {
    const text = textAt(address, cell);
    if (text === null) continue;
    const { r, c } = utils.decode_cell(address);
    const texts = found.get(r) ?? [];
    found.set(r, texts);
    texts[c] = text;
    width = Math.max(width, c + 1);
  }
  const numbers = [...found.keys()].sort((one, other) => one - other);
  return numbers.map((number) => ({ number, texts: Array.from({ length: width }, (_, column) => found.get(number)![column] ?? null) }));
}

/** Of the other entries, which tell about the sheet, there is none. */
const textAt = (address: string, cell: CellObject): string | null => (address.startsWith('!') ? null : textOf(cell));

/** No field takes as much. */
const LONGEST = 10_000;

/** Dates are numbers with the look of a date. */
function textOf({ t, v, z }: CellObject): string | null {
  if (t === 'e' || v === undefined) return null;
  if (t === 'b') return v ? 'Yes' : 'No';
  if (t === 'n' && SSF.is_date(String(z))) return SSF.format('mm/dd/yyyy', v);
  // "00000" shows the zeros in front, and "00000-0000" parts the digits.
  if (t === 'n' && /^00[0\\-]*$/.test(String(z))) return SSF.format(String(z), v);
  return (
    String(v)
      .slice(0, LONGEST)
      .replace(/^'(?=[=+\-@])/, '')
      .trim() || null
  );
}

/** Spreadsheet programs write csv files in the code page of their country, unless they are told otherwise. */
function decode(content: Uint8Array): string {
  const wide = { fffe: 'utf-16le', feff: 'utf-16be' }[Buffer.from(content.subarray(0, 2)).toString('hex')];
  if (wide) return new TextDecoder(wide).decode(content);
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(content);
  } catch {
    return new TextDecoder('windows-1252').decode(content);
  }
}

/** A day as forms write it. One whose cell has lost the look of a date is left as a number, and "91" is a year of the last hundred. */
export function asDay(text: string | null | undefined, today: string): string | null {
  if (/^\d{5}$/.test(text ?? '')) return SSF.format('mm/dd/yyyy', Number(text));
  const found = /^(\d{1,2})\/(\d{1,2})\/(\d\d|\d{4})$/.exec(text ?? '');
  if (!found) return text ?? null;
  const [month, day, year] = found.slice(1).map((part) => part.padStart(2, '0')) as [string, string, string];
  const isToCome = `${year}-${month}-${day}` > today.slice(2);
  const century = year.length === 4 ? '' : Number(today.slice(0, 2)) - Number(isToCome);
  return `${month}/${day}/${century}${year}`;
}
