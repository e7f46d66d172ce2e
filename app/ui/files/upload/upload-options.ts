import type { UploaderFileItem } from '../engine/uploader-file-item';

export interface UploadOptions {
  /** An `ImageType`, a `VideoType` or a `FileOther`. */
  fileType: number;
  multiple?: boolean;
  /** The largest number of files. */
  limit?: number;
  /** Refuses a second file of the same name and size. */
  unique?: boolean;
  /** In place of the kit's own checks. It tells the user what is wrong. */
  validate?: (item: UploaderFileItem) => boolean;
}
