import { ListingEvent } from '@app/features/listings/api/listing-event';
import { beforeLanding } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { mayDo, userTable } from '../../core/user';
import { type ListingRow, listings } from './listings';

/** Colleagues may have it on the screen when somebody changes it, or when its time is over. What has changed each asks for by itself. */
export const toldListings = beforeLanding((work) => {
  const { data, registry, store } = work;
  const former = registry.storeOf(data);
  const changed = [...(store.changes.get(listings.type) ?? [])].flatMap(
    ([id, row]) => (row as ListingRow | null) ?? former.find(listings, id) ?? [],
  );
  const accounts = new Set(changed.map(({ accountId }) => accountId));
  if (!accounts.size) return;
  for (const id of listeners(data)) {
    const user = store.find(userTable, id);
    if (user && accounts.has(user.accountId) && mayDo(user, 'listings', 'view')) work.emit(userChannel(id), ListingEvent.Changed);
  }
});
