/*
 * Decides which actions a member of staff sees for a ticket and carries them out. `actionsFor`
 * builds the menu from the role and the state of the ticket, and its entries call the methods
 * below it. Those open a modal or ask for confirmation, and resolve to a boolean for the caller.
 * Requests go through TicketDeskApi, from the modal itself or from a function given to it.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { TicketPermission, TicketRemovalPermission } from '@app/back-office/shell/api/staff-permissions';
import { maintenancePriorityI18n } from '@app/features/maintenance/api/maintenance-labels';
import type { Ticket } from '@app/features/support/api/ticket';
import { ticketDeskStatusLabels } from '@app/features/support/api/ticket-labels';
import { TicketStatusHelper } from '@app/features/support/api/ticket-status.helper';
import { transitionalStatuses } from '@app/features/support/api/ticket-transitions';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { TicketDeskApi } from '../api/ticket-desk.api';
import type { TicketChange } from './ticket-change-modal.component';

/** What staff do with a ticket beside answering it. */
@Injectable({ providedIn: 'root' })
export class TicketDeskActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly ticketApi = inject(TicketDeskApi);
  private readonly userService = inject(UserService);

  /**
   * The list has the same five entries for each ticket; `isShown` tells which of them apply. It is
   * computed from the ticket and the role at the time of the call, so it has to be asked for again
   * after a change.
   */
  actionsFor(ticket: Ticket): Action[] {
    const { id, status, support } = ticket;
    const { role } = this.userService.user();
    // Both the role and the status must allow changes. With an open ticket that nobody looks
    // after, a manager sees Assign and Change priority, but Change status needs an assignee as
    // well. Delete doesn't depend on this, just on the removal permission.
    const isOpen = TicketPermission.manage(role) && TicketStatusHelper.canChangeData(status);
    return [
      {
        label: support ? $localize`Re-assign` : $localize`Assign`,
        type: 'assign',
        isShown: isOpen,
        run: () => this.openAssigneeModal(ticket),
      },
      { label: $localize`Change priority`, type: 'priority', isShown: isOpen, run: () => this.openChangePriorityModal(ticket) },
      { label: $localize`Change status`, type: 'status', isShown: isOpen && !!support, run: () => this.openStatusModal(ticket) },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        type: 'delete',
        isDanger: true,
        isShown: TicketRemovalPermission.view(role),
        run: () => this.deleteTicket(id),
      },
    ];
  }

  /**
   * Offers the statuses that `transitionalStatuses` gives for the present one, not the whole enum.
   */
  openStatusModal({ id, status }: Ticket): Promise<boolean> {
    return this.change({
      title: $localize`Change status`,
      text: $localize`Here you can change current status to another`,
      label: $localize`Status`,
      test: 'ticket-status',
      value: status,
      options: transitionalStatuses(status).map((key) => ({ key, value: ticketDeskStatusLabels[key] })),
      // Number() makes sure that the body has a number even if the select hands over a string such
      // as '2'.
      save: (chosen) => this.ticketApi.update(id, { status: Number(chosen) }),
    });
  }

  /**
   * Unlike the status, the priority has no rules of transition here: the options are the full map
   * of labels.
   */
  openChangePriorityModal({ id, priority }: Ticket): Promise<boolean> {
    return this.change({
      title: $localize`Change priority`,
      text: $localize`Here you can change the current priority to another`,
      label: $localize`Priority`,
      test: 'priority-select',
      value: priority,
      options: transMapper(maintenancePriorityI18n),
      save: (chosen) => this.ticketApi.update(id, { priority: Number(chosen) }),
    });
  }

  openAssigneeModal({ id, receiver, support }: Ticket): Promise<boolean> {
    // The modal is imported when it is opened, so its code isn't loaded along with this service.
    // The promise is handed over without waiting for it. A static import of the component would
    // undo that.
    const dialog = import('./ticket-assignee-modal.component').then((file) => file.TicketAssigneeModalComponent);
    // The ticket must have been loaded with its receiver, as the id is read without a check. The
    // assignee may be missing and is then passed as undefined, which the modal turns into null.
    return this.dialogAction.run(dialog, { ticketId: id, receiverId: receiver!.id, supportId: support?.id });
  }

  openAddTagModal({ id, tags }: Ticket): Promise<boolean> {
    const dialog = import('./ticket-add-tag-modal.component').then((file) => file.TicketAddTagModalComponent);
    return this.dialogAction.run(dialog, { id, tags });
  }

  openAddTaskModal({ id, jira_link }: Ticket): Promise<boolean> {
    const dialog = import('./ticket-add-task-modal.component').then((file) => file.TicketAddTaskModalComponent);
    return this.dialogAction.run(dialog, { id, jira_link });
  }

  /**
   * A link is removed by an update with null, since the modal for adding one doesn't accept an
   * empty text.
   */
  async deleteJiraLink(id: string): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`You're about to delete this link`,
      description: $localize`Are you sure you want to delete it?`,
      btnConfirmTitle: $localize`Delete`,
      send: () => this.ticketApi.update(id, { jira_link: null }),
    }));
  }

  /**
   * The request is handed over as a function, so that calling this method doesn't delete anything
   * by itself. `!!` reduces the outcome to a boolean.
   */
  async deleteTicket(id: string): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`You're about to delete this ticket`,
      description: $localize`Are you sure you want to delete it?`,
      btnConfirmTitle: $localize`Delete`,
      send: () => this.ticketApi.delete(id),
      success: $localize`Ticket has been deleted`,
    }));
  }

  /**
   * Shared by status and priority. The parameter type makes the compiler check what the modal will
   * read from its data; that type is imported with `import type`, which leaves no import at run
   * time.
   */
  private change(change: TicketChange): Promise<boolean> {
    return this.dialogAction.run(
      import('./ticket-change-modal.component').then((file) => file.TicketChangeModalComponent),
      change,
    );
  }
}
