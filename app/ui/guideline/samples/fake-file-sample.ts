/*
 * Builds file records whose addresses lead to generated drawings, with sizes and a name that fit
 * the kind of file. The FileSample constructor applies the kind through the setters overridden
 * here, at a time when this class's own fields do not exist yet, so the constructor below works
 * out sizes and name again. The values given are laid over last and win. ImageFileSample narrows
 * this to pictures and lets single sizes be replaced.
 */
import type { RenderedSize, RenderedSizes } from '../../services/media/file-record';
import { ImageExtension } from '../../services/media/image-extension';
import { ImageSize } from '../../services/media/image-size';
import { ImageType } from '../../services/media/image-type';
import { VideoConversion } from '../../services/media/video-type';
import { FileSample, type FileSampleKind } from './file-sample';
import { SampleRandom } from './sample-random';

/** As the server writes that there are none. */
const NO_SIZES = [] as RenderedSizes;

/** A file that can be looked at: its addresses lead to drawings. */
export class FakeFileSample extends FileSample {
  base_name = 'fake';
  file_url = SampleRandom.imageUrl();
  sizes: RenderedSizes;

  constructor(values?: object, kind: FileSampleKind = 'image') {
    super(values, kind);
    // Set again although setKind has already done so within super(), because the field declaration
    // above can reset what was stored there.
    this.sizes = this.getSizes(kind);
    this.name = `${this.base_name}.${this.ext}`;
    // Applied a second time, since the lines above have overwritten a given name or sizes: { name:
    // 'Lease.pdf' } would otherwise end up as fake.pdf or the like.
    this.updateSelf(values);
  }

  getSizes(kind: FileSampleKind): RenderedSizes {
    if (kind === 'image') return this.getImageSizes();
    return kind === 'video' ? { [VideoConversion.OriginalMp4]: { url: SampleRandom.url() } } : NO_SIZES;
  }

  /** All of the same picture. */
  getImageSizes(): RenderedSizes {
    const size = { url: SampleRandom.imageUrl(), width: 1200, height: 900 };
    return Object.fromEntries(Object.values(ImageSize).map((name) => [name, size]));
  }

  override setAsFile(): this {
    this.sizes = NO_SIZES;
    return super.setAsFile();
  }

  override setAsImage(): this {
    this.sizes = this.getSizes('image');
    return super.setAsImage();
  }

  override setAsVideo(): this {
    this.sizes = this.getSizes('video');
    return super.setAsVideo();
  }
}

export class ImageFileSample extends FakeFileSample {
  constructor(values?: object) {
    super({ type: SampleRandom.element(SampleRandom.members(ImageType)) });
    // super() has left this at jpg. Each ending drawn here counts as an image too, so is_image
    // stays right.
    this.ext = this.randomEnum(ImageExtension);
    this.name = `${this.base_name}.${this.ext}`;
    this.updateSelf(values);
  }

  setSize(key: ImageSize, size: Required<RenderedSize>): this {
    // Copied rather than changed in place, because the current object may be the NO_SIZES that
    // samples share.
    this.sizes = { ...this.sizes, [key]: size };
    return this;
  }

  setPreviewSize(size: Required<RenderedSize>): this {
    return this.setSize(ImageSize.Preview, size);
  }

  setFullSize(size: Required<RenderedSize>): this {
    return this.setSize(ImageSize.Fullsize, size);
  }

  transformToMediaView() {
    // Needs a Fullsize entry: after setAsFile there is none, and this throws.
    const { url, width, height } = this.sizes[ImageSize.Fullsize]!;
    return { id: this.id, alt: this.name, src: url, width, height };
  }
}
