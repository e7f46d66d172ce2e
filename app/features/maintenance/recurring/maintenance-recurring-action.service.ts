/*
 * Builds the actions for one series, for the list rows and the view page alike. It decides only
 * what is offered and with which right; the modal service does the actual work when an action
 * runs.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { right } from '../actions/request-actions';
import { type MaintenanceRecurring, MaintenanceRecurringStatusHelper } from '../api/maintenance-recurring';
import { MaintenanceRecurringModalActionService } from '../api/maintenance-recurring-modal-action.service';

/** The menu of a series. */
@Injectable({ providedIn: 'root' })
export class MaintenanceRecurringActionService {
  private readonly modalActionService = inject(MaintenanceRecurringModalActionService);

  actionsFor(recurring: MaintenanceRecurring): Action[] {
    // End is shown only while the status in the record's meta is active, so a series that has
    // ended or hasn't begun offers just the delete action.
    return [
      {
        type: 'end',
        label: $localize`End`,
        icon: 'ri-stop-circle-line',
        isButton: true,
        isShown: MaintenanceRecurringStatusHelper.isActive(recurring.meta.status),
        right: right(PermissionAction.Edit),
        // The double negation reduces the modal's result to a boolean: a result such as a record
        // gives true, and an empty one, such as undefined, gives false.
        run: async () => !!(await this.modalActionService.end(recurring.id)),
      },
      deleteAction({ run: async () => !!(await this.modalActionService.delete(recurring)), right: right(PermissionAction.Delete) }),
    ];
  }
}
