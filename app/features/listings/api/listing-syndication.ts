import { type ListingSyndication, ListingSyndicationSite } from './listing-terms';

/** What a landlord chooses from: each stands for some partner sites. */
export enum ListingSyndicationOption {
  ListingWebsite = 'listing_website',
  Basic = 'basic',
  StudentHousing = 'student_housing',
  Advanced = 'advanced',
}

type Syndication = ListingSyndication | null | undefined;

const basicSites = [
  ListingSyndicationSite.Apartments,
  ListingSyndicationSite.Realtor,
  ListingSyndicationSite.Dwelio,
  ListingSyndicationSite.Zillow,
] as const;

/** As the host writes moments. */
const momentNow = () => new Date().toISOString().slice(0, 19).replace('T', ' ');

export class ListingSyndicationHelper {
  static readonly isBasicOptionEnabled = (sites: Syndication): boolean => basicSites.some((site) => !!sites?.[site].enabled);
  static readonly isStudentHousingOptionEnabled = (sites: Syndication): boolean => !!sites?.dormly.enabled;

  /** A period that is over is no longer paid. */
  static readonly isPaid = (sites: Syndication, now = momentNow()): boolean => (sites?.rent_path.synced_until ?? '') > now;

  static readonly isAdvancedOptionEnabledAndPaid = (sites: Syndication, now?: string): boolean =>
    !!sites?.rent_path.enabled && ListingSyndicationHelper.isPaid(sites, now);
}
