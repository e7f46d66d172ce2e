/*
 * Reads and writes tickets over HTTP. Lists and single tickets go through ResourceApi, with
 * queries that say which fields and relations to bring, while the rating and the log are plain
 * posts to addresses of their own.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { ResourceApi, type ResourceList } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Ticket, TicketRecord } from './ticket';
import type { FeedbackRating } from './ticket-terms';

type Id = number | string;
type Query = Partial<JsonApiQuery<TicketRecord>>;

export class TicketApiConfig {
  static readonly TYPE = 'feedback';
  static readonly ENDPOINT = '/feedbacks';
  static readonly ITEM = (id: Id) => `${TicketApiConfig.ENDPOINT}/${id}`;
  /**
   * The log and the rating stand under the singular `/feedback`, so neither can be built from
   * ENDPOINT.
   */
  static readonly LOG = '/feedback/log';
  static readonly RATING = (id: Id) => `/feedback/${id}/rating`;
}

/**
 * A dot reaches a relation of a relation: `support.avatar` is the picture of whoever is the
 * support. `as const` keeps the exact names for the typed `include`.
 */
const people = ['support', 'support.avatar', 'receiver', 'receiver.avatar', 'sender', 'sender.avatar'] as const;
export const conversation = ['comments', 'comments.files', 'comments.video', 'comments.sender', 'comments.sender.avatar'] as const;

/**
 * Fields are named by type of record, so those of `user` hold for support, receiver and sender
 * alike.
 */
const itemQuery: Query = {
  fields: {
    feedback: ['message', 'status', 'subject', 'rating', 'created_at', 'type'],
    user: ['name', 'role', 'organization', 'firstName'],
    feedback_comment: ['message', 'created_at', 'updated_at', 'sender_id'],
  },
  include: ['files', 'video', ...people, ...conversation],
};

/**
 * Lighter than the query for one ticket, without messages or comments. The minus puts the newest
 * first.
 */
const listQuery: Query = {
  fields: { feedback: ['subject', 'status', 'created_at', 'type', 'rating'], user: ['firstName', 'name'] },
  include: ['support', 'support.avatar'],
  sort: '-created_at',
};

/** The tickets of whoever is signed in. */
@Injectable({ providedIn: 'root' })
export class TicketApi extends ResourceApi<TicketRecord> {
  protected readonly config = TicketApiConfig;
  /**
   * The type of record behind each relation that can be written. A video is a `file` like the
   * others.
   */
  protected override readonly written = { files: 'file', video: 'file', tags: 'tag' } as const;
  protected readonly apiService = inject(ApiService);

  /**
   * A query given here takes the place of the default as a whole, so it must name its own fields
   * and relations.
   */
  override getItem(id: Id, query: Query = itemQuery, context?: HttpContext): Observable<Ticket> {
    return super.getItem(id, query, context);
  }

  override getList(query: Query = {}, context?: HttpContext): Observable<ResourceList<TicketRecord>> {
    // Here the caller's query is merged with the default, so it may bring no more than a filter or
    // a page.
    return super.getList(JsonApiQuery.merge<TicketRecord>(listQuery, query), context);
  }

  /** Somebody has found the answer before asking. */
  async sendLog(): Promise<void> {
    await firstValueFrom(this.apiService.post(TicketApiConfig.LOG, {}));
  }

  async setRating(id: Id, rating: FeedbackRating): Promise<void> {
    await firstValueFrom(this.apiService.post(TicketApiConfig.RATING(id), { rating }));
  }
}
