import { listeners, userChannel } from './realtime';
import { mayDo, userTable } from './user';
import type { Work } from './work';

/** Whoever may look into that section may have something of it on the screen. What has changed each asks for by itself. */
export function tellAccounts(work: Work, ids: ReadonlySet<number>, section: string, event: string): void {
  if (!ids.size) return;
  for (const id of listeners(work.data)) {
    const user = work.store.find(userTable, id);
    if (user && ids.has(user.accountId) && mayDo(user, section, 'view')) work.emit(userChannel(id), event);
  }
}
