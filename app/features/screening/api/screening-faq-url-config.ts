/** Articles of the help site: paths for `supportSiteUrl`. */
export class ScreeningFaqUrlConfig {
  static readonly TERMS_OF_USE = '/application-tu-tenant-screening-terms-and-conditions';
  static readonly HOW_IT_WORKS = '/faq/question/789';
}
