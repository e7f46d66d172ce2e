/*
 * Decides which actions on a maintenance request are open, from the approval, series, assignee and
 * meta data it carries. Approvals and deletion also build on `MaintenanceStatusPermissionService`,
 * while the recurring and review checks leave the request's own status out. The methods change
 * nothing and work out their answer anew at each call.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ReviewConfig } from '@app/features/contacts/professional/api/review-config';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { MaintenanceRequest } from './maintenance';
import { MaintenanceRecurringStatusHelper, isRecurring } from './maintenance-recurring';
import { MaintenanceStatusPermissionService } from './maintenance-status-permission.service';
import { MaintenanceApprovalStatusHelper } from './maintenance-terms';

type With<Name extends keyof MaintenanceRequest> = Pick<MaintenanceRequest, Name>;

/** What may be done with a request, beside what its status says. */
@Injectable({ providedIn: 'root' })
export class MaintenanceActionPermissionService {
  private readonly maintenanceStatusPermissionService = inject(MaintenanceStatusPermissionService);
  private readonly userService = inject(UserService);

  /** `owners` are those of the property who are connected. */
  canAddApproval({ approval, status }: With<'approval' | 'status'>, owners: readonly unknown[] = [], user = this.userService.master()) {
    // One pending approval blocks a second. A caller who leaves out `owners` gets false, as the
    // default list is empty, and the default `user` is looked up at each call.
    return this.mayAskOwners(status, user) && !MaintenanceApprovalStatusHelper.isPending(approval?.status) && owners.length > 0;
  }

  /**
   * Differs from `canAddApproval` in the pending test, so for the same request and user the two
   * don't hold together.
   */
  canCancelApproval({ approval, status }: With<'approval' | 'status'>, user = this.userService.master()): boolean {
    return this.mayAskOwners(status, user) && MaintenanceApprovalStatusHelper.isPending(approval?.status);
  }

  canAddRecurring(request: With<'recurring'>): boolean {
    return !isRecurring(request);
  }

  canEndRecurring({ recurring }: With<'recurring'>): boolean {
    return MaintenanceRecurringStatusHelper.isActive(recurring?.meta.status);
  }

  /** Of the service pro who has done the work. */
  canLeaveReview({ assignee, meta, status_changed_at }: With<'assignee' | 'meta' | 'status_changed_at'>): boolean {
    // All of these must hold. The strict `<` means that a difference equal to
    // `DAY_OF_REVIEW_PERIOD` is already too late; without `status_changed_at` there is no time
    // limit.
    return (
      assignee?.type === AssigneeType.Professional &&
      assignee.shared &&
      assignee.item?.status === ContactStatus.Accepted &&
      !meta.is_reviewed &&
      (!status_changed_at || toDateTime().diffInDays(status_changed_at) < ReviewConfig.DAY_OF_REVIEW_PERIOD)
    );
  }

  canDelete({ approval, meta, status }: With<'approval' | 'meta' | 'status'>): boolean {
    // There are two ways: the status permits it, whatever `meta` says, or there is no approval and
    // `can_destroy` allows it. An approval closes the second way even when it is no longer
    // pending.
    return this.maintenanceStatusPermissionService.checkPermission('delete', status) || (!approval && meta.can_destroy.allowed);
  }

  private mayAskOwners(status: MaintenanceRequest['status'], user: ReturnType<UserService['master']>): boolean {
    return this.userService.isPM(user) && this.maintenanceStatusPermissionService.checkPermission('edit', status);
  }
}
