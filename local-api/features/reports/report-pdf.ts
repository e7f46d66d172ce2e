import { once } from 'node:events';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import PdfDocument from 'pdfkit';
import { type Tell, besideTelling } from '../../core/beside';
import { fontsFor, markFonts } from '../../core/pdf-fonts';
import { isLong, totalsOf } from './report-sheet';
import type { Report, ReportCell, ReportColumn, ReportTable } from './report.part';
import { moneyText } from './money-text';

/** In points. */
const MARGIN = 40;
const GAP = 10;
const LINE = 11;
const PADDING = 4;
const SIZE = 8.5;
/** Of a text that leaves room for others. */
const WIDEST = 170;
/** Of a word that stays whole: only addresses on the web are longer. */
const LONGEST = 2 * WIDEST;
/** Letter, lying and standing. */
const [LONG_SIDE, SHORT_SIDE] = [792, 612];

const colors = { ink: '#102a43', muted: '#486581', line: '#d9e2ec', head: '#f0f4f8' };

type Align = 'left' | 'right';

const alignOf = ({ kind }: ReportColumn): Align => (kind === 'money' || kind === 'number' ? 'right' : 'left');

const isText = ({ kind = 'text' }: ReportColumn): boolean => kind === 'text';

const sum = (values: readonly number[]): number => values.reduce((all, value) => all + value, 0);

/** What Roboto has. */
const PLAIN = /^[\s\u0021-\u024f\u2010-\u2026\u20a0-\u20bf]*$/;

/** Draws texts and tables from top to bottom, on as many pages as they need. */
class Paper {
  private readonly doc = new PdfDocument({ autoFirstPage: false, bufferPages: true });
  private readonly page;
  private readonly lines;
  private readonly widths;
  private y = MARGIN;

  constructor(private readonly report: Report) {
    const { columns, dayPattern, tables } = report;
    this.lines = tables.map((table) => ({ heading: table.heading, ...this.write(table, columns, dayPattern) }));
    // Titles and totals are bold.
    this.doc.font(fontsFor('')['Roboto']!.bold).fontSize(SIZE);
    const all = [columns.map(({ title }) => title), ...this.lines.flatMap(({ lines, totals }) => [...lines, ...totals])];
    const least = columns.map((column, index) => this.leastOf(column, all, index));
    const [width, height] = columns.length > 7 ? [LONG_SIDE, SHORT_SIDE] : [SHORT_SIDE, LONG_SIDE];
    // Wider than a sheet, it keeps the shape of one: printers scale it.
    const scale = Math.max(1, (sum(least) + 2 * MARGIN) / width);
    this.page = { size: [width * scale, height * scale] as [number, number], margin: 0 };
    this.doc.addPage(this.page);
    this.widths = this.widthsOf(columns, all, least);
    this.use('normal', SIZE);
  }

  get width(): number {
    return this.doc.page.width - 2 * MARGIN;
  }

  heading(text: string, size: number): void {
    this.room(size * 3);
    this.use('bold', size).put(text, MARGIN, this.width);
    this.y += size * 1.8;
  }

  facts(facts: Report['facts']): void {
    for (const [label, value] of facts) {
      this.use('normal', 10, colors.muted).put(label, MARGIN, 130);
      this.use('normal', 10).put(value, MARGIN + 140, this.width - 140);
      this.y += Math.max(1, Math.ceil(this.doc.widthOfString(value) / (this.width - 140))) * 14;
    }
    this.y += GAP;
  }

  /** Two beside each other. */
  charts(charts: NonNullable<Report['charts']>): void {
    const width = (this.width - 2 * GAP) / 2;
    for (const [index, { legend, picture, title }] of charts.entries()) {
      const x = MARGIN + (index % 2) * (width + 2 * GAP);
      if (index % 2 === 0) this.room(width * 0.6 + 50);
      this.use('bold', 10).put(title, x, width);
      this.doc.image(picture, x, this.y + 16, { fit: [width, width * 0.6], align: 'center' });
      this.use('normal', SIZE, colors.muted);
      let place = x;
      for (const [name, color] of Object.entries(legend)) {
        const top = this.y + width * 0.6 + 24;
        this.doc.rect(place, top, 7, 7).fill(color).fillColor(colors.muted);
        this.doc.text(name, place + 11, top - 1, { lineBreak: false });
        place += this.doc.widthOfString(name) + 24;
      }
      if (index % 2 || index === charts.length - 1) this.y += width * 0.6 + 50;
    }
  }

  /** `tell` hears of each page. */
  tables(tell: Tell): void {
    const { lines: written, widths } = this;
    const { columns } = this.report;
    const titles = columns.map(({ title }) => title);
    const row = (texts: readonly string[]) => this.row(texts, columns, widths);
    const head = () => {
      const height = this.use('bold', SIZE).heightOf(titles, widths);
      this.doc.rect(MARGIN, this.y, this.width, height).fill(colors.head);
      this.use('bold', SIZE);
      row(titles);
      this.use('normal', SIZE);
    };
    const count = written.reduce((all, { lines }) => all + lines.length, 0);
    let done = 0;
    for (const { heading, lines, totals } of written) {
      // No heading stands alone at the end of a page.
      this.room((heading ? 40 : 0) + 6 * LINE);
      if (heading) this.heading(heading, 12);
      head();
      for (const texts of lines) {
        if (this.room(this.heightOf(texts, widths))) {
          tell(done / count);
          head();
        }
        row(texts);
        done++;
      }
      this.use('bold', SIZE);
      for (const texts of totals) {
        this.room(2 * LINE);
        row(texts);
      }
      this.use('normal', SIZE);
      this.y += GAP * 2;
    }
  }

  async end(): Promise<Buffer> {
    const { count } = this.doc.bufferedPageRange();
    for (let page = 0; page < count; page++) {
      this.doc.switchToPage(page);
      this.y = this.doc.page.height - MARGIN + GAP;
      this.use('normal', SIZE, colors.muted).put(`${page + 1} / ${count}`, MARGIN, this.width, 'right');
    }
    const parts: Buffer[] = [];
    this.doc.on('data', (part: Buffer) => parts.push(part));
    this.doc.end();
    await once(this.doc, 'end');
    return Buffer.concat(parts);
  }

  /** As people read it. */
  private write(table: ReportTable, columns: readonly ReportColumn[], dayPattern: string) {
    const { currency, rows } = table;
    const money = moneyText(currency);
    const toText = (value: ReportCell, { kind }: ReportColumn): string => {
      if (value === null) return '';
      if (kind === 'day') return DateTime.fromISO(String(value)).toFormat(dayPattern);
      return kind === 'money' ? money(Number(value)) : String(value);
    };
    const totals = totalsOf(columns, table)?.map((value, index) =>
      columns[index]!.isSummed ? toText(value, columns[index]!) : String(value ?? ''),
    );
    return {
      lines: rows.map((row) => columns.map((column, index) => toText(row[index] ?? null, column))),
      totals: totals ? [totals] : [],
    };
  }

  private row(texts: readonly string[], columns: readonly ReportColumn[], widths: readonly number[]): void {
    const height = this.heightOf(texts, widths);
    let x = MARGIN;
    this.y += PADDING;
    for (const [index, text] of texts.entries()) {
      this.put(text, x + PADDING, widths[index]! - 2 * PADDING, alignOf(columns[index]!));
      x += widths[index]!;
    }
    this.y += height - PADDING;
    this.doc
      .moveTo(MARGIN, this.y)
      .lineTo(MARGIN + this.width, this.y)
      .lineWidth(0.5)
      .strokeColor(colors.line)
      .stroke();
  }

  /**
   * The font keeps each word that it has measured, and the page each stroke: thousands of pages wouldn't fit into memory. These fields are
   * the library's own: should it lose them, the longest reports alone fail.
   */
  private tidy(): void {
    const { _font, page } = this.doc as unknown as { _font?: { layoutCache?: object }; page: { content?: { buffer?: Uint8Array[] } } };
    if (_font?.layoutCache) _font.layoutCache = Object.create(null);
    if (page.content?.buffer) page.content.buffer = [Buffer.concat(page.content.buffer)];
  }

  private widthFor(text: string): number {
    return this.doc.widthOfString(text) + 2 * PADDING + 2;
  }

  /** Amounts and days never break, and texts between words alone. */
  private leastOf(column: ReportColumn, lines: readonly (readonly string[])[], index: number): number {
    // Digits are equally wide, so there are few different amounts and days to measure.
    const texts = new Set(lines.map((line) => line[index]!.replace(/\d/g, '0')));
    // A word keeps its space at the end of a line.
    const pieces = isText(column) ? new Set([...texts].flatMap((text) => text.split(/(?<=\s)/))) : texts;
    const longest = Math.max(...[...pieces].map(({ length }) => length));
    // Narrow letters make a long word no wider than this.
    const widest = Math.max(...[...pieces].filter(({ length }) => length >= longest / 2).map((piece) => this.widthFor(piece)));
    return isText(column) ? Math.min(LONGEST, widest) : widest;
  }

  /** Texts share what amounts and days leave. */
  private widthsOf(columns: readonly ReportColumn[], lines: readonly (readonly string[])[], least: readonly number[]): number[] {
    // The longest text is about the widest.
    const wanted = columns.map((column, index) => {
      const text = lines.reduce((longest, line) => (line[index]!.length > longest.length ? line[index]! : longest), '');
      return isText(column) ? Math.min(WIDEST, this.widthFor(text)) : least[index]!;
    });
    const widths = [...least];
    let growing = columns.flatMap((column, index) => (isText(column) ? index : []));
    if (!growing.length) growing = [...columns.keys()];
    // Whoever would get less than a word needs keeps that, and the others share the rest.
    for (let before = 0; growing.length !== before;) {
      before = growing.length;
      const left = this.width - sum(widths.filter((_width, index) => !growing.includes(index)));
      const all = sum(growing.map((index) => wanted[index]!));
      const share = (index: number) => (wanted[index]! * left) / all;
      const fitting = growing.filter((index) => share(index) >= least[index]!);
      if (fitting.length === growing.length) for (const index of growing) widths[index] = share(index);
      growing = fitting;
    }
    return widths;
  }

  private heightOf(texts: readonly string[], widths: readonly number[]): number {
    const lines = texts.map((text, index) => {
      const width = widths[index]! - 2 * PADDING;
      if (this.doc.widthOfString(text) <= width) return 1;
      return Math.round(this.doc.heightOfString(text, { width }) / this.doc.currentLineHeight(true)) || 1;
    });
    return Math.max(...lines) * LINE + 2 * PADDING;
  }

  private use(weight: 'normal' | 'bold', size: number, color = colors.ink): this {
    this.doc.font(fontsFor('')['Roboto']![weight]).fontSize(size).fillColor(color);
    return this;
  }

  private put(text: string, x: number, width: number, align: Align = 'left'): void {
    if (PLAIN.test(text)) {
      // To break lines takes several times as long, and hardly any text needs it.
      const left = width - this.doc.widthOfString(text);
      if (left >= 0) this.doc.text(text, align === 'right' ? x + left : x, this.y, { lineBreak: false });
      else this.doc.text(text, x, this.y, { width, align });
      return;
    }
    // Letters of other scripts come from other fonts.
    const markup = markFonts(escapeHtml(text));
    const fonts = fontsFor(markup);
    const pieces = [...markup.matchAll(/<span data-pdfmake='\{"font":"(\w+)"\}'>(.*?)<\/span>|([^<]+)/gs)];
    for (const [index, [, font = 'Roboto', marked, simple]] of pieces.entries()) {
      this.doc.font(fonts[font]!.normal);
      const piece = (marked ?? simple ?? '').replace(/&(amp|lt|gt|quot|#39);/g, (_, name: string) => signs[name]!);
      const more = { width, align, continued: index < pieces.length - 1 };
      if (index) this.doc.text(piece, more);
      else this.doc.text(piece, x, this.y, more);
    }
    this.doc.font(fonts['Roboto']!.normal);
  }

  /** Begins a page where so much doesn't fit on this one. */
  private room(height: number): boolean {
    if (this.y + height <= this.doc.page.height - MARGIN - GAP) return false;
    this.tidy();
    this.doc.addPage(this.page);
    this.y = MARGIN;
    return true;
  }
}

export async function draw(report: Report, tell: Tell): Promise<Buffer> {
  const paper = new Paper(report);
  paper.heading(report.title, 18);
  paper.facts(report.facts);
  paper.charts(report.charts ?? []);
  paper.tables(tell);
  return paper.end();
}

/** The report as a PDF file. */
export const drawReport = besideTelling(import.meta.filename, draw, isLong);

const signs: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'" };
