/*
 * Opens the owner's review and keeps the count of pending approvals in step with it. The modal
 * sends the decision itself and closes with a status, from which the notice is chosen here.
 */
import { Injectable, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { MaintenanceApprovalStatus } from '../api/maintenance-terms';
import type { MaintenanceApproval } from './api/maintenance-approval.api';

/** What owners do with the quotes that a landlord has sent them. */
@Injectable({ providedIn: 'root' })
export class OwnerApprovalActionService {
  private readonly counterService = inject(CounterService);
  private readonly dialogAction = inject(DialogActionService);

  /** True once it is decided. */
  async openReviewBids(approval: MaintenanceApproval): Promise<boolean> {
    const dialog = import('./owner-approval-review-modal.component').then((file) => file.OwnerApprovalReviewModalComponent);
    // Everything but `Approved` reads as declined, which fits because the modal closes with one of
    // these two after a decision.
    const isDecided = await this.dialogAction.run(dialog, approval, (status) =>
      status === MaintenanceApprovalStatus.Approved
        ? $localize`Approval request has been accepted`
        : $localize`Approval request has been declined`,
    );
    // Lowered only after a decision; an approval whose dialog was dismissed still waits and must
    // stay counted.
    if (isDecided) this.counterService.minus(CounterType.MaintenancePendingOwnerApproval);
    return isDecided;
  }
}
