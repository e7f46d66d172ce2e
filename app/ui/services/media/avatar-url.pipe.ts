/*
 * Hands its arguments to FileUrlService.getAvatarUrl, whose parameter list it borrows.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { FileUrlService } from './file-url.service';

@Pipe({ name: 'avatarUrl' })
export class AvatarUrlPipe implements PipeTransform {
  private readonly fileUrlService = inject(FileUrlService);

  transform(...picture: Parameters<FileUrlService['getAvatarUrl']>): string | undefined {
    // A pure pipe: a record altered in place keeps its old address.
    return this.fileUrlService.getAvatarUrl(...picture);
  }
}
