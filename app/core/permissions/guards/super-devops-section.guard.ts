import { Injectable } from '@angular/core';
import { SuperDevopsSectionAccess } from '@app/back-office/shell/api/staff-permissions';
import { AccessGuard } from '../../guards/access.guard';

/** Closes no page by itself: `StaffAccess` in `back-office/shell` does, by the permission that an entry of the sidebar names. */
@Injectable({ providedIn: 'root' })
export class SuperDevopsSectionGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return SuperDevopsSectionAccess.view(this.userService.user().role);
  }
}
