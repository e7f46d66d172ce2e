export enum ImageExtension {
  Png = 'png',
  Jpe = 'jpe',
  Jpeg = 'jpeg',
  Jpg = 'jpg',
  Gif = 'gif',
  Bmp = 'bmp',
  Ico = 'ico',
  Tiff = 'tiff',
  Tif = 'tif',
  Svg = 'svg',
}
