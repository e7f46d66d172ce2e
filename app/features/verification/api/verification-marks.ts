import { ProvettaStatus } from '../provetta/api/provetta-status';
import { ProvettaStatusHelper } from '../provetta/api/provetta-status.helper';
import { VerificationStatus } from './verification-status';
import { VerificationExpiryHelper } from './verification.helper';

export interface ShownVerification {
  status?: VerificationStatus;
  verified_at?: string | null;
}

export interface ShownProvetta {
  status: ProvettaStatus;
  license?: object | null;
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
    const since = verification.verified_at && date(verification.verified_at);
    const title = since ? $localize`Identity verified on ${since}:date:` : $localize`Identity verified`;
    marks.push({ icon: 'ri-verified-badge-fill', title, isExpired: false });
  }
  const status = provetta?.status;
  if (ProvettaStatusHelper.isExpired(status)) {
    marks.push({ icon: 'ri-shield-check-fill', title: $localize`Background check has expired`, isExpired: true });
  } else if (status && [Verified, LicenseDeclined, LicenseExpired, LicenseUpdated].includes(status)) {
    // The license alone is looked at anew.
    marks.push({ icon: 'ri-shield-check-fill', title: $localize`Background check passed`, isExpired: false });
  }
  if (provetta?.license && ProvettaStatusHelper.isLicenseExpired(status)) {
    marks.push({ icon: 'ri-award-fill', title: $localize`Contractor's license has expired`, isExpired: true });
  } else if (provetta?.license && ProvettaStatusHelper.isVerified(status)) {
    marks.push({ icon: 'ri-award-fill', title: $localize`Contractor's license verified`, isExpired: false });
  }
  return marks;
}
