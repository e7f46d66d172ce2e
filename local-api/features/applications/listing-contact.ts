/*
 * Adds a contact to an application, chosen field by field from the first listing of its unit and
 * from its landlord.
 */
import { extend } from '../../core/feature';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/clients';
import { listings } from '../listings/listings';
import { applications } from './applications';

/** What the listing leaves open, the landlord answers for. */
export const withListingContact = extend(applications, {
  attributes: {
    listing_contact: ({ accountId, unit_id }, { store }) => {
      const [listing] = store.by(listings, 'unit_id', unit_id);
      const landlord = store.find(userTable, accountId)!;
      // An empty string gives way to the landlord's phone as null does. Without a listing,
      // display_phone isn't false, so that phone is shown.
      const phone = listing?.contact_phone || landlord.phone || null;
      return {
        name: listing?.contact_name || nameOf(landlord),
        email: listing?.contact_email || landlord.email,
        phone: listing?.display_phone === false ? null : phone,
      };
    },
  },
});
