import { Injectable } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import type { RecurringRecord } from './recurring';

export class TransactionRecurringApiConfig {
  static readonly TYPE = 'transactions_recurring';
  static readonly ENDPOINT = '/transactions/recurrings';
  static readonly ITEM = (id: number | string) => `/transactions/recurrings/${id}`;
}

/** Nobody can make, post or end one by hand yet. */
@Injectable({ providedIn: 'root' })
export class RecurringApi extends ResourceApi<RecurringRecord> {
  protected readonly config = TransactionRecurringApiConfig;
}
