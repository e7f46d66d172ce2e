import type { Model } from '../http/api-record';

/** Corners, in pixels of the original. */
export interface CropArea {
  x: number;
  y: number;
  x2: number;
  y2: number;
}

export interface RenderedSize {
  url: string;
  width: number;
  height: number;
}

/** An uploaded file. Its addresses open it for whoever has them, and end after a day. */
export interface StoredFileAttributes {
  /** Names it in requests. */
  token: string;
  /** An `ImageType`, a `VideoType` or a `FileOther`. */
  type: number;
  name: string;
  /** Without the extension. */
  base_name: string;
  ext: string;
  /** In bytes. */
  size: number;
  created_at: string;
  /** The account that has sent it. */
  sender_id: number;
  file_url: string;
  is_image: boolean;
  /** The smaller forms of a picture, by `ImageSize`. */
  sizes: Record<string, RenderedSize> | null;
  /** What was cut out for each size. */
  crop_area: Record<string, CropArea> | null;
  /** How far a video is. Nothing for other files. */
  processing: 'in_progress' | 'finished' | 'failed' | null;
  cannot_remove: boolean;
}

export interface StoredFileRecord {
  type: 'file';
  attributes: StoredFileAttributes;
}

/** A file as uploads are answered, and as forms hold it. */
export type StoredFile = Model<StoredFileRecord, number>;
