import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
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
  private readonly dialogAction = inject(DialogActionService);

  /** The one that makes sense. */
  actionsFor(isAssigned: boolean, { assign, unassign }: AssignableActions): Action[] {
    return [
      { type: 'unassign', label: $localize`Unassign`, icon: 'ri-link-unlink', run: unassign, isShown: isAssigned, right },
      { type: 'assign', label: $localize`Assign`, icon: 'ri-link', run: assign, isShown: !isAssigned, isNext: true, right },
    ];
  }

  /** To a property or a unit that the user chooses. */
  assign(assignment: Assignment): Promise<boolean> {
    return this.dialogAction.run(
      import('./assign-modal.component').then((file) => file.AssignModalComponent),
      assignment,
    );
  }
}
