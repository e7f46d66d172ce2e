/*
 * Talks to the API host about the banks to which an account is paid out. The config class builds
 * the addresses, each longer one from a shorter one, and the API class sends the requests; reading
 * is inherited from `ReadApi`, which gets the same config. Adding, making main and verifying name
 * the account in the address, while deleting needs only the bank's `source_id`. The ids are those
 * of the payment provider.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { NewBankDetails } from './customer-source.api';
import {
  type StripeConnectAccountBank,
  type StripeConnectAccountBankRecord,
  StripeConnectBankAccountType,
} from './stripe-connect-account-bank';
import { UserPaymentAccountApiConfig } from './stripe-connect-account.api';

export class UserPaymentSourceApiConfig {
  static readonly TYPE = 'user_payment_source';
  static readonly ENDPOINT = `${UserPaymentAccountApiConfig.ENDPOINT}/bank_accounts`;
  /**
   * Passes `bank_accounts/<sourceId>` where the id of an account would go, so the address names no
   * account.
   */
  static readonly ITEM = (sourceId: number | string) => UserPaymentAccountApiConfig.ITEM(`bank_accounts/${sourceId}`);
  static readonly OF_ACCOUNT = (accountId: string) => `${UserPaymentAccountApiConfig.ITEM(accountId)}/bank_accounts`;
  /**
   * `this` is the class itself, since an arrow function in a static field keeps it; the function
   * can therefore be passed around on its own. For account A and bank B it gives the address of A
   * followed by `/bank_accounts/B`, to which `VERIFY_DOCS` adds `/documents`.
   */
  static readonly MAKE_MAIN = (accountId: string, sourceId: string) => `${this.OF_ACCOUNT(accountId)}/${sourceId}`;
  static readonly VERIFY_DOCS = (accountId: string, sourceId: string) => `${this.MAKE_MAIN(accountId, sourceId)}/documents`;
}

const Config = UserPaymentSourceApiConfig;

/** The banks to which the money of an account is paid out. */
@Injectable({ providedIn: 'root' })
export class StripeConnectAccountBankApi extends ReadApi<StripeConnectAccountBankRecord> {
  protected readonly config = UserPaymentSourceApiConfig;
  private readonly apiService = inject(ApiService);

  /**
   * The details alone aren't enough: the id of a setup intent has to come with them, so that
   * intent must exist before this is called.
   */
  addBank(accountId: string, bank: NewBankDetails & { setup_intent_id: string }, context?: HttpContext): Promise<StripeConnectAccountBank> {
    return firstValueFrom(this.apiService.post(Config.OF_ACCOUNT(accountId), bank, { context }));
  }

  makeMainBank(accountId: string, sourceId: string): Promise<StripeConnectAccountBank> {
    // The account type is all that is sent; which bank it applies to is in the address.
    const body = { account_type: StripeConnectBankAccountType.Main };
    return firstValueFrom(this.apiService.put(Config.MAKE_MAIN(accountId, sourceId), body));
  }

  verifyDocs(accountId: string, sourceId: string, files: readonly File[], context?: HttpContext): Promise<StripeConnectAccountBank> {
    const body = new FormData();
    // Appended once per file under the same name, so several documents travel in one form. An
    // empty list sends a form without any field.
    files.forEach((file) => body.append('bank_account_ownership_verification[]', file, file.name));
    return firstValueFrom(this.apiService.put(Config.VERIFY_DOCS(accountId, sourceId), body, { context }));
  }

  /**
   * Awaits without returning the answer, so callers learn only whether it has failed.
   */
  async deleteBank(sourceId: string, context?: HttpContext): Promise<void> {
    await firstValueFrom(this.apiService.delete(Config.ITEM(sourceId), { context }));
  }
}
