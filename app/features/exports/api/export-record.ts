import type { FileRecord } from '@app/ui/services/media/file-record';

export enum ExportableType {
  UserExport = 'UserExport',
  FileExport = 'FileExport',
  UserReport = 'UserReport',
}

export interface Exportable {
  id?: number | string;
  /** Of the file. */
  name: string;
  ext: string;
  /** How much of the file is made. */
  percent: number;
  in_progress: boolean;
  /** Opened as soon as it is ready, and not kept. */
  is_preview?: boolean;
  /** Once it is ready. */
  file?: FileRecord | null;
}

/** Each with an `ExportRecord` as `export`, but for the last one. */
export enum ExportEvent {
  Created = 'App\\Events\\Exportable\\ExportCreatedEvent',
  Progress = 'App\\Events\\Exportable\\ExportProgressBarEvent',
  Deleted = 'App\\Events\\Exportable\\ExportDeletedEvent',
}

export interface ExportDeletedEvent {
  /** By itself, since its file can't be made. */
  export: { id: number; has_failed?: boolean };
}

/** A file that the server makes in the background. */
export interface ExportRecord {
  id: number;
  exportable_type: ExportableType;
  /** Who has asked for it. */
  creator_id?: number;
  exportable: Exportable;
}
