import { Injectable } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import { RequestActions } from './request-actions';

@Injectable({ providedIn: 'root' })
export class TenantMaintenanceActionService extends RequestActions {
  protected override readonly loss = $localize`maintenance request chat (if available) and all the related transactions (if there is any)`;

  actionsFor(request: MaintenanceRequest): Action[] {
    // What somebody else has reported stays with them.
    const isCopy = Number(request.id) !== Number(request.original_id);
    const canDelete = isCopy || this.maintenanceStatusPermissionService.checkPermission('delete', request.status);
    return [this.print(request), this.remove(request, canDelete)];
  }
}
