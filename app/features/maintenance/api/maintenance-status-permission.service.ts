import { Injectable, inject } from '@angular/core';
import type { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { type MaintenanceAction, type MaintenancePermissions, maintenancePermissionsOf } from './maintenance-permissions';
import type { MaintenanceStatus } from './maintenance-terms';

/** What the status of a request leaves the current user to do with it. A team member needs the section's rights besides. */
@Injectable({ providedIn: 'root' })
export class MaintenanceStatusPermissionService {
  private readonly userService = inject(UserService);

  checkPermission(action: MaintenanceAction, status: MaintenanceStatus): boolean {
    return this.getPermissions(this.userService.user().role)[action].includes(status);
  }

  getPermissions(role: UserRole | undefined): MaintenancePermissions {
    return maintenancePermissionsOf(role);
  }
}
