import { Injectable } from '@angular/core';
import { SuperDevopsSectionAccess } from '../admin-section-access';
import { AccessGuard } from '@app/shell/guards/access.guard';

@Injectable({ providedIn: 'root' })
export class SuperDevopsSectionGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return SuperDevopsSectionAccess.view(this.userService.user().role);
  }
}
