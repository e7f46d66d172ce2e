/*
 * Makes uploaders that only collect files and send nothing by themselves. Each file that is added
 * passes one filter, which checks its size, the number of files, duplicates and at last the
 * extension. Whether it is taken or refused, the file input is emptied afterwards.
 */
import { Injectable, inject } from '@angular/core';
import { FileExtensionService } from '../../services/media/file-extension.service';
import { FileUploader } from '../engine/file-uploader';
import { UploadFilter, UploadFilterType } from '../engine/upload-filter';
import type { UploaderFileItem } from '../engine/uploader-file-item';
import { UploaderHook, UploaderHookType } from '../engine/uploader-hook';
import { uploadInputId } from '../upload/upload-file.service';
import { UploadFileValidationService } from '../upload/upload-file-validation.service';
import { UploadNotifyService } from '../upload/upload-notify.service';
import type { UploadOptions } from '../upload/upload-options';

/**
 * The file type is left out because validateFile fills it in itself.
 */
export interface DocumentUploadOptions extends Omit<UploadOptions, 'fileType'> {
  /** In lower case. */
  allowedExt: readonly string[];
}

/** Files that wait until their form is sent. Provided by the box that takes them. */
@Injectable()
export class DocumentUploadService {
  private readonly fileExtensionService = inject(FileExtensionService);
  private readonly uploadFileValidationService = inject(UploadFileValidationService);
  private readonly uploadNotifyService = inject(UploadNotifyService);

  createUploader(options: DocumentUploadOptions): FileUploader {
    // The options are bound here once; an uploader that exists does not notice later changes.
    const callback = (item: UploaderFileItem) => this.validateFile(options, item);
    const filters = [new UploadFilter('validation', { type: UploadFilterType.Callback, callback })];
    const uploader = new FileUploader({ autoUpload: false, removeBySuccess: true, filters });
    // So that the same file can be chosen again.
    const clearInput = () =>
      setTimeout(() => {
        // Looked up only when the adding is over. The box may have gone by then, and its input
        // with it.
        const input = document.getElementById(uploadInputId(uploader.id)) as HTMLInputElement | null;
        if (input) input.value = '';
      });
    // A refused file needs this too: the browser reports no change when the same file is chosen
    // twice in a row.
    for (const type of [UploaderHookType.afterAddingFile, UploaderHookType.errorAddingFile]) {
      uploader.hook(new UploaderHook(type, clearInput));
    }
    return uploader;
  }

  /**
   * The checks stop at the first that fails, so a file that is refused for its size, number or
   * uniqueness causes no notice about its extension.
   */
  validateFile({ allowedExt, ...limits }: DocumentUploadOptions, item: UploaderFileItem): boolean {
    // They belong to no type: nothing of them is stored yet.
    const options = { ...limits, fileType: 0 };
    const { uploadFileValidationService: checks } = this;
    if (!checks.fileSizeValidation(item) || !checks.fileLimitValidation(options, item) || !checks.fileUniqueValidation(options, item)) {
      return false;
    }
    // The comparison is exact, so upper and lower case count.
    const isAllowed = allowedExt.includes(this.fileExtensionService.getFileNameExtension(item.name) ?? '');
    if (!isAllowed) this.uploadNotifyService.notifyExtensionError(allowedExt);
    return isAllowed;
  }
}
