import type { OnlinePayment, PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import type { RecurringRecord } from '@app/features/accounting/recurring/api/recurring';
import type { NextInvoice } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { TransactionDiscountRecord, TransactionRecord } from '@app/features/accounting/transaction/api/transaction';
import type { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { type RowOf, table } from '../../core/feature';
import type { Row } from '../../core/store';

/** Follow from payments and discounts, at each read. */
type Figure = 'status' | 'paid' | 'balance';
type Derived = Figure | 'user_id' | 'user_payer_id' | 'client_id' | 'item_id' | 'item_category' | 'is_recurring';

export interface TransactionRow extends Omit<RowOf<TransactionRecord>, Derived> {
  accountId: number;
  section: TransactionAccountSection;
  /** The first is the one whom the form names. */
  client_ids: readonly number[];
  lease_id: number | null;
  /** The maintenance request for which it is. */
  request_id: number | null;
  /** The rental application for which it is. */
  application_id?: number;
  is_void: boolean;
  /**
   * What it was for has come to nothing: the rest isn’t owed any more, nor what goes back later. `false` where the landlord has restored it,
   * and asks whatever the lease says.
   */
  asks_nothing?: boolean;
  /** Of what recurs: the first day for which it pays. Its date may be another by now. A fee has that of its rent. */
  pays_from?: string;
  /** Of money that had come online: the bank of the payer has taken it back. */
  is_disputed?: boolean;
  /** The service pro who has written it, and asks the landlord for it. */
  billed_by?: number;
}

type DerivedOfPayment =
  'online' | 'status' | 'currency' | 'refunded' | 'refund_reason' | 'refundable' | 'account_to_id' | 'debited_from' | 'spent_on' | 'credit';

export interface PaymentRow extends Omit<RowOf<PaymentRecord>, DerivedOfPayment> {
  accountId: number;
  online:
    | (Omit<OnlinePayment, 'can_cancel'> & {
        made_at?: string;
        /** Banks need days. */
        arrived_on?: string;
        /** The account that has paid. */
        payer_id?: number;
        /** The last news of it. */
        heard?: number;
      })
    | null;
  /** The payment of which this one gives something back. */
  refund_of: number | null;
  /** The payment whose held money this one spends, to settle an invoice or to return it. */
  debited_from: number | null;
  /** Of held money: what was spent by invoices that are deleted. */
  spent?: number;
  /** On a credit: the payment that went beyond its invoice. */
  beyond?: number;
  /** The service pro who has marked the invoice as paid, in the books of a landlord. */
  recorded_by?: number;
  /** Where the money has arrived, or has left. */
  bank_account_id?: number | null;
}

/** What an invoice has that nobody has said anything of. */
export const plainInvoice = {
  details: null,
  recurring_id: null,
  request_id: null,
  is_latefee: false,
  is_latefee_onetime: false,
  is_public: true,
  is_void: false,
  void_reason: null,
};

/** Recorded by hand. */
export const plainPayment = {
  details: null,
  method: null,
  method_details: null,
  online: null,
  is_reconciled: false,
  is_refund: false,
  refund_of: null,
  debited_from: null,
};

export interface DiscountRow extends RowOf<TransactionDiscountRecord> {
  accountId: number;
  transaction_id: number;
}

/** What a tenant pays of an amount. */
export interface Share {
  readonly client_id: number;
  readonly amount: number;
}

/** Those of what a lease has made follow from the lease. */
type Terms = 'item_id' | 'property_id' | 'unit_id' | 'currency' | 'end_date';
type Told = RowOf<RecurringRecord>;

export interface RecurringRow extends Omit<Told, Terms | 'last_date' | 'next_date' | 'next_amount'>, Partial<Pick<Told, Terms>> {
  accountId: number;
  /** Which has made it. */
  lease_id: number | null;
  /** The owners of the property get it, each their share. */
  distribution?: 'flat' | 'net';
  /** Of one made by hand: whom the form names. */
  client_ids?: readonly number[];
  section: TransactionAccountSection;
  /** Late and management fees follow the rent alone. */
  is_rent: boolean;
  /** It posts nothing meanwhile. */
  is_off: boolean;
  /** Without any, tenants who pay individually pay the same. */
  shares: readonly Share[];
  /** The last date that was posted: none is posted twice, whatever became of its invoice. */
  posted_until: string | null;
  /** Once its schedule was changed. Else it follows from the last one. */
  next: NextInvoice | null;
  /** The next one as it was before the first day of the lease was moved behind it. */
  put_off?: NextInvoice | null;
  /** Somebody has ended it, or the lease has no such charge any more. */
  ended_on: string | null;
}

/** What a recurrence has that begins. */
export const plainRecurring = {
  details: null,
  is_public: true,
  is_rent: false,
  is_off: false,
  shares: [],
  posted_until: null,
  next: null,
  ended_on: null,
};

/** A tenant has the service pay a recurring invoice. */
export interface AutopayRow extends Row {
  accountId: number;
  payerId: number;
  recurring_id: number;
  amount: number;
  end_date: string;
  days_before_due: number;
  source_id: number;
  is_enabled: boolean;
  created_at: string;
  /** What the tenant owed of each invoice when it was set up: another amount ends it. */
  owed: number;
  /** It pays what is due behind this day. */
  done_until: string;
  /** The last due day that it has seen to, whatever was chosen since: none is paid twice. */
  paid_until?: string;
}

export const autopayTable = table<AutopayRow>('transactions_recurring_autopay');

export const transactionTable = table<TransactionRow>('transaction');
export const recurringTable = table<RecurringRow>('transactions_recurring');
export const paymentTable = table<PaymentRow>('transaction_payment');
export const discountTable = table<DiscountRow>('transaction_discount');

/** When an invoice was last sent to the accounting service. */
export interface SentInvoice extends Row {
  transaction_id: number;
  updated_at: string;
}

export const sentInvoices = table<SentInvoice>('quickbooks_invoice');
