/*
 * Checks the terms for applying online before a listing is changed, and throws at the first one
 * that is wrong.
 */
import type { Work } from '../../core/work';
import { invalid } from '../../core/errors';
import { properties } from '../properties/properties';
import { requestablePackages } from '../screenings/packages';
import type { ListingRow } from './listings';

const terms = ['enable_receive_online', 'fee_enabled', 'fee_amount', 'screening_required', 'screening_package_type'] as const;

/** Nobody applies for a home whose fee or report is asked for but not named. */
export function demandTerms(listing: ListingRow, sent: Partial<ListingRow>, work: Work): void {
  // Looks for the names, not their values, so a null that was sent is checked as well. Other edits
  // pass even if the stored terms are incomplete.
  if (!terms.some((name) => name in sent)) return;
  // Judged as it would be after the change: switching the fee on is fine if an amount is already
  // stored.
  const changed = { ...listing, ...sent };
  const { fee_amount, screening_package_type: type } = changed;
  // Applies even while online applications are off. Both limits are allowed themselves.
  if (fee_amount !== null && (fee_amount < 1 || fee_amount > 100_000_000))
    throw invalid({ fee_amount: 'Must be from 1.00 to 100,000,000.00.' });
  if (!changed.enable_receive_online) return;
  if (changed.fee_enabled && fee_amount === null) throw invalid({ fee_amount: 'Required field' });
  const offered = requestablePackages(work, work.store.find(properties, listing.property_id));
  // Where no package is offered, none can be demanded. A stored type that is no longer offered
  // counts as missing.
  if (changed.screening_required && offered.length && !(type && offered.includes(type))) {
    throw invalid({ screening_package_type: 'Required field' });
  }
}
