import type { Model } from '@app/core/http/api-record';
import type { PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import type { ReconciliationBankAccountRecord } from './reconciliation-bank-account';

export enum StatementRecordStatus {
  ToReview = 'to_review',
  Matched = 'matched',
  /** By the user: it counts for nothing. */
  Ignored = 'ignored',
}

/** A line of a bank's statement. */
export interface StatementRecord {
  type: 'statement_records';
  section: 'accounting';
  attributes: {
    /** A plain day. */
    date: string;
    description: string;
    /** What has left the account is negative. */
    amount: number;
    currency: string;
    comment: string | null;
    status: StatementRecordStatus;
    is_skipped: boolean;
  };
  relations: {
    meta: { type: 'statement_record_meta'; attributes: { is_matched: boolean } };
    bank: ReconciliationBankAccountRecord;
    /** Which it has settled. */
    payments: PaymentRecord[];
  };
  filters: {
    ids: number[];
    reconciliation_id: number;
    match_status: StatementRecordStatus | 'all';
  };
  sorts: 'date' | 'amount';
  written: { comment: string | null };
}

export type StatementLine = Model<StatementRecord>;
