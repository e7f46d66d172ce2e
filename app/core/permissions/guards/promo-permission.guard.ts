import { Injectable } from '@angular/core';
import { PromoPermission } from '@app/back-office/content/api/promo-permission';
import { AccessGuard } from '../../guards/access.guard';

@Injectable({ providedIn: 'root' })
export class PromoPermissionGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return PromoPermission.view(this.userService.user().role);
  }
}
