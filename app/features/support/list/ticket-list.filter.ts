/*
 * Describes what the list of tickets can be filtered by: several statuses at once, a range of
 * dates and a type.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { TicketRecord } from '../api/ticket';
import { ticketStatusLabels, ticketTypeI18n } from '../api/ticket-labels';
import { userStatuses } from '../api/ticket-list-query';

/**
 * Offers the keys 1, 2 and 3 as New, In review and Resolved; TicketListPayloadHelper widens them
 * on loading.
 */
export const ticketListFilter = new ListFilter<TicketRecord>({
  statuses: { label: $localize`Status`, options: userStatuses.map((key) => ({ key, value: ticketStatusLabels[key] })), isMultiple: true },
  date: { label: $localize`Date`, range: 'date' },
  type: { label: $localize`Type`, options: transMapper(ticketTypeI18n) },
});
