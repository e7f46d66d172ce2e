/*
 * Holds the actions on a client, so that the list and the client's page offer the same ones under
 * the same conditions. `actionsFor` builds the menu from a client's status and addresses, and its
 * entries call `delete` and `invite`. Those two pass their texts and request to
 * `ConfirmActionService` and report back whether it was done. `create` stands apart and opens the
 * short dialog.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserClientRole } from '@app/core/user/user-role';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { ContactRoute } from '../../contact/api/contact-route';
import { ContactStatus, isTied } from '../../contact/api/contact-status';
import { messageAction } from '../../contact/shared/message-action';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';

/** What a service pro does with the own clients. */
@Injectable({ providedIn: 'root' })
export class ContactActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly professionalContactApi = inject(ProfessionalContactApi);

  /** In a few fields. Resolves with the new client, and with nothing when the dialog is dismissed. */
  create(): Promise<Client | undefined> {
    // The dialog is imported here on demand, so its code isn't loaded with every screen that uses
    // this service.
    return this.modalService.ask(
      import('../dialogs/contact-create-modal.component').then((file) => file.ContactCreateModalComponent),
      undefined,
    );
  }

  /**
   * Needs no more than id and name, the latter to tell the user which contact is meant.
   */
  async delete({ id, name }: Pick<Client, 'id' | 'name'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this contact`,
      subject: name,
      description: $localize`Are you sure you want to delete it? Contact will be removed from all assigned tasks!`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Contact has been deleted`,
      // Passed as a function, so the request doesn't start until the confirm service calls it.
      send: () => this.professionalContactApi.deleteItem(id),
    });
    // Any falsy outcome becomes false, while an empty object, which is truthy, still counts as
    // done.
    return !!done;
  }

  /**
   * Private because the menu is its way in: `actionsFor` first checks that the client isn't tied
   * and has an address.
   */
  private async invite({ id, name }: Pick<Client, 'id' | 'name'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to invite this client`,
      subject: name,
      description: $localize`They get an email. Once you are connected, you share requests and messages.`,
      btnConfirmTitle: $localize`Invite`,
      btnConfirmColor: 'primary',
      success: $localize`Invitation has been sent`,
      send: () => this.professionalContactApi.invite(id),
    });
    return !!done;
  }

  /** In the list and on the page of a client. */
  actionsFor(client: Pick<Client, 'id' | 'name' | 'email_2' | 'email_3' | 'status' | 'archived_at' | 'thread'>): Action[] {
    // For an accepted client such as Olivia in the spec, "Edit" and "Send message" are what
    // remains. A pending one can be deleted, and the invitation is then worded as "Invite again".
    // Without `email_2` and `email_3` the invite entry carries a refusal text; the account's
    // `email` doesn't count here, which is why it isn't among the fields asked for.
    const { email_2, email_3, id, status } = client;
    return [
      editAction({ link: ContactRoute.Edit(id), right: { section: PermissionSection.Contacts, action: PermissionAction.Edit } }),
      messageAction(UserClientRole.Client, client),
      {
        label: status === ContactStatus.Pending ? $localize`Invite again` : $localize`Invite`,
        icon: 'ri-user-add-line',
        type: 'invite',
        isShown: !isTied(status),
        refusal: email_2 || email_3 ? null : $localize`This contact has no email address.`,
        // The whole client is passed on, but `invite` takes just its id and name.
        run: () => this.invite(client),
      },
      deleteAction({ isShown: status !== ContactStatus.Accepted, run: () => this.delete(client) }),
    ];
  }
}
