/*
 * Builds the routes for jobs on offer and adds three calls to what `ResourceApi` provides: the
 * points for a map, a message about a job, and ignoring the bids on it together. The last two send
 * as soon as they are called and return promises, whereas the points stay an Observable.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ResourceApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom } from 'rxjs';
import type { JobPoint, MaintenanceBidRecord } from './maintenance-bid';

type Id = number | string;

export class MaintenanceBidApiConfig {
  static readonly TYPE = 'maintenance_request_bid';
  static readonly ENDPOINT = '/maintenance_requests/bids';
  static readonly POINTS = '/maintenance_requests/bids/points';
  static readonly ITEM = (id: Id) => `/maintenance_requests/bids/${id}`;
  static readonly MESSAGE = (id: Id) => `/maintenance_requests/bids/${id}/messages`;
  static readonly IGNORE = (id: Id) => `/maintenance_requests/bids/${id}/requests/ignore`;
}

/** Requests that are offered to service pros. */
@Injectable({ providedIn: 'root' })
export class MaintenanceBidApi extends ResourceApi<MaintenanceBidRecord> {
  protected readonly config = MaintenanceBidApiConfig;
  protected override readonly written = { maintenance_request: 'maintenance_request' } as const;
  private readonly apiService = inject(ApiService);

  /**
   * Hands the Observable on without subscribing, so the caller decides when to subscribe and when
   * to stop; `context` travels with the request.
   */
  getPoints(context?: HttpContext): Observable<JobPoint[]> {
    return this.apiService.get(MaintenanceBidApiConfig.POINTS, { context });
  }

  /**
   * Takes the id of the job, not of a bid: 30 gives
   * `/maintenance_requests/bids/30/requests/ignore`.
   */
  ignoreAllRequest(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.put(MaintenanceBidApiConfig.IGNORE(id)));
  }

  /** To the landlord. */
  sendMessage(id: Id, body: string): Promise<unknown> {
    return firstValueFrom(this.apiService.post(MaintenanceBidApiConfig.MESSAGE(id), { body }));
  }
}
