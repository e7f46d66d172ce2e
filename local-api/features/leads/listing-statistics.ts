import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { ListingLeadSource, type ListingStatistic } from '@app/features/listings/api/listing-statistic';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { type ApplicationRow, applications } from '../applications/applications';
import { listingViews } from '../listings/listing-views';
import { type ListingRow, listings } from '../listings/listings';
import { type LeadRow, leads } from './leads';

const counterOf: Partial<Record<LeadSource, ListingLeadSource>> = {
  [LeadSource.RentalApplication]: ListingLeadSource.RentalApplication,
  [LeadSource.RequestedTour]: ListingLeadSource.RequestedTour,
  [LeadSource.SentQuestion]: ListingLeadSource.SentQuestion,
  [LeadSource.Dwelio]: ListingLeadSource.Dwelio,
  [LeadSource.Zillow]: ListingLeadSource.Zillow,
  [LeadSource.PremiumLeads]: ListingLeadSource.PremiumLeads,
  [LeadSource.RentPath]: ListingLeadSource.RentPath,
};

/** Whom the landlord has known before may have applied for the home since. */
function sourceFor({ source, user_id }: LeadRow, listing: ListingRow, { store }: Call): ListingLeadSource | undefined {
  const isSubmitted = ({ listing_id, status }: ApplicationRow) => listing_id === listing.id && !ApplicationStatusHelper.isDraft(status);
  const hasApplied = () => !!user_id && store.by(applications, 'user_id', user_id).some(isSubmitted);
  return counterOf[source] ?? (hasApplied() ? ListingLeadSource.RentalApplication : undefined);
}

/** What a home on the market has brought in: counted for whoever works with the listing, without telling who they are. */
export const listingStatistics = routes((api) => {
  api.get('/listings/:id/statistics', { section: 'listings' }, (call) => {
    const { store } = call;
    const listing = call.row(listings);
    const statistic: ListingStatistic = {};
    const add = (counter: keyof ListingStatistic, count: number) => (statistic[counter] = (statistic[counter] ?? 0) + count);
    for (const lead of store.by(leads, 'listing_ids', listing.id)) {
      const source = sourceFor(lead, listing, call);
      if (source) add(source, 1);
    }
    for (const { place, count } of store.by(listingViews, 'listing_id', listing.id)) add(place, count);
    return statistic;
  });
});
