export enum LeaseWizardStep {
  Property = 'property',
  Tenant = 'tenant',
  TenantShare = 'tenant_share',
  RentRecurringChoice = 'rent_recurring_choice',
  RentRecurring = 'rent_recurring',
  Duration = 'duration',
  SplitChoice = 'split_choice',
  RentSplit = 'rent_split',
  DepositChoice = 'deposit_choice',
  Deposit = 'deposit',
  DepositSplitChoice = 'deposit_split_choice',
  DepositSplit = 'deposit_split',
  ConvertToMonthChoice = 'convert_to_month_choice',
  LateFeeChoice = 'late_fee_choice',
  LateFeeOptions = 'late_fee_options',
  LateFeeDaily = 'late_fee_daily',
  LateFeeOnce = 'late_fee_once',
  InsuranceChoice = 'insurance_choice',
  Insurance = 'insurance',
}

/** Each has a body of its own on the host, which is sent when its last step is left. */
export enum LeaseWizardCategory {
  Tenants = 'tenants',
  Transactions = 'transactions',
  ExtraFee = 'extra_fee',
  Insurance = 'insurance',
}

export enum LeasesWizardLateFeeType {
  Onetime = 'onetime',
  Daily = 'daily',
}
