/*
 * Carries out the decisions about an identity. Each one changes the verification record and, where
 * needed, the date on the user, then sends the result to the user's open pages. Those two places
 * must agree: verify sets both, and the other decisions clear both through one shared function.
 */
import { VerificationNotification } from '@app/features/verification/api/verification-event';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { userChannel } from '../../core/realtime';
import { MILLISECONDS_PER_DAY, toServerTime } from '../../core/time';
import { type User, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { forgetSteps } from './identity-steps';
import { changeVerification, verificationOf, yearsAfter } from './records';

/** What staff decide about somebody's identity. The user is the owner of the account. */

const YEARS = 2;
const IGNORED_DAYS = 30;

/**
 * Also wipes what an earlier refusal left behind, the reason and the waiting time.
 */
export function verify(work: Work, user: User, { is_overridden = false } = {}): void {
  work.store.change(userTable, user.id, { verified_at: work.now });
  changeVerification(work, user, {
    status: VerificationStatus.Verified,
    verified_until: yearsAfter(work.now, YEARS),
    decline_reason: null,
    ignored_until: null,
    is_overridden,
    is_reset_available: false,
  });
  tell(work, user, VerificationNotification.Verified);
}

/** Takes it back. */
export function unverify(work: Work, user: User, decline_reason: string | null = null): void {
  end(work, user, { status: VerificationStatus.Unverified, unverified_at: work.now, decline_reason });
  // The steps go too, so the user starts from nothing. Declining and ignoring leave them as they
  // are.
  forgetSteps(work, user.id);
  tell(work, user, VerificationNotification.Unverified);
}

export function decline(work: Work, user: User, decline_reason: string): void {
  end(work, user, { status: VerificationStatus.Declined, declined_at: work.now, decline_reason });
  tell(work, user, VerificationNotification.Declined);
}

/** For a month, nothing more can be requested. */
export function ignore(work: Work, user: User, decline_reason: string | null = null): void {
  // Counted from the moment of the decision: ignored on 1 June, the user can ask again on 1 July.
  const ignored_until = toServerTime(work.time + IGNORED_DAYS * MILLISECONDS_PER_DAY);
  end(work, user, { status: VerificationStatus.Ignored, ignored_until, decline_reason });
  tell(work, user, VerificationNotification.Ignored);
}

/** Its time is over. */
export function expire(work: Work, user: User): void {
  end(work, user, { status: VerificationStatus.Expired });
  forgetSteps(work, user.id);
  // Pages get the same notification as when it is taken back; the status sent along tells the two
  // apart.
  tell(work, user, VerificationNotification.Unverified);
}

/**
 * The given changes are spread last and so win over the defaults. The user is written only if
 * there is a date to clear.
 */
function end(work: Work, user: User, changes: Parameters<typeof changeVerification>[2]): void {
  if (user.verified_at) work.store.change(userTable, user.id, { verified_at: null });
  changeVerification(work, user, { verified_until: null, is_overridden: false, ...changes });
}

function tell(work: Work, { id }: User, type: VerificationNotification): void {
  // Reads the user again, because the one handed in may date from before the change. For the same
  // reason this has to be called last.
  const verification = verificationOf(work, work.store.find(userTable, id)!);
  work.emit(userChannel(id), SocketEvent.BroadcastNotificationCreated, { type, verification });
}
