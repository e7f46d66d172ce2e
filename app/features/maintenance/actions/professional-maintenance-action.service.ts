import { Injectable } from '@angular/core';
import { ContactRoute } from '@app/features/contacts/contact/api/contact-route';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceProWorkReportQuery } from '../api/maintenance-query';
import { WorkActions } from './work-actions';

@Injectable({ providedIn: 'root' })
export class ProfessionalMaintenanceActionService extends WorkActions {
  protected readonly reportQuery = new MaintenanceProWorkReportQuery();

  actionsFor(request: MaintenanceRequest): Action[] {
    // Their own jobs are nobody else's.
    const canDelete = !request.landlord_id || this.maintenanceStatusPermissionService.checkPermission('delete', request.status);
    return [this.edit(request), this.print(request), this.remove(request, canDelete)];
  }

  protected reportOf({ client, conf }: MaintenanceRequest) {
    return { person: client, link: client && ContactRoute.View(client.id), isForReview: conf.should_be_reviewed };
  }
}
