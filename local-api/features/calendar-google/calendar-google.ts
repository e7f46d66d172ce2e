import { createHash } from 'node:crypto';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { UserRole } from '@app/core/user/user-role';
import { type CalendarSync, CalendarSyncEvent } from '@app/features/calendar/google/api/calendar-sync';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { extend, goesWith, routes, table } from '../../core/feature';
import { optional, text } from '../../core/fields';
import { userChannel } from '../../core/realtime';
import type { Row } from '../../core/store';
import { users } from '../accounts/users';
import { readSocialEmail } from '../social-providers/social-account';

type SyncRow = Readonly<CalendarSync>;

/** Nothing leaves this machine: the connection and its switch are all there is. */
const syncs = table<SyncRow>('calendar_sync');

/** Google gives each code once. Only a hash is kept. */
const usedCodes = table<Row & { readonly hash: string }>('used_google_code');

export const syncsOfUsers = goesWith(users, syncs, 'user_id');

export const userSyncs = extend(users, {
  attributes: { calendar_syncs: ({ id }, { me, store }) => (id === me.id ? store.by(syncs, 'user_id', id) : undefined) },
});

const tell = (call: Call, userCalendar: SyncRow): void => call.emit(userChannel(call.me.id), CalendarSyncEvent.Connected, { userCalendar });

function connect(call: Call): void {
  const { code } = call.body({ code: text(2000), uuid: optional(text(100)) });
  const { me, now, store } = call;
  const name = readSocialEmail(call, 'google', code);
  const hash = createHash('sha256').update(code).digest('hex');
  if (!name || store.by(usedCodes, 'hash', hash).length) throw invalid({ code: 'Google does not know this code. Please try again.' });
  store.add(usedCodes, { hash });
  const [known] = store.by(syncs, 'user_id', me.id);
  tell(
    call,
    known ? store.change(syncs, known.id, { name }) : store.add(syncs, { name, user_id: me.id, calendar_id: null, created_at: now }),
  );
}

function turn(call: Call, isOn: boolean): void {
  const [sync] = call.store.by(syncs, 'user_id', call.me.id);
  if (!sync) throw notFound('Connect your Google calendar first.');
  tell(call, call.store.change(syncs, sync.id, { calendar_id: isOn ? sync.name : null }));
}

function disconnect(call: Call): void {
  const sync = call.store.find(syncs, call.id);
  if (sync?.user_id !== call.me.id) throw notFound();
  call.store.remove(syncs, sync.id);
  // The other tabs read the account anew.
  call.emit(userChannel(call.me.id), SocketEvent.UpdateMassAuthData);
}

const access = { roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Professional], action: 'view' } as const;

export const calendarGoogleRoutes = routes((api) => {
  api.post('/auth/social/google/calendar', { ...access, isPersonal: 'connection' }, connect);
  api.post('/calendar/google/sync', access, (call) => turn(call, true));
  api.delete('/calendar/google/sync', access, (call) => turn(call, false));
  api.delete('/calendar/syncs/:id', access, disconnect);
});
