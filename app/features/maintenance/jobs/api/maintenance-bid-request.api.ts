/*
 * Builds the routes for the bids that service pros make on a job, and sends three actions on a
 * single bid: hire, ignore and ask a question. The routes are handed to the inherited
 * `ResourceApi` through `config`, while the three actions go straight through `ApiService` and
 * come back as promises.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ResourceApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { MaintenanceBidRequestRecord } from './maintenance-bid';

type Id = number | string;

export class MaintenanceBidRequestApiConfig {
  static readonly TYPE = 'maintenance_request_bid_request';
  static readonly ENDPOINT = '/maintenance_requests/bids/requests';
  static readonly ITEM = (id: Id) => `/maintenance_requests/bids/requests/${id}`;
  static readonly HIRE = (id: Id) => `/maintenance_requests/bids/requests/${id}/hire`;
  static readonly IGNORE = (id: Id) => `/maintenance_requests/bids/requests/${id}/ignore`;
  static readonly MESSAGE = (id: Id) => `/maintenance_requests/bids/requests/${id}/messages`;
}

/** What service pros ask for a job. */
@Injectable({ providedIn: 'root' })
export class MaintenanceBidRequestApi extends ResourceApi<MaintenanceBidRequestRecord> {
  protected readonly config = MaintenanceBidRequestApiConfig;
  private readonly apiService = inject(ApiService);

  /**
   * `firstValueFrom` subscribes at once, so calling this is enough to send the request; an error
   * in the stream rejects the promise.
   */
  hire(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.put(MaintenanceBidRequestApiConfig.HIRE(id)));
  }

  ignore(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.put(MaintenanceBidRequestApiConfig.IGNORE(id)));
  }

  /** To the service pro. */
  sendQuestion(id: Id, body: string): Promise<unknown> {
    return firstValueFrom(this.apiService.post(MaintenanceBidRequestApiConfig.MESSAGE(id), { body }));
  }
}
