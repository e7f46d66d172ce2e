import type { Call } from '../../core/call';
import { millisecondsOf, toServerTime } from '../../core/time';
import { endSessions } from './sessions';
import { type Account, tellAccount, users } from './users';

const DAYS = 30;

/** From now on the account opens to nobody. What others stand on stays with them. */
export function startDeletion(call: Call, { id }: Account): void {
  call.store.change(users, id, { is_deleted: true, delete_started_at: call.now });
  endSessions(call, id);
}

export function restoreAccount(call: Call, { id }: Account): void {
  tellAccount(call, call.store.change(users, id, { is_deleted: false, delete_started_at: null }));
}

/** Nobody can restore it any more. */
export function deletedAt({ delete_started_at }: Account, { time }: Call): string | null {
  if (!delete_started_at) return null;
  const at = millisecondsOf(delete_started_at) + DAYS * 86_400_000;
  return at <= time ? toServerTime(at) : null;
}
