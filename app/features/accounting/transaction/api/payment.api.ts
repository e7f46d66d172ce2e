/*
 * Reads payments and sends changes to them. Reading comes from ReadApi, steered by the config, and
 * statistics are handed out as an observable. The writing methods return promises through
 * firstValueFrom, which subscribes at once, so the call itself starts the request, and a failed
 * request rejects. Create, update, patch and delete go to paths that begin with the prefix of the
 * user's role, while refunds and online cancellations go to /common.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { UserService } from '@app/core/user/user.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { PaymentRecord, PaymentStatistics } from './payment';
import { getRolePrefix } from './transaction.api';

type Id = number | string;

export class PaymentApiConfig {
  static readonly TYPE = 'transaction_payment';
  static readonly META = 'transaction_payment_meta';
  static readonly RULES = 'transaction_payment_rules';
  static readonly ENDPOINT = '/transactions/payments';
  static readonly STATISTICS = '/transactions/payments/statistics';
  static readonly ITEM_PAYMENT = (id: Id) => `/transactions/payments/${id}`;
  static readonly CREATE = (prefix: string) => `/${prefix}/transactions/payments`;
  static readonly ITEM = (prefix: string, id: Id) => `/${prefix}/transactions/payments/${id}`;
  static readonly REFUND = (id: Id) => `/common/transactions/payments/${id}/refund`;
  static readonly CANCEL_ONLINE = (token: string) => `/common/transactions/payments/online/${token}`;
  static readonly PRINT = (id: Id) => `/payments/${id}/print`;
}

/** What settles invoices. */
@Injectable({ providedIn: 'root' })
export class PaymentApi extends ReadApi<PaymentRecord> {
  /**
   * ITEM stands after the spread so that it replaces the builder that wants a prefix and an id
   * with the one that takes the id alone.
   */
  protected readonly config = { ...PaymentApiConfig, ITEM: PaymentApiConfig.ITEM_PAYMENT };
  private readonly apiService = inject(ApiService);
  private readonly userService = inject(UserService);

  getStatistics(filter: FiltersOf<PaymentRecord>, context?: HttpContext): Observable<PaymentStatistics> {
    return this.apiService.get<PaymentStatistics>(PaymentApiConfig.STATISTICS, { params: { filter }, context });
  }

  /** The host names wrong fields with their place in the list: "payments.0.method". */
  create(payments: readonly object[], context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentApiConfig.CREATE(getRolePrefix(this.userService)), { payments }, { context }));
  }

  update(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(this.item(id), body, { context }));
  }

  patch(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.patch(this.item(id), body, { context }));
  }

  refund(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentApiConfig.REFUND(id), body, { context }));
  }

  /**
   * Goes by the token in the payment's online details, not by a record id. Older payments have no
   * token, so check for it before the call.
   */
  cancelOnline(token: string): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(PaymentApiConfig.CANCEL_ONLINE(token)));
  }

  delete(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(this.item(id), { context }));
  }

  /**
   * The prefix is looked up on each call, not kept, so it follows the current user. With prefix
   * "landlord" and id 7 the path is /landlord/transactions/payments/7.
   */
  private item(id: Id): string {
    return PaymentApiConfig.ITEM(getRolePrefix(this.userService), id);
  }
}
