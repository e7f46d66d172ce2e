import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class TenantRoute extends BaseRoute {
  static readonly List = '/users/tenants';
  static readonly View = (id: Id) => BaseRoute.buildURL(TenantRoute.List, id, 'view');
}

export class OwnerRoute extends BaseRoute {
  static readonly List = '/users/owners';
  static readonly View = (id: Id) => BaseRoute.buildURL(OwnerRoute.List, id, 'view');
}

export class ProfessionalRoute extends BaseRoute {
  static readonly List = '/users/professionals';
  static readonly View = (id: Id) => BaseRoute.buildURL(ProfessionalRoute.List, id, 'view');
}
