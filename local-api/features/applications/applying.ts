import { ListingStatus } from '@app/features/listings/api/listing-terms';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { isResting, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { type ListingRow, listings } from '../listings/listings';
import { properties } from '../properties/properties';
import { requestablePackages } from '../screenings/packages';
import { type ApplicationRow, applications, hasEnded } from './applications';
import { settingsOf } from './settings';
import { begin, takeOver } from './starting';

export interface Started {
  application_id: number;
}

export const takesApplications = (listing: ListingRow | undefined): listing is ListingRow =>
  !!listing?.enable_receive_online && listing.status === ListingStatus.Listed;

/** What applicants for this home pay: the landlord a fee, and the bureaus a report. */
export function costsOf(work: Pick<Work, 'store'>, listing: ListingRow): Pick<ApplicationRow, 'fee_amount' | 'screening_package_type'> {
  // Whoever has listed the home may have said nothing of a fee.
  const { fee_enabled, fee_amount } = listing.fee_enabled === null ? settingsOf(work, listing.accountId) : listing;
  const type = listing.screening_required ? listing.screening_package_type : null;
  const isOffered = !!type && requestablePackages(work, work.store.find(properties, listing.property_id)).includes(type);
  return { fee_amount: fee_enabled ? fee_amount : null, screening_package_type: isOffered ? type : null };
}

/** Whoever applies is past the first steps. */
export function endFirstSteps({ me, store }: Call): void {
  if (me.has_active_on_boarding) store.change(userTable, me.id, { has_active_on_boarding: false });
}

/** A renter has one open application for a home, however often they apply. */
export function apply(call: Call, listing_id: number): Started {
  const { me, store } = call;
  endFirstSteps(call);
  const listing = store.find(listings, listing_id);
  const known = store
    .by(applications, 'user_id', me.id)
    .find((each) => !hasEnded(each) && (each.listing_id === listing_id || (!!listing && each.unit_id === listing.unit_id)));
  // It can be finished, whatever has become of the home meanwhile.
  if (known) return { application_id: known.id };
  if (!takesApplications(listing) || isResting(listing.accountId, store)) throw notFound('This home no longer takes applications.');
  const { accountId, unit_id } = listing;
  const application = begin(call, { accountId, unit_id, listing_id, user_id: null, ...costsOf(call, listing) });
  takeOver(call, application);
  return { application_id: application.id };
}
