import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { BankSource } from '@app/features/payments/api/customer-source';
import { FcaPermission } from '@app/features/payments/api/fca';
import { firstValueFrom } from 'rxjs';

type Id = number | string;

export class StripeConnectFcaApiConfig {
  static readonly ITEM = (id: Id) => `/payments/stripe_connect/fca/${id}`;
  static readonly REFRESH = (id: Id) => `${StripeConnectFcaApiConfig.ITEM(id)}/refresh_data`;
}

/** The connection to the bank of a customer source, by the id of that. */
@Injectable({ providedIn: 'root' })
export class StripeConnectFcaApi {
  private readonly apiService = inject(ApiService);

  /** The user has just given the consent, in the provider's window. */
  renew(id: Id, setup_intent_id: string, context?: HttpContext): Promise<BankSource> {
    return firstValueFrom(this.apiService.put<BankSource>(StripeConnectFcaApiConfig.ITEM(id), { setup_intent_id }, { context }));
  }

  /** Asks for what is new on the statement. */
  async refresh(id: Id, context?: HttpContext): Promise<void> {
    const body = { features: [FcaPermission.Transactions] };
    await firstValueFrom(this.apiService.post(StripeConnectFcaApiConfig.REFRESH(id), body, { context }));
  }
}
