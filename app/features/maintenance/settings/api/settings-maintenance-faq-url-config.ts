/** Articles of the help site: paths for `supportSiteUrl`. */
export class SettingsMaintenanceFaqUrlConfig {
  static readonly AUTOMATIC_ASSIGNEE = '/faq/question/822';
  static readonly PROPERTY_ASSIGNEE = '/faq/question/823';
  static readonly REVIEW_REQUESTS = '/faq/question/824';
  static readonly COMMUNICATION = '/faq/question/825';
}
