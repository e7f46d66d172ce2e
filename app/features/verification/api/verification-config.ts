import { BaseRoute } from '@app/core/links/base-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

export class VerificationRoute extends BaseRoute {
  static readonly Main = this.buildURL(SettingsRoute.Main, 'verification');
  static readonly Wizard = VerificationRoute.Main;
  /** Takes a new license of service pros. */
  static readonly License = this.buildURL(SettingsRoute.Main, 'license');
}

/** In US dollars. */
export class VerificationPriceConfig {
  static readonly VERIFICATION_FEE_PRICE = 1.99;
  static readonly PROVETTA_VERIFICATION_FEE_PRICE = 49.99;
}

/** Articles of the help site: paths for `supportSiteUrl`. */
export class VerificationFaqUrlConfig {
  static readonly VERIFICATION = '/faq/question/470';
}

export class VerificationHelpUrlConfig {
  static readonly FAQ_URL = '/faq/question/471';
}
