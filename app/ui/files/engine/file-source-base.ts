/*
 * Turns each chosen file into an `UploaderFileItem`, whose constructor offers it to the uploader,
 * and remembers the queued ones so that destruction can cancel and remove what isn't uploaded yet.
 */
import { Directive, type OnDestroy, input, output } from '@angular/core';
import type { BaseUploader } from './base-uploader';
import { UploaderFileItem } from './uploader-file-item';
import type { UploadRequestOptions } from './uploader-options';

/** Feeds chosen files into an uploader. What is still on its way when the place goes, goes with it. */
@Directive()
export abstract class FileSourceBase implements OnDestroy {
  readonly uploader = input<BaseUploader>();
  readonly fileOptions = input<UploadRequestOptions>({});

  readonly fileHoverStart = output();
  readonly fileHoverEnd = output();
  /** All that came this way so far. */
  readonly fileAccepted = output<readonly UploaderFileItem[]>();
  readonly fileRejected = output<unknown>();

  private items: readonly UploaderFileItem[] = [];

  ngOnDestroy(): void {
    for (const item of this.items) {
      if (item.isUploaded) continue;
      item.cancel();
      item.remove();
    }
  }

  protected take(files: FileList): void {
    for (const file of Array.from(files)) {
      const item = this.offer(file);
      // An item that its uploader didn't queue, or that has no uploader, is left out without an
      // error. The list is replaced rather than grown, so a list emitted earlier stays as it was.
      if (item.inQueue) this.items = [...this.items, item];
    }
    this.fileAccepted.emit(this.items);
  }

  private offer(file: File): UploaderFileItem {
    try {
      return new UploaderFileItem(file, this.fileOptions(), this.uploader());
    } catch (error) {
      this.fileRejected.emit(error);
      throw new Error(`Something goes wrong e: ${(error as Error).message}`, { cause: error });
    }
  }
}
