import { Injectable } from '@angular/core';
import { uploadExtensions } from './upload-extensions';

@Injectable({ providedIn: 'root' })
export class FileExtensionService {
  /** In lower case; nothing for a name without one. */
  getFileNameExtension(name: string | null | undefined): string | undefined {
    return name?.match(/[^.]\.([^.]+)$/)?.[1]?.toLowerCase();
  }

  /** Of the files that may be uploaded as this type. */
  getAllowedExtensions(fileType: number): readonly string[] {
    return uploadExtensions(fileType);
  }

  /** For a file input, which then offers no others. */
  getAcceptExtensions(fileType: number): string {
    return uploadExtensions(fileType)
      .map((extension) => `.${extension}`)
      .join(',');
  }

  isSupportedFileExt(fileType: number, extension: string): boolean {
    return uploadExtensions(fileType).includes(extension.toLowerCase());
  }

  getExtensionMessage(allowed: readonly string[]): string {
    return $localize`Extension of this file not allowed. Allowed file extension: ${allowed.join(', ')}.`;
  }
}
