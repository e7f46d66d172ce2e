/*
 * Gives signed-in tenants access to their rentals: the list, the balance, one lease with its costs
 * and agreements, the people on their leases, and signing. RentalApiConfig holds the paths, and
 * RentalApi fills in the lease id and types the answer. Most calls hand on the Observable of
 * ApiService as it comes, so errors reach the caller. Roommates go through JsonApiService instead
 * and come as a promise. The service keeps no state of its own.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService } from '@app/core/http/json-api.service';
import { inBackground } from '@app/core/http/request-context';
import { type Observable, firstValueFrom } from 'rxjs';
import type { LeaseRoommate, LeaseRoommateRecord } from './lease';
import type { SignedAgreements, TenantAgreement, TenantRental } from './lease-agreement';
import type { Rental, RentalBalance, RentalTransactions } from './rental';

export class RentalApiConfig {
  static readonly ROOMMATES = '/leases/roommates';
  static readonly LIST = '/tenant/rentals';
  static readonly BALANCE = '/tenant/rentals/balance';
  static readonly ITEM = (leaseId: number | string) => `/tenant/rentals/${leaseId}`;
  static readonly AGREEMENTS = (leaseId: number | string) => `/tenant/rentals/${leaseId}/agreements`;
  static readonly TRANSACTIONS = (leaseId: number | string) => `/tenant/rentals/${leaseId}/transactions`;
  static readonly SIGN = (leaseId: number | string) => `/tenant/rentals/${leaseId}/sign`;
}

/** Homes, as the tenants see them who live there. */
@Injectable({ providedIn: 'root' })
export class RentalApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  /**
   * Like the balance, the list is requested with the inBackground() context, which the reads of a
   * single lease leave out.
   */
  getRentals(): Observable<Rental[]> {
    return this.apiService.get<Rental[]>(RentalApiConfig.LIST, { context: inBackground() });
  }

  /** Everybody who stands on the tenant's leases, each once. */
  async getRoommates(): Promise<LeaseRoommate[]> {
    // The server is asked to leave out repeated contacts; nothing here removes duplicates. Without
    // the includes, the roommates would not be asked for with their contacts and avatars.
    const params = new JsonApiQuery<LeaseRoommateRecord>({
      include: ['contact', 'contact.avatar'],
      filter: { only_unique_contact_id: true },
    });
    // Takes the first answer and unwraps its data. A failed request rejects the promise, so
    // callers have to handle that themselves.
    const { data } = await firstValueFrom(this.jsonApiService.get<LeaseRoommate[]>(RentalApiConfig.ROOMMATES, { params }));
    return data;
  }

  getBalance(): Observable<RentalBalance> {
    return this.apiService.get<RentalBalance>(RentalApiConfig.BALANCE, { context: inBackground() });
  }

  /**
   * Takes the id of the lease. The id of a Rental from getRentals is that of the unit and would
   * ask for another record.
   */
  getRental(leaseId: string): Observable<TenantRental> {
    return this.apiService.get<TenantRental>(RentalApiConfig.ITEM(leaseId));
  }

  /** What the lease costs, and what is held of it. */
  getTransactions(leaseId: number | string): Observable<RentalTransactions> {
    return this.apiService.get<RentalTransactions>(RentalApiConfig.TRANSACTIONS(leaseId));
  }

  getAgreements(leaseId: string): Observable<TenantAgreement[]> {
    return this.apiService.get<TenantAgreement[]>(RentalApiConfig.AGREEMENTS(leaseId));
  }

  /**
   * The answer has the same type as that of getRental, so a caller can show the signed state
   * without reading the rental again.
   */
  sign(leaseId: number, body: SignedAgreements): Observable<TenantRental> {
    return this.apiService.post<TenantRental>(RentalApiConfig.SIGN(leaseId), body);
  }
}
