/*
 * Collects the accounts that hold a client row for the signed-in account or got an application
 * from the user, and turns each into one contact entry for the auth data.
 */
import { authData } from '../accounts/auth-data.part';
import { toldPaymentsOf } from '../accounts/merchants';
import { fullName, userTable } from '../../core/user';
import { applications } from '../applications/applications';
import { clients } from '../contacts/clients';
import { blockedOf } from './blocked-payments';

/** The landlords with whom somebody is connected or to whom they apply, and how they can be paid. */
export const payerContacts = authData(({ me, store }) => {
  const own = store.by(clients, 'relation_id', me.accountId);
  // The set drops duplicates, so a landlord who is both a contact and applied to gives one entry.
  const accounts = new Set([...own, ...store.by(applications, 'user_id', me.id)].map(({ accountId }) => accountId));
  const contacts = [...accounts].flatMap((id) => {
    const user = store.find(userTable, id);
    if (!user) return [];
    // The `id` is null for a landlord known by an application alone, since no client row exists.
    return {
      id: own.find(({ accountId }) => accountId === id)?.id ?? null,
      user_id: id,
      user: { id, name: fullName(user) },
      payments: toldPaymentsOf(id, store),
      blocked_payments: blockedOf(me.accountId, id, store),
    };
  });
  return { contacts };
});
