import type { Model } from '@app/core/http/api-record';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { TransactionAccountRecord, TransactionUserRecord } from '@app/features/accounting/transaction/api/transaction';
import type { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import type { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { LeaseRecord } from '@app/features/leases/api/lease';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';

export enum RecurringStatus {
  Active = 'active',
  Future = 'future',
  Ended = 'ended',
}

export enum RecurringSort {
  LastData = 'last_date',
  Amount = 'amount',
}

export interface RecurringMetaRecord {
  type: 'transactions_recurring_meta';
  attributes: { status: RecurringStatus; account_section: TransactionAccountSection };
}

export interface RecurringRulesRecord {
  type: 'transactions_recurring_rules';
  attributes: Record<'can_post_next_invoice' | 'can_end' | 'can_clone' | 'can_delete', ActionRuleResult>;
}

/** What a tenant pays of each invoice. */
export interface RecurringSplitRecord {
  type: 'transactions_recurring_split';
  attributes: { amount: number };
  relations: { client: UserClientRecord | null };
}

/** What posts an invoice of the same amount again and again. */
export interface RecurringRecord {
  type: 'transactions_recurring';
  section: 'accounting';
  attributes: {
    category: TransactionCategory;
    account_id: number;
    amount: number;
    currency: string;
    period: RecurrenceFrequency;
    /** Of the month, where it comes by months. 31 stands for the last one. */
    day: number | null;
    start_date: string;
    end_date: string | null;
    /** Of the invoices posted so far, and of the one to come. */
    last_date: string | null;
    next_date: string | null;
    next_amount: number;
    /** Its lease. */
    item_id: number | null;
    property_id: number | null;
    unit_id: number | null;
    details: string | null;
    is_public: boolean;
    /** Made by a lease or for the owners of a property, and not by hand. */
    is_system: boolean;
  };
  relations: {
    meta: RecurringMetaRecord;
    rules: RecurringRulesRecord;
    account: TransactionAccountRecord;
    client: UserClientRecord | null;
    clients: UserClientRecord[];
    user: TransactionUserRecord;
    property: PropertyRecord | null;
    unit: UnitRecord | null;
    leases: LeaseRecord[];
    files: StoredFileRecord[];
    split: RecurringSplitRecord[];
    autopays: { type: 'transactions_recurring_autopay'; attributes: { is_enabled: boolean; client_id: number | null } }[];
  };
  filters: {
    /** Contact, account, property, description and amount. */
    search: string;
    category: TransactionCategory[];
    status: RecurringStatus;
    /** Together with its sub-accounts. */
    account_id: number;
    client_id: number;
    property_id: number;
    unit_id: number;
    item_id: number;
    /** Days on which it runs. */
    date: { gte?: string; lte?: string };
  };
  sorts: 'start_date' | 'next_date' | `${RecurringSort}` | 'id';
}

export type Recurring = Model<RecurringRecord>;
