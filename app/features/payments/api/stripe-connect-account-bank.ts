import type { Model } from '@app/core/http/api-record';
import type { BankSource } from './customer-source';
import type { StripeConnectAccountRecord } from './stripe-connect-account';

/** What a bank is for within its account. */
export enum StripeConnectBankAccountType {
  Main = 'main',
  Deposit = 'deposit',
  Property = 'property',
}

export enum StripeConnectAccountBankStatus {
  Verified = 'verified',
  Validated = 'validated',
  /** The provider wants to see whose it is. */
  VerificationFailed = 'verification_failed',
  Errored = 'errored',
  New = 'new',
}

export interface CustomerSourceRecord {
  type: 'user_customer_source';
  attributes: Omit<BankSource, 'id'>;
}

/** A bank to which the money of a legal entity is paid out. */
export interface StripeConnectAccountBankRecord {
  type: 'user_payment_source';
  section: 'payments';
  attributes: {
    /** The provider's. All addresses name the bank by it. */
    source_id: string;
    account_type: StripeConnectBankAccountType;
    status: StripeConnectAccountBankStatus;
    bank_name: string;
    account_name: string;
    last4: string;
    routing_number: string;
    currency: string;
    created_at: string;
    account_holder_name: string;
  };
  relations: {
    account: StripeConnectAccountRecord;
    /** With the same bank the owner of the account pays others: the first one stands for it. */
    customer_sources: CustomerSourceRecord[];
  };
  filters: { account_id: string; has_reconciliation: boolean };
}

export type StripeConnectAccountBank = Model<StripeConnectAccountBankRecord>;
