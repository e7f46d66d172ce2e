/*
 * Gives each content type a class for its requests. ContentApi builds them from the endpoint of
 * the type that a subclass names, so most subclasses add nothing but that type. Others override a
 * method where the host answers in another shape or expects another verb, and return the same
 * types as the base, so callers needn't know the difference. Code that has only a type's key finds
 * the class in contentApis.
 */
import { Injectable, type Type, inject } from '@angular/core';
import type { HttpContext } from '@angular/common/http';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService, type Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { ContentRecord, ContentType } from './content-type';
import { contentTypes } from './content-types';

type Id = number | string;

export interface ContentList {
  list: ContentRecord[];
  pagination: Pagination;
}

/** All requests of a type. */
export abstract class ContentApi {
  protected readonly apiService = inject(ApiService);
  /**
   * Subclasses set this in a field of their own, which is initialized after those of this class.
   * Reading it in a constructor or field initializer here would give undefined; the methods read
   * it when called.
   */
  protected abstract readonly type: ContentType;

  /**
   * Nothing is sent until somebody subscribes, unlike the writing methods below, which send at
   * once.
   */
  getList(params: object = {}, context?: HttpContext): Observable<ContentList> {
    return this.apiService.get(this.type.endpoint, { params, context });
  }

  getItem(id: Id, context?: HttpContext): Observable<ContentRecord> {
    return this.apiService.get(this.item(id), { context });
  }

  create(body: object): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.post<ContentRecord>(this.type.endpoint, body));
  }

  /**
   * Replaces the record with PUT; WebinarApi overrides this to send PATCH.
   */
  update(id: Id, body: object): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.put<ContentRecord>(this.item(id), body));
  }

  /**
   * The answer is dropped, so a caller learns only that the request succeeded or, by a rejection,
   * that it failed.
   */
  async delete(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(this.item(id)));
  }

  /**
   * For id 3 of podcasts this gives /admin/podcasts/3. Overriding it would move reading, updating
   * and deleting together.
   */
  protected item(id: Id): string {
    return `${this.type.endpoint}/${id}`;
  }
}

/** Of what goes out to users. */
export interface SendingApi extends ContentApi {
  send(id: Id): Promise<ContentRecord>;
}

@Injectable({ providedIn: 'root' })
export class BlogApi extends ContentApi {
  protected readonly type = contentTypes.blog;

  /** Fails with what is wrong with a post, its links included. */
  async validate(body: object): Promise<void> {
    // Nothing is returned on success, so callers must await it and treat a rejection as the
    // finding.
    await firstValueFrom(this.apiService.post(`${this.type.endpoint}/validate`, body));
  }
}

@Injectable({ providedIn: 'root' })
export class LawApi extends ContentApi {
  protected readonly type = contentTypes.laws;
}

@Injectable({ providedIn: 'root' })
export class PodcastApi extends ContentApi {
  protected readonly type = contentTypes.podcasts;
}

@Injectable({ providedIn: 'root' })
export class ShortcodeApi extends ContentApi {
  protected readonly type = contentTypes.shortcodes;
}

@Injectable({ providedIn: 'root' })
export class ProductUpdateApi extends ContentApi {
  protected readonly type = contentTypes.productUpdates;
}

@Injectable({ providedIn: 'root' })
export class WebinarApi extends ContentApi {
  private readonly jsonApiService = inject(JsonApiService);
  protected readonly type = contentTypes.webinars;

  /**
   * Splits the parameters by where this endpoint expects them: the search goes into the filter,
   * everything else stays beside the page. { page: 2, search: 'rent', sort: 'date' } gives the
   * filter { search: 'rent' } and the custom part { sort: 'date', page: 2 }.
   */
  override getList({ page = 1, search, ...custom }: { page?: number; search?: string } = {}): Observable<ContentList> {
    // An empty search spreads to nothing, so the filter then has no search key at all. The page
    // comes last, after the other values.
    const params = { filter: { ...(search && { search }) }, include: ['avatar'], custom: { ...custom, page } };
    const answer = this.jsonApiService.get<ContentRecord[]>(this.type.endpoint, { params });
    // Reshapes the answer to the list and pagination that ContentList promises.
    return answer.pipe(map(({ data, meta: { pagination } }) => ({ list: data, pagination })));
  }

  /**
   * The picture is a related record here and comes only if it is asked for by include.
   */
  override getItem(id: Id): Observable<ContentRecord> {
    const params = { include: ['avatar'] };
    return this.jsonApiService.get<ContentRecord>(this.item(id), { params }).pipe(map(({ data }) => data));
  }

  override update(id: Id, body: object): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.patch<ContentRecord>(this.item(id), body));
  }
}

@Injectable({ providedIn: 'root' })
export class AdminFeedApi extends ContentApi implements SendingApi {
  protected readonly type = contentTypes.feeds;

  /**
   * This endpoint wraps the record in "item", which is taken off so that callers get the same
   * shape as from the other types.
   */
  override getItem(id: Id): Observable<ContentRecord> {
    return this.apiService.get<{ item: ContentRecord }>(this.item(id)).pipe(map(({ item }) => item));
  }

  /**
   * Sent with POST and without a body; the id in the path says what goes out.
   */
  send(id: Id): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.post<ContentRecord>(`${this.item(id)}/send`));
  }
}

@Injectable({ providedIn: 'root' })
export class GlobalNotificationApi extends ContentApi implements SendingApi {
  protected readonly type = contentTypes.dash;

  /**
   * The same path ending as for feeds, but with PUT, which is why the two don't share one method.
   */
  send(id: Id): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.put<ContentRecord>(`${this.item(id)}/send`));
  }
}

/** By the keys of their types. */
export const contentApis: Readonly<Record<string, Type<ContentApi>>> = {
  [contentTypes.blog.key]: BlogApi,
  [contentTypes.laws.key]: LawApi,
  [contentTypes.podcasts.key]: PodcastApi,
  [contentTypes.webinars.key]: WebinarApi,
  [contentTypes.shortcodes.key]: ShortcodeApi,
  [contentTypes.productUpdates.key]: ProductUpdateApi,
  [contentTypes.feeds.key]: AdminFeedApi,
  [contentTypes.dash.key]: GlobalNotificationApi,
};
