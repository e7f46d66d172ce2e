/*
 * Builds the addresses of the staff pages about users, all of them below `/users`. List, Stats,
 * Connections and Account pass the role through `segmentOf`, so a landlord admin ends up in the
 * landlord segment there. NotRegistered and RentReporting put their role in as it is.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { UserRole } from '@app/core/user/user-role';

type Role = UserRole | 'all' | (string & {});

/** Members of a landlord's team stand among the landlords. */
const segmentOf = (role?: Role): string | undefined => (role === UserRole.LandlordAdmin ? UserRole.Landlord : role);

/** The pages that staff have of a user. */
export class UserProfileRoute extends BaseRoute {
  static readonly Main = '/users';
  static readonly List = (role?: Role) => BaseRoute.buildURL(UserProfileRoute.Main, segmentOf(role));
  /**
   * Builds on `List`: a landlord admin with id 7 gets the landlord list's address, then 'stats',
   * then 7.
   */
  static readonly Stats = (role: Role, id: number | string) => BaseRoute.buildURL(UserProfileRoute.List(role), 'stats', id);
  static readonly Connections = (role: Role, id: number | string) => BaseRoute.buildURL(UserProfileRoute.List(role), 'connections', id);
  static readonly NotRegistered = (role: Role) => BaseRoute.buildURL(UserProfileRoute.Main, role, 'not_registered');
  static readonly Account = (role: Role, id: number | string) => BaseRoute.buildURL(UserProfileRoute.List(role), 'account', id);
  static readonly RentReporting = (id: number | string) => BaseRoute.buildURL(UserProfileRoute.Main, UserRole.Tenant, id, 'rent_reporting');
}
