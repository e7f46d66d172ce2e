/*
 * Answers questions about file records, with a result for missing ones too, and about the upload
 * rules in the configuration.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import type { FileRecord, RenderedSizes } from './file-record';

@Injectable({ providedIn: 'root' })
export class FileService {
  private readonly rules = inject(AppConfigService).files?.rules;

  getFileName(file: FileRecord | null | undefined): string {
    return file?.name ?? '';
  }

  getImageSizes(file: FileRecord | null | undefined): RenderedSizes | null | undefined {
    // The sizes under `meta` win where a record has both.
    return this.isFileJsonApi(file) ? file?.meta?.sizes : file?.sizes;
  }

  isFileJsonApi(file: FileRecord | null | undefined): boolean {
    return !!file?.meta?.sizes;
  }

  getCanRemove(file: FileRecord | null | undefined): boolean {
    // A missing flag permits removal, a missing file doesn't.
    return !!file && !file.cannot_remove;
  }

  /** How many files a field of this type takes. */
  getMaxCount(fileType: number): number {
    // A configured 0 stands; only null or undefined becomes 10.
    return this.rules?.[fileType]?.maxCount ?? 10;
  }
}
