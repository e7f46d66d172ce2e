/*
 * Builds the paths of the notice pages, for landlords with the tenant in the query string, for
 * tenants with the notice's id in the path.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class NoticeRoute extends BaseRoute {
  static readonly Main = '/notice';
  /**
   * Reads Main while the class is being set up, so Main has to stand above it.
   */
  static readonly Send = NoticeRoute.Main;
  static readonly SendNoticeFromMessenger = (tenantId: Id, messenger: boolean) =>
    `${NoticeRoute.Main}?tenant_id=${tenantId}&messenger=${messenger}`;
}

/** Tenants have pages of their own there. */
export class TenantNoticeRoute extends BaseRoute {
  static readonly Main = '/notice';
  static readonly Sign = (id: Id) => BaseRoute.buildURL(TenantNoticeRoute.Main, id, 'sign');
}
