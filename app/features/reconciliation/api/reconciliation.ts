import type { Model } from '@app/core/http/api-record';
import type { CustomerSourceRecord } from '@app/features/payments/api/stripe-connect-account-bank';
import type { ReconciliationBankAccountRecord } from './reconciliation-bank-account';

/** How further lines of the statement arrive. */
export enum ReconciliationFeedType {
  /** Every night. */
  Automatic = 'automatic',
  /** Whenever the user asks for them. */
  Manual = 'manual',
}

/** Compares the statement of one bank account with the ledger, from a day on. */
export interface ReconciliationRecord {
  type: 'reconciliation';
  section: 'accounting';
  attributes: {
    /** A plain day. */
    date_start: string;
    bank_id: number;
    feed_type: ReconciliationFeedType | null;
  };
  relations: {
    /** None once the account was removed at the payment provider: the report can be read, and nothing else. */
    source: {
      type: CustomerSourceRecord['type'];
      attributes: Pick<CustomerSourceRecord['attributes'], 'last4' | 'details' | 'addons'>;
    } | null;
    bank: ReconciliationBankAccountRecord;
    last_refresh: { type: 'statement_refresh'; attributes: { last_attempted_at: string; status: string } } | null;
    meta: {
      type: 'reconciliation_meta';
      attributes: {
        statement_balance: number;
        accounting_balance: number;
        matched_records_count: number;
        not_matched_records_count: number;
        /** Further lines of the statement are on their way. */
        is_importing: boolean;
      };
    };
    rules: { type: 'reconciliation_rules'; attributes: object };
  };
  filters: {
    /** The `gateway_account_id` of the legal entity. */
    account_id: string;
    /** That of the bank account. */
    source_id: string;
    search: string;
  };
  written: {
    /** Of the bank's customer source. */
    source_id: number;
    date_start: string;
    feed_type: ReconciliationFeedType;
  };
}

export type Reconciliation = Model<ReconciliationRecord>;
