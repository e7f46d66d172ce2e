import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { Assignment } from './assign-modal.component';

/** Each tells whether it has happened. */
interface AssignableActions {
  assign: () => Promise<boolean>;
  unassign: () => Promise<boolean>;
}

const right = rightsIn(PermissionSection.Properties)(PermissionAction.Edit);

/** What can be done alike with keys and equipment. */
@Injectable({ providedIn: 'root' })
export class AssignableActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** The one that makes sense. */
  actionsFor(isAssigned: boolean, { assign, unassign }: AssignableActions): Action[] {
    return [
      { type: 'unassign', label: $localize`Unassign`, icon: 'ri-link-unlink', run: unassign, isShown: isAssigned, right },
      { type: 'assign', label: $localize`Assign`, icon: 'ri-link', run: assign, isShown: !isAssigned, right },
    ];
  }

  /** To a property or a unit that the user chooses. */
  async assign(assignment: Assignment): Promise<boolean> {
    const done = await this.modalService.ask(
      import('./assign-modal.component').then((file) => file.AssignModalComponent),
      assignment,
    );
    if (done) this.notifyService.success($localize`Changes have been saved`);
    return !!done;
  }
}
