/*
 * Shows a file's name in templates through FileService, which gives an empty text where the file
 * or its name is missing.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { FileRecord } from './file-record';
import { FileService } from './file.service';

@Pipe({ name: 'fileName' })
export class FileNamePipe implements PipeTransform {
  private readonly fileService = inject(FileService);

  transform(file: FileRecord | null | undefined): string {
    return this.fileService.getFileName(file);
  }
}
