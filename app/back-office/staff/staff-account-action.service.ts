/*
 * Builds the menu of a staff account, shared by the list and the profile page, and carries out the
 * removal behind it. actionsFor decides whether the item is shown; running it goes through a
 * confirmation, which is handed the request as a function.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { StaffAccount } from './api/staff-account';
import { AdminManagementApi } from './api/staff-account.api';

@Injectable({ providedIn: 'root' })
export class AdminManagementActionService {
  private readonly adminManagementApi = inject(AdminManagementApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly userService = inject(UserService);

  /** Nobody removes themselves. */
  actionsFor(account: StaffAccount): Action[] {
    // The item is returned in either case with the outcome in isShown, so callers get an array of
    // one even for a closed account or their own.
    const isShown = window.company.isKS && !account.deleted_at && account.id !== this.userService.user().id;
    return [
      {
        label: $localize`Remove`,
        icon: 'ri-delete-bin-line',
        type: 'delete',
        isDanger: true,
        isShown,
        run: () => this.deleteUser(account),
      },
    ];
  }

  private async deleteUser({ firstName, id, lastName, role }: StaffAccount): Promise<boolean> {
    // Trimming drops the space left over when one part is empty: 'Ann' and '' give 'Ann'.
    const name = `${firstName} ${lastName}`.trim();
    return !!(await this.confirmAction.run({
      description: $localize`Are you sure you want to delete it? All information will be deleted!`,
      // The arrow function puts the request off: nothing is sent until confirmAction calls it.
      send: () => this.adminManagementApi.delete(role, id),
      success: $localize`${name}:name: has been deleted`,
    }));
  }
}
