/*
 * Sends the requests for recurring invoices, with the addresses kept in config classes apart from
 * the services. `RecurringApi` reads them and creates new ones, `TransactionRecurringApi` changes
 * one that exists, and `TenantRecurringApi` serves the tenant. What changes something returns a
 * promise, made with `firstValueFrom`, which sends the request at once and rejects when it fails.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import type { TenantRecurring } from '@app/features/rentals/api/autopay';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Transaction } from '../../transaction/api/transaction';
import type { Recurring, RecurringRecord } from './recurring';

type Id = number | string;

export class LandlordRecurringApiConfig {
  static readonly LIST = '/landlord/transactions/recurrings';
  static readonly CREATE_GENERAL = '/landlord/transactions/recurrings/general';
}

/**
 * The prefixes differ: ending and deleting go to `/landlord`, while reading and the next invoice
 * use the common address.
 */
export class TransactionRecurringApiConfig {
  static readonly TYPE = 'transactions_recurring';
  static readonly ENDPOINT = '/transactions/recurrings';
  static readonly ITEM = (id: Id) => `/transactions/recurrings/${id}`;
  static readonly DELETE = (id: Id) => `/landlord/transactions/recurrings/${id}`;
  static readonly NEXT_INVOICE = (id: Id) => `/transactions/recurrings/${id}/next_invoice`;
  static readonly END = (id: Id) => `/landlord/transactions/recurrings/${id}/end`;
}

@Injectable({ providedIn: 'root' })
export class RecurringApi extends ReadApi<RecurringRecord> {
  /**
   * Tells the inherited reading methods which addresses to use.
   */
  protected readonly config = TransactionRecurringApiConfig;
  private readonly apiService = inject(ApiService);

  /** Of a property. */
  create(body: object): Promise<Recurring> {
    return firstValueFrom(this.apiService.post<Recurring>(LandlordRecurringApiConfig.LIST, body));
  }

  /**
   * Differs from `create` by its address alone; the body is passed on as it is.
   */
  createGeneral(body: object): Promise<Recurring> {
    return firstValueFrom(this.apiService.post<Recurring>(LandlordRecurringApiConfig.CREATE_GENERAL, body));
  }
}

export class TenantRecurringApiConfig {
  static readonly RECURRING = (id: Id) => `/tenant/transactions/recurrings/${id}`;
  /**
   * The landlord's address, so both sides post the next invoice through the same endpoint.
   */
  static readonly POST_NEXT_INVOICE = TransactionRecurringApiConfig.NEXT_INVOICE;
}

/** The rent of a tenant's own lease. */
@Injectable({ providedIn: 'root' })
export class TenantRecurringApi {
  private readonly apiService = inject(ApiService);

  /**
   * An `HttpContext` carries settings for the interceptors and isn't sent to the host.
   */
  getItem(id: Id, context?: HttpContext): Observable<TenantRecurring> {
    return this.apiService.get<TenantRecurring>(TenantRecurringApiConfig.RECURRING(id), { context });
  }

  /**
   * The id in the address says it all, so the body is empty.
   */
  postNextInvoice(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(TenantRecurringApiConfig.POST_NEXT_INVOICE(id), {}));
  }
}

/** What a landlord does with one that is there. */
@Injectable({ providedIn: 'root' })
export class TransactionRecurringApi {
  private readonly apiService = inject(ApiService);

  /**
   * Resolves with the transaction, where the tenant's method leaves the type of the answer open.
   */
  postNextInvoice(id: Id, context?: HttpContext): Promise<Transaction> {
    return firstValueFrom(this.apiService.post<Transaction>(TransactionRecurringApiConfig.NEXT_INVOICE(id), {}, { context }));
  }

  /**
   * Keeps the recurring, unlike `delete`, and is a POST to an address of its own.
   */
  end(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(TransactionRecurringApiConfig.END(id), {}, { context }));
  }

  /** What it has posted stays. */
  delete(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(TransactionRecurringApiConfig.DELETE(id), { context }));
  }
}
