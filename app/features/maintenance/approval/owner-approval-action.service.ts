import { Injectable, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { MaintenanceApprovalStatus } from '../api/maintenance-terms';
import type { MaintenanceApproval } from './api/maintenance-approval.api';

/** What owners do with the quotes that a landlord has sent them. */
@Injectable({ providedIn: 'root' })
export class OwnerApprovalActionService {
  private readonly counterService = inject(CounterService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** True once it is decided. */
  async openReviewBids(approval: MaintenanceApproval): Promise<boolean> {
    const modal = import('./owner-approval-review-modal.component').then((file) => file.OwnerApprovalReviewModalComponent);
    const status = await this.modalService.ask(modal, approval);
    if (!status) return false;
    this.counterService.minus(CounterType.MaintenancePendingOwnerApproval);
    const isApproved = status === MaintenanceApprovalStatus.Approved;
    this.notifyService.success(isApproved ? $localize`Approval request has been accepted` : $localize`Approval request has been declined`);
    return true;
  }
}
