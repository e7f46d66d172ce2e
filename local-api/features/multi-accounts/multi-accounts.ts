import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, seeds } from '../../core/feature';
import { sessionTable } from '../../core/tables';
import { claimsOf, startSession } from '../accounts/sessions';
import { type Account, users } from '../accounts/users';
import { type LinkedAccount, groupOf, linkedAccounts } from './links';

/** The links of the user's group: each of its accounts sees the others. */
const ownLinks = (call: Call): readonly LinkedAccount[] => call.store.by(linkedAccounts, 'mainId', groupOf(call, call.me.id));

function others(call: Call): Account[] {
  const ids = new Set(ownLinks(call).flatMap(({ mainId, userId }) => [mainId, userId]));
  return [...ids].flatMap((id) => (id === call.me.id ? [] : (call.store.find(users, id) ?? [])));
}

export const linkedAccountRoutes = routes((api) => {
  api.get('/auth/multi-accounts', { evenLocked: true }, (call) =>
    others(call).map((user) => {
      const { id, email, mode, name, role, avatar = null } = call.record(users, user);
      return { id, name, email, role, mode, avatar, meta: { is_main_account: id === groupOf(call, id) } };
    }),
  );

  /** Takes the place of the present session, and asks for nothing: the account has shown who its owner is when it was linked. */
  api.post('/auth/multi-accounts/switch/:id', (call) => {
    const user = others(call).find(({ id }) => id === call.id);
    if (!user) throw notFound();
    const linkFrom = claimsOf(call)!.session;
    const { fingerprint, isKept } = call.store.find(sessionTable, linkFrom)!;
    return startSession(call, user, { fingerprint, linkFrom, remember: isKept });
  });

  api.delete('/auth/multi-accounts/:id', (call) => {
    const link = ownLinks(call).find(({ userId }) => userId === call.id);
    if (!link) throw notFound();
    call.store.remove(linkedAccounts, link.id);
  });
});

export const linkedAccountSeeds = seeds(linkedAccounts, () => [
  { id: 1, mainId: 1, userId: 5 },
  { id: 2, mainId: 1, userId: 6 },
]);
