import { once } from 'node:events';
import type { Content, TDocumentDefinitions } from 'pdfmake/interfaces';
import sharp, { type OutputInfo } from 'sharp';
import { beside } from './beside';
import { fontsFor, markFonts } from './pdf-fonts';

/** Gives the picture that stands under an address, if the reader may see it. */
export type PictureOf = (address: string) => Uint8Array | undefined;

const noPicture: PictureOf = () => undefined;

/** In points, of a page of 612 by 792: rulers are as wide as what is left. */
const MARGIN = 49;
const LINE = 514;
const COLUMN = 694;
/** The width of most letters, in points. */
const LETTER = 5.5;
/** Three lines of text. */
const ROOM = 48;
/** The greatest width of pictures, in pixels. */
const SHARP = 1500;

const styles = {
  p: { margin: [0, 0, 0, 8] },
  ul: { margin: [0, 0, 0, 8] },
  ol: { margin: [0, 0, 0, 8] },
  table: { marginBottom: 10 },
  h1: { fontSize: 20, marginBottom: 10 },
  h2: { fontSize: 16, marginBottom: 8 },
  h3: { fontSize: 13, marginBottom: 6 },
  h4: { fontSize: 12, marginBottom: 6 },
  h5: { fontSize: 11, marginBottom: 6 },
  h6: { fontSize: 11, marginBottom: 6 },
  blockquote: { marginLeft: 12, color: '#486581' },
  img: { marginBottom: 8 },
  th: { bold: true, fillColor: '#f0f4f8' },
  a: { color: '#338033' },
};

/**
 * Turns markup into a PDF file: texts of the editor, and whatever features put together with `escapeHtml`. Nothing is fetched for it:
 * pictures come from `pictureOf`, and others are left out.
 */
export async function writePdf(html: string, pictureOf = noPicture): Promise<Buffer> {
  // Loaded with the first file: together with the printer they take half a second.
  const [{ JSDOM }, { default: toPdfMake }] = await Promise.all([import('jsdom'), import('html-to-pdfmake')]);
  const { window } = new JSDOM(html);
  const { body } = window.document;
  for (const element of body.querySelectorAll('script, style, template, svg, iframe, object')) element.remove();
  for (const inner of body.querySelectorAll<HTMLElement>(':is(li, td, th) > :is(p, ul, ol), :is(li, td, th) img')) inner.style.margin = '0';
  for (const table of body.querySelectorAll('table')) table.dataset['pdfmake'] = JSON.stringify(layOut(table));
  await Promise.all([...body.querySelectorAll('img')].map((image) => takeIn(image, pictureOf)));
  for (const text of body.querySelectorAll<HTMLElement>('p:has(img)')) placePictures(text);

  const options = { window, defaultStyles: styles, removeExtraBlanks: true, ignoreStyles: ['font-family'] };
  const text = markFonts(body.innerHTML);
  const content = keepHeadings([toPdfMake(text, options) as Block].flat());
  return print({ content, defaultStyle: { fontSize: 11, lineHeight: 1.25 }, pageSize: 'LETTER', pageMargins: MARGIN }, text);
}

/** A file of these pages. The fonts that they need stand in the markup of their texts. */
export async function print(pages: TDocumentDefinitions, markup: string): Promise<Buffer> {
  const { default: pdfMake } = await import('pdfmake');
  const fonts = fontsFor(markup);
  pdfMake.setUrlAccessPolicy(() => false);
  pdfMake.setFonts(fonts);
  pdfMake.setLocalAccessPolicy((path) => Object.values(fonts).some((styles) => Object.values(styles).includes(path)));
  const file = await pdfMake.createPdf(pages).getStream();
  const parts: Buffer[] = [];
  file.on('data', (part: Buffer) => parts.push(part));
  file.end();
  await once(file, 'end');
  return Buffer.concat(parts);
}

export const drawPdf = (html: string, pictures: ReadonlyMap<string, Uint8Array> = new Map()): Promise<Buffer> =>
  writePdf(html, (address) => pictures.get(address));

/** Like `drawPdf`, in a thread beside this one: for texts as long as people like. */
export const printMarkup = beside(import.meta.filename, drawPdf);

/** Columns share the page as they do on screen, or those to be filled in by hand would vanish. A row of titles comes again on each page. */
function layOut(table: HTMLTableElement): object {
  const widths = [...table.querySelectorAll<HTMLElement>(':scope > colgroup > col')].map(({ style }) => parseFloat(style.width));
  const total = widths.reduce((sum, width) => sum + width, 0);
  const hasTitles = [...(table.rows[0]?.cells ?? [])].every(({ localName, rowSpan }) => localName === 'th' && rowSpan === 1);
  return {
    widths: total ? widths.map((width) => `${(width / total) * 100}%`) : '*',
    ...(hasTitles && table.rows.length > 1 && { headerRows: 1, keepWithHeaderRows: 1 }),
  };
}

/** Lines of text can hold no pictures: a short one becomes columns, and in a longer text pictures stand between the lines. */
function placePictures(text: HTMLElement): void {
  const parts: Node[][] = [];
  let isAfterPicture = true;
  for (const node of text.childNodes) {
    const isPicture = node.nodeName === 'IMG';
    if (!isPicture && !node.textContent?.trim()) continue;
    if (isPicture || isAfterPicture) parts.push([]);
    parts.at(-1)!.push(node);
    isAfterPicture = isPicture;
  }
  if (parts.length < 2) return;
  const pictures = [...text.querySelectorAll('img')].map(({ style }) => parseFloat(style.width));
  const isLine = pictures.reduce((sum, width) => sum + width, text.textContent.length * LETTER) < roomOf(text);
  const makeBlock = (nodes: readonly Node[], layout: object) => {
    const block = text.ownerDocument.createElement('div');
    block.append(...nodes);
    block.dataset['pdfmake'] = JSON.stringify(layout);
    return block;
  };
  const blocks = parts.map((nodes) => makeBlock(nodes, isLine ? { width: 'auto', verticalAlignment: 'bottom' } : {}));
  const block = makeBlock(blocks, { columnGap: 4, marginBottom: text.style.margin ? 0 : 8 });
  if (isLine) block.dataset['pdfmakeType'] = 'columns';
  text.replaceWith(block);
}

const roomOf = (element: Element): number => {
  const cells = element.closest('tr')?.cells.length;
  return cells ? LINE / cells - 10 : LINE;
};

type Block = Content & { readonly nodeName?: string };

/** Headings stand above the first lines of their text, and never alone at the end of a page. */
function keepHeadings(blocks: readonly Block[]): Content[] {
  const isHeading = (block?: Block) => /^H\d$/.test(block?.nodeName ?? '');
  return blocks.flatMap((block, index): Content[] => {
    if (!isHeading(block)) return [block];
    if (isHeading(blocks[index - 1])) return [];
    const end = blocks.findIndex((next, place) => place > index && !isHeading(next));
    if (end < 0) return blocks.slice(index);
    return [
      { stack: [...blocks.slice(index, end), { stack: [], marginBottom: ROOM }], unbreakable: true },
      { stack: [], marginTop: -ROOM },
    ];
  });
}

/** Puts a picture into the markup itself, in a form that PDF files hold, and no wider than the page. */
async function takeIn(image: HTMLImageElement, pictureOf: PictureOf): Promise<void> {
  const address = image.getAttribute('src') ?? '';
  const own = /^data:image\/[\w+]+;base64,(.+)$/s.exec(address)?.[1];
  const content = own ? Buffer.from(own, 'base64') : pictureOf(address);
  const [wide, high] = ['width', 'height'].map((name) => parseFloat(image.getAttribute(name) ?? ''));
  const picture = content && (await fit(content, wide ? Math.min(SHARP, 4 * wide) : SHARP).catch(() => undefined));
  if (!picture) return image.remove();
  const { format, width, height } = picture.info;
  const wanted = (wide || (high! * width) / height || width) * 0.75;
  image.setAttribute('src', `data:image/${format};base64,${picture.data.toString('base64')}`);
  image.style.width = `${Math.min(wanted, roomOf(image), (COLUMN * width) / height)}pt`;
  for (const name of ['width', 'height']) image.removeAttribute(name);
}

/** Photos stay what they are: drawn anew without loss, sixty of them would fill hundreds of megabytes. */
async function fit(content: Uint8Array, width: number): Promise<{ data: Buffer; info: OutputInfo }> {
  const { format, hasAlpha } = await sharp(content).metadata();
  const fitted = sharp(content).rotate().resize({ width, withoutEnlargement: true });
  const isPhoto = format === 'jpeg' || (format === 'webp' && !hasAlpha);
  return (isPhoto ? fitted.jpeg({ quality: 85 }) : fitted.png()).toBuffer({ resolveWithObject: true });
}
