import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { MaintenanceApprovalApi } from './api/maintenance-approval.api';
import type { ApprovalRequestData } from './maintenance-approval-request-modal.component';

/** What landlords do with the approval of a request. Each tells whether it has happened, so that the page loads anew. */
@Injectable({ providedIn: 'root' })
export class MaintenanceApprovalActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly maintenanceApprovalApi = inject(MaintenanceApprovalApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  async create(data: ApprovalRequestData): Promise<boolean> {
    const modal = import('./maintenance-approval-request-modal.component').then((file) => file.MaintenanceApprovalRequestModalComponent);
    const isSent = !!(await this.modalService.ask(modal, data));
    if (isSent) this.notifyService.success($localize`Approval request has been sent`);
    return isSent;
  }

  async cancel(approvalId: number | string): Promise<boolean> {
    const done = await this.confirmAction.run({
      description: $localize`Are you sure you would like to cancel owner approval request?`,
      btnConfirmTitle: $localize`Cancel`,
      btnCancelTitle: $localize`Back`,
      success: $localize`Approval request has been canceled`,
      send: () => this.maintenanceApprovalApi.cancel(approvalId),
    });
    return !!done;
  }
}
