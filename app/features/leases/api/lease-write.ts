import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { PostedInvoices } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { Fee } from '@app/features/properties/api/ownership';
import type { PropertyAttributes } from '@app/features/properties/api/property';
import type { UnitAttributes } from '@app/features/properties/api/unit';
import type { TransactionMeta } from '@app/features/accounting/transaction/api/transaction';
import type { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import type { LateFeeSettings } from './late-fee';
import type { LeaseDependent, LeaseInsuranceDetails, LeaseInvoicingType, LeaseStatus, LeaseType, UtilityPayers } from './lease';
import type { ManagementFeeSettings } from './management-fee';
import type { RentChange } from './rent-change';

/** Which parts of a form are complete. It only remembers how far somebody has come. */
export interface LeaseStepInfo {
  residents: boolean;
  transactions: boolean;
  notification: boolean;
  insurance: boolean;
}

/** A tenant, as forms send one. */
export interface LeaseResident {
  /** The contact. */
  user_client_id: number;
  name?: string | null;
  email?: string | null;
  /** The tenant shall see the lease. */
  is_shared?: boolean | null;
  is_insurance_required?: boolean | null;
}

/** What a tenant pays of an amount. The shares add up to it. */
export interface LeaseSplit {
  id?: number | null;
  amount: number;
  client_id: number;
}

interface LeaseCharge {
  id?: number | null;
  account_id: number;
  account_sub_id?: number | null;
  amount: number;
  /** "MM/dd/yyyy" from forms. */
  invoice_date: string | null;
  split?: LeaseSplit[] | null;
  currency?: string | null;
}

export type LeaseDeposit = LeaseCharge;

/** Posted once (`period` 0) or again and again. */
export interface LeaseOtherCharge extends LeaseCharge {
  period: RecurrenceFrequency | 0;
  /** Of the month. 31 stands for the last one. */
  day: number | null;
  /** How far its invoices have come. */
  posted?: PostedInvoices | null;
  is_recurring?: boolean;
  property_id?: number | null;
}

/** Without recurring rent only `is_zero` counts. */
export interface LeaseRent extends Partial<LeaseOtherCharge> {
  is_zero: boolean;
  is_system?: boolean;
  can_remove?: boolean;
  disable_recurring?: boolean;
}

export interface LeaseTransactions {
  rent: LeaseRent;
  deposits: LeaseDeposit[];
  additional: LeaseOtherCharge[];
}

interface WithSteps {
  step_info?: LeaseStepInfo;
}

/** "PUT …/resident", and POST for a new lease. */
export interface LeaseResidentBody extends WithSteps {
  /** Its number. Without one it gets the next. */
  name?: string | null;
  lease_type: LeaseType;
  property_id: number;
  unit_id: number;
  rent_from: string;
  /** None from month to month. */
  rent_to: string | null;
  convert_type_after_end?: number | null;
  roommate_invoicing_type?: LeaseInvoicingType;
  residents: LeaseResident[];
  resident_ids?: number[];
  additional_occupants?: Partial<LeaseDependent>[];
  /** With which the tenants have applied. */
  application_id?: number | null;
  /** The form that began it. */
  flow?: string;
}

/** "PUT …/transactions". */
export interface LeaseTransactionBody extends WithSteps {
  lease_transactions: Partial<LeaseTransactions>;
  rent_to?: string | null;
  /** The wizard asks for these on the way. */
  rent_from?: string;
  lease_type?: LeaseType;
  convert_type_after_end?: number | null;
  roommate_invoicing_type?: LeaseInvoicingType;
}

/** "PUT …/notifications". */
export interface LeaseNotificationBody extends WithSteps {
  lease_type?: LeaseType;
  late_fee_settings?: Partial<LateFeeSettings> | null;
  late_fee_grace_period?: number | null;
  options_utilities_payers?: UtilityPayers;
  management_fee_settings?: ManagementFeeSettings | null;
  management_fee_enabled?: boolean;
}

/** "PUT …/insurance". Whatever else a whole lease brings along is ignored. */
export interface LeaseInsuranceBody extends WithSteps {
  is_insurance_required?: boolean;
  insurance_details?: Partial<LeaseInsuranceDetails> | null;
  /** Keep the answers with the unit, for its next lease. */
  can_update_property?: boolean;
  residents?: LeaseResident[];
}

/** "PUT …/renew": all of the next lease. What is only validated may be a part of it. */
export interface LeaseRenewBody
  extends
    Partial<Omit<LeaseResidentBody, keyof LeaseNotificationBody>>,
    Partial<Pick<LeaseTransactionBody, 'lease_transactions'>>,
    Omit<LeaseNotificationBody, 'step_info'>,
    Pick<LeaseInsuranceBody, 'is_insurance_required' | 'insurance_details'> {
  renewal_fee?: { is_enabled: boolean } & Partial<Fee>;
}

/** A stored lease, as the forms read it. Dates are "yyyy-MM-dd". */
export interface LandlordLease {
  id: number;
  name: string;
  lease_status: LeaseStatus;
  lease_type: LeaseType;
  property_id: number;
  unit_id: number;
  rent_from: string;
  rent_to: string | null;
  convert_type_after_end: number;
  /** Its last day, once the tenants are to leave. */
  move_out_date: string | null;
  roommate_invoicing_type: LeaseInvoicingType;
  residents: (LeaseResident & { user_client: LeaseTenant })[];
  /** The first of them. */
  tenant: LeaseTenant | null;
  additional_occupants: LeaseDependent[];
  /** Their names are null for whoever has no right to properties. */
  property: { id: number; name: string | null } & Pick<PropertyAttributes, 'type' | 'currency' | 'country'>;
  property_unit: { id: number; name: string | null } & Pick<UnitAttributes, 'type' | 'price' | 'deposit' | 'options_utilities_payers'>;
  lease_transactions: StoredLeaseTransactions;
  late_fee_settings: LateFeeSettings | null;
  late_fee_grace_period: number | null;
  management_fee_settings: ManagementFeeSettings | null;
  options_utilities_payers: UtilityPayers;
  is_insurance_required: boolean;
  insurance_details: LeaseInsuranceDetails | null;
  step_info: LeaseStepInfo;
  rules: { renew: ActionRuleResult };
  /** Planned, and not in the rent yet. */
  increase_rent: RentChange | null;
  /** What a property manager charges the owner for a renewal, by the settings of the property. */
  renewal_fee: Fee | null;
}

export interface LeaseTenant {
  id: number;
  name: string;
  email: string | null;
  phone: string | null;
  status: number;
  role: string;
  avatar: { file_url?: string } | null;
}

/** Rent and other charges have an `id` once something of them was posted: then the account and the first date stay. */
export interface StoredLeaseTransactions {
  rent: (Omit<LeaseRent, 'is_zero'> & { meta: { is_zero: boolean } }) | null;
  deposits: StoredLeaseDeposit[];
  additional: LeaseOtherCharge[];
}

/** One that isn't posted can be changed, and goes when it is not sent again. A posted one stays as it is, whatever is sent. */
export interface StoredLeaseDeposit extends LeaseDeposit {
  id: number;
  account: Account;
  account_sub: Account | null;
  is_posted: boolean;
  /** The day of the last payment. */
  paid_at: string | null;
  paid: number;
}

/** What PUT …/activate answers. */
export interface ActivatedLease {
  id: number;
  name: string;
  tenant: { id: number };
  property: LandlordLease['property'];
  property_unit: LandlordLease['property_unit'];
  roommates: { id: number; contact: LeaseTenant }[];
}

interface Account {
  id: number;
  name: string;
}

interface ViewedCharge {
  account: Account;
  account_sub: Account | null;
  amount: number;
  currency: string;
  /** What each tenant pays, where they pay individually. */
  split: { amount: number; client: { name: string } | null }[];
}

/** What posts the invoices of a lease. A draft posts nothing, and has no ids. */
export interface LeaseViewRecurring extends ViewedCharge {
  id: number | null;
  period: RecurrenceFrequency | 0;
  day: number | null;
  /** The first date that is to come, on which `amount` is asked for; nothing when all are posted. */
  next_date: string | null;
}

export interface LeaseViewDeposit extends ViewedCharge {
  /** Of the invoice, once it is posted. */
  id: number | null;
  status: TransactionStatus | null;
  meta: Pick<TransactionMeta, 'is_overdue' | 'is_latefee'> | null;
  date: string | null;
  invoice_date: string;
  paid_at: string | null;
  paid: number;
  /** What was neither refunded, nor applied, nor returned of it. */
  held: number;
}

/** The money of a lease, as its page shows it. */
export interface LeaseViewTransactions {
  /** Nothing without recurring rent. */
  rent: LeaseViewRecurring | null;
  deposits: LeaseViewDeposit[];
  additional: LeaseViewRecurring[];
}
