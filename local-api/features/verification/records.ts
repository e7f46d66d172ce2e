/*
 * Holds the records of identity verification and of the programme's papers, and works out what may
 * be told of them. An identity is spread over two places: the row says what was decided, while
 * `verified_at` at the account says whether it counts. `verificationOf` joins the two, so readers
 * should go through it and not take the row's status as it is. Writers use `changeVerification`,
 * which creates the row when there is none.
 */
import type { Verification } from '@app/features/verification/api/verification';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { VerificationType } from '@app/features/verification/api/verification-type';
import type { ProvettaApplicant, ProvettaInsurance, ProvettaLicense } from '@app/features/verification/provetta/api/provetta';
import type { Frozen } from '../../core/declaration';
import { table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { millisecondsOf, toServerTime } from '../../core/time';
import type { User } from '../../core/user';
import type { Work } from '../../core/work';
import type { Account } from '../accounts/users';

/** What has been decided about somebody's identity. Whether it counts stands at the account: `verified_at`. */
export interface VerificationRow extends Row, Readonly<Omit<Verification, 'id' | 'verified_at'>> {
  readonly user_id: number;
}

export const verifications = table<VerificationRow>('identity_verification');

const { Unverified, Verified } = VerificationStatus;

/**
 * The state of somebody without a row, and the base for a new one.
 */
const none: Omit<VerificationRow, 'id' | 'user_id'> = {
  status: Unverified,
  type: VerificationType.IdVerification,
  requested_at: null,
  verified_until: null,
  declined_at: null,
  unverified_at: null,
  ignored_until: null,
  decline_reason: null,
  is_overridden: false,
  is_reset_available: false,
};

/**
 * Used only when somebody is verified but their row names no end.
 */
const YEARS = 2;

/**
 * Counts in UTC and keeps day and time. 29 February rolls over when the target year has none:
 * 2024-02-29 plus one year gives 2025-03-01.
 */
export function yearsAfter(moment: string, years: number): string {
  const end = new Date(millisecondsOf(moment));
  end.setUTCFullYear(end.getUTCFullYear() + years);
  return toServerTime(end.getTime());
}

/** The whole record. Somebody who was verified in another way than by it has one that says so. */
export function verificationOf({ store }: { store: Rows }, { id, verified_at }: Pick<User, 'id' | 'verified_at'>): Verification {
  const { user_id: _, ...held } = store.by(verifications, 'user_id', id)[0] ?? { ...none, id, user_id: id };
  // The row still says Verified, but the account has lost its `verified_at`: the account wins, and
  // the status is told as Unverified.
  const isStale = held.status === Verified && !verified_at;
  // These fields have to follow the spread to override the row. Somebody verified on 2024-05-01
  // who has no row is told as Verified until 2026-05-01; without `verified_at` the end is null
  // whatever the row holds.
  return {
    ...held,
    verified_at,
    status: verified_at ? Verified : isStale ? Unverified : held.status,
    verified_until: verified_at ? (held.verified_until ?? yearsAfter(verified_at, YEARS)) : null,
  };
}

export function changeVerification(work: Work, user: Pick<User, 'id'>, changes: Partial<Omit<VerificationRow, 'id'>>): void {
  const [held] = work.store.by(verifications, 'user_id', user.id);
  if (held) work.store.change(verifications, held.id, changes);
  else work.store.add(verifications, { ...none, ...changes, user_id: user.id });
}

/** What others learn of it. */
export function shownVerification(work: { store: Rows }, user: Pick<User, 'id' | 'verified_at'> | undefined) {
  if (!user) return null;
  const { status, verified_at } = verificationOf(work, user);
  return [Verified, VerificationStatus.Expired].includes(status) ? { status, verified_at } : null;
}

/** What a service pro has handed in for the programme. */
export interface ProvettaPapers extends Row {
  readonly user_id: number;
  readonly applicant: Frozen<ProvettaApplicant> | null;
  readonly license: Frozen<ProvettaLicense> | null;
  readonly insurance: Frozen<ProvettaInsurance> | null;
}

export const provettaPapers = table<ProvettaPapers>('provetta_papers');

/** How far its owner is in the programme, with what a mark says of the license. */
export function toldProgramme({ store }: { store: Rows }, { id, provetta }: Pick<Account, 'id' | 'provetta'>): Account['provetta'] {
  const license = store.by(provettaPapers, 'user_id', id)[0]?.license;
  return provetta && { ...provetta, license: license ? { expire_date: license.expire_date } : null };
}
