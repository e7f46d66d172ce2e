/*
 * Holds the translated texts for the enums of listings, and the badge for each status. Each table
 * is a `Record` over its enum, so a new member does not compile until it has an entry here.
 * `$localize` runs as the module loads, so translations have to be in place before that. The
 * badges take their words from the status table and must therefore stay below it.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { ListingDaysListed, ListingMarketingStatus, ListingStatus, RentStyle, RepeatFrequency, UnitPetType } from './listing-terms';

/**
 * `Unlisted` is 0, so a caller that checks for a missing status has to compare with null and not
 * test for truth.
 */
export const listingStatusI18n: Record<ListingStatus, string> = {
  [ListingStatus.Unlisted]: $localize`Unlisted`,
  [ListingStatus.Listed]: $localize`Listed`,
  [ListingStatus.Pending]: $localize`Pending`,
  [ListingStatus.Rejected]: $localize`Rejected`,
  [ListingStatus.Draft]: $localize`Draft`,
};

/** The badge of a listing. */
export const listingEStatus: Record<ListingStatus, EStatusOption> = {
  [ListingStatus.Unlisted]: { text: listingStatusI18n[ListingStatus.Unlisted], color: 'progress' },
  [ListingStatus.Listed]: { text: listingStatusI18n[ListingStatus.Listed], color: 'primary' },
  [ListingStatus.Pending]: { text: listingStatusI18n[ListingStatus.Pending], color: 'progress' },
  [ListingStatus.Rejected]: { text: listingStatusI18n[ListingStatus.Rejected], color: 'danger' },
  [ListingStatus.Draft]: { text: listingStatusI18n[ListingStatus.Draft], color: 'inactive' },
};

/**
 * Keyed by the filter's strings, not by the numbers of `ListingStatus`; the two tables cannot
 * stand in for each other, even where the words agree.
 */
export const listingMarketingStatusI18n: Record<ListingMarketingStatus, string> = {
  [ListingMarketingStatus.Listed]: $localize`Listed`,
  [ListingMarketingStatus.Unlisted]: $localize`Unlisted`,
  [ListingMarketingStatus.Draft]: $localize`Draft`,
};

/**
 * The keys are the day counts themselves: 14 gives "Up to 14 days".
 */
export const listingDaysListedI18n: Record<ListingDaysListed, string> = {
  [ListingDaysListed.Week]: $localize`Up to 7 days`,
  [ListingDaysListed.TwoWeeks]: $localize`Up to 14 days`,
  [ListingDaysListed.ThreeWeeks]: $localize`Up to 21 days`,
  [ListingDaysListed.Month]: $localize`Up to 30 days`,
};

export const unitPetTypeI18n: Record<UnitPetType, string> = {
  [UnitPetType.Cat]: $localize`Cat`,
  [UnitPetType.SmallDog]: $localize`Small dog`,
  [UnitPetType.LargeDog]: $localize`Large dog`,
  [UnitPetType.Other]: $localize`Other`,
};

export const rentStyleI18n: Record<RentStyle, string> = {
  [RentStyle.PerUnit]: $localize`Per unit`,
  [RentStyle.PerPerson]: $localize`Per person`,
};

/**
 * The first key is 0, so a schedule of 0 is a real one and reads "Daily".
 */
export const rentScheduleI18n: Record<RepeatFrequency, string> = {
  [RepeatFrequency.Daily]: $localize`Daily`,
  [RepeatFrequency.Weekly]: $localize`Weekly`,
  [RepeatFrequency.EveryTwoWeeks]: $localize`Every two weeks`,
  [RepeatFrequency.EveryFourWeeks]: $localize`Every four weeks`,
  [RepeatFrequency.Monthly]: $localize`Monthly`,
  [RepeatFrequency.EveryTwoMonth]: $localize`Every two months`,
  [RepeatFrequency.Quarterly]: $localize`Quarterly`,
  [RepeatFrequency.EverySixMonth]: $localize`Every six months`,
  [RepeatFrequency.Annually]: $localize`Annually`,
};
