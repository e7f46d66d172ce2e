import { BaseRoute } from '@app/core/links/base-route';
import { ScreeningRoute } from './screening-route';

type Id = number | string;

export class TenantScreeningRoute extends ScreeningRoute {
  static readonly Wizard = (id: Id) => BaseRoute.buildURL(ScreeningRoute.Main, id, 'wizard');
  static readonly Verification = (id: Id, applicationId: Id) =>
    BaseRoute.buildURL(ScreeningRoute.Main, id, `verification?application_id=${applicationId}`);
}
