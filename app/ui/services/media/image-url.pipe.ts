import { Pipe, type PipeTransform, inject } from '@angular/core';
import { FileUrlService } from './file-url.service';

/** The address of a picture that ships with the application. */
@Pipe({ name: 'imageUrl' })
export class ImageUrlPipe implements PipeTransform {
  private readonly fileUrlService = inject(FileUrlService);

  transform(path: string): string {
    return this.fileUrlService.getImageUrl(path);
  }
}
