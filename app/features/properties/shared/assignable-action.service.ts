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
  delete: () => Promise<boolean>;
  editLink: string;
}

const right = rightsIn(PermissionSection.Properties);

/** What can be done alike with keys and equipment. */
@Injectable({ providedIn: 'root' })
export class AssignableActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  menuFor(isAssigned: boolean, actions: AssignableActions): Action[] {
    const edit = right(PermissionAction.Edit);
    return [
      { type: 'unassign', label: $localize`Unassign`, icon: 'ri-link-unlink', run: actions.unassign, isShown: isAssigned, right: edit },
      { type: 'assign', label: $localize`Assign`, icon: 'ri-link', run: actions.assign, isShown: !isAssigned, right: edit },
      {
        type: 'edit',
        label: $localize`Edit`,
        icon: 'ri-pencil-line',
        link: actions.editLink,
        right: edit,
      },
      {
        type: 'delete',
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        run: actions.delete,
        right: right(PermissionAction.Delete),
        isDanger: true,
      },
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
