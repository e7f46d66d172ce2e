/*
 * Shows tickets in columns by status within the frame shared by the ticket pages. The Board gets
 * the filter, the columns and two functions: one says which statuses a column asks for, the other
 * loads tickets for a query. Its `list` goes to the frame for filter and state, and the board
 * itself goes to the cards' template.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Ticket, TicketRecord } from '@app/features/support/api/ticket';
import { TicketEvent } from '@app/features/support/api/ticket-event';
import { ticketDeskEStatus, ticketDeskStatusLabels } from '@app/features/support/api/ticket-labels';
import { TicketStatus } from '@app/features/support/api/ticket-terms';
import { Board } from '@app/ui/patterns/board/board';
import { BoardCardDirective, BoardPageComponent } from '@app/ui/patterns/board/board-page.component';
import { TicketDeskApi } from '../api/ticket-desk.api';
import { DeskFrameComponent } from './desk-frame.component';
import { TicketBoardCardComponent } from './ticket-board-card.component';
import { requestStatuses, ticketBoardFilter } from './ticket-desk.filter';

/**
 * Closed has no column of its own, as `requestStatuses` adds it to Resolved. Archived tickets have
 * none either; that status is offered by the filter of the details view.
 */
const columns = [TicketStatus.New, TicketStatus.ToDo, TicketStatus.InReview, TicketStatus.Unresolved, TicketStatus.Resolved];

/** All tickets by their status. Its rules don't allow to drag them. */
@Component({
  selector: 'ticket-board',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BoardCardDirective, BoardPageComponent, DeskFrameComponent, TicketBoardCardComponent],
  template: `
    <desk-frame heading="Tickets board" i18n-heading [list]="board.list">
      <ng-template>
        <board-page>
          <ng-template let-ticket [boardCard]="board"><ticket-board-card [item]="ticket" /></ng-template>
        </board-page>
      </ng-template>
    </desk-frame>
  `,
  styles: `
    :host {
      --board-card: 148px;
    }
  `,
})
export class TicketBoardComponent {
  private readonly ticketApi = inject(TicketDeskApi);

  /**
   * Label and mark are looked up by status, so a new column needs an entry in both maps.
   */
  protected readonly board = new Board<Ticket, TicketStatus, TicketRecord>({
    filter: ticketBoardFilter,
    follows: TicketEvent.Changed,
    columns: columns.map((key) => ({ key, title: ticketDeskStatusLabels[key], mark: ticketDeskEStatus[key] })),
    // The column for Resolved asks for Resolved and Closed, the one for New just for New.
    filterOf: (status) => ({ statuses: requestStatuses(status) }),
    // `getList` adds the fields and the order that cards need, so the query can be limited to what
    // the board asks for.
    load: (query) => this.ticketApi.getList(query),
  });
}
