/*
 * Tells pictures and videos by the extension in a file's record alone, without regard to its
 * numeric type.
 */
import { Injectable } from '@angular/core';
import type { FileRecord } from './file-record';
import { ImageExtension } from './image-extension';
import { VideoExtension } from './video-extension';

@Injectable({ providedIn: 'root' })
export class FileTypeService {
  isImage(file: FileRecord | null | undefined): boolean {
    return isOneOf(ImageExtension, file);
  }

  isVideo(file: FileRecord | null | undefined): boolean {
    return isOneOf(VideoExtension, file);
  }
}

/**
 * The extension is lowered first, so JPG matches jpg; a missing file or an empty extension gives
 * false.
 */
const isOneOf = (extensions: Record<string, string>, file: FileRecord | null | undefined): boolean =>
  !!file?.ext && Object.values(extensions).includes(file.ext.toLowerCase());
