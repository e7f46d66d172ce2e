/*
 * Lists the open sessions of a user and ends them, one at a time or together. loginSessions drops
 * expired visits, sorts the rest, takes one page and shapes its rows with told; endSession checks
 * ownership before it removes a row. The routes pass the caller's own id.
 */
import type { LoginSession } from '@app/features/account-settings/api/login-session';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Session, sessionTable } from '../../core/tables';
import { endSessions, visitsOf } from '../accounts/sessions';

/**
 * A session without a device still gives a full row, with an empty ip and nulls for what is
 * unknown.
 */
function told({ session }: Call, { id, device }: Session): LoginSession {
  const { ip = '', started_at = null, ua_family = null, os_family = null, is_app = false } = device ?? {};
  return { id, ip, time: started_at, is_current: id === session?.id, user_agent: { ua_family, os_family, is_app } };
}

/** Where somebody is signed in: here first, then the newest. */
export function loginSessions(call: Call, userId: number) {
  const isOpen = ({ until }: Session): boolean => until > call.time;
  // '~' sorts after digits and letters, so the current session leads the descending order; one
  // without a start time ranks as '' and goes last.
  const rank = ({ id, device }: Session): string => (id === call.session?.id ? '~' : (device?.started_at ?? ''));
  const visits = visitsOf(call, userId)
    .filter(isOpen)
    .sort((one, other) => (rank(one) < rank(other) ? 1 : -1));
  const { list, pagination } = call.page(visits);
  return { list: list.map((session) => told(call, session)), pagination, meta: {} };
}

export function endSession(call: Call, userId: number, id: number): void {
  // Somebody else's session gets the same answer as an id that does not exist.
  if (!visitsOf(call, userId).some((session) => session.id === id)) throw notFound();
  if (id === call.session?.id) throw invalid({}, 'You work in this session. Sign out to end it.');
  call.store.remove(sessionTable, id);
}

export const loginSessionRoutes = routes((api) => {
  api.get('/common/sessions', (call) => loginSessions(call, call.me.id));
  api.delete('/common/sessions', (call) => endSessions(call, call.me.id));
  api.delete('/common/sessions/:id', (call) => endSession(call, call.me.id, call.id));
});
