import type { Model } from '@app/core/http/api-record';
import type { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import type { PaidByCard } from '@app/features/payments/api/credit-card';

export class CreditBureauConfig {
  /** Both are days of the month. */
  static readonly PAYMENT_DATE = 21;
  static readonly REPORTING_DATE = 22;
  static readonly SUBSCRIPTION_PRICE = 6.95;
  static readonly BACK_RENT_PRICE = 49.95;
}

/** A tenant has the rent of one lease reported. */
export interface CreditBureauRecord {
  type: 'credit_bureau';
  attributes: {
    /** The provider's, of the saved card that pays. */
    payment_method_id: string;
    /** When past months were bought. */
    back_rent_report_added_at: string | null;
    next_payment_on: string;
    /** Whose payment was refused. They are reported once another card pays. */
    unpaid_months: number;
  };
  relations: { meta: CreditBureauMetaRecord };
  filters: { lease_id: number };
}

interface CreditBureauMetaRecord {
  type: 'credit_bureau_meta';
  attributes: { payment_method: { card: PaidByCard } | null };
}

export type CreditBureau = Model<CreditBureauRecord>;

/** A month's rent, as it was paid. */
export interface BackRentPeriod {
  date: string;
  status: TransactionStatus;
  meta: { is_overdue: boolean; is_latefee: boolean };
  /** Months that were sold earlier don't say it. */
  lease_id?: number;
}

export interface BackRentPeriods {
  /** Of leases that have ended. */
  past_periods: BackRentPeriod[];
  active_periods: BackRentPeriod[];
}

export enum RentReportingType {
  Ongoing = 'ongoing',
  BackRent = 'back_rent',
}

/** What is sold. */
export enum CreditBureauWizardState {
  /** To whoever subscribes already. */
  BackRent = 'back_rent',
  Subscription = 'subscription',
  Both = 'both',
}

/** Why it can't begin yet. */
export enum CreditBureauDisableState {
  Future = 'future',
}

export interface ProductCoupon {
  id: string;
  percent_off: number | null;
  /** In cents. */
  amount_off: number | null;
}
