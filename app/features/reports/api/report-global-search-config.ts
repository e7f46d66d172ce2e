import { type GlobalSearchItem, GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { GlobalSearchReportType } from './global-search-report-type';
import { ReportRoute } from './report-route';
import { ReportType } from './report-type';

const { GenerateReport } = ReportRoute;

const urls: Record<GlobalSearchReportType, string> = {
  [GlobalSearchReportType.PropertyMarketing]: ReportRoute.PropertyMarket,
  [GlobalSearchReportType.TenantScreening]: GenerateReport(ReportType.Screening),
  [GlobalSearchReportType.TenantStatement]: GenerateReport(ReportType.TenantStatement),
  [GlobalSearchReportType.RentRoll]: GenerateReport(ReportType.RentRoll),
  [GlobalSearchReportType.ContactsInformation]: GenerateReport(ReportType.Contacts),
  [GlobalSearchReportType.MaintenanceRequests]: GenerateReport(ReportType.Maintenance),
  [GlobalSearchReportType.OperatingStatement]: GenerateReport(ReportType.OperatingStatement),
  [GlobalSearchReportType.OnlinePayments]: GenerateReport(ReportType.OnlinePayments),
  [GlobalSearchReportType.PropertyExpenses]: GenerateReport(ReportType.PropertyExpense),
  [GlobalSearchReportType.ProviderStatement]: GenerateReport(ReportType.ProviderStatement),
  [GlobalSearchReportType.LeaseStatements]: GenerateReport(ReportType.LeaseStatement),
  [GlobalSearchReportType.TaxPreparation]: GenerateReport(ReportType.TaxPreparer),
  [GlobalSearchReportType.ProfitAndLoss]: GenerateReport(ReportType.ProfitLossStatement),
  [GlobalSearchReportType.GeneralIncome]: GenerateReport(ReportType.GeneralIncome),
  [GlobalSearchReportType.GeneralExpenses]: GenerateReport(ReportType.GeneralExpense),
  [GlobalSearchReportType.PropertyStatement]: GenerateReport(ReportType.MonthlyProperty),
  [GlobalSearchReportType.PropertyOwnerStatement]: GenerateReport(ReportType.PropertyOwnerStatement),
  [GlobalSearchReportType.DepositsSummary]: GenerateReport(ReportType.DepositDetails),
  [GlobalSearchReportType.AmortizationTracker]: ReportRoute.Amortization,
  [GlobalSearchReportType.DeprecationTracker]: ReportRoute.Depreciation,
  [GlobalSearchReportType.TaxForm]: ReportRoute.TaxForm,
};

function getReportUrl({ system_type }: GlobalSearchItem): string {
  if (Object.hasOwn(urls, system_type)) return urls[system_type as GlobalSearchReportType];
  console.error(`There is no report "${system_type}" subtype logic defined for GS. Please check Report Global Search config for more info`);
  return '';
}

export const ReportGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Reports]: { icon: 'ri-pie-chart-line', url: getReportUrl },
};
