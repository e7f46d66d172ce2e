import { Directive, inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { StripeConnectAccount } from '../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../api/stripe-connect-account.api';

/** Base of the tabs that show each legal entity. There are few, and one page would hide some. */
@Directive()
export abstract class AccountsPage {
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);

  protected readonly accounts = signal<readonly StripeConnectAccount[] | undefined>(undefined);
  protected readonly hasFailed = signal(false);

  constructor() {
    void this.load();
  }

  protected async load(): Promise<void> {
    this.hasFailed.set(false);
    try {
      this.accounts.set((await firstValueFrom(this.stripeConnectAccountApi.getAccounts({ custom: { take: 9999 } }))).list);
    } catch {
      this.hasFailed.set(true);
    }
  }
}
