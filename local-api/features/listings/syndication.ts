/*
 * Decides which partner sites take a home, and sells the one that costs money. isTaken holds the
 * test; demandPartners turns a no into an error for a listing, while freeSites turns it into
 * switched-off sites for a unit. paidSyndication passes demandPartners before it names a price.
 */
import { Country } from '@app/core/model/country';
import { ListingSyndicationHelper, isSyndicated } from '@app/features/listings/api/listing-syndication';
import type { ListingSyndication } from '@app/features/listings/api/listing-terms';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { MILLISECONDS_PER_DAY, instantOf, toServerTime } from '../../core/time';
import { userTable } from '../../core/user';
import { configuration } from '../configuration/configuration.part';
import { organizations } from '../configuration/organizations';
import { soldProduct } from '../payments/products.part';
import { type PropertyRow, type UnitRow, properties, units } from '../properties/properties';
import { type ListingRow, demandKept, emptyListing, listings } from './listings';

/** In US dollars, for 30 days. */
const PRICE = 29;
const DAYS = 30;

export const syndicationConfiguration = configuration(() => ({ listings: { syndication: { rent_path: { price: PRICE } } } }));

/**
 * The checks run before a price is given, and the listing stays as it is until deliver is called.
 */
export const paidSyndication = soldProduct(PaymentProduct.ListingSyndication, (call, itemId) => {
  call.demand('listings', 'edit');
  const listing = call.row(listings, itemId);
  const { id, syndication } = listing;
  demandPartners(listing, call);
  if (ListingSyndicationHelper.isPaid(syndication, call.time)) throw invalid({}, 'These sites are paid for already.');
  // Counted from the time of this call, not from deliver: noon on 1 March gives noon on 31 March,
  // in UTC.
  const rent_path = { enabled: true, synced_until: instantOf(toServerTime(call.time + DAYS * MILLISECONDS_PER_DAY)) };
  return { price: PRICE, deliver: () => void call.store.change(listings, id, { syndication: { ...syndication, rent_path } }) };
});

/** Partner sites take homes of the USA, of whoever has shown who they are. */
const isTaken = ({ type }: UnitRow, { country }: PropertyRow, { me, store }: Call): boolean =>
  country === Country.USA && isSyndicated(type) && !!store.find(userTable, me.accountId)!.verified_at;

/**
 * The archive check comes first, so an archived home gets that message even when the sites
 * wouldn't take it either.
 */
export function demandPartners(listing: ListingRow, call: Call): void {
  demandKept(listing, call);
  const { property_id, unit_id } = listing;
  const { store } = call;
  if (!isTaken(store.find(units, unit_id)!, store.find(properties, property_id)!, call))
    throw invalid({ syndication: 'Partner sites don’t take this home.' });
}

/** All that cost nothing, where they take the home. */
export function freeSites(unit: UnitRow, property: PropertyRow, call: Call): ListingSyndication {
  const owner = call.store.find(userTable, call.me.accountId)!;
  const site = { enabled: isTaken(unit, property, call) };
  // An owner without a matching organization gets the empty object, so config is undefined and
  // dormly stays off.
  const { config } = call.store.all(organizations).find(({ key }) => key === owner.organization) ?? {};
  const dormly = { enabled: site.enabled && !!config?.syndication?.['dormly']?.enabled };
  // rent_path isn't named here, so it keeps the blank's enabled: false. It has to be bought
  // through paidSyndication.
  return { ...emptyListing.syndication, apartments: site, realtor: site, dwelio: site, zillow: site, dormly };
}
