import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { storeWith } from '@app/core/store-with';
import { type Place, RecordPage } from '@app/ui/patterns/record/record-page';
import { type Observable, tap } from 'rxjs';
import type { Ticket, TicketComment } from '../api/ticket';
import { TicketEvent } from '../api/ticket-event';
import { TicketSocketService } from '../api/ticket-socket.service';
import { AddTicketComment, DeleteTicket, SetTicket, TicketViewState, UpdateTicket } from '../api/ticket-view.state';

interface TicketPageOptions {
  load: (id: string) => Observable<Ticket>;
  list: Place;
  /** Of a ticket beside its list. */
  id?: () => string | undefined;
}

/** A ticket, as either side has it open. For a component's field. */
export class TicketPage extends RecordPage<Ticket> {
  readonly list: Place;
  private readonly store = storeWith(TicketViewState);

  constructor({ load, list, id }: TicketPageOptions) {
    const store = storeWith(TicketViewState);
    let own: string | undefined;
    super({
      id,
      load: (asked) =>
        load(asked).pipe(
          tap((ticket) => {
            own = ticket.id;
            store.dispatch(new SetTicket(ticket));
          }),
        ),
      held: store.selectSignal(TicketViewState.getTicket),
      follows: TicketEvent.Changed,
    });
    this.list = list;
    inject(TicketSocketService)
      .newComment$.pipe(takeUntilDestroyed())
      .subscribe((comment) => this.add(comment));
    inject(DestroyRef).onDestroy(() => store.dispatch(new DeleteTicket(own)));
  }

  update(changes: Partial<Ticket>): void {
    this.store.dispatch(new UpdateTicket(this.record()!.id, changes));
  }

  add(comment: TicketComment): void {
    this.store.dispatch(new AddTicketComment(comment));
  }
}
