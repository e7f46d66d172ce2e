/*
 * Reads, stores and cancels the planned rent change of a lease. All three use the same path and
 * differ in the HTTP verb alone, so the lease's id is all that a caller needs.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { LateFeeSettings } from './late-fee';
import type { PlannedRentChange, RentChange } from './rent-change';

type Id = number | string;

export class LeaseRentEditApiConfig {
  static readonly ITEM = (id: Id) => `/landlord/leases/${id}/rent_change`;
}

export interface RentChangeBody extends RentChange {
  /** For leases that have some. */
  late_fee_settings?: Partial<LateFeeSettings>;
}

/** The change of rent that is planned for a lease. There is one at most. */
@Injectable({ providedIn: 'root' })
export class LeaseRentEditApi {
  private readonly apiService = inject(ApiService);

  /**
   * Handed on as an observable, so the caller decides when to subscribe and can drop it.
   */
  getItem(leaseId: Id, context?: HttpContext): Observable<PlannedRentChange> {
    return this.apiService.get(LeaseRentEditApiConfig.ITEM(leaseId), { context });
  }

  /**
   * `firstValueFrom` subscribes at once, so the request doesn't depend on the caller awaiting it;
   * a failure rejects the promise.
   */
  save(leaseId: Id, body: RentChangeBody): Promise<unknown> {
    return firstValueFrom(this.apiService.put(LeaseRentEditApiConfig.ITEM(leaseId), body));
  }

  cancel(leaseId: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(LeaseRentEditApiConfig.ITEM(leaseId)));
  }
}
