/*
 * Covers both steps of returning a deposit: listing the payments that still hold one, through
 * PaymentLiabilityApi, and posting the refund.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { ApiService } from '@app/core/http/api.service';
import type { ResourceList } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom } from 'rxjs';
import type { PaymentRecord } from '../../transaction/api/payment';
import type { Transaction } from '../../transaction/api/transaction';
import { PaymentLiabilityApi } from './payment-liability.api';

@Injectable({ providedIn: 'root' })
export class DepositReturnApi {
  private readonly apiService = inject(ApiService);
  private readonly paymentLiabilityApi = inject(PaymentLiabilityApi);

  /** What can go back. */
  getDepositPayments(filter: FiltersOf<PaymentRecord>, custom: { page?: number; take?: number }): Observable<ResourceList<PaymentRecord>> {
    // The flag comes after the caller's filter, so it can't be switched off from outside. Fields
    // and includes are fixed as well; a column that needs more data has to be added here.
    return this.paymentLiabilityApi.getList({
      filter: { ...filter, only_deposits: true },
      custom,
      fields: {
        transaction_payment: ['amount', 'currency', 'date', 'method', 'method_details', 'online', 'transaction_id'],
        userClient: ['name'],
        transaction: ['item_id'],
      },
      include: ['meta', 'client', 'transaction'],
    });
  }

  /** The host names wrong amounts by the place of their source: "sources.0.amount". */
  async refund(body: object, context?: HttpContext): Promise<Transaction | undefined> {
    // The host answers with a list, of which only the first transaction is returned. An empty list
    // gives undefined, which callers have to expect.
    const [created] = await firstValueFrom(this.apiService.post<Transaction[]>('/landlord/transactions/deposit/return', body, { context }));
    return created;
  }
}
