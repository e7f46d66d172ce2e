import { Injectable } from '@angular/core';
import { AccessGuard } from '@app/core/guards/access.guard';

/** The browser's back button must not show a form to sign in to somebody who has just done so. */
@Injectable({ providedIn: 'root' })
export class VisitorGuard extends AccessGuard {
  protected isAllowed(): boolean {
    // An account without a role is still being opened.
    return !this.userService.user().role;
  }
}
