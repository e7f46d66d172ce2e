import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import { hasFeature } from '../accounts/feature-flags';
import { users } from '../accounts/users';
import { feedSubject } from '../feed/feed-subject.part';
import { type ListingRow, listings } from '../listings/listings';
import { fullAddress, homeOf, properties } from '../properties/properties';
import { siteUrlOf } from '../websites/site-address';
import { type LeadRow, leads } from './leads';

const ways: Partial<Record<LeadSource, FeedType>> = {
  [LeadSource.ContactForm]: FeedType.ContactForm,
  [LeadSource.RequestedTour]: FeedType.TourRequest,
  [LeadSource.SentQuestion]: FeedType.ListingQuestion,
};

/** Somebody has asked, for the first time or again: told by the way they came this time. */
export function tellLead(call: Call, { id: lead_id, accountId, name }: LeadRow, source: LeadSource, listing: ListingRow | undefined): void {
  const { store } = call;
  const home = store.find(properties, listing?.property_id);
  const whom = { accountId, section: 'leads', property_id: home?.id } as const;
  call.notify(whom, ways[source] ?? (listing ? FeedType.ListingLead : FeedType.NewLead), {
    lead_id,
    lead_name: name,
    site_url: siteUrlOf(call, store.find(users, accountId)!),
    ...(listing && home && { listing_id: listing.id, listing_name: homeOf(listing, store), listing_address: fullAddress(home) }),
  });
}

/** Without its page, the e-mail tells the same. */
export const leadSubject = feedSubject('lead_id', (id, call) =>
  call.seen(leads, id) ? { has_leads_option: hasFeature(call.store, call.me.accountId, FeatureFlagKey.Leads) } : null,
);

export const listingSubject = feedSubject('listing_id', (id, call) => call.seen(listings, id) && {});
