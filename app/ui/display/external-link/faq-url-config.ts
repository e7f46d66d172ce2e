/** Articles of the help site: paths for `supportSiteUrl`. */
export class FaqUrlConfig {
  /**
   * Each value is a path with a leading slash and no host, because SiteUrlService makes the full
   * address from it.
   */
  static readonly GLOBAL_SEARCH = '/faq/question/770';
  static readonly DOWNLOADS = '/faq/question/111';
  /**
   * Leads to a section instead of a single numbered question.
   */
  static readonly LANDLORD = '/faq/landlord';
}

/**
 * Paths of the same form as in FaqUrlConfig, grouped by topic; being static, they are read without
 * creating an instance.
 */
export class LeaseInsuranceFaqUrlConfig {
  static readonly MOVING_COMPANY = '/faq/question/333';
  static readonly PURCHASE_INSURANCE = '/faq/question/492';
  static readonly OWN_INSURANCE = '/faq/question/494';
}

export class LeadFaqUrlConfig {
  static readonly COLLECT_LEADS = '/faq/question/741';
  static readonly GENERAL_CRM = '/faq/question/742';
  static readonly HOW_CRM_WORK = '/faq/question/743';
}

export class DocumentFaqUrlConfig {
  static readonly GENERAL_OVERVIEW = '/faq/question/901';
  static readonly DOCUMENT_TEMPLATES = '/faq/question/812';
  static readonly DOCUMENT_FORMS = '/faq/question/900';
}

export class MaintenanceFaqUrlConfig {
  static readonly ASSIGN_TO_PROFESSIONAL = '/faq/question/290';
  static readonly CREATE = '/faq/question/484';
  static readonly CHANGE_STATUS = '/faq/question/466';
}
