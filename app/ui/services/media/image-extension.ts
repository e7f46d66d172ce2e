/**
 * Extensions in lower case by which FileTypeService recognizes a picture.
 */
export enum ImageExtension {
  Png = 'png',
  Jpe = 'jpe',
  Jpeg = 'jpeg',
  Jpg = 'jpg',
  Gif = 'gif',
  Webp = 'webp',
  Bmp = 'bmp',
  Ico = 'ico',
  Tiff = 'tiff',
  Tif = 'tif',
  Svg = 'svg',
}
