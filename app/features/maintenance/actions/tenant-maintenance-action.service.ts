/*
 * Gives a tenant the entries to print, cancel and delete a request. Whether the request is a copy
 * of somebody else's shapes the last two: a copy can be removed whatever its status but not
 * cancelled, while for an original both depend on the status.
 */
import { Injectable, inject } from '@angular/core';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import type { MaintenanceAction } from '../api/maintenance-permissions';
import { MaintenanceStatus } from '../api/maintenance-terms';
import { RequestActions } from './request-actions';

@Injectable({ providedIn: 'root' })
export class TenantMaintenanceActionService extends RequestActions {
  private readonly notifyService = inject(NotifyService);
  protected override readonly loss = $localize`maintenance request chat (if available) and all the related transactions (if there is any)`;

  actionsFor(request: MaintenanceRequest): Action[] {
    const { id, status } = request;
    // What somebody else has reported stays with them.
    const isCopy = Number(id) !== Number(request.original_id);
    // `Number` on both sides of the comparison above lets "12" match 12. With id "15" and
    // `original_id` 12 it is a copy, and `may` is not even asked.
    const may = (action: MaintenanceAction) => this.maintenanceStatusPermissionService.checkPermission(action, status);
    return [
      this.print(request),
      {
        type: 'cancel',
        label: $localize`Cancel`,
        icon: 'ri-close-circle-line',
        isDanger: true,
        isShown: !isCopy && may('edit'),
        run: () => this.cancel(id),
      },
      this.remove(request, isCopy || may('delete')),
    ];
  }

  /** Nobody is asked: it can be taken up again. */
  async cancel(id: string): Promise<true> {
    // Awaited before the notice: if the update fails, the error goes to the caller and no success
    // is shown.
    await this.maintenanceApi.update(id, { status: MaintenanceStatus.Canceled });
    this.notifyService.success($localize`Maintenance request has been updated`);
    return true;
  }
}
