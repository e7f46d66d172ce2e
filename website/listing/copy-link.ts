/*
 * Copies the `data-copy` text of a clicked element to the clipboard. The notice waits for the
 * write, so none appears if the browser refuses it.
 */
import { NotifyService } from '../kit/notify.service';

export class CopyLink {
  static init(elementId: string): void {
    document.getElementById(elementId)?.addEventListener('click', () => void CopyLink.copyToClipboard(elementId));
  }

  static async copyToClipboard(elementId: string): Promise<void> {
    await navigator.clipboard.writeText(document.getElementById(elementId)?.dataset['copy'] ?? '');
    NotifyService.success('Link copied to clipboard');
  }
}
