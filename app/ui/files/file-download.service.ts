/*
 * Hands a stored file to the user, by the native browser in the app and by a temporary link
 * elsewhere. On the web the content is fetched first, so that a failure can be told to the user
 * instead of leading to an error page.
 */
import { Injectable, inject } from '@angular/core';
import { NotifyService } from '../notify/notify.service';
import type { FileRecord } from '../services/media/file-record';

/** Saves stored files on the user's device. */
@Injectable({ providedIn: 'root' })
export class FileDownloadService {
  private readonly notifyService = inject(NotifyService);

  async download({ file_url, name }: Pick<FileRecord, 'file_url' | 'name'>): Promise<void> {
    if (!file_url) return;
    if (window.isApp && window.mobile) {
      window.mobile.linkHandler.openBrowser(file_url);
      return;
    }
    // A network failure becomes undefined, so it ends in the same message as an answer with an
    // error status.
    const answer = await fetch(file_url).catch(() => undefined);
    if (!answer?.ok) {
      this.notifyService.error($localize`The file can't be downloaded. Please reload the page and try again.`);
      return;
    }
    // Browsers ignore a link's download name for other origins; an object URL belongs to the
    // page's own origin.
    const address = URL.createObjectURL(await answer.blob());
    this.downloadFileFromDom(address, name);
    // Browsers have begun to save it by then.
    setTimeout(() => URL.revokeObjectURL(address), 60_000);
  }

  downloadFileFromDom(address: string, name = ''): void {
    const link = document.createElement('a');
    link.href = address;
    link.download = name;
    link.click();
  }
}
