/*
 * Describes what staff get to read about verifications: a short row for the list, and a full
 * record for the page of one user. Both hold the same kind of person, which the full record
 * widens. The sections of the record are optional, so each has to be checked before it is drawn.
 * These are types only, and no answer is compared with them at run time.
 */
import type { FraudStatus } from '@app/core/user/fraud-status';
import type { StoredFile } from '@app/core/model/stored-file';
import type { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import type { Verification } from '@app/features/verification/api/verification';
import type { VerificationPhone } from '@app/features/verification/api/verification-phone';
import type { VerificationSessionError, VerificationStripeStatus } from '@app/features/verification/api/verification-step';
import type { VerificationStatus } from '@app/features/verification/api/verification-status';
import type {
  ProvettaApplicant,
  ProvettaInsurance,
  ProvettaLicense,
  ProvettaVerification,
} from '@app/features/verification/provetta/api/provetta';
import type { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';

export interface VerifiedPerson {
  id: number;
  role: UserRole;
  mode?: UserLandlordMode;
  name: string;
  email: string;
  organization: string;
  fraud_status: FraudStatus | null;
}

export interface ListedVerification {
  user: VerifiedPerson;
  status: VerificationStatus;
  /** Of the paid programme of service pros. */
  programme: ProvettaStatus | null;
  requested_at: string | null;
}

/** One attempt at the payment provider, which keeps what was handed in. */
export interface IdentityAttempt {
  stripe_id: string;
  status: VerificationStripeStatus;
  created_at: string;
  error: { code: VerificationSessionError } | null;
  /**
   * Can be null though the attempt exists, and each part of a report can be missing too.
   */
  stripe_report: IdentityReport | null;
}

export interface IdentityReport {
  /**
   * The lines sit one level deeper, as in report.address?.address.city, and only country and line1
   * are sure to be there.
   */
  address?: {
    address: {
      country: string;
      line1: string;
      line2: string | null;
      city: string | null;
      state: string | null;
      postal_code: string | null;
    };
  };
  /** Masked, but for its end. */
  id_number?: string;
  document?: { name: string | null };
}

export type CardCheck = 'pass' | 'fail' | 'unavailable';

export interface VerificationCard {
  name: string | null;
  card_number: string;
  card_brand: string;
  /**
   * Without it, the card section also hides the street and zip checks, whatever their results.
   */
  address: { street_address: string; city: string; state: string; country: string; zip: string } | null;
  /**
   * Null means that there is no result, and no row is shown for it.
   */
  checks: Record<'cvc' | 'street' | 'zip', CardCheck | null>;
}

/**
 * Applicant, license and insurance can each be null on their own, while files is a list that may
 * be empty.
 */
export interface ProgrammePapers extends ProvettaVerification {
  applicant: ProvettaApplicant | null;
  license: ProvettaLicense | null;
  insurance: ProvettaInsurance | null;
  files: StoredFile[];
  /** Otherwise it has run out, and nobody can be verified by it. */
  is_license_valid: boolean;
}

/** All that somebody has handed in, and what has been decided. */
export interface StaffVerification {
  user: VerifiedPerson & { phone: string; created_at: string; verification: Verification };
  /**
   * Files, not an identifier: the number of the user is user.id.
   */
  id?: StoredFile[];
  document?: IdentityAttempt[];
  address?: IdentityAttempt[];
  id_number?: IdentityAttempt[];
  phone?: Pick<VerificationPhone, 'bills' | 'information' | 'is_mobile' | 'number'> & { country: string | null };
  credit_card?: VerificationCard;
  programme?: ProgrammePapers;
}
