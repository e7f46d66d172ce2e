/*
 * Asks for a new link to a stored file, then opens it in the media viewer or passes it on as a
 * download. Both methods wait for the link first, so if that request fails, the promise rejects
 * and nothing opens.
 */
import { Injectable, inject } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { MediaViewService } from '@app/ui/media/media-view.service';
import { ImageSize } from '@app/ui/services/media/image-size';
import { AdminVerificationApi } from '../api/admin-verification.api';

/** Opens papers by a fresh address: that of the record has ended after a few minutes. */
@Injectable({ providedIn: 'root' })
export class PrivateFileService {
  private readonly mediaViewService = inject(MediaViewService);
  private readonly verificationApi = inject(AdminVerificationApi);
  private readonly waitingService = inject(WaitingService);

  async preview(userId: number, file: StoredFile): Promise<void> {
    const { file_url } = await this.verificationApi.getFileLink(userId, file.id);
    // Both stay undefined for a file without an original size.
    const { height, width } = file.sizes?.[ImageSize.Original] ?? {};
    // Replaces the sizes of the record, which the spread would otherwise carry along with their
    // old addresses.
    const sizes = { [ImageSize.Original]: { url: file_url, height, width }, [ImageSize.Fullsize]: { url: file_url, height, width } };
    await this.mediaViewService.open({ ...file, file_url, sizes });
  }

  async download(userId: number, { id }: StoredFile): Promise<void> {
    this.waitingService.downloadOuterLink(await this.verificationApi.getFileLink(userId, id));
  }
}
