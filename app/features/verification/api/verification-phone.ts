import type { StoredFile } from '@app/core/model/stored-file';

/** How somebody's number is proved. Without a number nothing has been done yet. */
export interface VerificationPhone {
  number: string | null;
  /** It gets text messages. */
  is_mobile: boolean;
  information: { country: string; name: string } | null;
  /** They prove a number that gets none. */
  bills: StoredFile[];
  is_code_sent: boolean;
  /** Seconds until another code can be had. */
  resend_in: number;
}
