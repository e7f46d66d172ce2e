import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import type { FileRecord } from './file-record';
import type { ImageSize } from './image-size';
import type { ImageType } from './image-type';

interface PreviewOptions {
  type: ImageType;
  size: ImageSize;
  previewSize: ImageSize;
}

export interface PicturePreview {
  src?: string;
  lazyLoadSrc?: string;
}

/** Addresses of pictures: those that ship with the application, and the stored ones in their rendered sizes. */
@Injectable({ providedIn: 'root' })
export class FileUrlService {
  private readonly stubFolders = inject(AppConfigService).files?.dir;

  getImageUrl(path: string): string {
    return `/images/${path}`;
  }

  /** A file without that size is shown by the stub picture of its type, where there is one. */
  getAvatarUrl(file: FileRecord | null | undefined, type: ImageType | null | undefined, size: ImageSize): string | undefined {
    const folder = this.stubFolders?.[type ?? ''];
    return (file?.meta?.sizes ?? file?.sizes)?.[size]?.url ?? (folder && this.getImageUrl(`shared/stubs/${folder}/${size}.jpg`));
  }

  /** For `image-lazy`: the picture, and a small one that is there sooner. */
  getPreview(file: FileRecord | null | undefined, { type, size, previewSize }: PreviewOptions): PicturePreview {
    return { src: this.getAvatarUrl(file, type, size), lazyLoadSrc: this.getAvatarUrl(file, type, previewSize) };
  }
}
