/*
 * Decides whether a chosen file may enter the upload queue, and opens a dialog through the notify
 * service when a check fails. The checks run in a fixed order, size, count, duplicate, type, and
 * stop at the first refusal, so a file yields one reason at most. Count and duplicate look at two
 * places together: files stored under the same uploader and type, and files still waiting in that
 * uploader's queue.
 */
import { Injectable, inject } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import type { UploaderFileItem } from '../engine/uploader-file-item';
import { FileExtensionService } from '../../services/media/file-extension.service';
import { FileOther } from '../../services/media/file-other';
import { UploadConfig } from './upload-config';
import { UploadNotifyService } from './upload-notify.service';
import type { UploadOptions } from './upload-options';
import { UploadsStore } from './uploads.state';

const ICONS: readonly number[] = [FileOther.CategoryPicture, FileOther.CompanyMedia, FileOther.DomainFavicon];

interface NamedFile {
  readonly name: string;
  readonly size: number;
}

/** Checks a chosen file before it is sent. Each check tells the user what is wrong. */
@Injectable({ providedIn: 'root' })
export class UploadFileValidationService {
  private readonly uploadConfig = inject(UploadConfig);
  private readonly uploadNotifyService = inject(UploadNotifyService);
  private readonly fileExtensionService = inject(FileExtensionService);
  private readonly uploadsStore = inject(UploadsStore);

  validateFile(options: UploadOptions, item: UploaderFileItem): boolean {
    return (
      this.fileSizeValidation(item, options) &&
      this.fileLimitValidation(options, item) &&
      this.fileUniqueValidation(options, item) &&
      this.fileTypeValidation(options, item)
    );
  }

  fileSizeValidation({ name, size }: UploaderFileItem, { fileType }: Partial<UploadOptions> = {}): boolean {
    const { MAX_FILE_SIZE, MAX_FILE_SIZE_MB, MIN_FILE_SIZE_KB } = this.uploadConfig;
    // An empty file ends here, before the bounds are compared and without a dialog.
    if (!size) return false;
    // A short list is a small text, an icon has few points: neither is a broken file.
    const MIN_FILE_SIZE = /\.csv$/i.test(name) || ICONS.includes(Number(fileType)) ? 1 : this.uploadConfig.MIN_FILE_SIZE;
    if (size > MAX_FILE_SIZE) this.uploadNotifyService.notifyFileSizeError('max', MAX_FILE_SIZE_MB);
    if (size < MIN_FILE_SIZE) this.uploadNotifyService.notifyFileSizeError('min', MIN_FILE_SIZE_KB);
    // Both bounds are inclusive: with the defaults, 1024 bytes and 10485760 bytes pass, while 1023
    // and 10485761 do not.
    return size >= MIN_FILE_SIZE && size <= MAX_FILE_SIZE;
  }

  fileLimitValidation(options: UploadOptions, item: UploaderFileItem): boolean {
    const { multiple, limit = this.uploadConfig.MAX_MULTIPLE_FILES } = options;
    // The queue counts too, because files chosen together are checked before the earlier ones have
    // arrived. With a limit of 3, one stored and two queued files make 3, and the next is refused.
    const count = this.getUploadedFiles(options, item).length + this.queueOf(item).length;
    if (!multiple || count < limit) return true;
    this.uploadNotifyService.notifyCountError(limit);
    return false;
  }

  fileUniqueValidation(options: UploadOptions, item: UploaderFileItem): boolean {
    const { multiple, unique = true } = options;
    // Uniqueness is on unless the options set it to false, and it matters just for fields that
    // take several files.
    const known = [...this.queueOf(item), ...this.getUploadedFiles(options, item)];
    if (!multiple || !unique || !known.some((file) => this.isSameFile(file, item))) return true;
    this.uploadNotifyService.notifySameFileError(item.name);
    return false;
  }

  fileTypeValidation({ fileType }: UploadOptions, { name }: UploaderFileItem): boolean {
    const extension = this.fileExtensionService.getFileNameExtension(name);
    // A name without an extension is refused like an unsupported one.
    if (extension && this.fileExtensionService.isSupportedFileExt(fileType, extension)) return true;
    this.uploadNotifyService.notifyExtensionError(this.fileExtensionService.getAllowedExtensions(fileType));
    return false;
  }

  getUploadedFiles({ fileType }: UploadOptions, item: UploaderFileItem): readonly StoredFile[] {
    const uploader = item.getUploader();
    // An item without an uploader has nothing to be compared with, so it counts as the first file.
    return uploader ? this.uploadsStore.getFiles(uploader.id, fileType) : [];
  }

  isSameFile(one: NamedFile, other: NamedFile): boolean {
    return one.name === other.name && one.size === other.size;
  }

  private queueOf(item: UploaderFileItem): readonly UploaderFileItem[] {
    return item.getUploader()?.queueObs ?? [];
  }
}
