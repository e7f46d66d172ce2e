/*
 * Turns payment accounts and their banks into options for select fields, keyed by the ids that the
 * provider's records carry.
 */
import { Injectable, inject } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CreditCardService } from './credit-card.service';
import type { StripeConnectAccount } from './stripe-connect-account';
import type { StripeConnectAccountBank } from './stripe-connect-account-bank';

/** Accounts and their banks, for whoever chooses one. */
@Injectable({ providedIn: 'root' })
export class PaymentAccountOptionService {
  private readonly creditCardService = inject(CreditCardService);

  transformAccountsToOptions(accounts: readonly StripeConnectAccount[]): SelectOption<string>[] {
    return accounts.map(({ gateway_account_id, name }) => ({ key: gateway_account_id, value: name }));
  }

  transformBanksToOptions(banks: readonly StripeConnectAccountBank[]): SelectOption<string>[] {
    // Banks are grouped by the name of their account. Missing names are dropped before joining, so
    // a lone bank name has no stray comma, and without either name the note is an empty string.
    return banks.map(({ source_id, last4, bank_name, account_name, account }) => ({
      key: source_id,
      value: this.creditCardService.getNumberMask(last4),
      note: [bank_name, account_name].filter(Boolean).join(', '),
      group: account.name,
    }));
  }
}
