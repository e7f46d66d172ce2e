import { signal } from '@angular/core';
import type { BaseUploader } from './base-uploader';
import { FileDescriptor } from './file-descriptor';
import { type UploadProgress, noProgress } from './upload-progress';
import { UploadUtils } from './upload-utils';
import type { UploadRequestOptions } from './uploader-options';

/** A chosen file on its way. To create it is to offer it to the uploader. */
export class UploaderFileItem {
  readonly id = UploadUtils.uniqueID();
  /** Later files have higher ones. */
  readonly position = Number(UploadUtils.nextUID());
  readonly object: FileDescriptor;
  readonly name: string;
  readonly size: number;
  readonly progress = signal<UploadProgress>(noProgress);
  isUploaded = false;

  constructor(
    readonly element: File,
    readonly options: UploadRequestOptions = {},
    private uploader?: BaseUploader,
  ) {
    this.object = new FileDescriptor(element);
    this.name = element.name;
    this.size = element.size;
    uploader?.addFile(this);
  }

  /** The uploader has accepted it, and isn't done with it. */
  get inQueue(): boolean {
    return !!this.uploader?.queueObs.includes(this);
  }

  getUploader(): BaseUploader | undefined {
    return this.uploader;
  }

  bindUploader(uploader: BaseUploader): void {
    this.uploader = uploader;
    uploader.addFile(this);
  }

  cancel(): void {
    this.uploader?.cancelUploadFile(this);
  }

  remove(): void {
    this.uploader?.removeFile(this);
  }
}
