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

/** Each with an `ExportRecord` as `export`. */
export enum ExportEvent {
  Created = 'App\\Events\\Exportable\\ExportCreatedEvent',
  Progress = 'App\\Events\\Exportable\\ExportProgressBarEvent',
}

/** A file that the server makes in the background. */
export interface ExportRecord {
  id: number;
  exportable_type: ExportableType;
  exportable: Exportable;
}
