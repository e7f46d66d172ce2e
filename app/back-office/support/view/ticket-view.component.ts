/*
 * Gives the ticket view a page of its own, with breadcrumbs, and leads back to the board when the
 * ticket is deleted. It passes no ticketId, so the inner component has to find its ticket without
 * that input.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { TicketDeskRoute } from '../api/ticket-desk-route';
import { TicketViewPageComponent } from './ticket-view-page.component';

/** The desk's page of a ticket. */
@Component({
  selector: 'ticket-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TicketViewPageComponent],
  template: '<ticket-view-page (deleted)="wayBack.go(board)" />',
})
export class TicketViewComponent {
  protected readonly board = TicketDeskRoute.Board;
  protected readonly wayBack = inject(WayBack);

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    // Crumbs are added from the outside in: the board with its link, then this page as plain text.
    breadcrumbService.addLinkCrumb($localize`Tickets board`, TicketDeskRoute.Board);
    breadcrumbService.addCrumb($localize`View ticket`);
  }
}
