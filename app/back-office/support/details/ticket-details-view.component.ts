/*
 * Shows a list of tickets and, beside it, the ticket that the route parameter `ticket` names.
 * Choosing a card writes that parameter, and the shown id follows from it, with the first ticket
 * of the list as the fallback. The place of the shown ticket is kept as a signal of its own, so
 * that after a deletion the view can move on to the ticket that took this place.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, linkedSignal } from '@angular/core';
import type { Ticket, TicketRecord } from '@app/features/support/api/ticket';
import { TicketEvent } from '@app/features/support/api/ticket-event';
import { ticketDeskEStatus } from '@app/features/support/api/ticket-labels';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { TicketDeskApi } from '../api/ticket-desk.api';
import { DeskFrameComponent } from '../board/desk-frame.component';
import { TicketBoardCardComponent } from '../board/ticket-board-card.component';
import { requestStatuses, ticketDetailsFilter } from '../board/ticket-desk.filter';
import { TicketViewPageComponent } from '../view/ticket-view-page.component';

/** Tickets at the left, the chosen one at the right. On phones, each opens its own page. */
@Component({
  selector: 'ticket-details-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DeskFrameComponent, EStatusComponent, TicketBoardCardComponent, TicketViewPageComponent],
  template: `
    <desk-frame heading="Tickets" i18n-heading [list]="list">
      <ng-template let-tickets>
        <div class="beside">
          <div class="entries">
            <h2 class="visually-hidden" i18n>All of them</h2>
            @for (ticket of tickets; track ticket.id) {
              <div class="entry" [attr.aria-current]="ticket.id === shownId() || null">
                <ticket-board-card [isBesideList]="!isMobile()" [item]="ticket" (chosen)="choose(ticket)" />
                <e-status isIcon [options]="statuses" [status]="ticket.status" />
              </div>
            }
          </div>
          @if (shownId(); as id) {
            <ticket-view-page [ticketId]="id" (deleted)="openNext()" />
          }
        </div>
      </ng-template>
    </desk-frame>
  `,
  styleUrl: './ticket-details-view.component.css',
})
export class TicketDetailsViewComponent {
  private readonly stateService = inject(UIRouter).stateService;
  private readonly ticketApi = inject(TicketDeskApi);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly statuses = ticketDeskEStatus;
  protected readonly list = new ListPage<Ticket, TicketRecord>({
    filter: ticketDetailsFilter,
    take: 20,
    follows: TicketEvent.Changed,
    // The filter may hold one status, several or none. Wrapping and flattening makes an array of
    // each case, so a single 5 becomes [5] and a missing value becomes [].
    load: ({ filter = {}, ...query }) =>
      this.ticketApi.getList({
        ...query,
        filter: { ...filter, statuses: [filter.statuses ?? []].flat().flatMap((status) => requestStatuses(status)) },
      }),
  });
  private readonly chosen = routeParamSignal<string>('ticket');
  /**
   * Undefined on phones, which leaves the details out of the template, and also while there is
   * neither a choice nor a loaded ticket.
   */
  protected readonly shownId = computed(() => (this.isMobile() ? undefined : (this.chosen() ?? this.list.items()?.[0]?.id)));
  /** Of the shown one in the list, also once it is no longer there: the next one has moved up. */
  private readonly place = linkedSignal<{ id?: string; tickets: readonly Ticket[] }, number>({
    source: () => ({ id: this.shownId(), tickets: this.list.items() ?? [] }),
    computation: ({ id, tickets }, previous) => {
      const place = tickets.findIndex((ticket) => ticket.id === id);
      // With tickets a, b, c and b shown, the place is 1, and it stays 1 once the list is a, c.
      // For a different id that is not in the list it becomes -1.
      return place < 0 && previous && previous.source.id === id ? previous.value : place;
    },
  });

  /**
   * A linkedSignal is computed only when it is read, and the template doesn't read this one.
   */
  constructor() {
    // Others hear of a deletion at once, and so does this list: by then it has to know the place.
    effect(() => this.place());
  }

  protected choose(ticket: Ticket | undefined): void {
    // The state stays the same and the history entry is replaced, so browsing through tickets adds
    // no steps to the back button. A transition that is rejected, for example because a newer one
    // took over, is ignored.
    this.stateService.go('.', { ticket: ticket?.id }, { location: 'replace' }).catch(() => undefined);
  }

  protected openNext(): void {
    const deleted = this.chosen();
    // Without a choice, the first one is shown, whichever that is.
    if (!deleted) return;
    const others = this.list.items()?.filter(({ id }) => id !== deleted) ?? [];
    // With b deleted from a, b, c, place 1 picks c, whether or not the list has dropped b already.
    // With c deleted, index 2 is past the end, so b as the last one is taken. When nothing is
    // left, undefined is passed on.
    this.choose(others[Math.max(0, this.place())] ?? others.at(-1));
  }
}
