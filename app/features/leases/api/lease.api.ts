/*
 * Loads leases through the inherited `ReadApi`, and adds deleting, sharing and the money of a
 * lease. Reading goes by `/leases`, while the added calls go by `/landlord/leases`. Each of these
 * returns a promise that rejects when the request fails.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { LeaseRecord } from './lease';
import type { LeaseViewTransactions } from './lease-write';

type Id = number | string;

export class LeaseApiConfig {
  static readonly TYPE = 'leases';
  static readonly ENDPOINT = '/leases';
  static readonly ITEM = (id: Id) => `/leases/${id}`;
  static readonly SHARE = (id: Id) => `/landlord/leases/${id}/share`;
  static readonly TRANSACTIONS = (id: Id) => `/landlord/leases/${id}/transactions`;
  static readonly DELETE = (id: Id) => `/landlord/leases/${id}`;
}

@Injectable({ providedIn: 'root' })
export class LeaseApi extends ReadApi<LeaseRecord> {
  protected readonly config = LeaseApiConfig;
  private readonly apiService = inject(ApiService);

  /** With its invoices, their payments, and its files. */
  delete(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(LeaseApiConfig.DELETE(id)));
  }

  /** Sends it again, too. */
  share(id: Id, body: { tenant_id: Id }): Promise<unknown> {
    // The path names the lease and the body the tenant, so one call shares with one tenant.
    return firstValueFrom(this.apiService.post(LeaseApiConfig.SHARE(id), body));
  }

  /**
   * Fetched apart from the lease record, which doesn't carry these amounts; `context` passes the
   * caller's request settings on.
   */
  getTransactions(id: Id, context?: HttpContext): Promise<LeaseViewTransactions> {
    return firstValueFrom(this.apiService.get<LeaseViewTransactions>(LeaseApiConfig.TRANSACTIONS(id), { context }));
  }
}
