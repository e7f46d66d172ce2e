import { once } from 'node:events';
import { createRequire } from 'node:module';
import type { Content } from 'pdfmake/interfaces';
import sharp from 'sharp';

/** Gives the picture that stands under an address, if the reader may see it. */
export type PictureOf = (address: string) => Buffer | undefined;

const noPicture: PictureOf = () => undefined;

const font = (style: string): string => createRequire(import.meta.url).resolve(`pdfmake/fonts/Roboto/Roboto-${style}.ttf`);
const Roboto = { normal: font('Regular'), bold: font('Medium'), italics: font('Italic'), bolditalics: font('MediumItalic') };

/** In points, of a page of 612: rulers are as wide as what is left. */
const MARGIN = 49;
const LINE = 514;
/** Of pictures, in pixels. */
const SHARP = 1500;

const styles = {
  ...{ p: { margin: [0, 0, 0, 8] }, ul: { margin: [0, 0, 0, 8] }, ol: { margin: [0, 0, 0, 8] }, table: { marginBottom: 10 } },
  ...{ h1: { fontSize: 20, marginBottom: 10 }, h2: { fontSize: 16, marginBottom: 8 }, h3: { fontSize: 13, marginBottom: 6 } },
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
  for (const inner of body.querySelectorAll<HTMLElement>('li > p, td > p, th > p')) inner.style.margin = '0';
  await Promise.all([...body.querySelectorAll('img')].map((image) => takeIn(image, pictureOf)));

  pdfMake.setFonts({ Roboto });
  pdfMake.setUrlAccessPolicy(() => false);
  pdfMake.setLocalAccessPolicy((path) => Object.values(Roboto).includes(path));
  const options = { window, defaultStyles: styles, removeExtraBlanks: true, ignoreStyles: ['font-family'] };
  const content = toPdfMake(body.innerHTML, options) as Content;
  const file = await pdfMake
    .createPdf({ content, defaultStyle: { fontSize: 11, lineHeight: 1.25 }, pageSize: 'LETTER', pageMargins: MARGIN })
    .getStream();
  const parts: Buffer[] = [];
  file.on('data', (part: Buffer) => parts.push(part));
  file.end();
  await once(file, 'end');
  return Buffer.concat(parts);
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
  const wanted = parseFloat(image.getAttribute('width') ?? '') * 0.75 || picture.info.width * 0.75;
  image.setAttribute('src', `data:image/png;base64,${picture.data.toString('base64')}`);
  image.setAttribute('width', String(Math.min(wanted, LINE)));
  image.removeAttribute('height');
}
