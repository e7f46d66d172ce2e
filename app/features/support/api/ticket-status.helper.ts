import { TicketStatus } from './ticket-terms';

const ended = [TicketStatus.Resolved, TicketStatus.Closed, TicketStatus.Archived];

export class TicketStatusHelper {
  static readonly isNew = (status: TicketStatus): boolean => status === TicketStatus.New;
  static readonly isResolved = (status: TicketStatus): boolean => ended.includes(status);
  /** It is still open: its user may end it, and staff may work on it. */
  static readonly canChangeData = (status: TicketStatus): boolean => !ended.includes(status);
  static readonly cannotChangeData = (status: TicketStatus): boolean => ended.includes(status);
}
