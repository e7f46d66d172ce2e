import { ListingSyndicationHelper, isSyndicated } from '@app/features/listings/api/listing-syndication';
import type { ListingSyndication } from '@app/features/listings/api/listing-terms';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { UnitType } from '@app/features/properties/api/unit-terms';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { toServerTime } from '../../core/time';
import { userTable } from '../../core/user';
import { configuration } from '../configuration/configuration.part';
import { organizations } from '../configuration/organizations';
import { soldProduct } from '../payments/products.part';
import type { PropertyRow, UnitRow } from '../properties/properties';
import { emptyListing, listings } from './listings';

/** In US dollars, for 30 days. */
const PRICE = 29;
const DAYS = 30;

export const syndicationConfiguration = configuration(() => ({ listings: { syndication: { rent_path: { price: PRICE } } } }));

export const paidSyndication = soldProduct(PaymentProduct.ListingSyndication, (call, itemId) => {
  call.demand('listings', 'edit');
  const { id, syndication } = call.row(listings, itemId);
  if (ListingSyndicationHelper.isPaid(syndication, call.now)) throw invalid({}, 'These sites are paid for already.');
  const rent_path = { enabled: true, synced_until: toServerTime(call.time + DAYS * 86_400_000) };
  return { price: PRICE, deliver: () => void call.store.change(listings, id, { syndication: { ...syndication, rent_path } }) };
});

/** All that cost nothing, where they take the home. */
export function freeSites({ type }: UnitRow, { country }: PropertyRow, { me, store }: Call): ListingSyndication {
  const owner = store.find(userTable, me.accountId)!;
  const site = { enabled: country === 'US' && isSyndicated(type) && !!owner.verified_at };
  const { config } = store.all(organizations).find(({ key }) => key === owner.organization) ?? {};
  const dormly = { enabled: site.enabled && !!config?.syndication?.['dormly']?.enabled && type !== UnitType.Commercial };
  return { ...emptyListing.syndication, apartments: site, realtor: site, dwelio: site, zillow: site, dormly };
}
