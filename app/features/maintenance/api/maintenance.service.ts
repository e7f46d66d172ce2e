import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { MaintenanceRequest } from './maintenance';
import { MaintenanceStatusPermissionService } from './maintenance-status-permission.service';

@Injectable({ providedIn: 'root' })
export class MaintenanceService {
  private readonly maintenanceStatusPermissionService = inject(MaintenanceStatusPermissionService);
  private readonly userService = inject(UserService);

  /** What a team member writes is the account's. */
  isAuthor(authorId: number | string | null | undefined): boolean {
    return Number(authorId) === Number(this.userService.master().id);
  }

  /** Whether there is a conversation to open, or landlords may begin one about what they have reported themselves. */
  isShowMessenger({ author_id, status, thread }: Pick<MaintenanceRequest, 'author_id' | 'status' | 'thread'>): boolean {
    const isOwn = this.userService.isLandlordStack(this.userService.master()) && this.isAuthor(author_id);
    return this.maintenanceStatusPermissionService.checkPermission('message', status) && (isOwn || !!thread);
  }
}
