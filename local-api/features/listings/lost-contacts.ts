import { beforeLanding } from '../../core/feature';
import { userTable } from '../../core/user';
import { listings } from './listings';

const nobody = { contact_id: null, contact_name: null, contact_phone: null };

/** Whoever has left the team is named to no visitor, and gets none of their questions. */
export const lostContacts = beforeLanding((work) => {
  const { store } = work;
  for (const { id } of work.changed(userTable)) {
    if (store.find(userTable, id)) continue;
    for (const listing of store.by(listings, 'contact_id', id)) store.change(listings, listing.id, nobody);
  }
});
