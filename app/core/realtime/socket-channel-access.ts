import { AdministrationPermission, TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import type { UserRole } from '../user/user-role';

/** Which staff the realtime service lets into the channels of the back office. */
export class SocketChannelAccess {
  static readonly isAdministration = (role: UserRole | undefined) => AdministrationPermission.view(role);
  /** News of tickets go there. */
  static readonly isModerator = (role: UserRole | undefined) => TicketPermission.manage(role);
}
