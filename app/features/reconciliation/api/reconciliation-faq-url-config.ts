/** Articles of the help site: paths for `supportSiteUrl`. */
export class ReconciliationFaqUrlConfig {
  static readonly GENERAL = '/faq/question/1013';
}
