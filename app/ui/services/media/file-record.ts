import type { FileProcessingState } from './file-processing-state';
import type { ImageSize } from './image-size';
import type { VideoConversion } from './video-type';

export interface RenderedSize {
  url: string;
  width?: number;
  height?: number;
}

export type RenderedSizes = Partial<Record<ImageSize | VideoConversion, RenderedSize>>;

/** What the kit reads of a stored file; records in the JSON:API form keep their sizes under `meta`. */
export interface FileRecord {
  id?: number | string;
  /** As it was uploaded: an `ImageType`, a `VideoType` or another one. */
  type?: number;
  name?: string;
  /** Without the dot. */
  ext?: string;
  /** Of the file itself. */
  file_url?: string;
  sizes?: RenderedSizes | null;
  meta?: { sizes?: RenderedSizes | null };
  /** In bytes. */
  size?: number;
  cannot_remove?: boolean | null;
  /** Of videos. */
  processing?: `${FileProcessingState}` | null;
  preview?: FileRecord | null;
}
