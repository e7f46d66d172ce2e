/*
 * Lists the accounts linked to the signed-in one, switches the session over to one of them, and
 * removes a link. Switching and unlinking first look the id up among the caller's own links, so
 * any other id ends in a "not found".
 */
import { notFound } from '../../core/errors';
import { routes, seeds } from '../../core/feature';
import { sessionTable } from '../../core/tables';
import { claimsOf, startSession } from '../accounts/sessions';
import { users } from '../accounts/users';
import { groupOf, linkedAccounts, linkedTo, linksOf, unlink } from './links';

export const linkedAccountRoutes = routes((api) => {
  api.get('/auth/multi-accounts', { evenLocked: true }, (call) =>
    linkedTo(call, call.me.id).map((user) => {
      const { id, email, mode, name, role, avatar = null } = call.record(users, user);
      return { id, name, email, role, mode, avatar, meta: { is_main_account: id === groupOf(call, id) } };
    }),
  );

  /** Takes the place of the present session, and asks for nothing: whoever has linked it has shown its password, and its code. */
  api.post('/auth/multi-accounts/switch/:id', (call) => {
    const user = linkedTo(call, call.me.id).find(({ id }) => id === call.id);
    if (!user) throw notFound('This account is no longer linked. Choose "Add account" in the account menu to link it again.');
    const linkFrom = claimsOf(call)!.session;
    // The present session's row is read first, because the new session takes over its fingerprint
    // and its isKept flag.
    const { fingerprint, isKept } = call.store.find(sessionTable, linkFrom)!;
    return startSession(call, user, { fingerprint, linkFrom, remember: isKept });
  });

  api.delete('/auth/multi-accounts/:id', { isPersonal: 'account' }, (call) => {
    // unlink gets nothing but the id, so this check is what ties it to the caller's own links.
    if (!linksOf(call, call.me.id).some(({ userId }) => userId === call.id)) throw notFound();
    unlink(call, call.id);
  });
});

export const linkedAccountSeeds = seeds(linkedAccounts, () => [
  { id: 1, mainId: 1, userId: 5 },
  { id: 2, mainId: 1, userId: 6 },
]);
