import { difference, sum } from '@app/core/model/money';
import type { Row, Rows } from '../../core/store';
import { beforeLanding, goesWith, staysWithout, table, usedBy } from '../../core/feature';
import { accounts } from '../accounting/accounts';
import { type Share, type TransactionRow, transactionTable } from '../accounting/rows';
import { changesOf } from '../feed/changes';
import { leases } from './leases';

/** A deposit, or what else is charged once. What recurs stands among the recurring invoices. */
export interface ChargeRow extends Row {
  accountId: number;
  lease_id: number;
  is_deposit: boolean;
  account_id: number;
  account_sub_id: number | null;
  amount: number;
  invoice_date: string;
  /** Without any, tenants who pay individually pay the same. */
  shares: readonly Share[];
  is_posted: boolean;
  /** Of each tenant who pays individually, or one. Deleted invoices are not posted again. */
  transaction_ids: readonly number[] | null;
}

export const chargeTable = table<ChargeRow>('lease_charge');

export const accountOfCharge = usedBy(accounts, chargeTable, 'account_id');
export const subAccountOfCharge = usedBy(accounts, chargeTable, 'account_sub_id');
export const chargesOfLease = goesWith(leases, chargeTable, 'lease_id');
export const chargesOfInvoice = staysWithout(transactionTable, chargeTable, 'transaction_ids');

/** The landlord has deleted its invoices, or made them void: nobody owes it. */
export const isCalledOff = ({ is_posted, transaction_ids }: ChargeRow, store: Rows): boolean =>
  is_posted && (transaction_ids ?? []).every((id) => store.find(transactionTable, id)?.is_void ?? true);

/** What was put right at its invoice holds for the lease and its papers, too. */
export const correctedCharges = beforeLanding((work) => {
  const { store } = work;
  for (const { now, before } of changesOf(work, transactionTable)) {
    if (!before || now.amount === before.amount) continue;
    for (const { id, amount, shares } of store.by(chargeTable, 'transaction_ids', now.id)) {
      store.change(chargeTable, id, {
        amount: sum([amount, difference(now.amount, before.amount)]),
        shares: shares.map((share) => (now.client_ids.includes(share.client_id) ? { ...share, amount: now.amount } : share)),
      });
    }
  }
});

/** What the daily late fees of an invoice add up to, and whether it has had its one-time fee. */
interface DailyFeeRow extends Row {
  transaction_id: TransactionRow['id'];
  amount: number;
  has_onetime?: boolean;
}

export const dailyFeeTable = table<DailyFeeRow>('lease_daily_fee');
export const dailyFeesOfInvoice = goesWith(transactionTable, dailyFeeTable, 'transaction_id');
