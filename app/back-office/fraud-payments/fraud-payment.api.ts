/*
 * Wraps the staff calls on payments that are checked for fraud. The reads hand back the observable
 * of the API service as it is, while cancelling goes through firstValueFrom, which subscribes at
 * once and gives a promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { AuthCardLog, FraudPayment, FraudPaymentDetails, FraudPaymentMethod } from './fraud-payment';

@Injectable({ providedIn: 'root' })
export class FraudPaymentApi {
  private readonly path = '/admin/fraud/payments';
  private readonly apiService = inject(ApiService);

  getPaymentsList(params: object = {}): Observable<{ list: FraudPayment[]; pagination: Pagination }> {
    return this.apiService.get(this.path, { params });
  }

  getPaymentItem(id: number): Observable<FraudPaymentDetails> {
    return this.apiService.get(`${this.path}/${id}`);
  }

  /**
   * Only the digits go into the path and the type goes along as a query parameter, so a card and a
   * bank account that both end in 6789 are asked for separately.
   */
  getAuthCardLog({ last_four, type }: FraudPaymentMethod): Observable<AuthCardLog> {
    return this.apiService.get(`/admin/fraud/radar/payment_method_last_four/${last_four}`, { params: { type } });
  }

  /**
   * Takes the payment's token, whereas getPaymentItem puts the numeric id in the same place of the
   * path.
   */
  cancelPayment(token: string): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(`${this.path}/${token}`));
  }
}
