/** Articles of the help site: paths for `supportSiteUrl`. */
export class AccountSettingsFaqUrlConfig {
  static readonly ACCOUNT_MODE = '/faq/question/401';
  static readonly DATA_EXPORT = '/faq/question/405';
  static readonly TWO_FACTOR = '/faq/question/474';
  static readonly ZILLOW = '/faq/question/318';
}
