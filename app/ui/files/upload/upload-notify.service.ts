/*
 * Words the reasons for refusing a file and shows them in a warning dialog without buttons to
 * confirm or cancel. The specific methods build a text and pass it to notifyError, which holds the
 * one flag that keeps a second dialog from opening.
 */
import { Injectable, inject } from '@angular/core';
import { InfoType } from '../../display/info-type.options';
import { ModalService } from '../../modal/modal.service';
import { FileExtensionService } from '../../services/media/file-extension.service';
import { pluralForm } from '../../services/text/plural-form';

/** Says why a file isn't taken: in one dialog, however many files were chosen. */
@Injectable({ providedIn: 'root' })
export class UploadNotifyService {
  private readonly modalService = inject(ModalService);
  private readonly fileExtensionService = inject(FileExtensionService);
  private isOpen = false;

  notifyCountError(limit: number): void {
    // The noun brings its verb along: a limit of 1 gives "Only 1 file is allowed", 3 gives "Only 3
    // files are allowed".
    const noun = pluralForm(limit, { single: $localize`file is`, plural: $localize`files are` });
    this.notifyError($localize`Only ${limit} ${noun} allowed`);
  }

  /** Without a limit for what the host finds too large. */
  notifyFileSizeError(limit?: 'max' | 'min', size?: number): void {
    if (limit === 'max') this.notifyError($localize`The upload max size is ${size} mb or less per file`);
    else if (limit === 'min') this.notifyError($localize`The upload min size is ${size} kb or more per file`);
    else this.notifyError($localize`The file is to large to be processed.`);
  }

  notifySameFileError(name: string): void {
    this.notifyError($localize`The file "${name}" is already uploaded.`);
  }

  notifyExtensionError(allowed: readonly string[]): void {
    this.notifyError(this.fileExtensionService.getExtensionMessage(allowed));
  }

  async notifyError(description: string): Promise<void> {
    // Later messages are dropped, not queued: of five files refused in a row, the first one's
    // reason is shown.
    if (this.isOpen) return;
    // Set before the await, so that calls in the same loop already see it.
    this.isOpen = true;
    await this.modalService.confirm({ type: InfoType.Warning, description, btnConfirmShow: false, btnCancelShow: false });
    this.isOpen = false;
  }
}
