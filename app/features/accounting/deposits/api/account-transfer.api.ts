import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class AccountTransferApi {
  private readonly apiService = inject(ApiService);

  /** Pays invoices with held money. The host names wrong amounts by their invoice: "payment_amount_7". */
  transfer(body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post('/landlord/transactions/account_transfer', body, { context }));
  }
}
