import type { CropArea } from '@app/core/model/stored-file';
import type { ImageSize } from '../../services/media/image-size';
import type { ImageType } from '../../services/media/image-type';

export interface CropOptions {
  imageType: ImageType;
  /** Which of the sizes is cut. */
  imageSize?: ImageSize;
  /** Others that are cut alike. */
  siblings?: readonly ImageSize[];
}

export interface CropRectangle extends CropArea {
  w: number;
  h: number;
  size: ImageSize;
  siblings?: readonly ImageSize[];
}
