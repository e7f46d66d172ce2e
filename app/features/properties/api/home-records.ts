import type { StoredFile } from '@app/core/model/stored-file';

/** Kept in a list of a property or a unit. */
export interface HomeRecord {
  id: number;
}

export interface Paint extends HomeRecord {
  color: string;
  description: string | null;
}

export interface Door extends HomeRecord {
  type: string;
  lock_type: string | null;
  inside_color: string | null;
  exterior_color: string | null;
  is_screen_attached: boolean;
}

export interface Floor extends HomeRecord {
  type: string;
  description: string | null;
  files: StoredFile[];
}

/** What is known of a building, and of a unit for itself. */
export interface HomeSpecs {
  paints: Paint[];
  doors: Door[];
  floors: Floor[];
}

export interface Insurance extends HomeRecord {
  company_name: string;
  company_www: string;
  policy_number: string | null;
  effective_date: string | null;
  expiration_date: string | null;
  price: number | null;
  agent_name: string | null;
  agent_email: string | null;
  agent_phone: string | null;
  /** A reminder before it ends, so many days. */
  notification: boolean;
  notification_period: number | null;
  details: string | null;
}

export interface Loan extends HomeRecord {
  title: string;
  total_amount: number;
  /** In percent. */
  rate: number;
  start_date: string;
  /** In years. */
  term: number;
  current_balance: number | null;
  payments_due: number | null;
  type: PropertyLoanType | null;
  bank_name: string | null;
  banker_name: string | null;
  banker_email: string | null;
  banker_phone: string | null;
}

export interface Purchase extends HomeRecord {
  price: number;
  date: string;
  down_payment: number | null;
  depreciable_years_remaining: number;
  annual_depreciation: number | null;
  land_value: number | null;
  details: string | null;
  files: StoredFile[];
}

export interface PropertyFinancials {
  insurances: Insurance[];
  loans: Loan[];
  /** One at most. */
  purchase: Purchase[];
}

export enum PropertyLoanType {
  Private = 1,
  Conventional = 2,
}
