import { BaseRoute } from '@app/core/links/base-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

export enum ApplicationSettingsTab {
  Form = 'form',
  Terms = 'terms',
  Fee = 'fee',
}

/** What landlords ask of applicants. */
export class SettingsApplicationRoute extends BaseRoute {
  static readonly Main = BaseRoute.buildURL(SettingsRoute.Main, 'applications');
  static readonly Form = BaseRoute.buildURL(SettingsApplicationRoute.Main, ApplicationSettingsTab.Form);
  static readonly Terms = BaseRoute.buildURL(SettingsApplicationRoute.Main, ApplicationSettingsTab.Terms);
  static readonly Fee = BaseRoute.buildURL(SettingsApplicationRoute.Main, ApplicationSettingsTab.Fee);
}
