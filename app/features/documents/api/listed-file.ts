import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { StoredFileAttributes, StoredFileRecord } from '@app/core/model/stored-file';
import type { FileKind } from '@app/ui/services/media/file-kind';

declare module '@app/features/properties/api/property' {
  interface CountedAtProperty {
    files: FiltersOf<ListedFileRecord>;
  }
}

/** Files of any of these kinds. */
export interface FileContentType {
  extensions: string[];
  content_groups: FileKind[];
}

interface Rule {
  allowed: boolean;
}

interface FileRulesRecord {
  type: 'file_rules';
  attributes: {
    /** To give it another name. */
    update: Rule;
    destroy: Rule;
  };
}

/** A file as the file manager lists it, whatever record it belongs to. */
export interface ListedFileRecord {
  type: 'file';
  section: 'file_manager';
  attributes: StoredFileAttributes & {
    /** The home and the record to which it belongs. */
    about: string;
  };
  relations: {
    rules: FileRulesRecord;
    /** The picture of a video. */
    preview: StoredFileRecord | null;
  };
  filters: {
    search: string;
    property_id: number[];
    unit_id: number[];
    content_type: FileContentType;
  };
  sorts: 'size' | 'created_at';
}

export type ListedFile = Model<ListedFileRecord>;

/** All sizes are texts for people. */
export interface FileStatistic {
  total: number;
  total_size: string;
  /** What the account may use. */
  allowed: string;
  /** The used share of that, such as "27.5%". */
  percent: string;
}

export type FileStatistics = Record<'all' | 'images' | 'documents' | 'videos', FileStatistic>;

export const fullStorageDescription = $localize`Your file storage is full. Remove some of your items.`;
