import { UnitType } from '@app/features/properties/api/unit-terms';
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

export class ListingSyndicationHelper {
  static readonly isBasicOptionEnabled = (sites: Syndication): boolean => basicSites.some((site) => !!sites?.[site].enabled);
  static readonly isStudentHousingOptionEnabled = (sites: Syndication): boolean => !!sites?.dormly.enabled;

  /** A period that is over is no longer paid. */
  static readonly isPaid = (sites: Syndication, now = Date.now()): boolean => Date.parse(sites?.rent_path.synced_until ?? '') > now;

  /** It was chosen, and is still to be paid. */
  static readonly isAdvancedOptionEnabledAndUnpaid = (sites: Syndication, now?: number): boolean =>
    !!sites?.rent_path.enabled && !ListingSyndicationHelper.isPaid(sites, now);

  static readonly isAdvancedOptionEnabledAndPaid = (sites: Syndication, now?: number): boolean =>
    !!sites?.rent_path.enabled && ListingSyndicationHelper.isPaid(sites, now);
}

/** Partner sites take homes in the USA alone, and no others than these. */
const allowedUnitTypes: readonly unknown[] = [
  UnitType.Apartment,
  UnitType.Multiplex,
  UnitType.SingleUnit,
  UnitType.TownHouse,
  UnitType.Condo,
  UnitType.UniversityApartment,
  UnitType.ResidenceHall,
];

export const isSyndicated = (type: UnitType | null | undefined): boolean => allowedUnitTypes.includes(type);

/** What is chosen, paid or not. */
export const toOptions = (sites: ListingSyndication): ListingSyndicationOption[] => [
  ListingSyndicationOption.ListingWebsite,
  ...(ListingSyndicationHelper.isBasicOptionEnabled(sites) ? [ListingSyndicationOption.Basic] : []),
  ...(ListingSyndicationHelper.isStudentHousingOptionEnabled(sites) ? [ListingSyndicationOption.StudentHousing] : []),
  ...(sites.rent_path.enabled ? [ListingSyndicationOption.Advanced] : []),
];

/** A paid period stays, whether it is made use of or not. */
export function toSites(
  options: readonly ListingSyndicationOption[],
  { rent_path }: Pick<ListingSyndication, 'rent_path'>,
): ListingSyndication {
  const basic = { enabled: options.includes(ListingSyndicationOption.Basic) };
  return {
    apartments: basic,
    realtor: basic,
    dwelio: basic,
    zillow: basic,
    dormly: { enabled: options.includes(ListingSyndicationOption.StudentHousing) },
    rent_path: { ...rent_path, enabled: options.includes(ListingSyndicationOption.Advanced) },
  };
}
