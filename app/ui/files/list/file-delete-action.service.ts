/*
 * Confirms a deletion with the user and, through `delete`, also carries it out. Callers that
 * remove files in their own way use `confirm` alone.
 */
import { Injectable, inject } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import type { StoredFile } from '@app/core/model/stored-file';
import { InfoType } from '../../display/info-type.options';
import { ModalService } from '../../modal/modal.service';
import { UploadFileApi } from '../upload/upload-file.api';
import { UploadAction } from '../upload/upload-mobile.service';

/**
 * Translated once, when the module is loaded, so translations loaded at runtime have to be there
 * before.
 */
export const DELETE_TITLE = $localize`Yes, I’m sure`;

/** Asks before a file is deleted for good. */
@Injectable({ providedIn: 'root' })
export class FileDeleteActionService {
  private readonly modalService = inject(ModalService);
  private readonly uploadFileApi = inject(UploadFileApi);

  /** Whether the file is gone. */
  async delete(uploaderId: string, file: StoredFile, description: string, btnConfirmTitle: string): Promise<boolean> {
    const isConfirmed = await this.confirm(description, btnConfirmTitle);
    // Without a yes no request is sent. After a failure, the result of `ignoreFailedRequest` is
    // turned into the answer.
    return isConfirmed && !!(await this.uploadFileApi.remove(uploaderId, file).then(() => true, ignoreFailedRequest));
  }

  async confirm(description: string, btnConfirmTitle = DELETE_TITLE): Promise<boolean> {
    const sheet = window.isApp ? window.mobile?.actionSheet : undefined;
    // In the app, dismissing the sheet ends it here. Choosing its entry still leads to the dialog
    // below.
    if (sheet && !(await sheet.open([{ key: UploadAction.Remove, value: $localize`Delete file` }]))) return false;
    return this.modalService.confirm({
      type: InfoType.Warning,
      title: $localize`You’re about to delete this file`,
      description,
      btnConfirmTitle,
      btnConfirmColor: 'danger',
    });
  }
}
