import { type GlobalSearchItem, GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { GlobalSearchReportType } from './global-search-report-type';
import { reportPage } from './report-route';
import { ReportType } from './report-type';

const types: Record<GlobalSearchReportType, ReportType> = {
  [GlobalSearchReportType.PropertyMarketing]: ReportType.PropertyMarket,
  [GlobalSearchReportType.TenantScreening]: ReportType.Screening,
  [GlobalSearchReportType.TenantStatement]: ReportType.TenantStatement,
  [GlobalSearchReportType.RentRoll]: ReportType.RentRoll,
  [GlobalSearchReportType.ContactsInformation]: ReportType.Contacts,
  [GlobalSearchReportType.MaintenanceRequests]: ReportType.Maintenance,
  [GlobalSearchReportType.OperatingStatement]: ReportType.OperatingStatement,
  [GlobalSearchReportType.OnlinePayments]: ReportType.OnlinePayments,
  [GlobalSearchReportType.PropertyExpenses]: ReportType.PropertyExpense,
  [GlobalSearchReportType.ProviderStatement]: ReportType.ProviderStatement,
  [GlobalSearchReportType.LeaseStatements]: ReportType.LeaseStatement,
  [GlobalSearchReportType.TaxPreparation]: ReportType.TaxPreparer,
  [GlobalSearchReportType.ProfitAndLoss]: ReportType.ProfitLossStatement,
  [GlobalSearchReportType.GeneralIncome]: ReportType.GeneralIncome,
  [GlobalSearchReportType.GeneralExpenses]: ReportType.GeneralExpense,
  [GlobalSearchReportType.PropertyStatement]: ReportType.MonthlyProperty,
  [GlobalSearchReportType.PropertyOwnerStatement]: ReportType.PropertyOwnerStatement,
  [GlobalSearchReportType.DepositsSummary]: ReportType.DepositDetails,
  [GlobalSearchReportType.AmortizationTracker]: ReportType.Amortization,
  [GlobalSearchReportType.DeprecationTracker]: ReportType.Depreciation,
  [GlobalSearchReportType.TaxForm]: ReportType.TaxForm,
};

function getReportUrl({ system_type }: GlobalSearchItem): string {
  if (Object.hasOwn(types, system_type)) return reportPage(types[system_type as GlobalSearchReportType]);
  console.error(`There is no report "${system_type}" subtype logic defined for GS. Please check Report Global Search config for more info`);
  return '';
}

export const ReportGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Reports]: { icon: 'ri-pie-chart-line', url: getReportUrl },
};
