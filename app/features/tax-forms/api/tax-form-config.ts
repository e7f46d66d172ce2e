export const TaxFormConfig = {
  /** For the type and the year alone. */
  LOCAL_STORAGE_KEY: 'tax_form',
  INITIAL_TAX_YEAR: 2020,
  /** From this day on, the forms of the current year can be made. */
  TAX_PERIOD_DATE: { day: 1, month: 12 },
} as const;

/** Articles of the help site: paths for `supportSiteUrl`. */
export class TaxFormFaqUrlConfig {
  static readonly OVERVIEW = '/faq/question/818';
}
