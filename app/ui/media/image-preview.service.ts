/*
 * Looks up the address of a file's `Preview` size, and gives undefined when the file service
 * returns no sizes or that one isn't among them.
 */
import { Injectable, inject } from '@angular/core';
import type { FileRecord } from '../services/media/file-record';
import { FileService } from '../services/media/file.service';
import { ImageSize } from '../services/media/image-size';

@Injectable({ providedIn: 'root' })
export class ImagePreviewService {
  private readonly fileService = inject(FileService);

  getImageURL(file: FileRecord | null | undefined): string | undefined {
    return this.fileService.getImageSizes(file)?.[ImageSize.Preview]?.url;
  }
}
