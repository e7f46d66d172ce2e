import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { users } from '../accounts/users';

/** An account that somebody manages beside the main one, without signing in anew. */
export interface LinkedAccount extends Row {
  mainId: number;
  userId: number;
}

export const linkedAccounts = table<LinkedAccount>('multi_account');

/** The links of the user's group: each of its accounts sees the others. */
function ownLinks({ store, me }: Call): LinkedAccount[] {
  const links = store.all(linkedAccounts);
  const mainId = links.find(({ userId }) => userId === me.id)?.mainId ?? me.id;
  return links.filter((link) => link.mainId === mainId);
}

export const linkedAccountRoutes = routes((api) => {
  api.get('/auth/multi-accounts', { evenLocked: true }, (call) => {
    const links = ownLinks(call);
    const ids = new Set(links.flatMap(({ mainId, userId }) => [mainId, userId]));
    return [...ids]
      .filter((id) => id !== call.me.id)
      .flatMap((id) => call.store.find(users, id) ?? [])
      .map(({ id, firstName, lastName }) => {
        return { id, name: `${firstName} ${lastName}`, meta: { is_main_account: id === links[0]?.mainId } };
      });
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
