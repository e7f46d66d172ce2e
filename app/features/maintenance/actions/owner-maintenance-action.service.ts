/*
 * Gives an owner two entries for a request, one to choose between quotes and one to print. Both
 * are built each time, and the approval that the request carries decides whether the first is
 * visible.
 */
import { Injectable, inject } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceApprovalStatusHelper } from '../api/maintenance-terms';
import { OwnerApprovalActionService } from '../approval/owner-approval-action.service';
import { RequestActions } from './request-actions';

/** Owners read, and choose between quotes when they are asked. */
@Injectable({ providedIn: 'root' })
export class OwnerMaintenanceActionService extends RequestActions {
  private readonly ownerApprovalActionService = inject(OwnerApprovalActionService);

  actionsFor(request: MaintenanceRequest): Action[] {
    return [this.review(request), this.print(request)];
  }

  private review({ approval }: MaintenanceRequest): Action {
    return {
      type: 'review-quotes',
      label: $localize`Review quotes`,
      icon: 'ri-auction-line',
      isNext: true,
      // Another owner of the property may have been asked.
      isShown: !!approval?.owner && MaintenanceApprovalStatusHelper.isPending(approval.status),
      // `approval!` rests on `isShown`, which is false without an approval, so `run` must not be
      // called for a hidden entry.
      run: () => this.ownerApprovalActionService.openReviewBids(approval!),
    };
  }
}
