import type { UploadFilter } from './upload-filter';

export type FormFields = Readonly<Record<string, string>>;

/** How a file travels: for all files of an uploader, or for one. */
export interface UploadRequestOptions {
  url?: string;
  method?: string;
  /** The field that carries the file. */
  alias?: string;
  /** Further fields. */
  formData?: FormFields | readonly FormFields[];
  headers?: Readonly<Record<string, string>>;
  withCredentials?: boolean;
}

export interface UploaderOptions extends UploadRequestOptions {
  /** Each file leaves as soon as it is queued. */
  autoUpload?: boolean;
  removeBySuccess?: boolean;
  filters?: readonly UploadFilter[];
}
