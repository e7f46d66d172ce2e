/*
 * Translates between the three statuses that users know and the seven that are stored. The first
 * of each group stands for all of it: filters offer only these, and a query is widened to whole
 * groups before it is sent.
 */
import type { FiltersOf } from '@app/core/http/api-record';
import type { TicketRecord } from './ticket';
import { TicketStatus } from './ticket-terms';

const { Archived, Closed, InReview, New, Resolved, ToDo, Unresolved } = TicketStatus;

/** What users take for one status. */
const groups: readonly (readonly TicketStatus[])[] = [
  [New, ToDo],
  [InReview, Unresolved],
  [Resolved, Closed, Archived],
];

export const userStatuses = groups.map(([first]) => first!);

export class TicketListPayloadHelper {
  static convertClientStatusToPayload(status: TicketStatus): readonly TicketStatus[] {
    // Both 2 and `'2'` give [2, 6]. A status that isn't first in its group, such as Closed, stands
    // for itself alone.
    return groups.find(([first]) => first === Number(status)) ?? [status];
  }

  /** The one that users know, for any. */
  static getClientStatus(status: TicketStatus): TicketStatus {
    return groups.find((group) => group.includes(status))![0]!;
  }

  static getPayloadStatuses(statuses: readonly TicketStatus[] | null | undefined): TicketStatus[] {
    // Nothing chosen, null or undefined gives an empty array.
    return (statuses ?? []).flatMap((status) => this.convertClientStatusToPayload(status));
  }

  static getPayload({ statuses, ...filter }: FiltersOf<TicketRecord>): FiltersOf<TicketRecord> {
    return { ...filter, statuses: this.getPayloadStatuses(statuses) };
  }
}
