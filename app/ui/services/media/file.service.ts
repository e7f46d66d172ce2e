import { Injectable } from '@angular/core';
import type { FileRecord } from './file-record';

@Injectable({ providedIn: 'root' })
export class FileService {
  getFileName(file: FileRecord | null | undefined): string {
    return file?.name ?? '';
  }
}
