/*
 * Opens the dialogs for inviting, editing and deleting team members and for their rights and
 * properties, and hands the results back as promises. The dialogs' components are imported when a
 * method is called, so their code can load on demand. Deletion goes through the shared
 * confirmation instead, which is given the request to send.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { PermissionList, TeamMember } from './team-member';

/** Somebody who works with a property. */
export interface AssignedMember {
  id: number | string;
  name: string;
}

export interface SharedProperty {
  id: number | string;
  name: string;
  /**
   * May be missing, so readers need a fallback for it.
   */
  assignedAdmins?: readonly AssignedMember[];
}

/** Opens the dialogs of the team. Each resolves with nothing when it is dismissed. */
@Injectable({ providedIn: 'root' })
export class TeamManagementActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);

  /** Without a member, somebody is invited. */
  editMember(member?: TeamMember): Promise<TeamMember | undefined> {
    // The dialog itself sends the update or the invitation, so the caller has nothing left to
    // save.
    return this.modalService.ask(
      import('../dialogs/team-management-member-modal.component').then((file) => file.TeamManagementMemberModalComponent),
      member,
    );
  }

  invitationSuccess(): Promise<unknown> {
    return this.modalService.ask(
      import('../dialogs/team-management-invite-success-modal.component').then((file) => file.TeamManagementInviteSuccessModalComponent),
      undefined,
    );
  }

  /** Of a member, who is saved, or of somebody who is about to be invited. */
  editPermissions(data: Partial<TeamMember>): Promise<PermissionList | undefined> {
    // The rights are just returned here. The member dialog, for one, sends them along with its
    // invitation, and sends nothing when it gets undefined.
    return this.modalService.ask(
      import('../permissions/team-management-permissions-modal.component').then((file) => file.TeamManagementPermissionsModalComponent),
      data,
    );
  }

  editProperty(property: SharedProperty, members: readonly TeamMember[]): Promise<{ admins: TeamMember[] } | undefined> {
    // The dialog takes a single value as its data, so both travel in one object.
    return this.modalService.ask(
      import('../dialogs/team-management-property-modal.component').then((file) => file.TeamManagementPropertyModalComponent),
      { property, members },
    );
  }

  /**
   * The caller supplies the request, so this service needs no access to the team's endpoints.
   */
  async deleteMember(subject: string, send: () => Promise<unknown>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this team member`,
      subject,
      description: $localize`Are you sure you want to delete it? Team member account will be permanently deleted. This action cannot be undone.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Team member has been deleted`,
      send,
    });
    // Nothing, as after a dismissal, becomes false.
    return !!done;
  }
}
