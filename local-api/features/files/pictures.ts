import sharp, { type Region, type Sharp } from 'sharp';
import { ImageSize } from '@app/ui/services/media/image-size';
import { isWidePicture } from '@app/ui/services/media/is-wide-picture';

export interface Picture {
  readonly content: Buffer;
  readonly width: number;
  readonly height: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
  /** The whole picture, no larger than this; others are filled, and lose what stands over. */
  readonly isWhole?: boolean;
}

const square = (side: number): Size => ({ width: side, height: side });
const whole = (width: number, height = width): Size => ({ width, height, isWhole: true });

type Rendered = Exclude<ImageSize, ImageSize.Original>;

export function sizesOf(type: number): Record<Rendered, Size> {
  return {
    [ImageSize.Micro]: square(40),
    [ImageSize.MicroGallery]: square(80),
    [ImageSize.Tiny]: square(128),
    [ImageSize.Preview]: isWidePicture(type) ? { width: 600, height: 400 } : square(400),
    [ImageSize.Crop]: whole(1000, 500),
    [ImageSize.CropMobile]: whole(600, 500),
    [ImageSize.Gallery]: whole(960, 640),
    [ImageSize.Fullsize]: whole(1920),
    [ImageSize.Email]: whole(600),
    [ImageSize.Favicon]: square(32),
    [ImageSize.OpenGraph]: { width: 1200, height: 630 },
    [ImageSize.Size_70x70]: square(70),
    [ImageSize.Size_150x150]: square(150),
    [ImageSize.Size_220x220]: square(220),
    [ImageSize.Size_960x960]: square(960),
  };
}

/** Packed, such a picture is small. Opened, it takes some hundred megabytes. */
export const MOST_MEGAPIXELS = 100;

export class TooLarge extends Error {}

/** Upright, and without what cameras write into it, such as the place. Fails for a broken picture. */
export async function cleaned(content: Buffer): Promise<Picture> {
  const picture = sharp(content, { limitInputPixels: false }).autoOrient();
  const { format, width, height } = await picture.metadata();
  if (width * height > MOST_MEGAPIXELS * 1e6) throw new TooLarge();
  // They have no such notes, and may move.
  if (format === 'gif') return { content, width, height };
  return finished(format === 'jpeg' ? picture.jpeg({ quality: 90, optimiseCoding: false }) : picture);
}

/** The sizes of these names, cut out of a part of the picture where one is given. */
export async function rendered(
  { content, width, height }: Picture,
  type: number,
  names: readonly string[] = Object.keys(sizesOf(type)),
  part?: Region,
): Promise<Record<string, Picture>> {
  const sizes: Readonly<Record<string, Size>> = sizesOf(type);
  const region = part ?? { left: 0, top: 0, width, height };
  // Decoded once, and no larger than the largest size needs it.
  const { data, info } = await sharp(content)
    .extract(region)
    .resize({ ...whole(1920), fit: 'inside', withoutEnlargement: true })
    .raw()
    .toBuffer({ resolveWithObject: true });
  const made = names.map(async (name) => {
    const { isWhole, ...box } = sizes[name]!;
    const picture = sharp(data, { raw: info }).resize({ ...box, fit: isWhole ? 'inside' : 'cover', withoutEnlargement: isWhole });
    return [name, await finished(picture.webp({ quality: 82 }))] as const;
  });
  return Object.fromEntries(await Promise.all(made));
}

async function finished(picture: Sharp): Promise<Picture> {
  const { data, info } = await picture.toBuffer({ resolveWithObject: true });
  return { content: data, width: info.width, height: info.height };
}
