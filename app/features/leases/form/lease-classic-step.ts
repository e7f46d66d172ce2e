/** The parts of the one-page form, each saved by itself. They stand in the address. */
export enum LeaseClassicCategory {
  PropertyTenant = 'property_tenant',
  Transaction = 'transaction',
  ExtraFee = 'extra_fee',
  AdditionalServices = 'additional_services',
}

export enum LeaseClassicStep {
  Property = 'property',
  Tenant = 'tenant',
  InvoicingType = 'invoicing_type',
  Rent = 'rent',
  Deposit = 'deposit',
  OtherTransaction = 'other_transaction',
  LateFee = 'late_fee',
  ManagementFee = 'management_fee',
  RenewalFee = 'renewal_fee',
  Utility = 'utility',
  Insurance = 'insurance',
}
