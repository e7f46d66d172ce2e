/** The sizes in which the server keeps an uploaded picture. */
export enum ImageSize {
  Micro = 'micro',
  MicroGallery = 'microgallery',
  Tiny = 'tiny',
  Preview = 'preview',
  Crop = 'crop',
  CropMobile = 'crop_mobile',
  Gallery = 'gallery',
  Fullsize = 'fullsize',
  Original = 'original',
  Email = 'email',
  Favicon = 'favicon',
  OpenGraph = 'opengraph',
  Size_70x70 = '70x70',
  Size_150x150 = '150x150',
  Size_220x220 = '220x220',
  Size_960x960 = '960x960',
}
