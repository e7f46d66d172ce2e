/** Articles of the help site: paths for `supportSiteUrl`. */
export class LeadFaqUrlConfig {
  static readonly HOW_CRM_WORK = '/faq/question/743';
}
