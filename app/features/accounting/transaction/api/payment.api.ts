import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { ResourceList } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { Payment, PaymentRecord } from './payment';

type Id = number | string;
type PaymentQuery = Partial<JsonApiQuery<PaymentRecord>>;

export class PaymentApiConfig {
  static readonly TYPE = 'transaction_payment';
  static readonly META = 'transaction_payment_meta';
  static readonly RULES = 'transaction_payment_rules';
  static readonly ENDPOINT = '/transactions/payments';
  static readonly ITEM_PAYMENT = (id: Id) => `/transactions/payments/${id}`;
  static readonly CREATE = '/landlord/transactions/payments';
  static readonly ITEM = (id: Id) => `/landlord/transactions/payments/${id}`;
  static readonly REFUND = (id: Id) => `/common/transactions/payments/${id}/refund`;
  static readonly PRINT = (id: Id) => `/payments/${id}/print`;
}

/** What settles invoices. */
@Injectable({ providedIn: 'root' })
export class PaymentApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  getItems(params: PaymentQuery, context?: HttpContext): Observable<ResourceList<PaymentRecord>> {
    return this.jsonApiService
      .get<Payment[]>(PaymentApiConfig.ENDPOINT, { params, context })
      .pipe(map(({ data, meta }) => ({ list: data, meta, pagination: meta.pagination })));
  }

  getItem(id: Id, params: PaymentQuery, context?: HttpContext): Observable<Payment> {
    return this.jsonApiService.get<Payment>(PaymentApiConfig.ITEM_PAYMENT(id), { params, context }).pipe(map(({ data }) => data));
  }

  /** The host names wrong fields with their place in the list: "payments.0.method". */
  create(payments: readonly object[], context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentApiConfig.CREATE, { payments }, { context }));
  }

  update(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(PaymentApiConfig.ITEM(id), body, { context }));
  }

  patch(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.patch(PaymentApiConfig.ITEM(id), body, { context }));
  }

  refund(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentApiConfig.REFUND(id), body, { context }));
  }

  delete(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(PaymentApiConfig.ITEM(id), { context }));
  }
}
