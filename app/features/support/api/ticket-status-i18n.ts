import { InjectionToken } from '@angular/core';
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { ticketUserEStatus } from './ticket-labels';
import type { TicketStatus } from './ticket-terms';

/** How a ticket's status is told. The desk, which tells more of them apart, provides its own. */
export const TICKET_STATUS_I18N = new InjectionToken<Record<TicketStatus, EStatusOption>>('TICKET_STATUS_I18N', {
  providedIn: 'root',
  factory: () => ticketUserEStatus,
});
