import { Injectable } from '@angular/core';
import { PromoPermission } from '@app/back-office/shell/api/staff-permissions';
import { AccessGuard } from '../../guards/access.guard';

/** Closes no page by itself: `StaffAccess` in `back-office/shell` does, by the permission that an entry of the sidebar names. */
@Injectable({ providedIn: 'root' })
export class PromoPermissionGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return PromoPermission.view(this.userService.user().role);
  }
}
