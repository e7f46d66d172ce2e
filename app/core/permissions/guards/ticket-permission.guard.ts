import { Injectable } from '@angular/core';
import { TicketPermission } from '@app/back-office/shell/api/ticket-permission';
import { AccessGuard } from '../../guards/access.guard';

@Injectable({ providedIn: 'root' })
export class TicketPermissionGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return TicketPermission.view(this.userService.user().role);
  }
}
