export enum TransactionAccountType {
  Liability = 1,
  Income = 3,
  Expense = 4,
}

/** Accounts of the chart that everybody has, by their ids. */
export enum TransactionAccount {
  LiabilityDeposit = 1,
  LiabilityPetDeposit = 2,
  LiabilityPrepaid = 3,
  LiabilityOther = 4,
  LiabilityCredits = 46,
  LiabilitySecurityDeposit = 3654,
  LiabilityLastMonthRent = 3466,
  LiabilityOwnerReserve = 3539,
  LiabilityMortgageAndLoans = 3525,
  LiabilityPropertySales = 3532,
  LiabilityOtherLiability = 3457,
  IncomeRent = 11,
  IncomeProratedRent = 47,
  IncomeStandardRent = 3610,
  IncomeTenantChargesAndFees = 98,
  IncomeApplicationFee = 5,
  IncomeLatePaymentFee = 8,
  IncomeOwnerContribution = 49,
  IncomeMaintenanceRepairs = 3663,
  IncomeManagementFee = 55,
  IncomeGeneral = 90,
  IncomeGeneralProperty = 120,
  /** Of a payment that has bounced. */
  IncomeNsfFee = 3767,
  IncomeNsfFeeNonSystem = 3251,
  IncomeOther = 16,
  ExpenseManagementFee = 35,
  ExpenseRenewalFee = 3659,
  ExpenseServiceFee = 3642,
  ExpenseOwnerDistribution = 39,
  ExpenseStandardDistribution = 3648,
  ExpenseApplicationFees = 92,
  ExpenseScreening = 48,
  ExpenseGeneral = 89,
  ExpenseGeneralProperty = 121,
  ExpenseGeneralSoftware = 3201,
  ExpenseProServices = 93,
  ExpenseReturnRefund = 3669,
  ExpensePropertyRefund = 3724,
  ExpenseGeneralRefund = 3194,
  ExpenseManagementFeeLl = 122,
  /** Of a payment that has bounced. */
  ExpenseNsfFee = 3766,
  ExpenseGeneralTransactionFee = 3769,
  ExpenseTransactionFee = 3770,
  ExpenseDisputeFee = 3790,
  ExpenseOther = 45,
}

/** Which accounts a form offers. */
export enum TransactionAccountSection {
  Credits = 'credits',
  Deposits = 'deposits',
  ReturnDeposit = 'return_deposit',
  /** The two general ones belong to no property. */
  GeneralIncome = 'general_income',
  PropertyIncome = 'property_income',
  GeneralExpense = 'general_expense',
  PropertyExpense = 'property_expense',
  ManagementFees = 'management_fees',
  OwnerContributions = 'owner_contributions',
  OwnerDistributions = 'owner_distributions',
}

/** An account as selects get it. */
export interface TransactionAccountOption {
  /** Its id. */
  key: number;
  value: string;
  parent_id: number | null;
  /** Whether the owner of a property may be kept from seeing its invoices. */
  meta: { can_be_hidden: boolean };
}
