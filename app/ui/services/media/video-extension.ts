export enum VideoExtension {
  Mp4 = 'mp4',
  M4v = 'm4v',
  Mov = 'mov',
  Webm = 'webm',
  Avi = 'avi',
  Mkv = 'mkv',
  Mpg = 'mpg',
  Mpeg = 'mpeg',
  Wmv = 'wmv',
  ThreeGp = '3gp',
}
