/*
 * Gives templates the lower-case extension of a file name, as FileExtensionService reads it.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { FileExtensionService } from './file-extension.service';

@Pipe({ name: 'fileExtension' })
export class FileExtensionPipe implements PipeTransform {
  private readonly fileExtensionService = inject(FileExtensionService);

  transform(name: string | null | undefined): string | undefined {
    // Undefined for null, and for names such as README.
    return this.fileExtensionService.getFileNameExtension(name);
  }
}
