import { Injectable, inject } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceActionPermissionService } from '../api/maintenance-action-permission.service';
import { RequestActions } from './request-actions';

@Injectable({ providedIn: 'root' })
export class LandlordMaintenanceActionService extends RequestActions {
  private readonly maintenanceActionPermissionService = inject(MaintenanceActionPermissionService);

  actionsFor(request: MaintenanceRequest): Action[] {
    const canDelete = this.maintenanceActionPermissionService.canDelete(request);
    return [this.edit(request), this.print(request), this.remove(request, canDelete)];
  }
}
