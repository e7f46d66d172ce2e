/*
 * Marks an account as deleted, lifts that mark again, and works out whether its final date has
 * passed. The row stays in the users table meanwhile, and that date is computed on request from
 * the stored start time.
 */
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import type { Call } from '../../core/call';
import { toServerTime } from '../../core/time';
import { goneFrom, todayOf } from '../../core/user';
import { logAuthentication } from './authentication-log';
import { endSessions } from './sessions';
import { type Account, tellAccount, users } from './users';

/** From now on the account opens to nobody, its team included. What others stand on stays with them. */
export function startDeletion(call: Call, { id }: Account): void {
  call.store.change(users, id, { is_deleted: true, delete_started_at: call.now });
  endSessions(call, id);
  // Each member has sessions under an id of their own, so ending the owner's alone would leave the
  // team signed in.
  for (const member of call.store.by(users, 'accountId', id)) endSessions(call, member.id);
  logAuthentication(call, id, AuthenticationLogType.AccountRemove);
}

export function restoreAccount(call: Call, { id }: Account): void {
  tellAccount(call, call.store.change(users, id, { is_deleted: false, delete_started_at: null, restored_on: todayOf(id, call) }));
  logAuthentication(call, id, AuthenticationLogType.AccountReset);
}

/** Nobody can restore it any more. */
export function deletedAt(user: Account, { store, time }: Call): string | null {
  const at = user.delete_started_at && goneFrom(user, store);
  // The exact moment counts as past; before it, or without a start time, the answer is null.
  return at && at <= time ? toServerTime(at) : null;
}
