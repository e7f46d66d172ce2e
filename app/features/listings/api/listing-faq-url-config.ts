/** Articles of the help center. */
export class ListingFaqUrlConfig {
  static readonly MARKETING_WEBSITES = '/faq/question/813';
}
