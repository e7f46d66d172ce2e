/*
 * Builds the menu entries for one group and carries out its deletion. Editing is a plain link,
 * while deleting runs through a confirmation that sends the request itself.
 */
import { Injectable, inject } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DocumentGroupApi, type SystemGroup } from '../api/document-group.api';
import { GroupRoute } from '../api/group-route';

@Injectable({ providedIn: 'root' })
export class GroupActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly groupApi = inject(DocumentGroupApi);

  /**
   * Both entries are returned in any case and merely flagged with isShown. The brand is read at
   * each call, so a list built earlier does not follow a later change.
   */
  actionsFor({ id, section }: SystemGroup): Action[] {
    // The library is changed under the main brand alone.
    const isShown = window.company.isKS;
    return [
      { label: $localize`Edit`, icon: 'ri-pencil-line', link: GroupRoute.Edit(section, id), type: 'edit', isShown },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        run: () => this.deleteGroup(id),
        isDanger: true,
        type: 'delete',
        isShown,
      },
    ];
  }

  /** False when the user has thought better of it. */
  async deleteGroup(id: number): Promise<boolean> {
    const isDeleted = await this.confirmAction.run({
      description: $localize`Are you sure you want to delete this group? All templates will be permanently deleted. This action can not be undone.`,
      // Passed as a function, so that the request is not built before the confirmation calls for
      // it.
      send: () => this.groupApi.delete(id),
    });
    // Whatever the confirmation yields is reduced to true or false, with an empty result counting
    // as not deleted.
    return !!isDeleted;
  }
}
