import { SettingsRoute } from '@app/features/settings/api/settings-route';

/**
 * Static fields are set from top to bottom, so Accounting must stay above the two addresses that
 * are built on it.
 */
export class SettingsAccountingRoute extends SettingsRoute {
  static readonly Accounting = SettingsRoute.buildURL(SettingsRoute.Main, 'accounting');
  static readonly Quickbooks = SettingsRoute.buildURL(SettingsAccountingRoute.Accounting, 'quickbooks');
  static readonly Invoices = SettingsRoute.buildURL(SettingsAccountingRoute.Accounting, 'invoices');
}
