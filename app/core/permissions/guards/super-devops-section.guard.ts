import { Injectable } from '@angular/core';
import { AccessGuard } from '../../guards/access.guard';
import { SuperDevopsSectionAccess } from '../admin-section-access';

@Injectable({ providedIn: 'root' })
export class SuperDevopsSectionGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return SuperDevopsSectionAccess.view(this.userService.user().role);
  }
}
