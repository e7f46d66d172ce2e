/*
 * Lets a route be left at once while no wizard on the screen has begun, unfinished work, and
 * otherwise hands the decision to the modal's promise.
 */
import { Injectable, inject } from '@angular/core';
import type { LeaveGuard } from '@app/core/guards/guard-hook';
import { ModalService } from '../modal/modal.service';
import { WizardStatusService } from './wizard-status.service';

/** Asks before answers of an unfinished wizard are lost: `onExit: leaveHook(WizardLeaveGuard)`. */
@Injectable({ providedIn: 'root' })
export class WizardLeaveGuard implements LeaveGuard {
  private readonly modalService = inject(ModalService);
  private readonly wizardStatusService = inject(WizardStatusService);

  canDeactivate(): boolean | Promise<boolean> {
    // With no wizard on the screen this is true at once, and no modal opens.
    return this.wizardStatusService.isUntouched || this.modalService.confirmLeave();
  }
}
