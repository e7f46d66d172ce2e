/** Kinds of files by content. */
export enum FileKind {
  RasterImage = 'raster_image',
  VectorImage = 'vector_image',
  Video = 'video',
  Spreadsheet = 'spreadsheet',
  Document = 'document',
  Archive = 'archive',
  Unknown = 'unknown',
}
