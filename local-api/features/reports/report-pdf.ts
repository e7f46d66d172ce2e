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

const colors = { ink: '#102a43', muted: '#486581', line: '#d9e2ec', head: '#f0f4f8' };

type Align = 'left' | 'right';

const alignOf = ({ kind }: ReportColumn): Align => (kind === 'money' || kind === 'number' ? 'right' : 'left');

/** What Roboto has. */
const PLAIN = /^[\s\u0021-\u024f\u2010-\u2026\u20a0-\u20bf]*$/;

/** Draws texts and tables from top to bottom, on as many pages as they need. */
class Paper {
  private readonly doc;
  private y = MARGIN;

  constructor(columns: number) {
    this.doc = new PdfDocument({ size: 'LETTER', layout: columns > 7 ? 'landscape' : 'portrait', margin: 0, bufferPages: true });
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
  tables({ columns, dayPattern, tables }: Report, tell: Tell): void {
    const titles = columns.map(({ title }) => title);
    const written = tables.map((table) => ({ heading: table.heading, ...this.write(table, columns, dayPattern) }));
    const widths = this.widthsOf(columns, [titles, ...written.flatMap(({ lines, totals }) => [...lines, ...totals])]);
    const row = (texts: readonly string[]) => this.row(texts, columns, widths);
    const head = () => {
      this.doc.rect(MARGIN, this.y, this.width, this.heightOf(titles, widths)).fill(colors.head);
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

  /** Amounts and days never break. Texts share what is left. */
  private widthsOf(columns: readonly ReportColumn[], lines: readonly (readonly string[])[]): number[] {
    // The longest text is about the widest.
    const widest = columns.map((_column, index) =>
      lines.reduce((longest, line) => (line[index]!.length > longest.length ? line[index]! : longest), ''),
    );
    const natural = widest.map((text, index) => {
      const width = this.doc.widthOfString(text) * 1.08 + 2 * PADDING + 2;
      return alignOf(columns[index]!) === 'left' ? Math.min(WIDEST, width) : width;
    });
    const isText = columns.map(({ kind = 'text' }) => kind === 'text');
    const add = (wanted: boolean) => natural.reduce((all, width, index) => all + (isText[index] === wanted ? width : 0), 0);
    const left = this.width - add(false);
    const texts = add(true);
    if (texts) return natural.map((width, index) => (isText[index] ? (width * left) / texts : width));
    return natural.map((width) => (width * this.width) / add(false));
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
    this.doc.addPage();
    this.y = MARGIN;
    return true;
  }
}

export async function draw(report: Report, tell: Tell): Promise<Buffer> {
  const paper = new Paper(report.columns.length);
  paper.heading(report.title, 18);
  paper.facts(report.facts);
  paper.charts(report.charts ?? []);
  paper.tables(report, tell);
  return paper.end();
}

/** The report as a PDF file. */
export const drawReport = besideTelling(import.meta.filename, draw, isLong);

const signs: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'" };
