import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import type { BankSource } from './customer-source';
import { StripeConnectCustomerSourceApi } from './customer-source.api';

/** The bank accounts among the saved sources. */
@Injectable({ providedIn: 'root' })
export class StripeConnectCustomerBankApi {
  private readonly stripeConnectCustomerSourceApi = inject(StripeConnectCustomerSourceApi);

  async removeBank(id: number): Promise<void> {
    await this.stripeConnectCustomerSourceApi.removeSource(id, withoutNotice());
  }

  /** So that the host takes up what the provider knows by now. */
  async editBank(bank: BankSource): Promise<void> {
    await this.stripeConnectCustomerSourceApi.editBank(bank, {});
  }
}
