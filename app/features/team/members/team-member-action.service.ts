/*
 * Carries out what can be done with a team member: invite, edit, change permissions, resend the
 * invitation and delete. Most paths ask through a dialog first and go on only if it returns a
 * result, then dispatch an action so that the store matches. Resending changes nothing in the
 * store and calls the API directly.
 */
import { Injectable, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { firstValueFrom } from 'rxjs';
import { TeamManagementActionService } from '../api/team-management-action.service';
import { TeamManagementApi } from '../api/team-management.api';
import type { TeamMember } from '../api/team-member';
import { AddTeamMember, DeleteTeamMember, TeamManagementState, UpdateTeamMember } from '../team-management.state';

/** What a landlord does with members. The list follows. */
@Injectable({ providedIn: 'root' })
export class TeamMemberActionService {
  private readonly dialogs = inject(TeamManagementActionService);
  private readonly notifyService = inject(NotifyService);
  private readonly store = storeWith(TeamManagementState);
  private readonly teamManagementApi = inject(TeamManagementApi);
  private readonly userService = inject(UserService);

  /**
   * The entries hold on to the `member` passed in, so the menu has to be built again when the
   * member changes.
   */
  actionsFor(member: TeamMember): Action[] {
    return [
      editAction({ run: () => this.edit(member) }),
      { label: $localize`Permissions`, icon: 'ri-shield-keyhole-line', run: () => this.editPermissions(member), type: 'permissions' },
      {
        label: $localize`Resend invitation`,
        icon: 'ri-mail-send-line',
        // The entry is in the array for confirmed members too, and `isShown` is false for them.
        run: () => this.resend(member),
        isShown: !member.is_confirmed,
        type: 'resend',
      },
      deleteAction({ run: () => this.delete(member) }),
    ];
  }

  async invite(): Promise<void> {
    // Checked before the dialog opens, so that nobody fills in a form that can't be sent from an
    // admin session.
    if (this.userService.meta().is_admin_session) {
      this.notifyService.error($localize`You are signed in as this user. Only they can invite somebody to their team.`);
      return;
    }
    const member = await this.dialogs.editMember();
    // A dialog closed without a result leaves the store untouched and shows no success dialog.
    if (!member) return;
    this.store.dispatch(new AddTeamMember(member));
    await this.dialogs.invitationSuccess();
  }

  async editPermissions(member: TeamMember): Promise<void> {
    const permissions = await this.dialogs.editPermissions(member);
    // An empty permission list is truthy and is kept like any other result.
    if (permissions) this.keep(member.id, { permissions });
  }

  private async edit(member: TeamMember): Promise<void> {
    const changed = await this.dialogs.editMember(member);
    if (changed) this.keep(member.id, changed);
  }

  private async resend({ id }: TeamMember): Promise<void> {
    // Awaited before the message, so a failed request does not announce success.
    await this.teamManagementApi.resend(id);
    this.notifyService.success($localize`The invitation has been sent again`);
  }

  private async delete({ id, name }: TeamMember): Promise<void> {
    // The deletion is passed as a function and starts when the dialog calls it. `firstValueFrom`
    // rejects if the observable completes without a value, and the default prevents that. A failed
    // dispatch still rejects.
    await this.dialogs.deleteMember(name, () => firstValueFrom(this.store.dispatch(new DeleteTeamMember(id)), { defaultValue: undefined }));
  }

  /**
   * Shared end of editing a member and editing permissions. `changes` may be partial: after a
   * permissions dialog it holds `permissions` alone.
   */
  private keep(id: number, changes: Partial<TeamMember>): void {
    this.store.dispatch(new UpdateTeamMember(id, changes));
    this.notifyService.success($localize`Changes have been saved`);
  }
}
