import { AdminSectionAccess } from '@app/core/permissions/admin-section-access';
import { UserRole } from '@app/core/user/user-role';

/** The content of the public site. */
export class PromoPermission extends AdminSectionAccess {
  protected static override readonly viewers = [UserRole.Super, UserRole.Marketing];
}
