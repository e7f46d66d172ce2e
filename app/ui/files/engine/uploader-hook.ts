/*
 * Names the moments of an upload to which code can attach, and ties a callback to one of them.
 * `UploadServiceRegistry.setHook` creates such hooks and hands them to an uploader.
 */
import type { UploaderFileItem } from './uploader-file-item';

export enum UploaderHookType {
  beforeAddingFile = 'beforeAddingFile',
  afterAddingFile = 'afterAddingFile',
  errorAddingFile = 'errorAddingFile',
  removeFile = 'removeFile',
  prepareUploadFile = 'prepareUploadFile',
  progressUploadFile = 'progressUploadFile',
  progressUploadSpeed = 'progressUploadSpeed',
  successUploadFile = 'successUploadFile',
  completeUploadFile = 'completeUploadFile',
  failedUploadFile = 'failedUploadFile',
  cancelUploadFile = 'cancelUploadFile',
  prepareUploadAll = 'prepareUploadAll',
  progressUploadAll = 'progressUploadAll',
  completeUploadAll = 'completeUploadAll',
}

/** Gets the file, where the moment concerns one, and what is known of it then. */
export type HookCallback = (item?: UploaderFileItem, detail?: unknown, status?: number) => void;

export class UploaderHook {
  readonly priority: number;

  constructor(
    readonly type: UploaderHookType,
    readonly callback: HookCallback,
    priority: number | string = 0,
  ) {
    // Kept as a number even if given as text, since "10" would sort before "9" as a string.
    this.priority = Number(priority);
  }
}
