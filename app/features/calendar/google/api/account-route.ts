/**
 * Holds the path of the integrations page in the account settings.
 */
export class AccountRoute {
  static readonly Integrations = '/settings/account/integrations';
}
