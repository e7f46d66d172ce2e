/*
 * Starts the landlord's two actions and reduces each outcome to a boolean. The request modal posts
 * for itself, whereas a cancellation is sent from here through a callback handed to the confirm
 * service.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { MaintenanceApprovalApi } from './api/maintenance-approval.api';
import type { ApprovalRequestData } from './maintenance-approval-request-modal.component';

/** What landlords do with the approval of a request. Each tells whether it has happened, so that the page loads anew. */
@Injectable({ providedIn: 'root' })
export class MaintenanceApprovalActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly maintenanceApprovalApi = inject(MaintenanceApprovalApi);

  create(data: ApprovalRequestData): Promise<boolean> {
    // Loaded on demand. The import at the top has to stay type-only, or the modal would be bundled
    // with this service.
    const dialog = import('./maintenance-approval-request-modal.component').then((file) => file.MaintenanceApprovalRequestModalComponent);
    return this.dialogAction.run(dialog, data, $localize`Approval request has been sent`);
  }

  async cancel(approvalId: number | string): Promise<boolean> {
    const done = await this.confirmAction.run({
      description: $localize`Are you sure you would like to cancel owner approval request?`,
      btnConfirmTitle: $localize`Cancel`,
      btnCancelTitle: $localize`Back`,
      success: $localize`Approval request has been canceled`,
      // A function, so that building these options does not already send the delete.
      send: () => this.maintenanceApprovalApi.cancel(approvalId),
    });
    // An empty result, such as undefined, becomes false.
    return !!done;
  }
}
