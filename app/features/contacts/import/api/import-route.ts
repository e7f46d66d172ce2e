import { BaseRoute } from '@app/core/links/base-route';
import { TenantRoute } from '../../contact/api/contact-route';

export class ImportTenantRoute extends BaseRoute {
  static readonly Wizard = BaseRoute.buildURL(TenantRoute.Main, 'import');
}
