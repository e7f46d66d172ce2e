import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { ownerReports } from '@app/features/contacts/owner/api/owner-reports-permission';
import { searchedReports } from '@app/features/reports/api/global-search-report-type';
import type { ReportInfo } from '@app/features/reports/api/report-info';
import { ReportFunctionalityType } from '@app/features/reports/api/report-item';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportType } from '@app/features/reports/api/report-type';
import { UserLandlordMode } from '@app/core/user/user-role';
import { GlobalSearchType } from '@app/shell/search/global-search';
import type { Call } from '../../core/call';
import { type RowOf, resource, seeds } from '../../core/feature';
import { userTable } from '../../core/user';
import { hasFeature } from '../accounts/feature-flags';
import { searched } from '../search/searched.part';
import { generatedReport } from './generated.part';
import { isOwner, isSharedReport } from './shared';

export const section = 'reports';

interface ReportKindRecord {
  type: 'report_kind';
  section: typeof section;
  attributes: {
    key: ReportType;
    /** Of the article on the help site. */
    faq_id: number;
  };
}

/** The same for all accounts. */
export const reportKinds = resource<RowOf<ReportKindRecord>, ReportKindRecord>({ type: 'report_kind', section, visible: () => true });

const { Finance, Property, Tax, Tenant } = ReportFunctionalityType;
export const functionalityOf: Record<ReportType, ReportFunctionalityType> = {
  [ReportType.Amortization]: Finance,
  [ReportType.Depreciation]: Tax,
  [ReportType.Contacts]: Tenant,
  [ReportType.DepositDetails]: Tenant,
  [ReportType.GeneralExpense]: Finance,
  [ReportType.GeneralIncome]: Finance,
  [ReportType.LeaseStatement]: Tenant,
  [ReportType.Maintenance]: Property,
  [ReportType.MonthlyProperty]: Property,
  [ReportType.OnlinePayments]: Finance,
  [ReportType.OperatingStatement]: Finance,
  [ReportType.ProfitLossStatement]: Finance,
  [ReportType.PropertyExpense]: Property,
  [ReportType.PropertyOwnerStatement]: Property,
  [ReportType.ProviderStatement]: Finance,
  [ReportType.RentRoll]: Property,
  [ReportType.Screening]: Tenant,
  [ReportType.TaxPreparer]: Tax,
  [ReportType.TenantStatement]: Tenant,
  [ReportType.PropertyMarket]: Property,
  [ReportType.TaxForm]: Tax,
};

export const reportKindSeeds = seeds(reportKinds, () =>
  Object.values(ReportType).map((key, index) => ({ id: index + 1, key, faq_id: 1201 + index })),
);

export const reportInfo = ({ store }: Call, type: ReportType): ReportInfo => ({
  faq_id: store.by(reportKinds, 'key', type)[0]!.faq_id,
  can_be_shared: ownerReports.some((shared) => shared === type),
});

const ownPages: readonly ReportType[] = [ReportType.Amortization, ReportType.Depreciation, ReportType.PropertyMarket, ReportType.TaxForm];

/** Whether there is a page for it, for this user, which nobody has switched off. */
export function isOffered(key: ReportType, call: Call): boolean {
  const { me, registry, store } = call;
  if (key === ReportType.TaxForm && !hasFeature(store, me.accountId, FeatureFlagKey.ReportTaxForm)) return false;
  if (isOwner(call)) return key === ReportType.PropertyMarket || isSharedReport(key, call);
  if (key === ReportType.PropertyOwnerStatement && store.find(userTable, me.accountId)?.mode !== UserLandlordMode.PM) return false;
  return ownPages.includes(key) || registry.of(generatedReport).some(({ type }) => type === key);
}

export const reportSearch = searched(reportKinds, GlobalSearchType.Reports, ({ key }, call) => {
  if (!isOffered(key, call)) return undefined;
  const [system_type] = Object.entries(searchedReports).find(([, type]) => type === key)!;
  return { system_type, title: reportTypeI18n[key] };
});
