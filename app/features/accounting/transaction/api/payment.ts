import type { Model } from '@app/core/http/api-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { PaymentPayoutStatus, PayoutHistory } from '@app/features/payments/api/payment-payout-status';
import type { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { RefundCode } from '@app/features/payments/api/refund-code';
import type { ReconciliationBankAccountRecord, ReconciliationStatus } from '@app/features/reconciliation/api/reconciliation-bank-account';
import type { PaymentMethod } from './payment-method';
import type { TransactionRecord, TransactionUserRecord } from './transaction';
import type { TransactionCategory } from './transaction-terms';

export enum PaymentSort {
  Date = 'date',
  Amount = 'amount',
}

/** What came in, went out and went back, in one currency. */
export type PaymentStatistics = Record<'income' | 'expense' | 'refund', number> & { currency: string };

/** With the reason in `transactionCodeI18n`, where there is one. */
export interface PaymentRulesRecord {
  type: 'transaction_payment_rules';
  attributes: Record<'can_edit' | 'can_refund' | 'can_delete', ActionRuleResult>;
}

export interface OnlinePayment {
  gateway: PaymentGateway;
  /** The provider's, of all that was paid together. Older ones have none. */
  token?: string;
  status?: PaymentStatus;
  /** The legal entity that was paid is gone: nothing can go back by it. */
  is_entity_deleted?: boolean;
  /** Why the provider can't give it back. */
  refund_refusal?: RefundCode;
  /** Why it has failed. */
  status_info?: string | null;
  /** By the payer, before it arrives. */
  can_cancel?: boolean;
}

/** Settles an invoice, or a part of it, or gives some of that back. */
export interface PaymentRecord {
  type: 'transaction_payment';
  section: 'accounting';
  attributes: {
    transaction_id: number;
    client_id: number | null;
    /** A plain day. */
    date: string;
    amount: number;
    currency: string;
    details: string | null;
    method: PaymentMethod | null;
    method_details: string | null;
    status: PaymentStatus;
    /** Gives back some of another payment. */
    is_refund: boolean;
    /** What was given back of it. */
    refunded: number;
    /** What was written down with it. */
    refund_reason: string | null;
    /** What can still be given back: nothing that was applied or returned. */
    refundable: number;
    /** The liability account on which the landlord holds it, if it was paid on a deposit or a credit. */
    account_to_id: number | null;
    /** Held money that was applied to this invoice, or returned: where it was held. */
    debited_from: { transaction_id: number; name: string } | null;
    /** Of held money: the invoices that it has paid, and the returns by which it went back. */
    spent_on: { id: number; transaction_id: number; name: string; date: string; amount: number; is_return: boolean }[];
    /** What was paid at once beyond the invoice. It is deleted with the payment. */
    credit: { transaction_id: number; amount: number } | null;
    /** Only of payments that came online: nobody can change how. */
    online: OnlinePayment | null;
    /** The key is there wherever payouts are followed. */
    payout_history?: PayoutHistory | null;
    /** It was found in the statement of a bank. */
    is_reconciled: boolean;
  };
  relations: {
    /** What is still held of it. */
    meta: { type: 'transaction_payment_meta'; attributes: { balance: number } };
    transaction: TransactionRecord;
    client: UserClientRecord | null;
    user: TransactionUserRecord;
    files: StoredFileRecord[];
    rules: PaymentRulesRecord;
    /** Where the money has arrived, or has left. */
    bank_account: ReconciliationBankAccountRecord | null;
  };
  filters: {
    /** What the list shows of a payment and its invoice. */
    search: string;
    date: { gte?: string; lte?: string };
    amount: { gte?: number; lte?: number };
    /** That of the invoice. What was given back is a refund, whatever it was paid on. */
    category: TransactionCategory[];
    property_id: number[];
    unit_id: number[];
    /** Together with the sub-accounts of `account_id`. */
    with_child_accounts: boolean;
    transaction_id: number;
    is_refund: boolean;
    client_id: number;
    account_id: number;
    currency: string;
    lease_id: number;
    only_deposits: boolean;
    payout_history_status?: PaymentPayoutStatus[];
    reconciliation_status?: ReconciliationStatus;
    /** An empty text finds those of no bank. */
    bank_account_id?: number | '';
    /** Those that may stand behind a line of a statement, the likeliest first. */
    statement_record_id?: number;
  };
  sorts: `${PaymentSort}` | 'id';
}

/** As the pages have it. */
export type Payment = Model<PaymentRecord>;
