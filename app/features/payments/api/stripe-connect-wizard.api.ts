/*
 * Opens a new account of the chosen business type and gives back its id. The account has to exist
 * before details can be sent, since the addresses for those contain an account id.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { PaymentAccountBusinessType, StripeConnectPerson } from './stripe-connect-account';
import { StripeConnectAccountApiConfig } from './stripe-connect-account.api';

export interface NewStripeConnectAccount {
  id: string;
  /** Of a company, where the host knows already who speaks for it. */
  meta?: { representative?: StripeConnectPerson | null };
}

@Injectable({ providedIn: 'root' })
export class StripeConnectWizardApi {
  private readonly apiService = inject(ApiService);

  /**
   * For a company the body is { business_type: 'company' }; nothing else is sent at this point.
   */
  createAccount(business_type: PaymentAccountBusinessType): Promise<NewStripeConnectAccount> {
    return firstValueFrom(this.apiService.post(StripeConnectAccountApiConfig.CREATE, { business_type }));
  }
}
