import { difference } from '@app/core/model/money';
import type { Reconciliation } from './reconciliation';

export class ReconciliationBalanceHelper {
  /** By how much the statement is ahead of the books. */
  static diffBalance({ meta }: { meta?: Partial<Reconciliation['meta']> }): number {
    return difference(meta?.statement_balance, meta?.accounting_balance);
  }
}
