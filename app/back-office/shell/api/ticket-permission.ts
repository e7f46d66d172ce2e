import { AdminSectionAccess } from '@app/core/permissions/admin-section-access';
import { UserRole } from '@app/core/user/user-role';

/** The desk where users' requests are answered. Those who look into faults read along. */
export class TicketPermission extends AdminSectionAccess {
  protected static override readonly viewers = [UserRole.Super, UserRole.Support, UserRole.Sale, UserRole.Developer, UserRole.QA];
  protected static override readonly managers = [UserRole.Super, UserRole.Support, UserRole.Sale];
}
