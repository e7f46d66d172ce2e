import { Injectable } from '@angular/core';
import { AccessGuard } from '../../guards/access.guard';

/** Closes no page by itself: `StaffAccess` in `back-office/shell` does, by the permission that an entry of the sidebar names. */
@Injectable({ providedIn: 'root' })
export class AdminGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return this.userService.isAdmin() && !this.userService.isLegal();
  }
}
