/*
 * Adds has_property to the user's record and tells open pages when an account gets its first
 * property, so that they can load that record again.
 */
import { SocketEvent } from '@app/core/realtime/socket-event';
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { userChannel } from '../../core/realtime';
import type { Store } from '../../core/store';
import { users } from '../accounts/users';
import { properties } from './properties';

const propertiesOf = (accountId: number, store: Store) => store.by(properties, 'accountId', accountId);

export const userWithProperty = extend(users, {
  attributes: { has_property: ({ accountId }, { store }) => propertiesOf(accountId, store).length > 0 },
});

/** Open pages learn of it at once, and with it that the first step is done. */
export function tellFirst(call: Call): void {
  const { id, accountId } = call.me;
  // Counts what is stored already, so it has to be called after the new property is added; a
  // second one makes the count 2 and sends nothing.
  if (propertiesOf(accountId, call.store).length !== 1) return;
  // The Set merges both ids when the user is the account's owner, who then gets one event instead
  // of two.
  for (const user of new Set([id, accountId])) call.emit(userChannel(user), SocketEvent.UpdateMassAuthData);
}
