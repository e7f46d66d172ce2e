import { AdminSectionAccess } from '@app/core/permissions/admin-section-access';
import { UserRole } from '@app/core/user/user-role';

/** Names and addresses of people who get the service's letters. */
export class SubscriberPermission extends AdminSectionAccess {
  protected static override readonly viewers = [UserRole.Super, UserRole.Sale, UserRole.Support, UserRole.Marketing];
}
