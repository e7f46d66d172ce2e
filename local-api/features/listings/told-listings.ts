import { ListingEvent } from '@app/features/listings/api/listing-event';
import { beforeLanding } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { listings } from './listings';

/** Colleagues may have it on the screen when somebody changes it, or when its time is over. */
export const toldListings = beforeLanding((work) => {
  tellAccounts(work, new Set(work.changed(listings).map(({ accountId }) => accountId)), 'listings', ListingEvent.Changed);
});
