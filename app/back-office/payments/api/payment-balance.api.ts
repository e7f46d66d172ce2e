/*
 * Fetches a page of balances for staff. Filters and paging go out under their own names, while the
 * sort direction is reshaped into the order object the request carries.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { SortDirection } from '@app/core/model/sort-direction';
import type { FraudStatus } from '@app/core/user/fraud-status';
import type { Observable } from 'rxjs';
import type { BalanceFraudStatus, BalanceType, PaymentBalance } from './payment-balance';

export interface PaymentBalanceParams {
  type?: BalanceType | null;
  status?: BalanceFraudStatus | FraudStatus | null;
  balance_order?: SortDirection | null;
  page?: number;
  take?: number;
}

@Injectable({ providedIn: 'root' })
export class PaymentBalanceApi {
  static readonly ENDPOINT = '/admin/payments/balances';

  private readonly apiService = inject(ApiService);

  /**
   * The direction is taken out first, so it isn't sent a second time as balance_order. Page 2 with
   * a direction gives page 2 and an order_by with the field balance and that direction.
   */
  getPaymentsList({ balance_order, ...params }: PaymentBalanceParams): Observable<{ list: PaymentBalance[]; pagination: Pagination }> {
    return this.apiService.get(PaymentBalanceApi.ENDPOINT, { params: { ...params, order_by: this.getOrderBy(balance_order) } });
  }

  /**
   * A missing direction becomes null; the field is named either way.
   */
  getOrderBy(direction: SortDirection | null = null): { field: 'balance'; order: SortDirection | null } {
    return { field: 'balance', order: direction };
  }
}
