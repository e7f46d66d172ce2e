/*
 * Carries a tenant's request for moving quotes to the server: it reads the offer for a lease,
 * posts the details and records that somebody skips it. Drafts and the final request go to the
 * same endpoint and differ in their content, namely step and agree. The final one is a promise,
 * while a draft stays an observable, so that its subscriber can drop it for a newer one.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { NOT_FOUND_REDIRECT, inBackground } from '@app/core/http/request-context';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { type Observable, firstValueFrom } from 'rxjs';
import { MOVING_SERVICE, type MoverOffer, type PaidServiceItem } from './moving';

/**
 * Either true or left out; there is no false.
 */
export type SentPaidService = PaidServiceItem & { agree?: true };

export class RentalPaidServiceApiConfig {
  static readonly MOVER = (leaseId: number | string) => `/tenant/rentals/${leaseId}/paid_service`;
  static readonly ENDPOINT = '/tenant/paid_services';
  static readonly SKIP = '/tenant/paid_services/skip';
}

@Injectable({ providedIn: 'root' })
export class RentalPaidServiceApi {
  private readonly apiService = inject(ApiService);

  /** Where there is none, the page of the rental follows. */
  getMover(leaseId: number | string): Observable<MoverOffer> {
    const context = new HttpContext().set(NOT_FOUND_REDIRECT, { routerLink: RentalRoute.View(leaseId) });
    return this.apiService.get<MoverOffer>(RentalPaidServiceApiConfig.MOVER(leaseId), { context });
  }

  send(item: SentPaidService): Promise<PaidServiceItem> {
    // Subscribes at once, and rejects if the request fails.
    return firstValueFrom(this.apiService.post<PaidServiceItem>(RentalPaidServiceApiConfig.ENDPOINT, item));
  }

  /** While somebody types. It can be given up. */
  keep(item: PaidServiceItem): Observable<PaidServiceItem> {
    return this.apiService.post<PaidServiceItem>(RentalPaidServiceApiConfig.ENDPOINT, item, { context: inBackground() });
  }

  async skip(leaseId: number): Promise<void> {
    // The answer is dropped, but a failure still reaches the caller.
    await firstValueFrom(this.apiService.post(RentalPaidServiceApiConfig.SKIP, { name: MOVING_SERVICE, parent_id: leaseId }));
  }
}
