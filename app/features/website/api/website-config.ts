/** Articles of the help site: paths for `supportSiteUrl`. */
export class WebsiteConfig {
  static readonly articleUrls = { FAQ_WEBSITE: '/faq/question/331', FAQ_SUBDOMAIN: '/faq/question/816' } as const;
}

export class DomainConfig {
  static readonly articleUrls = { FAQ_SETUP: '/faq/question/817' } as const;
}
