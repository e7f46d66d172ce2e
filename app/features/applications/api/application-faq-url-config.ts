/** Articles of the help site: paths for `supportSiteUrl`. */
export class ApplicationFaqUrlConfig {
  /**
   * The only path here with a name; the others point to numbered questions. Each starts with a
   * slash and has no host.
   */
  static readonly TERMS_OF_USE = '/application-tu-tenant-screening-terms-and-conditions';
  static readonly FEE = '/faq/question/167';
  static readonly CONFIGURATION = '/faq/question/372';
  static readonly DOCUMENTS = '/faq/question/373';
  static readonly TERMS = '/faq/question/843';
  static readonly BACKGROUND_QUESTIONS = '/faq/question/846';
}
