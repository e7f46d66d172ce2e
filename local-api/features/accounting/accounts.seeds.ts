import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
  TransactionAccountType,
} from '@app/features/accounting/transaction/api/transaction-account';
import { seeds } from '../../core/feature';
import { type AccountRow, accounts } from './accounts';

type Seeded = readonly [id: number, name: string, sections?: readonly Section[], below?: Account, more?: Partial<AccountRow>];

const { GeneralIncome, PropertyIncome, GeneralExpense, PropertyExpense } = Section;
const deposits = [Section.Deposits, Section.ReturnDeposit];
const hidden = { can_be_hidden: true };

/** Below others stand those that are a part of them. Without a section, the service books them by itself. */
const chart: Readonly<Record<TransactionAccountType, readonly Seeded[]>> = {
  [TransactionAccountType.Liability]: [
    [Account.LiabilityDeposit, 'Deposits', deposits],
    [Account.LiabilitySecurityDeposit, 'Security deposit', deposits, Account.LiabilityDeposit],
    [Account.LiabilityPetDeposit, 'Pet deposit', deposits, Account.LiabilityDeposit],
    [Account.LiabilityLastMonthRent, "Last month's rent", deposits, Account.LiabilityDeposit],
    [Account.LiabilityCredits, 'Credits', [Section.Credits]],
    [Account.LiabilityPrepaid, 'Prepaid rent', [Section.Credits]],
    [Account.LiabilityOther, 'Other liabilities', [Section.Credits]],
    [Account.LiabilityOtherLiability, 'Other liability', [Section.Credits], Account.LiabilityOther],
    [Account.LiabilityOwnerReserve, 'Owner reserve', [Section.OwnerContributions]],
    [Account.LiabilityMortgageAndLoans, 'Mortgage and loans', [PropertyExpense]],
    [Account.LiabilityPropertySales, 'Property sales', [PropertyIncome]],
  ],
  [TransactionAccountType.Income]: [
    [Account.IncomeRent, 'Rent', [PropertyIncome]],
    [Account.IncomeStandardRent, 'Standard rent', [PropertyIncome], Account.IncomeRent],
    [Account.IncomeProratedRent, 'Prorated rent', [PropertyIncome], Account.IncomeRent],
    [Account.IncomeTenantChargesAndFees, 'Tenant charges & fees', [PropertyIncome]],
    [Account.IncomeApplicationFee, 'Application fee', [PropertyIncome], Account.IncomeTenantChargesAndFees, hidden],
    [Account.IncomeLatePaymentFee, 'Late payment fee', [PropertyIncome], Account.IncomeTenantChargesAndFees, hidden],
    [Account.IncomeNsfFeeNonSystem, 'Returned payment fee', [PropertyIncome], Account.IncomeTenantChargesAndFees, hidden],
    [Account.IncomeNsfFee, 'NSF fee'],
    [Account.IncomeMaintenanceRepairs, 'Maintenance & repairs', [PropertyIncome]],
    [Account.IncomeGeneralProperty, 'General property income', [PropertyIncome]],
    [Account.IncomeOwnerContribution, 'Owner contribution', [Section.OwnerContributions]],
    [Account.IncomeManagementFee, 'Management fee income', [GeneralIncome]],
    [Account.IncomeGeneral, 'General income', [GeneralIncome]],
    [Account.IncomeOther, 'Other income', [GeneralIncome, PropertyIncome]],
    [90_001, 'Parking', [PropertyIncome], Account.IncomeTenantChargesAndFees, { accountId: 1 }],
    [90_002, 'Garage and parking', [PropertyIncome], Account.IncomeTenantChargesAndFees, { accountId: 2 }],
    [90_003, 'Laundry', [PropertyIncome], Account.IncomeGeneralProperty, { accountId: 2 }],
  ],
  [TransactionAccountType.Expense]: [
    [Account.ExpenseManagementFee, 'Management fee', [Section.ManagementFees]],
    [Account.ExpenseRenewalFee, 'Renewal fee', [Section.ManagementFees], Account.ExpenseManagementFee],
    [Account.ExpenseServiceFee, 'Service fee', [Section.ManagementFees], Account.ExpenseManagementFee],
    [Account.ExpenseManagementFeeLl, 'Property management', [PropertyExpense]],
    [Account.ExpenseOwnerDistribution, 'Owner distribution', [Section.OwnerDistributions]],
    [Account.ExpenseStandardDistribution, 'Standard distribution', [Section.OwnerDistributions], Account.ExpenseOwnerDistribution],
    [Account.ExpenseProServices, 'Service pros', [GeneralExpense, PropertyExpense]],
    [Account.ExpenseGeneralProperty, 'General property expense', [PropertyExpense]],
    [Account.ExpensePropertyRefund, 'Property refund', [PropertyExpense]],
    [Account.ExpenseReturnRefund, 'Returned deposit', [Section.ReturnDeposit]],
    [Account.ExpenseGeneral, 'General expense', [GeneralExpense]],
    [Account.ExpenseGeneralSoftware, 'Software', [GeneralExpense], Account.ExpenseGeneral],
    [Account.ExpenseGeneralRefund, 'General refund', [GeneralExpense], Account.ExpenseGeneral],
    [Account.ExpenseApplicationFees, 'Application fees', [GeneralExpense]],
    [Account.ExpenseScreening, 'Tenant screening', [GeneralExpense, PropertyExpense]],
    [Account.ExpenseOther, 'Other expense', [GeneralExpense, PropertyExpense]],
    [Account.ExpenseNsfFee, 'NSF fee'],
    [Account.ExpenseGeneralTransactionFee, 'General transaction fee'],
    [Account.ExpenseTransactionFee, 'Transaction fee'],
    [Account.ExpenseDisputeFee, 'Dispute fee'],
    [90_004, 'Gardening', [PropertyExpense], Account.ExpenseProServices],
    [90_005, 'Plumbing', [PropertyExpense], Account.ExpenseProServices, { accountId: 2 }],
    [90_006, 'Cleaning', [GeneralExpense, PropertyExpense], Account.ExpenseProServices],
    [90_007, 'Water', [PropertyExpense], Account.ExpenseGeneralProperty, { accountId: 2 }],
    [90_008, 'Repairs', [GeneralExpense, PropertyExpense], Account.ExpenseProServices],
    [90_009, 'Advertising', [GeneralExpense, PropertyExpense]],
    [90_010, 'Insurance', [GeneralExpense, PropertyExpense]],
    [90_011, 'Legal fees', [GeneralExpense, PropertyExpense]],
    [90_012, 'Mortgage interest', [PropertyExpense]],
    [90_013, 'Property taxes', [PropertyExpense]],
    [90_014, 'Supplies', [GeneralExpense, PropertyExpense]],
    [90_015, 'Utilities', [GeneralExpense, PropertyExpense]],
    [90_016, 'Auto and travel', [GeneralExpense, PropertyExpense]],
  ],
};

export const accountSeeds = seeds(accounts, () =>
  Object.entries(chart).flatMap(([type, seeded]) =>
    seeded.map(([id, name, sections = [], parent_id = null, more]) => ({
      id,
      name,
      sections,
      parent_id,
      type: Number(type) as TransactionAccountType,
      accountId: null,
      can_be_hidden: false,
      ...more,
    })),
  ),
);
