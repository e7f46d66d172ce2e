import { once } from 'node:events';
import { createRequire } from 'node:module';
import type { Content } from 'pdfmake/interfaces';
import sharp from 'sharp';

/** Gives the picture that stands under an address, if the reader may see it. */
export type PictureOf = (address: string) => Buffer | undefined;

const noPicture: PictureOf = () => undefined;

const { resolve } = createRequire(import.meta.url);
const font = (style: string): string => resolve(`pdfmake/fonts/Roboto/Roboto-${style}.ttf`);
const Roboto = { normal: font('Regular'), bold: font('Medium'), italics: font('Italic'), bolditalics: font('MediumItalic') };
const icons = resolve('remixicon/fonts/remixicon.ttf');
const Icons = { normal: icons, bold: icons, italics: icons, bolditalics: icons };
const fonts = { Roboto, Icons };
const fontFiles = Object.values(fonts).flatMap((styles) => Object.values(styles));

/** Signs of printed forms that Roboto lacks, as icons. */
const signs: Readonly<Record<string, string>> = {
  ...{ '☐': '\ueb7f', '□': '\ueb7f', '☑': '\ueb85', '☒': '\ueb85', '✓': '\ueb7b', '✔': '\ueb7b', '✗': '\ueb99', '✘': '\ueb99' },
  ...{ '→': '\uea6c', '←': '\uea60' },
};
/** Not inside a tag. */
const SIGN = /[☐□☑☒✓✔✗✘→←](?=[^<>]*(?:<|$))/g;

/** In points, of a page of 612 by 792: rulers are as wide as what is left. */
const MARGIN = 49;
const LINE = 514;
const COLUMN = 694;
/** Three lines of text. */
const ROOM = 48;
/** Of pictures, in pixels. */
const SHARP = 1500;

const styles = {
  ...{ p: { margin: [0, 0, 0, 8] }, ul: { margin: [0, 0, 0, 8] }, ol: { margin: [0, 0, 0, 8] }, table: { marginBottom: 10 } },
  ...{ h1: { fontSize: 20, marginBottom: 10 }, h2: { fontSize: 16, marginBottom: 8 }, h3: { fontSize: 13, marginBottom: 6 } },
  ...{ h4: { fontSize: 12, marginBottom: 6 }, h5: { fontSize: 11, marginBottom: 6 }, h6: { fontSize: 11, marginBottom: 6 } },
  ...{ blockquote: { marginLeft: 12, color: '#486581' }, img: { marginBottom: 8 } },
  ...{ th: { bold: true, fillColor: '#f0f4f8' }, a: { color: '#338033' } },
};

/**
 * Turns markup into a PDF file: texts of the editor, and whatever features put together with `escapeHtml`. Nothing is fetched for it:
 * pictures come from `pictureOf`, and others are left out.
 */
export async function writePdf(html: string, pictureOf = noPicture): Promise<Buffer> {
  // Loaded with the first file: together they take half a second.
  const [{ JSDOM }, { default: pdfMake }, { default: toPdfMake }] = await Promise.all([
    import('jsdom'),
    import('pdfmake'),
    import('html-to-pdfmake'),
  ]);
  const { window } = new JSDOM(html);
  const { body } = window.document;
  for (const element of body.querySelectorAll('script, style, template, svg, iframe, object')) element.remove();
  for (const inner of body.querySelectorAll<HTMLElement>(':is(li, td, th) > :is(p, ul, ol)')) inner.style.margin = '0';
  for (const table of body.querySelectorAll('table')) table.dataset['pdfmake'] = JSON.stringify(layOut(table));
  await Promise.all([...body.querySelectorAll('img')].map((image) => takeIn(image, pictureOf)));

  pdfMake.setFonts(fonts);
  pdfMake.setUrlAccessPolicy(() => false);
  pdfMake.setLocalAccessPolicy((path) => fontFiles.includes(path));
  const options = { window, defaultStyles: styles, removeExtraBlanks: true, ignoreStyles: ['font-family'] };
  const text = body.innerHTML.replace(SIGN, (sign) => `<span data-pdfmake='{"font":"Icons"}'>${signs[sign]}</span>`);
  const content = keepHeadings([toPdfMake(text, options) as Block].flat());
  const file = await pdfMake
    .createPdf({ content, defaultStyle: { fontSize: 11, lineHeight: 1.25 }, pageSize: 'LETTER', pageMargins: MARGIN })
    .getStream();
  const parts: Buffer[] = [];
  file.on('data', (part: Buffer) => parts.push(part));
  file.end();
  await once(file, 'end');
  return Buffer.concat(parts);
}

/** Columns share the page as they do on screen, or those to be filled in by hand would vanish. A row of titles comes again on each page. */
function layOut(table: HTMLTableElement): object {
  const widths = [...table.querySelectorAll<HTMLElement>(':scope > colgroup > col')].map(({ style }) => parseFloat(style.width));
  const total = widths.reduce((sum, width) => sum + width, 0);
  const titles = [...(table.rows[0]?.cells ?? [])].every(({ localName, rowSpan }) => localName === 'th' && rowSpan === 1);
  return {
    widths: total ? widths.map((width) => `${(width / total) * 100}%`) : '*',
    ...(titles && table.rows.length > 1 && { headerRows: 1, keepWithHeaderRows: 1 }),
  };
}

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

/** As data of a kind that PDF files hold, and no wider than the page. */
async function takeIn(image: HTMLImageElement, pictureOf: PictureOf): Promise<void> {
  const address = image.getAttribute('src') ?? '';
  const own = /^data:image\/[\w+]+;base64,(.+)$/s.exec(address)?.[1];
  const content = own ? Buffer.from(own, 'base64') : pictureOf(address);
  const picture =
    content &&
    (await sharp(content)
      .rotate()
      .resize({ width: SHARP, withoutEnlargement: true })
      .png()
      .toBuffer({ resolveWithObject: true })
      .catch(() => undefined));
  if (!picture) return image.remove();
  const { width, height } = picture.info;
  const wanted = parseFloat(image.getAttribute('width') ?? '') * 0.75 || width * 0.75;
  const cells = image.closest('tr')?.cells.length;
  const room = cells ? LINE / cells - 10 : LINE;
  image.setAttribute('src', `data:image/png;base64,${picture.data.toString('base64')}`);
  image.setAttribute('width', String(Math.min(wanted, room, (COLUMN * width) / height)));
  image.removeAttribute('height');
}
