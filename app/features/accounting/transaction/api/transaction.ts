import type { Model } from '@app/core/http/api-record';
import type { EntityType } from '@app/core/model/entity-type';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserAttributes, UserMetaRecord } from '@app/core/user/user';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { RecurringRecord } from '@app/features/accounting/recurring/api/recurring';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { LeaseRecord } from '@app/features/leases/api/lease';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { TransactionAccountSection, TransactionAccountType } from './transaction-account';
import type { TransactionFilterStatus, TransactionStatus } from './transaction-status';
import type { OperationType, TransactionCategory, TransactionSchedule, TransactionSort } from './transaction-terms';

/** An account of the chart. */
export interface TransactionAccountRecord {
  type: 'transaction_account';
  attributes: { name: string; type: TransactionAccountType };
  relations: { parent: TransactionAccountRecord | null };
}

/** Who keeps an invoice in the books, as far as the other side may know. */
export interface TransactionUserRecord {
  type: 'user';
  attributes: Pick<UserAttributes, 'name' | 'role'>;
  relations: { meta?: UserMetaRecord | null; avatar?: AvatarRecord | null };
}

export interface TransactionMeta {
  is_latefee: boolean;
  is_overdue: boolean;
  is_management_fee: boolean;
  is_maintenance_request: boolean;
  /** By which everybody calls the request for which it is. */
  request_number: number | null;
  /** The form by which it was made. */
  account_section: TransactionAccountSection | null;
  /** What is left of a deposit or a credit: neither refunded, nor applied, nor returned. Others hold nothing. */
  held: number | null;
  rules: Record<'can_partially_pay_online' | 'can_pay_bank' | 'can_pay_card' | 'can_post_next_invoice', ActionRuleResult>;
}

export interface TransactionMetaRecord {
  type: 'transaction_meta';
  attributes: TransactionMeta;
}

/** What may be done with it now. The reasons of a refusal are in `transactionCodeI18n`. */
export interface TransactionRulesRecord {
  type: 'transaction_rules';
  attributes: Record<
    'can_edit' | 'can_delete' | 'can_void' | 'can_unvoid' | 'can_record_payment' | 'can_apply' | 'can_add_discount',
    ActionRuleResult
  >;
}

export interface TransactionDiscountRecord {
  type: 'transaction_discount';
  section: 'accounting';
  attributes: { date: string; amount: number; details: string | null };
  relations: { rules: { type: 'transaction_discount_rules'; attributes: Record<'can_edit' | 'can_delete', ActionRuleResult> } };
}

/** An invoice. `paid`, `balance` and `status` follow from its payments and discounts. */
export interface TransactionRecord {
  type: 'transaction';
  section: 'accounting';
  attributes: {
    status: TransactionStatus;
    /** From the landlord's side. */
    category: TransactionCategory;
    account_id: number;
    amount: number;
    paid: number;
    /** What is left to pay. */
    balance: number;
    currency: string;
    /** When it is due. */
    date: string;
    created_at: string;
    details: string | null;
    user_id: number;
    /** The account of whoever pays, if they have one. */
    user_payer_id: number | null;
    /** Whoever applies for a home is often no contact yet. */
    client_id: number | null;
    property_id: number | null;
    unit_id: number | null;
    /** What it belongs to: a lease, for instance. */
    item_id: number | null;
    item_category: EntityType | null;
    recurring_id: number | null;
    is_recurring: boolean;
    is_latefee: boolean;
    /** Charged once, and not each day. */
    is_latefee_onetime: boolean;
    /** The owner of the property sees it. */
    is_public: boolean;
    void_reason: string | null;
  };
  relations: {
    meta: TransactionMetaRecord;
    rules: TransactionRulesRecord;
    account: TransactionAccountRecord;
    user: TransactionUserRecord;
    /** On the other side. */
    client: UserClientRecord | null;
    /** All of them. */
    clients: UserClientRecord[];
    property: PropertyRecord | null;
    unit: UnitRecord | null;
    /** None or one. */
    leases: LeaseRecord[];
    discounts: TransactionDiscountRecord[];
    files: StoredFileRecord[];
    recurring: RecurringRecord | null;
    /** None or one, when it was last sent there. */
    quickbooks: { type: 'quickbooks'; attributes: { updated_at: string } }[];
  };
  filters: {
    /** Number, contact, account, property and description. */
    search: string;
    category: TransactionCategory[];
    status: TransactionFilterStatus;
    account_id: number;
    /** Together with the sub-accounts of `account_id`. */
    with_child_accounts: boolean;
    client_id: number;
    property_id: number;
    unit_id: number;
    /** Of a lease. */
    item_id: number;
    item_category: EntityType;
    recurring_id: number | number[];
    /** General invoices belong to none. */
    has_property: boolean;
    /** Of due dates; with `op_type` "cash" of payments. */
    date: { gte?: string; lte?: string };
    schedule: TransactionSchedule;
    op_type: OperationType;
  };
  sorts: `${TransactionSort}`;
}

/** As the pages have it. */
export type Transaction = Model<TransactionRecord>;
export type TransactionDiscount = Model<TransactionDiscountRecord>;

/** The figures above a list: only what others owe, or only what the account itself owes. */
export interface TransactionStatistics {
  outstanding: { balance: number; paid: number; currency: string };
  overdue: { balance: number; currency: string };
}
