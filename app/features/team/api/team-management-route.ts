/*
 * Builds the URLs of the team pages below the settings. Main must come first, since the others
 * read it.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

export class TeamManagementRoute extends BaseRoute {
  static readonly Main = BaseRoute.buildURL(SettingsRoute.Main, 'team_management');
  static readonly Team = TeamManagementRoute.Main;
  static readonly Property = BaseRoute.buildURL(TeamManagementRoute.Main, 'property');
}
