/*
 * Runs the two user actions on a property's default maintenance assignee: choosing one in a
 * dialog, and deleting one after a confirmation. Both resolve to a boolean, which tells the caller
 * whether its list has to be loaded again.
 */
import { Injectable, inject } from '@angular/core';
import type { DefaultAssignee } from '@app/features/maintenance/api/default-assignee';
import { MaintenanceDefaultAssigneeApi } from '@app/features/maintenance/api/maintenance-default-assignee.api';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';

export interface DefaultAssigneeData {
  property: { id: number | string; name: string };
  /** None yet. */
  assignee?: DefaultAssignee;
}

@Injectable({ providedIn: 'root' })
export class PropertyDefaultAssigneeActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly defaultAssigneeApi = inject(MaintenanceDefaultAssigneeApi);
  private readonly dialogAction = inject(DialogActionService);

  open(data: DefaultAssigneeData): Promise<boolean> {
    // Imported on demand, so the modal's code is loaded when the dialog is first opened. The
    // promise is handed on without waiting for it.
    const dialog = import('./property-default-assignee-modal.component').then((file) => file.PropertyDefaultAssigneeModalComponent);
    return this.dialogAction.run(dialog, data);
  }

  async delete(id: number): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this assignee`,
      description: $localize`Are you sure you want to delete it? You will be able to add a new assignee later.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      // Passed as a function, because calling the API right here would delete before the user has
      // answered.
      send: () => this.defaultAssigneeApi.delete(id),
    });
    return !!done;
  }
}
