import { Injectable } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import { RequestActions } from './request-actions';

@Injectable({ providedIn: 'root' })
export class ProfessionalMaintenanceActionService extends RequestActions {
  actionsFor(request: MaintenanceRequest): Action[] {
    // Their own jobs are nobody else's.
    const canDelete = !request.landlord_id || this.maintenanceStatusPermissionService.checkPermission('delete', request.status);
    return [this.edit(request), this.print(request), this.remove(request, canDelete)];
  }
}
