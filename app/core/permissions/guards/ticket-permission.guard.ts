import { Injectable } from '@angular/core';
import { TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import { AccessGuard } from '../../guards/access.guard';

/** Closes no page by itself: `StaffAccess` in `back-office/shell` does, by the permission that an entry of the sidebar names. */
@Injectable({ providedIn: 'root' })
export class TicketPermissionGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return TicketPermission.view(this.userService.user().role);
  }
}
