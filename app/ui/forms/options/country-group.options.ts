/**
 * Splits countries into the USA and all the rest, with a translated label for both.
 */
export enum CountryGroup {
  USA = 'US',
  Other = 'other',
}

/**
 * The `Record` type makes a group without a label a compile error.
 */
export const countryGroupI18n: Record<CountryGroup, string> = {
  [CountryGroup.USA]: $localize`USA`,
  [CountryGroup.Other]: $localize`Other`,
};
