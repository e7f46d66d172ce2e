/*
 * Picks at most one mark for a ticket card from its sending time, its draft and its meta data.
 */
import type { Ticket } from '@app/features/support/api/ticket';

export enum TicketCardAdditionalInfoType {
  Draft = 'draft',
  Schedule = 'schedule',
  LongWaitingTime = 'long_waiting_time',
}

/** The one mark that a card has room for. */
export class TicketAdditionalInfoHelper {
  static getAdditionalInfoState({
    draft_comment,
    meta,
    send_at,
  }: Pick<Ticket, 'draft_comment' | 'meta' | 'send_at'>): TicketCardAdditionalInfoType | undefined {
    // The order is the precedence: a draft with a sending time counts as scheduled, and a waiting
    // user is shown just where neither applies.
    if (send_at || draft_comment?.send_at) return TicketCardAdditionalInfoType.Schedule;
    if (draft_comment?.is_draft) return TicketCardAdditionalInfoType.Draft;
    return meta?.is_first_reply_needed || meta?.is_replying_needed ? TicketCardAdditionalInfoType.LongWaitingTime : undefined;
  }
}
