/*
 * Decides whether a state may be left by looking up the FormDirtyService which that state
 * resolved. A clean page is left at once, and a dirty one waits for the answer of the modal
 * service.
 */
import { Injectable, inject } from '@angular/core';
import type { LeaveGuard } from '@app/core/guards/guard-hook';
import type { Transition } from '@uirouter/core';
import { ModalService } from '../../modal/modal.service';
import { FormDirtyService } from './form-dirty.service';

/** Asks before a page with unsaved changes is left: `onExit: leaveHook(FormGuard)`. */
@Injectable({ providedIn: 'root' })
export class FormGuard implements LeaveGuard {
  private readonly modalService = inject(ModalService);

  canDeactivate(transition: Transition): boolean | Promise<boolean> {
    return !this.isDirty(transition) || this.modalService.confirmLeave();
  }

  private isDirty(transition: Transition): boolean {
    try {
      // The lookup names the state being left and the "from" path, since the router's default is
      // the path being entered, which has another state's resolves.
      return transition.injector(transition.from().name, 'from').get<FormDirtyService>(FormDirtyService).isDirty;
    } catch (cause) {
      throw new Error(
        '[FormGuard]: FormDirtyService is not provided! In order to use FormGuard you need to provide FormDirtyService inside state that is being guarded: "resolve: [{ token: FormDirtyService, resolveFn: () => new FormDirtyService() }]"',
        { cause },
      );
    }
  }
}
