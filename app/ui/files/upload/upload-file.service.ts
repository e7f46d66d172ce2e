/*
 * Builds a file uploader that starts by itself, filters files before they are queued and reports
 * failed requests. A chosen file first passes the validation callback, then goes out through the
 * upload protocol, and leaves the queue on success. On failure a hook shows the reason and removes
 * the item. Further hooks reset the file input of the page, which is found by an id derived from
 * the uploader's id.
 */
import { HttpStatusCode } from '@angular/common/http';
import { Injectable, NgZone, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { errorBody } from '@app/core/http/error-body';
import { FileUploader } from '../engine/file-uploader';
import { UploadFilter, UploadFilterType } from '../engine/upload-filter';
import type { UploaderFileItem } from '../engine/uploader-file-item';
import { UploaderHook, UploaderHookType } from '../engine/uploader-hook';
import { FileApiUploadProtocol } from './file-api-upload-protocol';
import { UploadConfig } from './upload-config';
import { UploadFileValidationService } from './upload-file-validation.service';
import { UploadNotifyService } from './upload-notify.service';
import type { UploadOptions } from './upload-options';
import { UploadsStore } from './uploads.state';

/**
 * The template's file input has to carry this id, or clearInput finds nothing to reset.
 */
export const uploadInputId = (uploaderId: string): string => `upload-${uploaderId}`;

/** Makes the uploaders of all fields that take files: with the same checks, the same request and the same words when it fails. */
@Injectable({ providedIn: 'root' })
export class UploadFileService {
  private readonly apiService = inject(ApiService);
  private readonly uploadConfig = inject(UploadConfig);
  private readonly uploadFileValidationService = inject(UploadFileValidationService);
  private readonly uploadNotifyService = inject(UploadNotifyService);
  private readonly uploadsStore = inject(UploadsStore);
  private readonly zone = inject(NgZone);

  createUploader(options: UploadOptions): FileUploader {
    // Several files can be dropped onto a field for one: it takes the first.
    const validate = options.validate ?? ((item) => this.uploadFileValidationService.validateFile(options, item));
    // The closure reads `uploader`, which is assigned further down, so it must not run before the
    // constructor has returned. In a field for one file, a filled queue refuses the rest before
    // validate is called, and thus without a dialog.
    const callback = (item: UploaderFileItem) => (options.multiple || !uploader.queueObs.length) && validate(item);
    const filters = [new UploadFilter('validation', { type: UploadFilterType.Callback, callback })];
    const protocol = new FileApiUploadProtocol(this.uploadsStore, this.apiService, this.uploadConfig, options, this.zone);
    const uploader: FileUploader = new FileUploader({ autoUpload: true, removeBySuccess: true, filters }, protocol);
    uploader.hook(
      new UploaderHook(UploaderHookType.failedUploadFile, (item, failure, status) => {
        this.notifyFailure(failure, status);
        // removeBySuccess doesn't cover failures. A failed item left in the queue would block a
        // field for one file, since its filter wants an empty queue.
        item?.remove();
      }),
    );
    // So that the same file can be chosen again.
    for (const type of [UploaderHookType.completeUploadFile, UploaderHookType.errorAddingFile, UploaderHookType.removeFile]) {
      uploader.hook(new UploaderHook(type, () => clearInput(uploader)));
    }
    return uploader;
  }

  private notifyFailure(failure: unknown, status?: number): void {
    const { errors, message } = errorBody(failure);
    const [reason] = errors?.['file'] ?? [];
    // What the host says of the file itself comes first. A 413 without such a reason gets the
    // fixed text even if it has a message; otherwise the message is shown, or the general text.
    if (!reason && status === HttpStatusCode.PayloadTooLarge) this.uploadNotifyService.notifyFileSizeError();
    else void this.uploadNotifyService.notifyError(reason ?? message ?? $localize`Upload failed`);
  }
}

function clearInput({ id, queueObs }: FileUploader): void {
  const input = document.getElementById(uploadInputId(id));
  // Waits for the last queued file. The instanceof test also covers an input that is no longer on
  // the page, where the lookup gives null.
  if (!queueObs.length && input instanceof HTMLInputElement) input.value = '';
}
