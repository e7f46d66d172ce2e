import type { ReconciliationRecord } from '@app/features/reconciliation/api/reconciliation';
import type { ReconciliationBankAccountRecord } from '@app/features/reconciliation/api/reconciliation-bank-account';
import type { StatementRecord } from '@app/features/reconciliation/api/statement-record';
import { type RowOf, table } from '../../core/feature';
import type { Rows } from '../../core/store';

/** What reports and payments know of a bank account, also when it is deleted. */
export interface BankRow extends Omit<RowOf<ReconciliationBankAccountRecord>, 'is_open'> {
  accountId: number;
  /** The legal entity. */
  gateway_account_id: string;
  customer_source_id: number;
}

export interface ReportRow extends RowOf<ReconciliationRecord> {
  accountId: number;
  last_refresh: { readonly last_attempted_at: string; readonly status: 'succeeded' | 'failed' } | null;
}

/** A line of a statement. */
export interface LineRow extends Omit<RowOf<StatementRecord>, 'status'> {
  accountId: number;
  reconciliation_id: number;
  /** The bank's own: it counts once. */
  token: string;
  /** With which it is matched. */
  payments: readonly number[];
}

export const bankTable = table<BankRow>('bank_account');
export const reportTable = table<ReportRow>('reconciliation');
export const lineTable = table<LineRow>('statement_records');

/** There is one for a bank at most. */
export const reportOf = (bankId: number | null | undefined, store: Rows): ReportRow | undefined =>
  store.by(reportTable, 'bank_id', bankId)[0];

export const hasReport = (sourceId: string, store: Rows): boolean =>
  store.by(bankTable, 'source_id', sourceId).some(({ id }) => !!reportOf(id, store));
