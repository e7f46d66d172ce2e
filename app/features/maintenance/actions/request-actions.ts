/*
 * Holds what the action services of the roles share: builders for the edit, print and delete
 * entries, and the confirmed deletion behind the last. A subclass implements `actionsFor` and
 * picks from these builders; `edit` judges by the status itself, while `remove` is told by its
 * caller whether it is shown. Building an entry changes nothing yet, as the work starts when its
 * `run` is called.
 */
import { inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceStatusPermissionService } from '../api/maintenance-status-permission.service';
import { MaintenanceApi, MaintenanceApiConfig } from '../api/maintenance.api';

/**
 * Ties an action to the work order section, so an entry names just the action, as in
 * `right(PermissionAction.Edit)`.
 */
export const right = rightsIn(PermissionSection.Workorders);

/** What every role does alike with a request. Each has an action service of its own, which says when. */
export abstract class RequestActions {
  protected readonly maintenanceApi = inject(MaintenanceApi);
  protected readonly maintenanceStatusPermissionService = inject(MaintenanceStatusPermissionService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly waitingService = inject(WaitingService);

  /** What goes with a deleted request. */
  protected readonly loss: string = $localize`timeline, a chat (if available) and all the related transactions (if there is any)`;

  abstract actionsFor(request: MaintenanceRequest): Action[];

  /** True once it has happened. */
  private async delete({ id, title }: MaintenanceRequest): Promise<boolean> {
    // `this.loss` is read when the user asks, long after construction, so a subclass's own text
    // reaches the question. The `:loss:` behind it names the placeholder, and translations refer
    // to it by that name.
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this maintenance request`,
      subject: title,
      description: $localize`Are you sure you want to delete it? This action will remove the request on your end as well as ${this.loss}:loss:.`,
      success: $localize`Maintenance request has been deleted`,
      send: () => this.maintenanceApi.delete(id),
    });
    return !!done;
  }

  protected edit({ id, status }: MaintenanceRequest): Action {
    const isShown = this.maintenanceStatusPermissionService.checkPermission('edit', status);
    return editAction({ link: MaintenanceRoute.Edit(id), isShown, right: right(PermissionAction.Edit) });
  }

  protected print({ id }: MaintenanceRequest): Action {
    // Needs just the id. The entry sets neither `isShown` nor a right, so no condition from here
    // limits printing.
    const run = () => this.waitingService.print(MaintenanceApiConfig.PRINT(id), { params: { file_url: true } });
    return { type: 'print', label: $localize`Print`, icon: 'ri-printer-line', run };
  }

  protected remove(request: MaintenanceRequest, isShown: boolean): Action {
    return deleteAction({ run: () => this.delete(request), isShown, right: right(PermissionAction.Delete) });
  }
}
