/*
 * Holds the addresses of the system pages, for links and for the router alike. List repeats Main,
 * so Main has to be declared first: static fields are set from top to bottom. View and Edit are
 * functions and read Main when they are called.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class FeatureFlagRoute extends BaseRoute {
  static readonly Main = '/feature_flags';
  static readonly List = FeatureFlagRoute.Main;
  static readonly View = (id: Id) => BaseRoute.buildURL(FeatureFlagRoute.Main, id, 'view');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(FeatureFlagRoute.Main, id, 'edit');
}

export class EventRoute extends BaseRoute {
  static readonly Main = '/events';
  static readonly List = EventRoute.Main;
  static readonly View = (id: Id) => BaseRoute.buildURL(EventRoute.Main, id);
}

export class DomainRoute extends BaseRoute {
  static readonly Main = '/domain_requests';
  static readonly List = DomainRoute.Main;
}

export class SystemCategoryRoute extends BaseRoute {
  static readonly Main = '/categories';
  static readonly List = SystemCategoryRoute.Main;
}
