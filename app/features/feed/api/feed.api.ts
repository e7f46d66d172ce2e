/*
 * Talks to the server about feed items: reads them page by page, marks one or all as viewed, sends
 * the answer to an item and reports a click. The addresses are built in one class and used by the
 * injectable one. Reading gives an Observable, while the writing methods turn the request into a
 * Promise.
 */
import type { HttpResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Pagination } from '@app/core/http/json-api.service';
import type { FeedAction } from './feed-action';
import type { FeedItem } from './feed-item';

interface FeedAnswer {
  action: FeedAction;
  /**
   * The type allows true or nothing, so an unconfirmed answer leaves the key out instead of
   * sending false.
   */
  is_confirmed?: true;
  /** Of one's own address book, to be linked. */
  contact_id?: number;
}

type Id = number | string;

export class FeedApiConfig {
  static readonly LIST = '/feeds';
  static readonly FEED_VIEWED = '/feeds/viewed';
  static readonly FEED_ID = (id: Id) => `/feeds/${id}`;
  /**
   * With id 7 this gives /feeds/7/viewed; without an id the address above covers all items at
   * once.
   */
  static readonly FEED_VIEWED_ID = (id: Id) => `/feeds/${id}/viewed`;
  static readonly FEED_CLICK = (id: Id) => `/feeds/${id}/click`;
}

@Injectable({ providedIn: 'root' })
export class FeedApi {
  private readonly apiService = inject(ApiService);

  getList(params: { page: number; take: number }): Observable<{ list: FeedItem[]; pagination: Pagination }> {
    return this.apiService.get(FeedApiConfig.LIST, { params });
  }

  setFeedAsViewed(id: Id): Promise<unknown> {
    // firstValueFrom subscribes at once, so the request starts even if the caller ignores the
    // promise; a failed request rejects it.
    return firstValueFrom(this.apiService.put(FeedApiConfig.FEED_VIEWED_ID(id)));
  }

  setAllFeedsAsViewed(): Promise<unknown> {
    return firstValueFrom(this.apiService.put(FeedApiConfig.FEED_VIEWED));
  }

  /** With its status: 205 asks for a confirmation. */
  updateFeed(id: Id, body: FeedAnswer): Promise<HttpResponse<unknown>> {
    // Without observe set to response, the caller would get only the body and could not see the
    // status.
    return firstValueFrom(this.apiService.put<HttpResponse<unknown>>(FeedApiConfig.FEED_ID(id), body, { observe: 'response' }));
  }

  /** Somebody has followed an offer. */
  feedClick(id: Id, body: { url?: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.post(FeedApiConfig.FEED_CLICK(id), body));
  }
}
