import type { Model } from '@app/core/http/api-record';

/** Whether a payment was found in the statement of its bank. */
export enum ReconciliationStatus {
  Reconciled = 'reconciled',
  NotReconciled = 'not_reconciled',
}

/** A bank account as reports and payments know it. It outlives the account at the payment provider. */
export interface ReconciliationBankAccountRecord {
  type: 'bank_account';
  section: 'accounting';
  attributes: {
    last4: string;
    /** That the user has given it. */
    name: string;
    currency: string;
    bank_name: string;
    /** As the payment provider calls it. */
    source_id: string;
    /** Payments can be linked to it: it is still connected. */
    is_open: boolean;
  };
}

export type ReconciliationBankAccount = Model<ReconciliationBankAccountRecord>;
