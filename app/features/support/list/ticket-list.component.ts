/*
 * Shows the tickets of whoever is signed in, with a link to add one. The component only describes
 * the list, its filter, loading, columns and links, in a ListPage that the template hands to
 * `list-page`. A load widens the chosen statuses to those stored and asks TicketApi, and the rows
 * are worded with the labels for users.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ticketTypeI18n, ticketUserEStatus } from '../api/ticket-labels';
import { TicketEvent } from '../api/ticket-event';
import { TicketListPayloadHelper } from '../api/ticket-list-query';
import { SupportAddRoute, TicketRoute } from '../api/ticket-route';
import { TicketApi } from '../api/ticket.api';
import { ticketListFilter } from './ticket-list.filter';

/** What somebody has asked the support, and what has become of it. */
@Component({
  selector: 'ticket-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: `
    <list-page heading="Tickets" i18n-heading [list]="list" [texts]="texts">
      <ng-template listActions>
        <a btn data-test="add-ticket" i18n icon="ri-add-line" [routerLink]="addLink">Add ticket</a>
      </ng-template>
    </list-page>
  `,
})
export class TicketListComponent {
  /**
   * Stands before `list`, whose `load` reads it: fields are set in order.
   */
  private readonly ticketApi = inject(TicketApi);

  /**
   * A field because templates can't reach the imported class by themselves.
   */
  protected readonly addLink = SupportAddRoute.Main;
  protected readonly texts = {
    icon: 'ri-customer-service-2-line',
    empty: $localize`No tickets`,
    description: $localize`There are no tickets on this page.`,
    next: $localize`Ask us whatever you don’t find in the Help Center, or tell us what we could do better.`,
    failed: $localize`The tickets could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: ticketListFilter,
    take: 12,
    follows: TicketEvent.Changed,
    // The filter is taken out because its statuses need translating: [2] is sent as [2, 6], and no
    // choice as an empty array. The rest of the query passes unchanged.
    load: ({ filter, ...query }) => this.ticketApi.getList({ ...query, filter: TicketListPayloadHelper.getPayload(filter) }),
    table: {
      columns: [
        { title: $localize`Subject`, text: ({ subject }) => subject, note: ({ id }) => `#${id}` },
        { title: $localize`Status`, key: 'status', status: ({ status }) => status, options: ticketUserEStatus },
        { title: $localize`Type`, key: 'type', text: ({ type }) => ticketTypeI18n[type] },
        { title: $localize`Assignee`, key: 'assignee', text: ({ support }) => support?.name },
        { title: $localize`Created`, key: 'created', day: ({ created_at }) => created_at, card: 'end' },
      ],
      link: ({ id }) => TicketRoute.View(id),
    },
  });
}
