import { PDFName, PDFNumber, type PDFPage, degrees } from '@cantoo/pdf-lib';
import type { CanvasElement, Content } from 'pdfmake/interfaces';
import sharp from 'sharp';
import type { FieldBox, FieldSize } from '@app/features/documents/template/api/field-position';
import { FIELD_PADDING, fitText } from '@app/features/documents/template/api/field-text';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { beside } from '../../core/beside';
import { print } from '../../core/pdf';
import { markFonts } from '../../core/pdf-fonts';
import { openPdf } from '../files/uploaded-pdf';

/** What is put on a page, in the place of a field. */
export interface Stamp extends FieldBox {
  /** From 1. */
  readonly page: number;
  readonly text?: string;
  /** As PNG or JPEG. */
  readonly picture?: Uint8Array;
  /** Of a box, drawn with its frame. */
  readonly isTicked?: boolean;
  /** It runs on over the edge of its field, up to that of the page. */
  readonly isFree?: boolean;
  /** Behind the text, where somebody still has something to fill in. */
  readonly color?: string;
}

/** As the editor shows it, in points. */
const FONT = 12;
const TOP = 4;
const INK = '#102a43';
/** In parts of its box. */
const TICK = [
  [0.22, 0.52],
  [0.42, 0.72],
  [0.78, 0.28],
] as const;

/**
 * A PDF with texts, ticks and signatures on its pages, for previews and for whatever is signed:
 *
 *     await finishPdf(content, [{ ...boxOf(element), page: element.page_number, text: 'Ann Lee' }]);
 */
export async function finish(content: Uint8Array, stamps: readonly Stamp[]): Promise<Uint8Array> {
  const file = await openPdf(content);
  const pages = file.getPages();
  const numbers = [...new Set(stamps.map(({ page }) => page))].filter((number) => pages[number - 1]);
  if (!numbers.length) return file.save();
  const shown = numbers.map((number) => ({ number, page: pages[number - 1]!, ...showPage(pages[number - 1]!) }));
  const [width, height] = [Math.max(...shown.map((page) => page.width)), Math.max(...shown.map((page) => page.height))];
  const write = await loadWriter();
  const layers = await Promise.all(
    shown.map((page) => Promise.all(stamps.filter((stamp) => stamp.page === page.number).map((stamp) => layOut(stamp, page, write)))),
  );
  const layer = await openPdf(await drawLayers(layers, { width, height }));
  // Each is as large as the largest page: what belongs to a smaller one stands at its upper left.
  const parts = shown.map((page) => ({ left: 0, bottom: height - page.height, right: page.width, top: height }));
  const drawn = await file.embedPages(layer.getPages(), parts);
  shown.forEach(({ page, place }, index) => page.drawPage(drawn[index]!, place));
  return file.save();
}

export const finishPdf = beside(import.meta.filename, finish);

/** How a page is shown, and how a layer of that size is put on it: files turn and cut their pages, and measure them from below. */
export function showPage(page: PDFPage): FieldSize & { place: object } {
  const [cut, whole] = [page.getCropBox(), page.getMediaBox()].map(({ x, y, width, height }) => ({
    left: Math.min(x, x + width),
    bottom: Math.min(y, y + height),
    right: Math.max(x, x + width),
    top: Math.max(y, y + height),
  }));
  const common = {
    left: Math.max(cut!.left, whole!.left),
    bottom: Math.max(cut!.bottom, whole!.bottom),
    right: Math.min(cut!.right, whole!.right),
    top: Math.min(cut!.top, whole!.top),
  };
  const { left, bottom, right, top } = common.left < common.right && common.bottom < common.top ? common : whole!;
  const unit = page.node.lookupMaybe(PDFName.of('UserUnit'), PDFNumber)?.asNumber() ?? 1;
  const turn = ((page.getRotation().angle % 360) + 360) % 360;
  const isAcross = turn === 90 || turn === 270;
  const [width, height] = isAcross ? [top - bottom, right - left] : [right - left, top - bottom];
  const place = {
    // The corner that is shown at the lower left.
    x: turn === 90 || turn === 180 ? right : left,
    y: turn === 180 || turn === 270 ? top : bottom,
    rotate: degrees(turn),
    width,
    height,
  };
  return { width: width * unit, height: height * unit, place };
}

interface Layer {
  readonly content: Content[];
  readonly markup: string;
}

type Write = (markup: string) => Content;

async function loadWriter(): Promise<Write> {
  const [{ JSDOM }, { default: toPdfMake }] = await Promise.all([import('jsdom'), import('html-to-pdfmake')]);
  const { window } = new JSDOM('');
  return (markup) => toPdfMake(`<span>${markup}</span>`, { window }) as Content;
}

async function layOut(stamp: Stamp, page: FieldSize, write: Write): Promise<Layer> {
  const { left, top, width, height, color, isTicked, picture, text = '' } = stamp;
  const at = (x: number, y: number) => ({ absolutePosition: { x: left + x, y: top + y } });
  const content: Content[] = [];
  if (color) content.push({ canvas: [{ type: 'rect', x: 0, y: 0, w: width, h: height, color }], ...at(0, 0) });
  if (isTicked !== undefined) content.push({ canvas: drawTick(Math.min(width, height), isTicked), ...at(0, 0) });
  if (picture) {
    const size = await sharp(picture).metadata();
    const scale = Math.min(width / size.width, height / size.height);
    const image = `data:image/${size.format};base64,${Buffer.from(picture).toString('base64')}`;
    content.push({ image, width: size.width * scale, ...at(0, (height - size.height * scale) / 2) });
  }
  if (!text) return { content, markup: '' };
  const room = (stamp.isFree ? page.width - left : width) - 2 * FIELD_PADDING;
  const fitted = stamp.isFree ? { fontSize: FONT, top: TOP, lines: text.split('\n') } : fitText(text, stamp);
  const markup = markFonts(escapeHtml(fitted.lines.join('\n')).replaceAll('\n', '<br>'));
  const column = { width: room, text: write(markup), noWrap: !stamp.isFree };
  content.push({ columns: [column], fontSize: fitted.fontSize, color: INK, ...at(FIELD_PADDING, fitted.top) });
  return { content, markup };
}

const drawTick = (side: number, isTicked: boolean): CanvasElement[] => [
  { type: 'rect', x: 1, y: 1, w: side - 2, h: side - 2, lineColor: INK, lineWidth: 1 },
  ...(isTicked
    ? [{ type: 'polyline' as const, points: TICK.map(([x, y]) => ({ x: x * side, y: y * side })), lineColor: INK, lineWidth: 1.6 }]
    : []),
];

/** A page for each. */
async function drawLayers(layers: readonly Layer[][], pageSize: FieldSize): Promise<Buffer> {
  const content = layers.map((parts, index): Content => ({
    stack: [{ text: '' }, ...parts.flatMap((part) => part.content)],
    ...(index && { pageBreak: 'before' as const }),
  }));
  const markup = layers.flat().map((part) => part.markup);
  return print({ content, pageSize, pageMargins: 0, defaultStyle: { fontSize: FONT } }, markup.join(''));
}
