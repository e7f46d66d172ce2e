import { TransactionCategory } from '../../transaction/api/transaction-terms';

export enum QuickbookCompanyStatus {
  Trial = 'TRIAL',
  Trialoptin = 'TRIAL_OPTIN',
  Subscribed = 'SUBSCRIBED',
  Restricted = 'RESTRICTED',
  Expired = 'EXPIRED',
}

/** Whether a whole invoice has one class, or each of its rows. */
export enum QuickbookClass {
  Transaction = 'transaction',
  Row = 'row',
}

/** What the company calls its locations. */
export enum QuickbookLocation {
  Business = 'business',
  Department = 'department',
  Division = 'division',
  Location = 'location',
  Property = 'property',
  Store = 'store',
  Territory = 'territory',
}

/** As QuickBooks Online writes it. */
export interface QuickbookCompany {
  CompanyName?: string | null;
  Email?: { Address?: string | null } | null;
  Currency: string;
  Country: string;
  AllowedDeposit: boolean;
  SubscriptionStatus: QuickbookCompanyStatus;
}

export interface QuickbookCategories {
  track_classes: boolean;
  assign_class: QuickbookClass | null;
  track_locations: boolean;
  location_label: QuickbookLocation | null;
}

/** The kinds of invoices that can be sent. */
export const quickbookTypes = [TransactionCategory.Expense, TransactionCategory.Liability, TransactionCategory.Income] as const;
export type QuickbookType = (typeof quickbookTypes)[number];

/** Days on which invoices are due. */
export interface QuickbookSettings {
  start_sync_from: string;
  end_sync_from: string | null;
  transaction_types: readonly QuickbookType[];
}

export interface QuickbookConnection {
  connected: true;
  company: QuickbookCompany;
  categories: QuickbookCategories;
  settings: QuickbookSettings | null;
  real_time_enabled: boolean;
  last_sync_at: string | null;
  /** Of a synchronisation that runs, in percent. */
  progress: number | null;
}

export type Quickbook = QuickbookConnection | { connected: false; authorization_uri: string };

const paying = [
  QuickbookCompanyStatus.Trial,
  QuickbookCompanyStatus.Trialoptin,
  QuickbookCompanyStatus.Subscribed,
  QuickbookCompanyStatus.Restricted,
];

export const hasBillingProblem = (status: QuickbookCompanyStatus): boolean => !paying.includes(status);

/** Nothing can be sent until it is solved in QuickBooks Online. */
export const hasSyncProblem = ({ AllowedDeposit, SubscriptionStatus }: QuickbookCompany): boolean =>
  !AllowedDeposit || hasBillingProblem(SubscriptionStatus);

export enum QuickbookEvent {
  Progress = 'Modules\\QuickBooks\\Events\\UpdateProgressBar',
}

export interface QuickbookProgress {
  quickbook_progress_bar_percent: number;
}

/** The `type` of the notification at the end. */
export const SYNCHRONIZED = 'SynchronizationWasCreated';
