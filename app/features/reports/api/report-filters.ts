/*
 * These types describe what a report's page and the host tell each other about the rows of a
 * report. ReportValues goes out with a request for filters, a preview or a file. ReportFilters
 * comes back from a request for filters: the values in force, the lists to choose from, and
 * whether there is anything to make a file of. The two enums hold fixed strings, and the records
 * beside them give the translated titles.
 */
import type { OperationType } from '@app/features/accounting/transaction/api/transaction-terms';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { ReportInfo } from './report-info';

/** Columns that a report has only when somebody wants them. */
export enum ReportGenerateOptionalColumn {
  AccountCategory = 'account_category',
  AccountSubCategory = 'account_sub_category',
  Address = 'address',
  AmountDue = 'amount_due',
  Balance = 'balance',
  Credits = 'credits',
  DateDue = 'date_due',
  Deposits = 'deposits',
  Details = 'details',
  Email = 'email',
  Equipment = 'equipment',
  FaxNumber = 'fax_number',
  ForwardingAddress = 'forwarding_address',
  LeaseDuration = 'lease_duration',
  LeaseNumber = 'lease_number',
  LeaseStatus = 'lease_status',
  LeaseType = 'lease_type',
  MiddleName = 'middle_name',
  Owner = 'owner',
  PayerPayee = 'payer_payee',
  PaymentMethod = 'payment_method',
  PaymentStatus = 'payment_status',
  /**
   * The string is longer than the member's name: lower-casing "Phone" would not give the key.
   */
  Phone = 'phone_number',
  Property = 'property',
  PropertyAddress = 'property_address',
  Rooms = 'rooms',
  Size = 'size',
  Tenant = 'tenant',
  TenantEmail = 'tenant_email',
  TenantPhone = 'tenant_phone',
  TransactionID = 'transaction_id',
  Title = 'title',
  Unit = 'unit',
  Website = 'website',
}

/**
 * The Record type asks for a title per member, so a column added to the enum without one does not
 * compile. The titles are made as the module loads, so translations loaded at run time must be in
 * place before that.
 */
export const reportGenerateOptionalColumnTitleI18n: Record<ReportGenerateOptionalColumn, string> = {
  [ReportGenerateOptionalColumn.AccountCategory]: $localize`Category`,
  [ReportGenerateOptionalColumn.AccountSubCategory]: $localize`Sub-category`,
  [ReportGenerateOptionalColumn.Address]: $localize`Address`,
  [ReportGenerateOptionalColumn.AmountDue]: $localize`Amount due`,
  [ReportGenerateOptionalColumn.Balance]: $localize`Balance`,
  [ReportGenerateOptionalColumn.Credits]: $localize`Credits`,
  [ReportGenerateOptionalColumn.DateDue]: $localize`Date due`,
  [ReportGenerateOptionalColumn.Deposits]: $localize`Deposits`,
  [ReportGenerateOptionalColumn.Details]: $localize`Details`,
  [ReportGenerateOptionalColumn.Email]: $localize`Email`,
  [ReportGenerateOptionalColumn.Equipment]: $localize`Equipment`,
  [ReportGenerateOptionalColumn.FaxNumber]: $localize`Fax number`,
  [ReportGenerateOptionalColumn.ForwardingAddress]: $localize`Forwarding address`,
  [ReportGenerateOptionalColumn.LeaseDuration]: $localize`Lease duration`,
  [ReportGenerateOptionalColumn.LeaseNumber]: $localize`Lease number`,
  [ReportGenerateOptionalColumn.LeaseStatus]: $localize`Lease status`,
  [ReportGenerateOptionalColumn.LeaseType]: $localize`Lease type`,
  [ReportGenerateOptionalColumn.MiddleName]: $localize`Middle name`,
  [ReportGenerateOptionalColumn.Owner]: $localize`Owner`,
  [ReportGenerateOptionalColumn.PayerPayee]: $localize`Payer/Payee`,
  [ReportGenerateOptionalColumn.PaymentMethod]: $localize`Payment method`,
  [ReportGenerateOptionalColumn.PaymentStatus]: $localize`Payment status`,
  [ReportGenerateOptionalColumn.Phone]: $localize`Phone number`,
  [ReportGenerateOptionalColumn.Property]: $localize`Property`,
  [ReportGenerateOptionalColumn.PropertyAddress]: $localize`Property address`,
  [ReportGenerateOptionalColumn.Rooms]: $localize`Rooms`,
  [ReportGenerateOptionalColumn.Size]: $localize`Size`,
  [ReportGenerateOptionalColumn.Tenant]: $localize`Tenant`,
  [ReportGenerateOptionalColumn.TenantEmail]: $localize`Tenant email`,
  [ReportGenerateOptionalColumn.TenantPhone]: $localize`Tenant phone`,
  [ReportGenerateOptionalColumn.TransactionID]: $localize`Transaction ID`,
  [ReportGenerateOptionalColumn.Title]: $localize`Title`,
  [ReportGenerateOptionalColumn.Unit]: $localize`Unit`,
  [ReportGenerateOptionalColumn.Website]: $localize`Website`,
};

/**
 * Some strings are the same as in ReportGenerateOptionalColumn and some are not: 'payer_payee'
 * stands in both, but a category is 'category' here and 'account_category' there. The two enums
 * can't stand in for each other.
 */
export enum ReportGroupByType {
  PayerPayee = 'payer_payee',
  Category = 'category',
  SubCategory = 'sub_category',
  Property = 'property',
  Unit = 'unit',
  PaymentMethod = 'payment_method',
}

export const reportGroupByTypeI18n: Record<ReportGroupByType, string> = {
  [ReportGroupByType.PayerPayee]: $localize`Payer/Payee`,
  [ReportGroupByType.Category]: $localize`Category`,
  [ReportGroupByType.SubCategory]: $localize`Sub Category`,
  [ReportGroupByType.Property]: $localize`Property`,
  [ReportGroupByType.Unit]: $localize`Unit`,
  [ReportGroupByType.PaymentMethod]: $localize`Payment method`,
};

/** By which the rows of a report are chosen, and how they are shown. Each kind knows some of them. */
export interface ReportValues {
  /**
   * The type asks for both ends. ReportGenerateComponent still checks them, and puts null into its
   * form unless both are there.
   */
  date?: { gte: string; lte: string };
  /**
   * The template literal type takes the plain string values of OperationType, so a value from JSON
   * fits without a cast.
   */
  accounting_type?: `${OperationType}`;
  active_leases?: boolean;
  /**
   * For the page, null and undefined both mean that nothing is chosen, which its tooltips call
   * 'All'. It tests ids by truthiness, so an id of 0 would count as no choice too.
   */
  property_id?: number | null;
  unit_id?: number | null;
  owner_id?: number | null;
  provider_id?: number | null;
  tenant_id?: number | null;
  lease_id?: number | null;
  category_id?: number | null;
  sub_category_id?: number | null;
  /**
   * On the contacts report, the page shows the lease section only while this is the tenant role.
   */
  role?: string | null;
  listing_id?: string | null;
  professional_id?: string | null;
  priority?: string | null;
  status?: string | null;
  /** Those that owners don't see. */
  include_hidden_invoices?: boolean;
  /** Expenses by the lines of the tax form. */
  schedule_e?: boolean;
  /**
   * The keys are plain strings, not members of ReportGenerateOptionalColumn, so the compiler does
   * not notice a misspelt one.
   */
  optional_columns?: Record<string, boolean>;
  /**
   * Goes together with group_by_type: in the page's form, switching this on picks the page's first
   * way of grouping, and switching it off sets the type back to null.
   */
  group_by?: boolean;
  group_by_type?: ReportGroupByType | null;
}

/** Filters whose values only the kind itself knows. */
export type ReportChoice = 'category_id' | 'listing_id' | 'priority' | 'professional_id' | 'role' | 'status';

type Listed = 'categories' | 'leases' | 'listings' | 'owners' | 'priorities' | 'professionals' | 'properties' | 'providers';

/**
 * Partial, because an answer need not bring every list. The page takes an absent list for an empty
 * one, as with units, where absent counts as 0. The keys are also what a select of the page names
 * as the source of its options.
 */
export type ReportOptions = Partial<
  Record<Listed | 'roles' | 'statuses' | 'sub_categories' | 'tenants' | 'units', readonly SelectOption<number | string>[]>
>;

/**
 * The page writes the filters of the first answer into its form. Of later answers it keeps the
 * whole object for the lists and flags, but does not write the filters back, so what the user has
 * chosen stays.
 */
export interface ReportFilters {
  filters: ReportValues;
  /** They fit the other filters. */
  options: ReportOptions;
  /** There is at least one row. */
  is_generate_enabled: boolean;
  /** Several properties or service pros have rows. */
  can_generate_in_one_file: boolean;
  report: ReportInfo;
}
