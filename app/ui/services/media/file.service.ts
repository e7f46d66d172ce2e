import { Injectable } from '@angular/core';
import type { FileRecord, RenderedSizes } from './file-record';

@Injectable({ providedIn: 'root' })
export class FileService {
  getFileName(file: FileRecord | null | undefined): string {
    return file?.name ?? '';
  }

  getImageSizes(file: FileRecord | null | undefined): RenderedSizes | null | undefined {
    return this.isFileJsonApi(file) ? file?.meta?.sizes : file?.sizes;
  }

  isFileJsonApi(file: FileRecord | null | undefined): boolean {
    return !!file?.meta?.sizes;
  }
}
