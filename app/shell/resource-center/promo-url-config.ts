/** Pages of the organization's promotional site. */
export class PromoUrlConfig {
  static readonly WEBINAR = '/webinars';
  static readonly BLOG = '/blog';
  static readonly CASE_STUDIES = `${PromoUrlConfig.BLOG}/category/case_studies#categories`;
}
