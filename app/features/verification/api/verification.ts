import type { VerificationStatus } from './verification-status';
import type { VerificationType } from './verification-type';

/** How far somebody's identity is proved. Others learn the status and its date alone. */
export interface Verification {
  id?: number;
  status: VerificationStatus;
  verified_at: string | null;
  type: VerificationType;
  requested_at: string | null;
  verified_until: string | null;
  declined_at: string | null;
  unverified_at: string | null;
  /** The end of the time in which nothing can be requested. */
  ignored_until: string | null;
  decline_reason: string | null;
  /** By staff, whatever the checks say. */
  is_overridden: boolean;
  /** The wizard is open whatever the status. */
  is_reset_available: boolean;
}
