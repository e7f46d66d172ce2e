/*
 * Decides whether the user may leave the wizard: at once, by deleting the draft, or after a
 * confirmation. The conditions run from the harmless case to the general one, so their order
 * matters.
 */
import { Injectable, inject } from '@angular/core';
import type { LeaveGuard } from '@app/core/guards/guard-hook';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { WizardStatusService } from '@app/ui/wizard/wizard-status.service';
import type { Transition } from '@uirouter/core';
import { LeaseActionService } from '../api/lease-action.service';

/** Whoever closes the wizard gives up the draft that it has begun. Whoever just goes elsewhere finds it again. */
@Injectable({ providedIn: 'root' })
export class LeaseWizardLeaveGuard implements LeaveGuard {
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly modalService = inject(ModalService);
  private readonly permissionService = inject(PermissionService);
  private readonly wizardStatusService = inject(WizardStatusService);

  canDeactivate(transition: Transition): boolean | Promise<boolean> {
    // Called before the first return, so it runs on every attempt to leave, even when the answer
    // isn't needed.
    const isClosed = this.wizardStatusService.takeClosed();
    // The id of the state being left; the target state may have another lease_id or none.
    const { lease_id } = transition.params('from');
    // An untouched wizard lets go without a question only while it has no lease. Once there is a
    // draft, leaving is asked about.
    if (this.wizardStatusService.isCompleted || (!lease_id && this.wizardStatusService.isUntouched)) return true;
    const mayDelete = this.permissionService.hasPermission(PermissionSection.Leases, PermissionAction.Delete);
    // Someone who closes the wizard without the right to delete gets the confirmation below
    // instead.
    if (lease_id && isClosed && mayDelete) return this.leaseActionService.deleteDraft(lease_id);
    return this.modalService.confirmLeave({
      description: $localize`Are you sure you want to leave without saving? You will lose any changes made on current section.`,
    });
  }
}
