/*
 * Opens the dialogs through which a system event is changed or its template is read. The modals
 * are imported on demand, and the dialog and confirm services do the asking and report success.
 * The changing methods resolve with a boolean, so that a view knows whether to reload.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { EventApi } from '../api/event.api';
import type { SystemEvent } from '../api/system-event';

/** Each resolves with true once something has changed. */
@Injectable({ providedIn: 'root' })
export class EventActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly eventApi = inject(EventApi);
  private readonly modalService = inject(ModalService);

  /** Without an address it adds one. */
  openEditEmail({ emails, id: item_id }: SystemEvent, email = ''): Promise<boolean> {
    // The import is started here and handed over as a promise, which keeps the code of the modal
    // out of the bundle until somebody opens it.
    const dialog = import('./event-edit-email-modal.component').then((file) => file.EventEditEmailModalComponent);
    // The modal needs the whole list to refuse doubles. The empty string stands for adding, both
    // in this message and in the modal.
    return this.dialogAction.run(dialog, { email, emails, item_id }, email ? $localize`Email has been changed` : $localize`Email added`);
  }

  /**
   * The address is part of the question's title, so that it is clear which one goes.
   */
  async removeEmail({ id }: SystemEvent, email: string): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Remove ${email}:email:`,
      description: $localize`Are you sure you want to remove this email?`,
      // The new list is given as a function of the emails that changeEmails passes in, not of the
      // event at hand. Each entry equal to the address is dropped; if none is, the list stays the
      // same.
      send: () => this.eventApi.changeEmails(id, (emails) => emails.filter((each) => each !== email)),
      success: $localize`Email has been removed`,
    }));
  }

  /**
   * The current user goes along so that the modal can name them and refuse to choose them again.
   */
  openEditUser({ id: item_id, user_id: current_user_id }: SystemEvent): Promise<boolean> {
    const dialog = import('./event-edit-user-modal.component').then((file) => file.EventEditUserModalComponent);
    return this.dialogAction.run(dialog, { current_user_id, item_id }, $localize`User has been changed`);
  }

  /**
   * Reading changes nothing, so this uses the plain modal service, gives no success message and
   * resolves without a value.
   */
  async openTemplate({ feedbackTemplate: template }: SystemEvent): Promise<void> {
    await this.modalService.ask(
      import('./event-template-modal.component').then((file) => file.EventTemplateModalComponent),
      { template },
    );
  }
}
