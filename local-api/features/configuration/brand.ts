/*
 * Draws the logos and icons of an organization on request instead of storing them. A Brand holds
 * pieces of SVG for a canvas 32 high, taken from outlines for the two known companies and from
 * letters of the name for others. DRAWN maps each file name to a function that joins these pieces
 * and, for pixel formats, passes them through png or ico. drawnFile checks the request, sets the
 * headers and picks the brand.
 */
import sharp from 'sharp';
import { CompanyId } from '@frontend/global/company/company';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { organizationTable } from '../../core/tables';
import { APP_QR_CODE, OUTLINES } from './brand-outlines';

/** Files of an organization's brand, by the names under which the configuration lists them. */
export const MEDIA = {
  logo_svg: 'logo.svg',
  logo_icon: 'icon.svg',
  logo_png: 'logo.png',
  favicon: 'favicon.ico',
  favicon16: 'favicon-16x16.png',
  favicon32: 'favicon-32x32.png',
  safari_pinned_tab: 'safari-pinned-tab.svg',
  apple_touch_icon: 'apple-touch-icon.png',
  qr_code_app_link: 'app-qr-code.svg',
};

interface Brand {
  /** Of the logo, which is 32 high. */
  width: number;
  word: string;
  /** Its initial, in white on a square, and alone. */
  square: (radius?: number) => string;
  initial: string;
}

/**
 * Returns a function, so that the colour and initial are fixed once while each picture can choose
 * its own corners.
 */
const onSquare =
  (colour: string, initial: string) =>
  (radius = 8) =>
    `<rect width="32" height="32" rx="${radius}" fill="${colour}"/><g fill="#fff">${initial}</g>`;

function outlined(id: CompanyId, colour: string): Brand {
  const { initial, width, word } = OUTLINES[id];
  const path = `<path d="${initial}"/>`;
  return { width, word: `<path d="${word}" fill="#102a43"/>`, square: onSquare(colour, path), initial: path };
}

/** Nobody has chosen pictures: the name stands in their place. */
function lettered(name: string): Brand {
  // A third of the size below the middle puts capitals about halfway up the canvas: size 18 gives
  // a baseline at 22. The name is escaped because it becomes part of the markup.
  const text = (x: number, size: number, content: string) =>
    `<text x="${x}" y="${16 + size / 3}" font-family="sans-serif" font-size="${size}" font-weight="700">${escapeHtml(content)}</text>`;
  const initial = text(9, 20, name.slice(0, 1).toUpperCase());
  // The width is estimated at 11 for each character: a name of 4 gives 48 + 44 = 92. The word
  // starts at 42, which leaves 10 beside the square of 32.
  return { width: 48 + name.length * 11, word: text(42, 18, name), square: onSquare('#486581', initial), initial };
}

const BRANDS: Readonly<Record<string, Brand>> = {
  [CompanyId.Keystead]: outlined(CompanyId.Keystead, '#41a541'),
  [CompanyId.Dormly]: outlined(CompanyId.Dormly, '#615ce4'),
};

const svg = (width: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 32" width="${width}" height="32">${content}</svg>`;

const icon = ({ square }: Brand): string => svg(32, square());
const logo = ({ square, width, word }: Brand): string => svg(width, square() + word);

/**
 * Raises the density with the height, so the picture is drawn at its final size rather than
 * enlarged from 32 pixels: a height of 128 gives 72 * 128 / 32 = 288.
 */
const png = (picture: string, height: number): Promise<Buffer> =>
  sharp(Buffer.from(picture), { density: (72 * height) / 32 })
    .resize({ height })
    .png()
    .toBuffer();

/** An icon file of the old form may hold a picture of the new one. */
async function ico(picture: string): Promise<Buffer> {
  const image = await png(picture, 32);
  // Holds the file header of 6 bytes and one directory entry of 16. Fields that aren't written
  // stay 0, as alloc fills the buffer with zeros.
  const head = Buffer.alloc(22);
  head.writeUInt16LE(1, 2);
  head.writeUInt16LE(1, 4);
  head.set([32, 32], 6);
  head.writeUInt16LE(1, 10);
  head.writeUInt16LE(32, 12);
  head.writeUInt32LE(image.length, 14);
  // The picture follows directly after the head, so its offset is the head's length, 22.
  head.writeUInt32LE(head.length, 18);
  return Buffer.concat([head, image]);
}

const DRAWN: Record<string, (brand: Brand) => string | Promise<Buffer>> = {
  [MEDIA.logo_svg]: logo,
  [MEDIA.logo_icon]: icon,
  [MEDIA.logo_png]: (brand) => png(logo(brand), 128),
  [MEDIA.favicon]: (brand) => ico(icon(brand)),
  [MEDIA.favicon16]: (brand) => png(icon(brand), 16),
  [MEDIA.favicon32]: (brand) => png(icon(brand), 32),
  // Takes the bare initial without its square, since this icon is a shape in one colour.
  [MEDIA.safari_pinned_tab]: ({ initial }) => svg(32, initial),
  // Phones round the corners themselves.
  [MEDIA.apple_touch_icon]: (brand) => png(svg(32, brand.square(0)), 180),
  [MEDIA.qr_code_app_link]: () => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 25 25"><path d="${APP_QR_CODE}"/></svg>`,
};

/**
 * Needs an entry for the ending of every file in DRAWN, as drawnFile reads it without a fallback.
 */
const TYPES: Record<string, string> = { svg: 'image/svg+xml', png: 'image/png', ico: 'image/x-icon' };

export async function drawnFile(call: Call, organization: string, file: string): Promise<string | Buffer> {
  const known = call.store.all(organizationTable).find(({ key }) => key === organization) as { config?: { name?: string } } | undefined;
  // Looks at own keys alone, so a name such as "constructor" isn't found on the prototype. It
  // comes before the headers are set.
  if (!known || !Object.hasOwn(DRAWN, file)) throw notFound();
  call.answerHeaders['content-type'] = TYPES[file.split('.').pop()!]!;
  // Caches may keep a picture for an hour, so a changed name can take that long to show.
  call.answerHeaders['cache-control'] = 'max-age=3600';
  // An organization without outlines is drawn from its configured name, or from its key if it has
  // none.
  return DRAWN[file]!(BRANDS[organization] ?? lettered(known.config?.name ?? organization));
}

export const brandRoutes = routes((api) => {
  api.get('/brand/:organization/:file', { open: true }, (call) => {
    // A missing part becomes an empty name, for which DRAWN has no entry, so the request ends in
    // notFound.
    const { organization = '', file = '' } = call.asked.params;
    return drawnFile(call, organization, file);
  });
});
