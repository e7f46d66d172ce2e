export interface UploadOptions {
  /** An `ImageType`, a `VideoType` or a `FileOther`. */
  fileType: number;
  multiple?: boolean;
  /** The largest number of files. */
  limit?: number;
  /** Refuses a second file of the same name and size. */
  unique?: boolean;
}
