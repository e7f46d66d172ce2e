import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';

/** What holds for uploads. A feature may provide a subclass of its own. */
@Injectable({ providedIn: 'root' })
export class UploadConfig {
  private readonly files = inject(AppConfigService).files;

  readonly MAX_FILE_SIZE_MB: number = this.files?.upload_max_size ?? 10;
  readonly MAX_FILE_SIZE: number = this.MAX_FILE_SIZE_MB * 1024 * 1024;
  readonly MIN_FILE_SIZE_KB: number = 1;
  readonly MIN_FILE_SIZE: number = this.MIN_FILE_SIZE_KB * 1024;
  readonly MAX_MULTIPLE_FILES: number = 10;
  /** By type of file. */
  readonly RULES: Readonly<Record<string, { cannot_remove?: boolean }>> = this.files?.rules ?? {};

  FILE_UPLOAD(fileType: number): string {
    return `/files?type=${fileType}`;
  }
}
