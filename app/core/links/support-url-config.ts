/** Paths on the organization's help site, for screens of no single feature. */
export class SupportUrlConfig {
  static readonly TERMS = '/terms';
  static readonly PRIVACY = '/privacy';
}

/**
 * Each path starts with a slash, because `getSupportUrl` appends it as it stands.
 */
export class HelpCenterFaqUrlConfig {
  static readonly GENERAL_OVERVIEW = '/faq';
  /**
   * A function, unlike its neighbours: `CATEGORY(12)` gives "/faq/category/12".
   */
  static readonly CATEGORY = (id: number | string) => `/faq/category/${id}`;
}

/**
 * One single question, whereas the constant of the same name in `HelpCenterFaqUrlConfig` is the
 * start of the FAQ.
 */
export class GeneralOverviewFaqUrlConfig {
  static readonly GENERAL_OVERVIEW = '/faq/question/647';
}

export class PropertyKeyFaqUrlConfig {
  static readonly CREATE = '/faq/question/204';
  static readonly ASSIGN_TO_PROPERTY = '/faq/question/130';
}

export class DataExportFaqUrlConfig {
  static readonly MAIN = '/faq/question/577';
}
