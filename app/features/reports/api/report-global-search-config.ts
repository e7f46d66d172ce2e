/*
 * Leads a report found by the global search to its page, by way of the kind that searchedReports
 * gives for its system_type.
 */
import { type GlobalSearchItem, GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { type GlobalSearchReportType, searchedReports } from './global-search-report-type';
import { reportPage } from './report-route';

function getReportUrl({ system_type }: GlobalSearchItem): string {
  // Looks at own keys only, so an inherited name such as 'toString' is not taken for a report.
  if (Object.hasOwn(searchedReports, system_type)) return reportPage(searchedReports[system_type as GlobalSearchReportType]);
  console.error(`There is no report "${system_type}" subtype logic defined for GS. Please check Report Global Search config for more info`);
  // An unknown subtype is logged and gets an empty address instead of an exception.
  return '';
}

export const ReportGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Reports]: { icon: 'ri-pie-chart-line', url: getReportUrl },
};
