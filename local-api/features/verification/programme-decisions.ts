/*
 * Changes how far a service pro is in the programme. The decisions are thin wrappers that pick a
 * status with its dates and pass them to `changeProgramme`, which merges them into the account's
 * `provetta`, stores the result and emits it on the user's channel. Because of the merge, a field
 * that a decision leaves out keeps its old value, so each wrapper has to name whatever it wants
 * cleared.
 */
import { VerificationEvent } from '@app/features/verification/api/verification-event';
import type { ProvettaVerification } from '@app/features/verification/provetta/api/provetta';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { userChannel } from '../../core/realtime';
import type { User } from '../../core/user';
import type { Work } from '../../core/work';
import { users } from '../accounts/users';
import { toldProgramme, yearsAfter } from './records';

/** What staff decide about a service pro in the programme. */

export function changeProgramme(work: Work, { id }: Pick<User, 'id'>, changes: ProvettaVerification): void {
  // Works without an earlier `provetta` too: spreading undefined adds nothing, and the changes
  // alone are stored.
  const provetta = { ...work.store.find(users, id)?.provetta, ...changes };
  work.store.change(users, id, { provetta });
  // The event carries the merged object with the license reduced to its expiry date, so the papers
  // have to be stored before this is called.
  work.emit(userChannel(id), VerificationEvent.Provetta, { provetta: toldProgramme(work, { id, provetta }) });
}

export const orderReport = (work: Work, user: User): void => changeProgramme(work, user, { status: ProvettaStatus.ReportOrdered });

/**
 * Clears the reason of an earlier decline, which the merge would otherwise carry on.
 */
export const verifyProgramme = (work: Work, user: User): void =>
  changeProgramme(work, user, {
    status: ProvettaStatus.Verified,
    verified_at: work.now,
    verified_until: yearsAfter(work.now, 1),
    decline_reason: null,
  });

export const declineProgramme = (work: Work, user: User, decline_reason: string): void =>
  changeProgramme(work, user, { status: ProvettaStatus.Declined, declined_at: work.now, verified_until: null, decline_reason });

/**
 * Unlike a decline of the whole programme, this leaves `verified_until` as it stands.
 */
export const declineLicense = (work: Work, user: User, decline_reason: string): void =>
  changeProgramme(work, user, { status: ProvettaStatus.LicenseDeclined, declined_at: work.now, decline_reason });

/** Its year is over. */
export const expireProgramme = (work: Work, user: User): void =>
  changeProgramme(work, user, { status: ProvettaStatus.Expired, verified_until: null });

/**
 * Only the status changes, so the end of the year granted before stays on record.
 */
export const expireLicense = (work: Work, user: User): void => changeProgramme(work, user, { status: ProvettaStatus.LicenseExpired });
