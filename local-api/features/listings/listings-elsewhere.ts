/*
 * Hooks listings into other features: a step of the account's setup, the global search and the
 * timeline.
 */
import { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import { listingStatusI18n } from '@app/features/listings/api/listing-labels';
import { EntityKind } from '@app/core/model/entity-kind';
import { GlobalSearchType } from '@app/shell/search/global-search';
import { setupStep } from '../account-setup/setup-step.part';
import { homeOf, properties } from '../properties/properties';
import { searched } from '../search/searched.part';
import { timeline } from '../timeline/timeline.part';
import { listings } from './listings';

/**
 * Done once any listing of the account has a listed_at, even if that home has left the market
 * since.
 */
export const listingStep = setupStep(OnBoardingStatisticEntryName.Listings, ({ me, store }) =>
  store.by(listings, 'accountId', me.accountId).some(({ listed_at }) => listed_at),
);

/**
 * Undefined keeps homes of archived properties out of the results. Others are found under the name
 * of the home, described by their status.
 */
export const listingSearch = searched(listings, GlobalSearchType.Listings, (listing, { store }) =>
  store.find(properties, listing.property_id)!.archived_at
    ? undefined
    : { system_type: 'listing', title: homeOf(listing, store), description: listingStatusI18n[listing.status] },
);

export const listingTimeline = timeline(EntityKind.Listing, listings);
