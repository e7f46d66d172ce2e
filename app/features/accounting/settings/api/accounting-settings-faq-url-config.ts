/** Articles of the help site: paths for `supportSiteUrl`. */
export class AccountingSettingsFaqUrlConfig {
  /**
   * Paths without a host, each with a leading slash; the sections reach them in their templates
   * through the field faq.
   */
  static readonly FEE = '/faq/question/905';
  static readonly NSF_FEE = '/faq/question/793';
  static readonly PARTIAL_PAYMENTS = '/faq/question/440';
  static readonly RECURRING_INVOICE = '/faq/question/374';
  static readonly GLOBAL_RENT = '/faq/question/56';
  static readonly GRACE_PERIOD = '/faq/question/479';
  static readonly QUICKBOOKS = '/faq/question/819';
}
