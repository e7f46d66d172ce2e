/*
 * Builds the addresses of the website settings and their tabs, all below the main settings route.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

export enum WebsiteTab {
  Domain = 'domain',
  Configuration = 'configuration',
  Contact = 'contact',
}

/** The settings of the landlord's own site. */
export class WebsiteRoute extends BaseRoute {
  /**
   * Static fields are set from top to bottom, so this one must stay above those that build on it.
   */
  static readonly Main = BaseRoute.buildURL(SettingsRoute.Main, 'website');
  static readonly Domain = BaseRoute.buildURL(WebsiteRoute.Main, WebsiteTab.Domain);
  static readonly Configuration = BaseRoute.buildURL(WebsiteRoute.Main, WebsiteTab.Configuration);
  static readonly Contact = BaseRoute.buildURL(WebsiteRoute.Main, WebsiteTab.Contact);
}
