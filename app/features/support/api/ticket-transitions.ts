import { TicketStatus } from './ticket-terms';

const { Closed, InReview, New, ToDo, Unresolved } = TicketStatus;

/** What staff may choose from a status, itself included. Everything else follows from what people do with a ticket. */
const transitions: Partial<Record<TicketStatus, readonly TicketStatus[]>> = {
  [New]: [New],
  [ToDo]: [ToDo, InReview],
  [InReview]: [InReview, Closed],
  [Unresolved]: [Unresolved, Closed],
};

export const transitionalStatuses = (status: TicketStatus): readonly TicketStatus[] => transitions[status] ?? [];

export const canBeChangedStatus = (status: TicketStatus): boolean => [ToDo, InReview, Unresolved].includes(status);
