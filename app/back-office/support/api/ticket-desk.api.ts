/*
 * Adapts TicketApi to the work of staff by giving its reads other default queries and adding
 * requests for assignee and tags. A list asks for the few fields that a card shows, a single
 * ticket for the whole conversation with files, people and tags. Both ask for the same two marks
 * in the meta data.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import type { ResourceList } from '@app/core/http/resource-api';
import { avatarFields } from '@app/features/contacts/contact/api/contact-list-query';
import type { Ticket, TicketRecord } from '@app/features/support/api/ticket';
import { TicketWithMeta } from '@app/features/support/api/ticket-terms';
import { TicketApi, TicketApiConfig, conversation } from '@app/features/support/api/ticket.api';
import { type Observable, firstValueFrom } from 'rxjs';

type Id = number | string;
type Query = Partial<JsonApiQuery<TicketRecord>>;

/**
 * TicketAdditionalInfoHelper reads the matching flags from `meta` to mark a card for long waiting,
 * so dropping these from a query would affect that mark.
 */
const marks = [TicketWithMeta.IsFirstReplyNeeded, TicketWithMeta.IsReplyingNeeded];

/** What a card tells, the most urgent first. */
const cardQuery = {
  fields: {
    feedback: ['subject', 'created_at', 'priority', 'send_at', 'status', 'type'],
    feedback_comment: ['is_draft', 'send_at'],
    avatar: avatarFields,
    user: ['name', 'role'],
  },
  include: ['support', 'support.avatar', 'draft_comment', 'receiver', 'meta'],
  sort: ['-priority', '-created_at'],
} satisfies Query;

/**
 * `as const` keeps the names as literals, which the type of `include` needs; spread from plain
 * arrays they would widen to string.
 */
const itemQuery: Query = {
  fields: {
    feedback_comment: ['message', 'created_at', 'updated_at', 'sender_id', 'send_at', 'is_draft', 'parent_id'],
    avatar: avatarFields,
    user: ['name', 'firstName', 'role', 'organization', 'time_zone'],
    tag: ['name'],
  },
  filter: { with_meta: marks },
  include: [
    ...(['files', 'video', 'support', 'support.avatar', 'sender', 'sender.avatar', 'receiver', 'receiver.avatar', 'tags', 'meta'] as const),
    ...(['draft_comment', 'draft_comment.files', 'draft_comment.sender'] as const),
    ...conversation,
  ],
};

/** Everybody's tickets, as staff work on them. */
@Injectable({ providedIn: 'root' })
export class TicketDeskApi extends TicketApi {
  /**
   * A query that is passed replaces the default as a whole. Whoever passes one has to name the
   * includes they need.
   */
  override getItem(id: Id, query: Query = itemQuery, context?: HttpContext): Observable<Ticket> {
    return super.getItem(id, query, context);
  }

  override getList({ filter, ...query }: Query = {}, context?: HttpContext): Observable<ResourceList<TicketRecord>> {
    // The caller's filter is spread after the marks, so it adds to them, and a `with_meta` of its
    // own would take their place. A missing filter spreads to nothing.
    const asked = JsonApiQuery.merge<TicketRecord>(cardQuery, { ...query, filter: { with_meta: marks, ...filter } });
    return this.listAt(TicketApiConfig.ENDPOINT, asked, context);
  }

  /**
   * The assignee has an address of its own and isn't part of the ordinary update. An id given as
   * '12' is sent as 12.
   */
  async updateAssignee(id: Id, support_id: Id): Promise<void> {
    await firstValueFrom(this.apiService.put(`${TicketApiConfig.ITEM(id)}/assignee`, { support_id: Number(support_id) }));
  }

  /**
   * Takes the tag off this one ticket, by an address that names both: the ticket's own, then
   * `/tags/` and the id of the tag.
   */
  async deleteTag(id: Id, tagId: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(`${TicketApiConfig.ITEM(id)}/tags/${tagId}`));
  }
}
