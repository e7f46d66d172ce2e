/*
 * Keeps the open ticket in an NGXS store, where four actions change it. SetTicket puts a ticket in
 * place whatever stood there. The others compare ids first and do nothing if another ticket, or
 * none, is open, so an answer that comes late can't alter the wrong one. Changes build new objects
 * instead of writing into the old, so that selectors notice them.
 */
import { Injectable } from '@angular/core';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import type { Ticket, TicketComment } from './ticket';

type Id = number | string;

export class SetTicket {
  static readonly type = '[Ticket view] Set ticket';
  constructor(readonly ticket: Ticket) {}
}

/** Whoever leaves a ticket clears its place, unless the next one stands there already. */
export class DeleteTicket {
  static readonly type = '[Ticket view] Delete ticket';
  constructor(readonly id: Id | undefined) {}
}

/** What has been saved. */
export class UpdateTicket {
  static readonly type = '[Ticket view] Update ticket';
  constructor(
    readonly id: Id,
    readonly changes: Partial<Ticket>,
  ) {}
}

/** By whoever has written it, in whichever tab. */
export class AddTicketComment {
  static readonly type = '[Ticket view] Add comment';
  constructor(readonly comment: TicketComment) {}
}

interface TicketViewStateModel {
  ticket?: Ticket;
}

type Context = StateContext<TicketViewStateModel>;

export class TicketCommentHelper {
  /**
   * Ids are compared as numbers, since the same one may come as `'7'` or 7.
   */
  static readonly isAlreadyAdded = (comments: readonly { id: Id }[], id: Id): boolean =>
    comments.some((comment) => Number(comment.id) === Number(id));
  static readonly isCurrentTicket = (id: Id | undefined, parentId: Id): boolean => Number(id) === Number(parentId);
}

/**
 * A missing id becomes NaN, which equals nothing, so it matches no ticket. As a type guard it also
 * spares `updateTicket` a check before the spread.
 */
const isOf = (ticket: Ticket | undefined, id: Id | undefined): ticket is Ticket => !!ticket && Number(ticket.id) === Number(id);

/** After all that aren't later than it. */
function insert(comments: readonly TicketComment[], comment: TicketComment): TicketComment[] {
  // Walks back from the end, which relies on the list being in order already. With comments of
  // 10:00, 10:05 and 10:10, a new one of 10:05 moves from place 3 to 2 and stands after its equal.
  // A date that can't be parsed is never later, so such a comment goes last.
  const isLater = ({ updated_at }: TicketComment) => Date.parse(updated_at) > Date.parse(comment.updated_at);
  let place = comments.length;
  while (place > 0 && isLater(comments[place - 1]!)) place--;
  return [...comments.slice(0, place), comment, ...comments.slice(place)];
}

/** The ticket that is open. Its panels, menus and dialogs change it here, so that all of the page follows. */
@State<TicketViewStateModel>({ name: 'ticket_view', defaults: {} })
@Injectable()
export class TicketViewState {
  @Selector()
  static getTicket({ ticket }: TicketViewStateModel): Ticket | undefined {
    return ticket;
  }

  @Action(SetTicket)
  setTicket({ setState }: Context, { ticket }: SetTicket): void {
    setState({ ticket });
  }

  @Action(DeleteTicket)
  deleteTicket({ getState, setState }: Context, { id }: DeleteTicket): void {
    if (isOf(getState().ticket, id)) setState({});
  }

  @Action(UpdateTicket)
  updateTicket({ getState, setState }: Context, { id, changes }: UpdateTicket): void {
    const { ticket } = getState();
    // The merge is shallow: `comments` or `tags` among the changes replace the whole list.
    if (isOf(ticket, id)) setState({ ticket: { ...ticket, ...changes } });
  }

  @Action(AddTicketComment)
  addTicketComment({ getState, setState }: Context, { comment }: AddTicketComment): void {
    const { ticket } = getState();
    // `parent_id` is the ticket's id. Comments on other tickets are passed over here, so senders
    // needn't check which one is open.
    if (!ticket || !TicketCommentHelper.isCurrentTicket(ticket.id, comment.parent_id)) return;
    const comments = ticket.comments ?? [];
    // A comment whose id is in the list already is left as it stands, so being told of it twice
    // adds it once.
    if (!TicketCommentHelper.isAlreadyAdded(comments, comment.id)) setState({ ticket: { ...ticket, comments: insert(comments, comment) } });
  }
}
