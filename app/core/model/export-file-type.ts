/**
 * Names the two export formats by their file extensions, without the dot.
 */
export enum ExportFileType {
  Xlsx = 'xlsx',
  Pdf = 'pdf',
}
