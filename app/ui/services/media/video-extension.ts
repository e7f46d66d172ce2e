/**
 * Extensions in lower case by which FileTypeService recognizes a video.
 */
export enum VideoExtension {
  Mp4 = 'mp4',
  M4v = 'm4v',
  Mov = 'mov',
  Webm = 'webm',
}
