import { Injectable } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import { RequestActions } from './request-actions';

/** Owners only read. */
@Injectable({ providedIn: 'root' })
export class OwnerMaintenanceActionService extends RequestActions {
  actionsFor(request: MaintenanceRequest): Action[] {
    return [this.print(request)];
  }
}
