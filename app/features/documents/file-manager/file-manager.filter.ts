/*
 * Defines the filters of the file manager and translates them for the server. Users pick file
 * types such as PDF or Images; transformFilter replaces these by a content_type of extensions and
 * kinds and passes the other filters on untouched. There are two filters, with and without
 * properties, sharing one file type definition.
 */
import type { FiltersOf } from '@app/core/http/api-record';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { FileKind } from '@app/ui/services/media/file-kind';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { FileContentType, ListedFileRecord } from '../api/listed-file';

export enum FileManagerFileType {
  All = 'all',
  Pdf = 'pdf',
  Images = 'images',
  Videos = 'videos',
  Documents = 'documents',
  Spreadsheets = 'spreadsheets',
  Archives = 'archives',
}

const { All, Pdf, Images, Videos, Documents, Spreadsheets, Archives } = FileManagerFileType;

const labels = {
  [Pdf]: $localize`PDF`,
  [Images]: $localize`Images`,
  [Videos]: $localize`Videos`,
  [Documents]: $localize`Documents`,
  [Spreadsheets]: $localize`Spreadsheets`,
  [Archives]: $localize`Archives`,
};

/**
 * Neither All nor Pdf has an entry: All means no restriction, and Pdf is matched by extension
 * instead of kind.
 */
const kinds: Partial<Record<FileManagerFileType, readonly FileKind[]>> = {
  [Images]: [FileKind.RasterImage, FileKind.VectorImage],
  [Videos]: [FileKind.Video],
  [Documents]: [FileKind.Document],
  [Spreadsheets]: [FileKind.Spreadsheet],
  [Archives]: [FileKind.Archive],
};

/** As the user filters it. */
export interface FileManagerRecord extends Omit<ListedFileRecord, 'filters'> {
  filters: Omit<ListedFileRecord['filters'], 'content_type'> & { file_type: FileManagerFileType[] };
}

/** As the host knows it. */
export const transformFilter = ({ file_type, ...filter }: FiltersOf<FileManagerRecord>): FiltersOf<ListedFileRecord> => ({
  ...filter,
  content_type: transformFileTypeToContentType(file_type),
});

/**
 * Null stands for no restriction: nothing chosen, or All among the choices, whatever else is
 * ticked.
 */
export function transformFileTypeToContentType(types?: readonly FileManagerFileType[] | null): FileContentType | null {
  if (!types?.length || types.includes(All)) return null;
  // Pdf and Images together give extensions pdf and both image kinds, which widens the result to
  // files of either. Types without kinds add nothing.
  return { extensions: types.includes(Pdf) ? ['pdf'] : [], content_groups: types.flatMap((type) => kinds[type] ?? []) };
}

/**
 * Errors are looked up under content_type, the name by which the filter is sent.
 */
const file_type = { label: $localize`File type`, options: transMapper(labels), isMultiple: true, errorPath: 'content_type' } as const;

/** Of those who have no properties to filter by. */
export const fileManagerFilter = new ListFilter<FileManagerRecord>({ file_type });

export const propertyFileManagerFilter = new ListFilter<FileManagerRecord>({
  property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { isMultiple: true },
  file_type,
});
