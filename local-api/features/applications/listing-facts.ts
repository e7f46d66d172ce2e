/*
 * Adds the rent, its style, the public link and the contact to an application, all taken from the
 * first listing of its unit. Without a listing the rent comes from the unit and the contact from
 * the landlord, while style and link are null.
 */
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/name-of';
import { contactEmailOf, listings } from '../listings/listings';
import { units } from '../properties/properties';
import { publicUrlOf } from '../websites/site-address';
import { type ApplicationRow, applications } from './applications';

const listingOf = ({ unit_id }: ApplicationRow, { store }: Call) => store.by(listings, 'unit_id', unit_id)[0];

/** What the listing leaves open, the landlord answers for. */
export const withListing = extend(applications, {
  attributes: {
    // A price of 0 counts as a price: only a missing one passes the question on to the unit.
    rent: (application, call) => listingOf(application, call)?.price ?? call.store.find(units, application.unit_id)?.price ?? null,
    rent_style: (application, call) => listingOf(application, call)?.rent_style ?? null,
    listing_url: (application, call) => {
      const listing = listingOf(application, call);
      return listing ? publicUrlOf(call, listing) : null;
    },
    listing_contact: (application, call) => {
      const listing = listingOf(application, call);
      const landlord = call.store.find(userTable, application.accountId)!;
      // An empty phone gives way to the landlord's. If display_phone is false, neither of them is
      // shown.
      const phone = listing?.contact_phone || landlord.phone || null;
      return {
        name: listing?.contact_name || nameOf(landlord),
        email: (listing && contactEmailOf(listing, call)) || landlord.email,
        phone: listing?.display_phone === false ? null : phone,
      };
    },
  },
});
