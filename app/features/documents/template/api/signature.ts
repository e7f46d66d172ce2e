import type { StoredFile } from '@app/core/model/stored-file';

export enum SignatureLimits {
  MAX_INITIALS_LENGTH = 3,
  MAX_NAME_LENGTH = 20,
}

/** As a person makes it: drawn, or typed. */
export interface SignatureValue {
  initials: string;
  is_draw: boolean;
  /** Of the drawing. */
  dataUrl?: string | null;
  confirm_name?: string | null;
}

/** As it is kept. The file of the initials has them as its `base_name`. */
export interface StoredSignature {
  signature: StoredFile;
  initials: StoredFile;
}
