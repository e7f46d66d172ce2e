import { ReportType } from '../api/report-type';

/** What each kind is good for, in a few short sentences. */
export const reportDescriptions: Partial<Record<ReportType, readonly string[]>> = {
  [ReportType.Amortization]: [
    $localize`Shows what each payment of a loan takes off the debt, and what it costs in interest.`,
    $localize`Takes the details from a loan of a property, or from what you enter.`,
  ],
  [ReportType.Depreciation]: [
    $localize`Shows how much of a property's price you can write off in each year.`,
    $localize`Takes the details from the purchase of a property, or from what you enter.`,
  ],
  [ReportType.Contacts]: [$localize`Shows whom you know, and how to reach them.`],
  [ReportType.DepositDetails]: [$localize`Shows what you hold for each tenant now, and on which account.`],
  [ReportType.GeneralExpense]: [$localize`Shows your expenses that belong to no property.`],
  [ReportType.GeneralIncome]: [$localize`Shows your income that belongs to no property.`],
  [ReportType.LeaseStatement]: [$localize`Shows your leases with their tenants, days and rents.`],
  [ReportType.Maintenance]: [$localize`Shows what was asked for at your properties, and what has become of it.`],
  [ReportType.MonthlyProperty]: [
    $localize`Shows what has come in for a property and what was paid, with the balance after each step.`,
    $localize`Leaves out deposits, which belong to your tenants.`,
  ],
  [ReportType.OnlinePayments]: [$localize`Shows what was paid online, its fees, and whether it has reached your bank.`],
  [ReportType.OperatingStatement]: [$localize`Shows for each property what it has earned and cost, by category.`],
  [ReportType.ProfitLossStatement]: [$localize`Shows what you have earned and spent in all, by category.`],
  [ReportType.PropertyExpense]: [$localize`Shows what your properties have cost, without distributions to owners.`],
  [ReportType.PropertyOwnerStatement]: [$localize`Shows each owner's share of what a property has brought, and what they were paid.`],
  [ReportType.ProviderStatement]: [$localize`Shows what Service Pros have billed, what they were paid, and what is open.`],
  [ReportType.RentRoll]: [$localize`Shows each unit with its tenants, rent, deposit and balance, and which ones are vacant.`],
  [ReportType.Screening]: [$localize`Shows whom you have screened, and what has become of it.`],
  [ReportType.TaxPreparer]: [
    $localize`Shows for each property what belongs into your tax return.`,
    $localize`Can list expenses by the lines of Schedule E.`,
  ],
  [ReportType.TenantStatement]: [$localize`Shows what a tenant was charged and has paid, and what is owed now.`],
};
