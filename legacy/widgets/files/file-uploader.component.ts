/*
 * Connects the upload controls of the current generation to the file lists of the legacy service.
 * Both controls write through accessors into the list of their file type, so the screen and the
 * control share it and no copy is kept here. The options choose between the single and the
 * multiple control once, at the start.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import type { UploaderFileItem } from '@app/ui/files/engine/uploader-file-item';
import type { IComponentOptions } from 'angular';
import type { FileUploaderService, LegacyUploadFilter, LegacyUploadOptions } from './file-uploader.service';

class FileUploaderController {
  static readonly $inject = ['FileUploaderService'];

  options!: LegacyUploadOptions;
  private filters: LegacyUploadFilter[] = [];

  constructor(private readonly fileUploaderService: FileUploaderService) {}

  get files(): StoredFile[] | undefined {
    return this.fileUploaderService.uploadFiles[this.options.fileType!];
  }

  set files(files: StoredFile[] | undefined) {
    this.fileUploaderService.uploadFiles[this.options.fileType!] = files;
  }

  /**
   * The single control sees the first entry of the same list. Clearing it stores an empty list and
   * not null.
   */
  get file(): StoredFile | null {
    return this.files?.[0] ?? null;
  }

  set file(file: StoredFile | null) {
    this.files = file ? [file] : [];
  }

  $onInit(): void {
    // For several files this call also renews the stored list with removal flags, so it does more
    // than read settings.
    this.filters = this.fileUploaderService.getConfig(this.options).filters;
  }

  /**
   * An arrow function, because the control receives it without its controller. Checking stops at
   * the first refusal, so a file that is both too large and of a wrong type brings one notice.
   */
  readonly validate = (item: UploaderFileItem): boolean =>
    this.filters.every(({ fn }) => fn(item.object, { queue: item.getUploader()?.queueObs ?? [] }));
}

/** Takes files for a legacy screen, which finds them in `FileUploaderService`. */
export const fileUploader: IComponentOptions = {
  bindings: { options: '<', name: '@?' },
  controller: FileUploaderController,
  template: `
    <gen2-upload-files
      ng-if="::$ctrl.options.multiple"
      name="{{ ::$ctrl.name }}"
      [file-type]="::$ctrl.options.fileType"
      [max-count]="::$ctrl.options.maxCount"
      [validate]="::$ctrl.validate"
      ng-model="$ctrl.files"
    ></gen2-upload-files>
    <gen2-upload-file
      ng-if="::!$ctrl.options.multiple"
      name="{{ ::$ctrl.name }}"
      [file-type]="::$ctrl.options.fileType"
      [validate]="::$ctrl.validate"
      ng-model="$ctrl.file"
    ></gen2-upload-file>
  `,
};
