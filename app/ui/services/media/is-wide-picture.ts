import { ImageType } from './image-type';

/** Pictures of places and pages have wide frames; those of people, things and logos are square or round. */
const WIDE: readonly number[] = [
  ...[ImageType.PropertyImg, ImageType.UnitImg, ImageType.PropertyAva, ImageType.UnitAva, ImageType.ListingCover],
  ...[ImageType.ListingGallery, ImageType.PublicSiteCover, ImageType.BusinessProfileCover, ImageType.CmsNewsImg, ImageType.CmsBlogImg],
];

export const isWidePicture = (type: number): boolean => WIDE.includes(type);
