/*
 * Ends a ticket wizard: it leaves for the next page and has a closing modal shown there. A
 * submitted ticket leads to its own page, a found article to the ticket list. Both endings share
 * one path and differ only in the type and the link.
 */
import { Injectable, inject } from '@angular/core';
import { WayBack } from '@app/core/router/way-back';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { TicketRoute } from '../api/ticket-route';
import { TicketWizardCompleteType } from './ticket-action-well-done-modal.component';

/** Says how a wizard has ended, on the page that follows. */
@Injectable({ providedIn: 'root' })
export class TicketWizardEndService {
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  submitted(id: number | string): void {
    this.leave(TicketWizardCompleteType.Submitted, TicketRoute.View(id));
  }

  foundArticle(): void {
    this.leave(TicketWizardCompleteType.FoundArticle, TicketRoute.List);
  }

  private leave(type: TicketWizardCompleteType, link: string): void {
    const dialog = import('./ticket-action-well-done-modal.component').then((file) => file.TicketActionWellDoneModalComponent);
    // The dialog is handed over before goOn is called. The other way round, the navigation could
    // be over before the service starts to wait for it.
    this.wellDoneService.openAfterNavigate(dialog, { type });
    this.wayBack.goOn(link);
  }
}
