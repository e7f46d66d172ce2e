import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { PaymentRecord } from './payment';

type Id = number | string;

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
export class PaymentApi extends ReadApi<PaymentRecord> {
  protected readonly config = { ...PaymentApiConfig, ITEM: PaymentApiConfig.ITEM_PAYMENT };
  private readonly apiService = inject(ApiService);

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
