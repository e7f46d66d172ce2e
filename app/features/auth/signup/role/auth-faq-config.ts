/** Articles on the organization's help site. */
export class AuthFaqConfig {
  static readonly OWNER = '/faq/owner';
}
