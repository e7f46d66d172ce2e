/*
 * Reads the list of reported homes and sends the decisions on them. Reading hands back an
 * observable for the caller to subscribe to, while each decision is turned into a promise that
 * settles once the server has answered.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { FlaggedListing } from './flagged-listing';

type Id = number | string;

export class FlaggedListingApiConfig {
  static readonly endpoint = '/admin/flagged/listings';
  /**
   * Built on the list's own path: id 5 gives /admin/flagged/listings/5/unflag.
   */
  static readonly UNFLAG = (id: Id) => `${FlaggedListingApiConfig.endpoint}/${id}/unflag`;
  static readonly DECLINE = (id: Id) => `${FlaggedListingApiConfig.endpoint}/${id}/decline`;
  static readonly FEED = '/admin/flagged/feed';
}

@Injectable({ providedIn: 'root' })
export class FlaggedListingApi {
  private readonly apiService = inject(ApiService);

  getList(params: object): Observable<{ list: FlaggedListing[]; pagination: Pagination }> {
    return this.apiService.get(FlaggedListingApiConfig.endpoint, { params });
  }

  async unflag(id: Id): Promise<void> {
    // firstValueFrom subscribes, which is what sets the request going, and an error from it
    // rejects the promise.
    await firstValueFrom(this.apiService.put(FlaggedListingApiConfig.UNFLAG(id)));
  }

  async decline(id: Id, reason: string): Promise<void> {
    await firstValueFrom(this.apiService.put(FlaggedListingApiConfig.DECLINE(id), { reason }));
  }

  /** Partner sites take the homes anew. */
  async refreshFeed(): Promise<void> {
    // Takes no id and no body, as it concerns the feed as a whole and not one home.
    await firstValueFrom(this.apiService.put(FlaggedListingApiConfig.FEED));
  }
}
