/*
 * Creates credits and resolves to the transactions the host answers with. A failed request rejects
 * the promise, as nothing here catches it.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { Transaction } from '../../transaction/api/transaction';

@Injectable({ providedIn: 'root' })
export class CreditApi {
  private readonly apiService = inject(ApiService);

  create(body: object): Promise<Transaction[]> {
    return firstValueFrom(this.apiService.post<Transaction[]>('/landlord/transactions/credits', body));
  }
}
