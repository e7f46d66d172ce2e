/*
 * Answers questions about a programme status and translates it for service pros. The predicates
 * are built by among() from lists of statuses, and the lists overlap on purpose of use: one status
 * may be both pending and sent. ProvettaHelper also reads the record from the user and judges the
 * identity status that goes with it.
 */
import { CountryHelper } from '@app/core/model/country.helper';
import type { User } from '@app/core/user/user';
import { UserRoleHelper } from '@app/core/user/user-role';
import { VerificationStatus } from '../../api/verification-status';
import type { ProvettaVerification } from './provetta';
import { ProvettaStatus as Status } from './provetta-status';

type Asked = Status | null | undefined;

/**
 * Builds a predicate that remembers its list. Null and undefined give false, so a user without a
 * programme needs no check beforehand.
 */
const among =
  (...all: Status[]) =>
  (status: Asked): boolean =>
    !!status && all.includes(status);

export class ProvettaStatusHelper {
  static readonly isVerified = among(Status.Verified);
  static readonly isDeclined = among(Status.Declined);
  static readonly isExpired = among(Status.Expired);
  static readonly isLicenseExpired = among(Status.LicenseExpired);
}

const {
  Declined,
  Expired,
  InProgress,
  LicenseDeclined,
  LicenseExpired,
  LicenseUpdated,
  ReportOrdered,
  Requested,
  Skipped,
  Unverified,
  Verified,
} = Status;

export class ProvettaHelper {
  static readonly isPendingForUser = among(ReportOrdered, LicenseUpdated, Requested);
  static readonly canSentProvetta = among(Unverified, InProgress, Expired, Skipped, Declined);
  static readonly isProvettaSent = among(Verified, ReportOrdered, LicenseUpdated, Requested);
  static readonly isNeedUpdateLicense = among(LicenseDeclined, LicenseExpired);
  /**
   * The same function under a second name, so the price shows just where the programme can be
   * sent. It has to stand below canSentProvetta, which would still be undefined above it.
   */
  static readonly isShowPrice = ProvettaHelper.canSentProvetta;

  static getProvetta(user: User): ProvettaVerification | null {
    return (UserRoleHelper.isProfessionalRole(user.role) && user.provetta) || null;
  }

  static isActive({ country }: Pick<User, 'country'>): boolean {
    return CountryHelper.isUSA(country);
  }

  static isShowStatus(status: Status): boolean {
    return status !== Skipped && status !== Unverified;
  }

  /** As service pros read it: what staff do meanwhile is no business of theirs. */
  static getStatus(status: Status): Status {
    // Requested and LicenseUpdated both come out as ReportOrdered, and LicenseExpired as Expired.
    // LicenseDeclined passes unchanged.
    if (ProvettaHelper.isPendingForUser(status)) return ReportOrdered;
    return status === LicenseExpired ? Expired : status;
  }

  static canSentTrustVerification(status: VerificationStatus): boolean {
    // Renamed because the module already has Unverified, InProgress and Expired from the
    // programme's enum. These belong to the identity check, a different type.
    const { NotVerified, Unverified: Open, InProgress: Started, Expired: Over } = VerificationStatus;
    return [NotVerified, Open, Started, Over].includes(status);
  }
}
