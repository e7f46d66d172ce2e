import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { type FeedbackRating, TicketStatus } from '../api/ticket-terms';
import { TicketApi } from '../api/ticket.api';

type Id = number | string;

/** What users do with a ticket beside writing. */
@Injectable({ providedIn: 'root' })
export class TicketActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly ticketApi = inject(TicketApi);

  async resolve(id: Id): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Resolve ticket`,
      description: $localize`Are you sure you want to mark this ticket as resolved?`,
      btnConfirmTitle: $localize`Resolve`,
      btnConfirmColor: 'primary',
      send: () => this.ticketApi.update(id, { status: TicketStatus.Resolved }),
      success: $localize`Ticket has been resolved`,
    }));
  }

  /** Nothing for whoever skips it. */
  openRatingModal(id: Id): Promise<FeedbackRating | undefined> {
    const dialog = import('./ticket-action-rating-modal.component').then((file) => file.TicketActionRatingModalComponent);
    return this.dialogAction.ask(dialog, { id }, $localize`The ticket has been evaluated. Thank you for your input!`);
  }

  /** Where nobody has looked after it, there is nothing to rate. */
  async resolveAndRating(
    id: Id,
    supportId: Id | null | undefined,
  ): Promise<{ status: TicketStatus | null; rating: FeedbackRating | null }> {
    if (!(await this.resolve(id))) return { status: null, rating: null };
    const rating = supportId ? await this.openRatingModal(id) : null;
    return { status: TicketStatus.Resolved, rating: rating ?? null };
  }
}
