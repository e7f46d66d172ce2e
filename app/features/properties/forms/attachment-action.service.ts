/*
 * Opens the attachments dialog and turns its outcome into one answer: the submitted files, the
 * files left after a deletion, or undefined when nothing changed.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import type { FileOther } from '@app/ui/services/media/file-other';
import type { Attachments } from './dialogs/attachments-modal.component';

@Injectable({ providedIn: 'root' })
export class AttachmentActionService {
  private readonly modalService = inject(ModalService);

  /** Resolves with what is left also when the dialog is dismissed after a file was deleted. */
  async edit(files: Attachments['files'], fileType: FileOther): Promise<Attachments | undefined> {
    // The dialog puts a new files array on this same object after a deletion, which is how the
    // comparison below notices it.
    const data = { files, fileType };
    const modal = import('./dialogs/attachments-modal.component').then((file) => file.PropertyEditAttachmentsModalComponent);
    const entered = await this.modalService.ask(modal, data);
    return entered ?? (data.files === files ? undefined : { files: data.files });
  }
}
