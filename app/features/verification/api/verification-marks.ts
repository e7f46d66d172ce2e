/*
 * Turns the results of an identity check and a background check into marks with an icon and a
 * title. There is at most one each for identity, background and license, in this order, and expiry
 * is looked at before success. A status that fits neither adds nothing, so the list may be empty.
 */
import { ProvettaStatus } from '../provetta/api/provetta-status';
import { ProvettaStatusHelper } from '../provetta/api/provetta-status.helper';
import { VerificationStatus } from './verification-status';
import { VerificationExpiryHelper } from './verification.helper';

/**
 * Names just the fields read here, so fuller records can be passed as well.
 */
export interface ShownVerification {
  status?: VerificationStatus;
  verified_at?: string | null;
}

export interface ShownProvetta {
  status: ProvettaStatus;
  verified_at?: string | null;
  license?: { expire_date?: string | null } | null;
}

export interface VerificationMark {
  icon: string;
  title: string;
  isExpired: boolean;
}

const { LicenseDeclined, LicenseExpired, LicenseUpdated, Verified } = ProvettaStatus;

/** For what is verified, or was: the identity, the background, and the license of a contractor. `date` writes when that was. */
export function verificationMarks(
  verification: ShownVerification | null | undefined,
  provetta: ShownProvetta | null | undefined,
  date: (moment: string) => string,
): VerificationMark[] {
  const marks: VerificationMark[] = [];
  if (VerificationExpiryHelper.isExpired(verification?.status)) {
    marks.push({ icon: 'ri-verified-badge-fill', title: $localize`Identity verification has expired`, isExpired: true });
  } else if (verification?.status === VerificationStatus.Verified) {
    // Without a moment `date` isn't called, and the title goes without one.
    const since = verification.verified_at && date(verification.verified_at);
    // The `:date:` names the placeholder for translators and is not part of the text.
    const title = since ? $localize`Identity verified on ${since}:date:` : $localize`Identity verified`;
    marks.push({ icon: 'ri-verified-badge-fill', title, isExpired: false });
  }
  // The status of the background check also decides about the license further down.
  const status = provetta?.status;
  if (ProvettaStatusHelper.isExpired(status)) {
    marks.push({ icon: 'ri-shield-check-fill', title: $localize`Background check has expired`, isExpired: true });
  } else if (status && [Verified, LicenseDeclined, LicenseExpired, LicenseUpdated].includes(status)) {
    // The license alone is looked at anew.
    const since = provetta.verified_at && date(provetta.verified_at);
    const title = since ? $localize`Background check passed on ${since}:date:` : $localize`Background check passed`;
    marks.push({ icon: 'ri-shield-check-fill', title, isExpired: false });
  }
  // The empty object stands in for a missing record, which can't be destructured.
  const { license } = provetta ?? {};
  const end = license?.expire_date && date(license.expire_date);
  // Without a license neither branch runs, whatever the status. This is separate from the
  // background above, so one status may give two marks.
  if (license && ProvettaStatusHelper.isLicenseExpired(status)) {
    const title = end ? $localize`Contractor's license expired on ${end}:date:` : $localize`Contractor's license has expired`;
    marks.push({ icon: 'ri-award-fill', title, isExpired: true });
  } else if (license && ProvettaStatusHelper.isVerified(status)) {
    const title = end ? $localize`Contractor's license verified, valid until ${end}:date:` : $localize`Contractor's license verified`;
    marks.push({ icon: 'ri-award-fill', title, isExpired: false });
  }
  return marks;
}
