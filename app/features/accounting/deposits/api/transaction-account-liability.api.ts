/*
 * Loads the accounts that hold money for a contact and turns them into options for a select. An
 * option's key joins account and currency, and readLiabilityKey splits it again for a request, so
 * the two functions have to agree on the format.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { firstValueFrom } from 'rxjs';
import type { LiabilityAccount } from '../../transaction/api/liability-account';

@Injectable({ providedIn: 'root' })
export class TransactionAccountLiabilityApi {
  private readonly apiService = inject(ApiService);

  /** What is held for a contact, by account and currency. */
  async getCategories(params: object, context?: HttpContext): Promise<LiabilityAccount[]> {
    const path = '/landlord/transactions/accounts/liability';
    return (await firstValueFrom(this.apiService.get<{ list: LiabilityAccount[] }>(path, { params, context }))).list;
  }
}

/** One account may hold money in several currencies. */
export const liabilityKey = ({ id, currency }: Pick<LiabilityAccount, 'id' | 'currency'>): string => `${id}|${currency}`;

/** Back from its key, as hosts ask for it. */
export function readLiabilityKey(key: string): { account_id: number; currency: string } {
  // "7|EUR" gives account 7 and "EUR". A key without a bar gives an empty currency, and an id that
  // isn't a number becomes NaN without an error.
  const [id, currency = ''] = key.split('|');
  return { account_id: Number(id), currency };
}

@Injectable({ providedIn: 'root' })
export class TransactionAccountLiabilityService {
  private readonly currencyService = inject(CurrencyService);

  transformToOptions(accounts: readonly LiabilityAccount[]): SelectOption<string>[] {
    // The balance is formatted in the account's own currency, which also serves as the group.
    return accounts.map((account) => ({
      key: liabilityKey(account),
      value: $localize`${account.name}:account: (Balance ${this.currencyService.getAmount(account.balance, account.currency)}:amount:)`,
      group: account.currency,
    }));
  }
}
