/*
 * Sends new and changed invoices to the server, and reads the accounts that can be chosen for
 * them. Each kind of invoice has its own injectable with its own path. The methods subscribe at
 * once through `firstValueFrom`, so callers get a promise that rejects when the request fails.
 * Only the account options take their path from the viewer's role; the other paths are fixed.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { CACHE_REQUEST } from '@app/core/http/request-context';
import { UserService } from '@app/core/user/user.service';
import { firstValueFrom } from 'rxjs';
import type { Transaction } from './transaction';
import type { TransactionAccountOption } from './transaction-account';
import { getRolePrefix } from './transaction.api';

type Id = number | string;

/** Invoices of a property. */
@Injectable({ providedIn: 'root' })
export class LandlordTransactionApi {
  private readonly apiService = inject(ApiService);

  create(body: object): Promise<Transaction[]> {
    return firstValueFrom(this.apiService.post<Transaction[]>('/landlord/transactions', body));
  }

  /** Those that can't be deleted stay, each with its reason. */
  deleteMulti(transaction_ids: readonly number[]): Promise<{ results: { id: number; error?: string }[] }> {
    // The ids travel in the body of a PUT. A resolved promise doesn't mean that all of them are
    // gone, so callers have to look through `results` for entries with an `error`.
    return firstValueFrom(this.apiService.put('/landlord/transactions/delete', { transaction_ids }));
  }
}

/** What service pros ask for a maintenance request: the host knows for whom and where it is. */
@Injectable({ providedIn: 'root' })
export class ProfessionalTransactionApi {
  private readonly apiService = inject(ApiService);

  create({
    item_id,
    item_category,
    transactions,
  }: {
    item_id?: unknown;
    item_category?: unknown;
    transactions?: unknown;
  }): Promise<Transaction[]> {
    // The body is built anew from three fields, so whatever else the caller's object carries isn't
    // sent.
    return firstValueFrom(this.apiService.post<Transaction[]>('/professional/transactions', { item_id, item_category, transactions }));
  }
}

/** Invoices that belong to no property. */
@Injectable({ providedIn: 'root' })
export class TransactionGeneralApi {
  private readonly apiService = inject(ApiService);

  create(body: object): Promise<Transaction[]> {
    return firstValueFrom(this.apiService.post<Transaction[]>('/landlord/transactions/general', body));
  }

  /**
   * The id becomes part of the path and isn't added to the body. A `context` is handed on to this
   * one request; without it, undefined is passed.
   */
  edit(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(`/landlord/transactions/general/${id}`, body, { context }));
  }
}

export class ManagementFeeApiConfig {
  static readonly ENDPOINT = '/landlord/transactions/management_fee';
  /**
   * For id 7 this gives "/landlord/transactions/management_fee/7". Creating uses the path without
   * an id.
   */
  static readonly ITEM = (id: Id) => `/landlord/transactions/management_fee/${id}`;
}

/** What owners pay their manager. */
@Injectable({ providedIn: 'root' })
export class ManagementFeeApi {
  private readonly apiService = inject(ApiService);

  create(body: object): Promise<Transaction[]> {
    return firstValueFrom(this.apiService.post<Transaction[]>(ManagementFeeApiConfig.ENDPOINT, body));
  }

  edit(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(ManagementFeeApiConfig.ITEM(id), body, { context }));
  }
}

@Injectable({ providedIn: 'root' })
export class TransactionAccountApi {
  private readonly apiService = inject(ApiService);
  private readonly userService = inject(UserService);

  async getOptions(params: object): Promise<TransactionAccountOption[]> {
    // `set` changes the context it is called on, so a fresh one is made for each call and the flag
    // reaches no other request.
    const context = new HttpContext().set(CACHE_REQUEST, true);
    // Worked out at each call and not once in a field, so the path follows the user of that
    // moment.
    const path = `/${getRolePrefix(this.userService)}/transactions/accounts`;
    return (await firstValueFrom(this.apiService.get<{ list: TransactionAccountOption[] }>(path, { params, context }))).list;
  }
}
