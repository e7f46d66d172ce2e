/*
 * Builds the addresses for managing staff accounts from one base path. The role follows the
 * action, and an id comes last, as in 'view', role, id.
 */
import { BaseRoute } from '@app/core/links/base-route';
import type { UserRole } from '@app/core/user/user-role';

export class AdminManagementRoute extends BaseRoute {
  static readonly Main = '/settings/admin_management';
  static readonly List = (role: UserRole) => BaseRoute.buildURL(AdminManagementRoute.Main, role);
  static readonly Add = (role: UserRole) => BaseRoute.buildURL(AdminManagementRoute.Main, 'add', role);
  static readonly View = (role: UserRole, id: number | string) => BaseRoute.buildURL(AdminManagementRoute.Main, 'view', role, id);
}
