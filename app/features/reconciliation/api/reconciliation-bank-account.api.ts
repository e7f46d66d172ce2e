/*
 * Links payments to a bank account and unlinks them, on top of the reading inherited from
 * `ReadApi`. Both calls use the same address and the same list of payment ids; the HTTP method
 * tells them apart.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { ReconciliationBankAccountRecord } from './reconciliation-bank-account';

type Id = number | string;

export class ReconciliationBankAccountApiConfig {
  static readonly TYPE = 'bank_account';
  static readonly ENDPOINT = '/reconciliation/bank_accounts';
  static readonly ITEM = (id: Id) => `${ReconciliationBankAccountApiConfig.ENDPOINT}/${id}`;
  /**
   * Built on `ITEM`, which is built on `ENDPOINT`: an id of 5 gives
   * "/reconciliation/bank_accounts/5/assign".
   */
  static readonly ASSIGN = (id: Id) => `${ReconciliationBankAccountApiConfig.ITEM(id)}/assign`;
}

/** The bank accounts of reports, to which payments are linked. */
@Injectable({ providedIn: 'root' })
export class ReconciliationBankAccountApi extends ReadApi<ReconciliationBankAccountRecord> {
  protected readonly config = ReconciliationBankAccountApiConfig;
  private readonly apiService = inject(ApiService);

  assign(id: Id, payments: readonly number[], context?: HttpContext): Promise<unknown> {
    // Turns the observable into a promise, which also subscribes to it. A failed request rejects.
    return firstValueFrom(this.apiService.post(ReconciliationBankAccountApiConfig.ASSIGN(id), { payments }, { context }));
  }

  unassign(id: Id, payments: readonly number[], context?: HttpContext): Promise<unknown> {
    // The ids travel in the options, as `delete` is given no body argument the way `post` is.
    return firstValueFrom(this.apiService.delete(ReconciliationBankAccountApiConfig.ASSIGN(id), { body: { payments }, context }));
  }
}
