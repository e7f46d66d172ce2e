/**
 * Defines the values that describe a listing: its status, filters, pets, rent, lease, partner
 * sites and ribbon. Status and rent schedule are numbers that start at 0, so their first members
 * are falsy; the day counts are plain numbers, and the other enums are strings.
 */
export enum ListingStatus {
  Unlisted = 0,
  Listed = 1,
  Pending = 2,
  Rejected = 3,
  Draft = 4,
}

export class ListingStatusHelper {
  /**
   * Compared strictly, as `Unlisted` is 0: a missing status is not taken for it, and the same
   * holds for the checks below.
   */
  static readonly isUnlisted = (status?: ListingStatus | null) => status === ListingStatus.Unlisted;
  static readonly isListed = (status?: ListingStatus | null) => status === ListingStatus.Listed;
  static readonly isPending = (status?: ListingStatus | null) => status === ListingStatus.Pending;
  static readonly isRejected = (status?: ListingStatus | null) => status === ListingStatus.Rejected;
  static readonly isDraft = (status?: ListingStatus | null) => status === ListingStatus.Draft;
}

/** By which lists are filtered: "unlisted" includes homes that never were. */
export enum ListingMarketingStatus {
  /**
   * Has no member for `Pending` or `Rejected`, so it does not map one to one to `ListingStatus`.
   */
  Listed = 'listed',
  Unlisted = 'unlisted',
  Draft = 'draft',
}

/** So many days at most on the market. */
export enum ListingDaysListed {
  Week = 7,
  TwoWeeks = 14,
  ThreeWeeks = 21,
  Month = 30,
}

export enum UnlistedReason {
  Unlisted = 'unlisted',
  Declined = 'declined',
  Expired = 'expired',
}

export enum UnitPetType {
  Cat = 'cat',
  SmallDog = 'small_dog',
  LargeDog = 'large_dog',
  Other = 'other',
}

/** Of student housing. */
export enum RentStyle {
  PerUnit = 'per_unit',
  PerPerson = 'per_person',
}

/**
 * The numbers are codes, not lengths: `EveryFourWeeks` is 3 and `Quarterly` is 6.
 */
export enum RepeatFrequency {
  Daily = 0,
  Weekly = 1,
  EveryTwoWeeks = 2,
  EveryFourWeeks = 3,
  Monthly = 4,
  EveryTwoMonth = 5,
  Quarterly = 6,
  EverySixMonth = 7,
  Annually = 8,
}

export enum LeaseLengthType {
  ContactForDetails = 'contact_for_details',
  Monthly = 'monthly',
  MinMax = 'min_max',
}

/** Months count for `MinMax` alone; 36 stands for all longer ones. */
export interface LeaseLength {
  type: LeaseLengthType;
  min_months: number | null;
  max_months: number | null;
}

export enum ListingSyndicationSite {
  Apartments = 'apartments',
  Dormly = 'dormly',
  Realtor = 'realtor',
  Dwelio = 'dwelio',
  Zillow = 'zillow',
  RentPath = 'rent_path',
}

/**
 * The template type turns the enum into its plain strings, so objects can use keys such as
 * `zillow`. A site added to the enum lands here and becomes a required key of
 * `ListingSyndication`; `rent_path` is left out because it also carries a date.
 */
type FreeSite = Exclude<`${ListingSyndicationSite}`, 'rent_path'>;

export type ListingSyndication = Record<FreeSite, { enabled: boolean }> & {
  /** Paid until that moment, as "2027-01-23T09:30:00Z". */
  rent_path: { enabled: boolean; synced_until: string | null };
};

export interface ListingRibbon {
  text: string;
  color: string;
}
