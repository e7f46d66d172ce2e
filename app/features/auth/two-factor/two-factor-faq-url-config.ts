/** Articles on the organization's help site. */
export class TwoFactorFaqUrlConfig {
  static readonly BACKUP_CODES = '/faq/question/475';
}
