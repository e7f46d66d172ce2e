import { FileOther } from './file-other';
import { ImageType } from './image-type';
import { VideoType } from './video-type';

export const PICTURES = ['jpg', 'jpeg', 'png', 'gif', 'webp'];
export const VIDEOS = ['mp4', 'mov', 'm4v', 'webm'];
export const SPREADSHEETS = ['xlsx', 'xls', 'csv'];
export const DOCUMENTS = ['pdf', 'doc', 'docx', 'odt', 'rtf', 'txt', 'ppt', 'pptx', 'ods', ...SPREADSHEETS];

const OF_TYPE: Partial<Record<number, readonly string[]>> = {
  [FileOther.DocumentUploadedPdf]: ['pdf'],
  [FileOther.DomainFavicon]: ['ico', 'png'],
  // Drawings can hold scripts: only staff may send these types.
  [FileOther.CompanyMedia]: ['ico', 'png', 'jpg', 'jpeg', 'webp', 'svg'],
  [FileOther.CategoryPicture]: ['svg'],
  [FileOther.Import]: SPREADSHEETS,
  [FileOther.FileCacToolImport]: SPREADSHEETS,
};

/** What may be uploaded as this type: asked where files are chosen, and again where they arrive. None for a type that doesn't exist. */
export function uploadExtensions(type: number): readonly string[] {
  if (OF_TYPE[type]) return OF_TYPE[type];
  if (ImageType[type]) return PICTURES;
  if (VideoType[type]) return VIDEOS;
  return FileOther[type] ? [...PICTURES, ...DOCUMENTS] : [];
}
