/*
 * Gives seeded files their pictures without storing any. `drawnContent` writes the kind, the
 * figures and the size into a name that a row keeps as its content, and `draw` reads that name
 * back, calls the drawing with the figures and turns its SVG into a JPEG or WebP. `contentOf` is
 * the way in for readers: it tries stored content first, then PDF files, sheets, the video and at
 * last the drawings, each source passing on names it doesn't know.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { ImageSize } from '@app/ui/services/media/image-size';
import { readContent } from '../../core/data';
import type { Work } from '../../core/work';
import { DRAWN_HEIGHT, DRAWN_WIDTH } from './drawing';
import { card } from './drawn-cards';
import { drawPdfFile } from './drawn-pdfs';
import { appliance } from './drawn-appliances';
import { home } from './drawn-homes';
import { house } from './drawn-houses';
import { key } from './drawn-keys';
import { receipt } from './drawn-receipts';
import { room } from './drawn-rooms';
import { drawSheet } from './drawn-sheets';
import { sizesOf } from './pictures';
import type { FileRow } from './stored-files';

/** Seeds have pictures too, which nobody has uploaded: each is drawn when it is first looked at. */
const drawings = { appliance, card, home, house, key, receipt, room };
/**
 * The kinds here have to be the keys of `drawings`, or a name is written that nobody can read
 * back. "house 4 3 1" and a size lead to `house(4, 3, 1)`. Only digits fit, so the figures of a
 * drawing are never negative or broken.
 */
const NAME = /^(appliance|card|home|house|key|receipt|room) ([\d ]+) (\w+)$/;
const drawn = new Map<string, Promise<Buffer>>();

/** The figures are those that the drawing asks for. */
export function drawnContent<Kind extends keyof typeof drawings>(
  kind: Kind,
  figures: Parameters<(typeof drawings)[Kind]>,
  type: number,
): Pick<FileRow, 'content' | 'sizes'> {
  const named = (size: string) => `${kind} ${figures.join(' ')} ${size}`;
  const sizes = Object.entries(sizesOf(type)).map(([size, { width, height, isWhole }]) => {
    // At most 1, so a drawing is never made larger than it is.
    const scale = Math.min(width / DRAWN_WIDTH, height / DRAWN_HEIGHT, 1);
    // A whole picture keeps its proportions within the box; any other fills the box, and `render`
    // cuts off what stands out.
    const fitted = isWhole ? { width: Math.round(DRAWN_WIDTH * scale), height: Math.round(DRAWN_HEIGHT * scale) } : { width, height };
    return [size, { content: named(size), ...fitted }];
  });
  const original = { content: named(ImageSize.Original), width: DRAWN_WIDTH, height: DRAWN_HEIGHT };
  return { content: original.content, sizes: { ...Object.fromEntries(sizes), [ImageSize.Original]: original } };
}

/** Nothing for any other name. */
export function draw(name: string, width = DRAWN_WIDTH, height = DRAWN_HEIGHT): Promise<Buffer> | undefined {
  const [, kind, figures, size] = NAME.exec(name) ?? [];
  if (!figures || !size) return undefined;
  const place = `${name} ${width}`;
  const drawing: (...figures: number[]) => string = drawings[kind as keyof typeof drawings];
  // The promise is kept before the picture is done, so requests at the same time share one
  // rendering.
  const picture = drawn.get(place) ?? render(drawing(...figures.split(' ').map(Number)), size, width, height);
  drawn.set(place, picture);
  return picture;
}

/** Three seconds of a dripping tap. */
export const SEEDED_VIDEO = 'tap.mp4';

/** Of a file, or of one of its sizes: what was uploaded, or else is drawn. */
export const contentOf = (work: Work, { content, ...size }: { content: string; width?: number; height?: number }) =>
  readContent(work, content) ??
  drawPdfFile(content) ??
  drawSheet(content) ??
  (content === SEEDED_VIDEO ? readFileSync(join(import.meta.dirname, content)) : draw(content, size.width, size.height));

function render(drawing: string, size: string, width: number, height: number): Promise<Buffer> {
  const picture = sharp(Buffer.from(drawing)).resize(width, height, { fit: 'cover' });
  // `serve` in files.ts announces WebP for each size but the original, so the two have to change
  // together.
  return (size === ImageSize.Original ? picture.jpeg({ quality: 88 }) : picture.webp({ quality: 82 })).toBuffer();
}
