import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { UserRole } from '@app/core/user/user-role';
import type { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { type Observable, firstValueFrom } from 'rxjs';

/** What an account owes the service for payments that went wrong, or for those that it has taken. */
export interface ServiceFee {
  id: number;
  date: string;
  account: string;
  status: TransactionStatus;
  amount: number;
  currency: string;
  payer: { id: number; role: UserRole; name: string };
}

/** Which fees a page is about. */
export type FeeGroup = 'nsf' | 'outstanding';

@Injectable({ providedIn: 'root' })
export class ServiceFeeApi {
  private readonly apiService = inject(ApiService);

  getList(group: FeeGroup, params: object): Observable<{ list: ServiceFee[]; pagination: Pagination }> {
    return this.apiService.get('/admin/fees', { params: { ...params, group } });
  }

  retry(id: number): Promise<unknown> {
    return firstValueFrom(this.apiService.post(`/admin/fees/${id}/retry`));
  }

  delete(id: number): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(`/admin/fees/${id}`));
  }
}
