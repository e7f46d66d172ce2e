/*
 * Works out, before changes are told, whose open pages and whose address books show a verification
 * that has just changed, and sends each of them a signal to load anew.
 */
import { ContactEvent } from '@app/features/contacts/contact/api/contact-event';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { beforeTelling } from '../../core/feature';
import { userChannel } from '../../core/realtime';
import { tellAccounts } from '../../core/tell-accounts';
import { clients } from '../contacts/clients';
import { users } from '../accounts/users';
import { changesOf } from '../feed/changes';
import { verifications } from './records';

/** Whoever is verified, or no longer, shows it on every open page: at their own, and wherever they stand in an address book. */
export const verificationNews = beforeTelling((work) => {
  // A user added in this piece of work has no `before` and is left out. Other changes to an
  // account, such as a new city, don't count.
  const changed = changesOf(work, users).filter(
    ({ now, before }) => before && (before.verified_at !== now.verified_at || before.provetta?.status !== now.provetta?.status),
  );
  // A set, because one decision often changes both the account and the verification row, and the
  // signal should go out once.
  const owners = new Set([...changed.map(({ now }) => now.id), ...work.changed(verifications).map(({ user_id }) => user_id)]);
  for (const owner of owners) {
    // Reaches everybody who belongs to the account, not just its owner.
    for (const { id } of work.store.by(users, 'accountId', owner)) work.emit(userChannel(id), SocketEvent.UpdateMassAuthData);
  }
  // From the changed user to the accounts that have them as a contact; an account with several
  // such contacts is told once.
  const around = changed.flatMap(({ now }) => work.store.by(clients, 'relation_id', now.id).map(({ accountId }) => accountId));
  tellAccounts(work, new Set(around), 'contacts', ContactEvent.Changed);
});
