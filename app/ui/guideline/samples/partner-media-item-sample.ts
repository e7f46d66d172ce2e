/*
 * Draws a partner's media item, lays the given values over it and turns it into the shape a media
 * view takes.
 */
import { type PartnerMediaRecord, PartnerMediaType } from '../../media/media-item';
import { SampleModel } from './sample-model';
import { SampleRandom } from './sample-random';

export class PartnerMediaItemSample extends SampleModel implements PartnerMediaRecord {
  type = this.randomEnum(PartnerMediaType);
  title = SampleRandom.word();
  url = SampleRandom.imageUrl();
  /**
   * Copied, because another draw would give another picture. A url passed to the constructor comes
   * later and does not reach these copies.
   */
  smallUrl = this.url;
  mediumUrl = this.url;
  largeUrl = this.url;
  id = this.randomID();

  constructor(values?: Partial<PartnerMediaRecord>) {
    super();
    this.updateSelf(values);
  }

  setAsImage(): this {
    this.type = PartnerMediaType.Photo;
    return this;
  }

  setAsVideo(): this {
    this.type = PartnerMediaType.Video;
    return this;
  }

  /**
   * The record holds no measures, so the caller brings them.
   */
  transformToMediaView(width: number, height: number) {
    return { width, height, id: this.id, alt: this.title, src: this.largeUrl };
  }
}
