import { Injectable, inject } from '@angular/core';
import type { LeaveGuard } from '@app/core/guards/guard-hook';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { WizardStatusService } from '@app/ui/wizard/wizard-status.service';
import { LeaseActionService } from '../api/lease-action.service';
import type { LeaseClassicEditor } from './lease-classic-editor';

/** Whoever leaves a new lease gives it up, unless they save it as a draft. */
@Injectable({ providedIn: 'root' })
export class LeaseClassicLeaveGuard implements LeaveGuard {
  /** Of the form on the screen: the address doesn't tell a draft from a running lease. */
  editor?: LeaseClassicEditor;

  private readonly leaseActionService = inject(LeaseActionService);
  private readonly modalService = inject(ModalService);
  private readonly permissionService = inject(PermissionService);
  private readonly wizardStatusService = inject(WizardStatusService);

  canDeactivate(): boolean | Promise<boolean> {
    if (this.wizardStatusService.isCompleted || !this.editor) return true;
    const id = this.editor.id();
    if (this.editor.mode() === 'create') {
      const mayDelete = this.permissionService.hasPermission(PermissionSection.Leases, PermissionAction.Delete);
      if (id && mayDelete) return this.leaseActionService.deleteDraft(id);
    }
    if (['create', 'renew'].includes(this.editor.mode()) && !this.editor.isChanged) return true;
    return this.modalService.confirmLeave({
      description: $localize`Are you sure you want to leave without saving? You will lose any changes made on current section.`,
    });
  }
}
