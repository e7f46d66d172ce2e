import type { ImageSize } from './image-size';

export type RenderedSizes = Partial<Record<ImageSize, { url: string }>>;

/** What the kit reads of a stored file; records in the JSON:API form keep their sizes under `meta`. */
export interface FileRecord {
  name?: string;
  sizes?: RenderedSizes | null;
  meta?: { sizes?: RenderedSizes | null };
}
