/*
 * Holds the addresses of the report pages and tells which page makes a given kind of report. Most
 * addresses grow out of Main, and reportPage chooses between a page of the kind's own and the
 * general one.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { ReportType } from './report-type';

export class ReportRoute extends BaseRoute {
  static readonly Main = '/reports';
  static readonly List = ReportRoute.Main;
  static readonly Generate = BaseRoute.buildURL(ReportRoute.Main, 'generate');
  /**
   * Must stay above Tenant, PropertyOwner and ProviderStatement: static fields are set from top to
   * bottom, and those three call it at once.
   */
  static readonly GenerateReport = (type: ReportType) => BaseRoute.buildURL(ReportRoute.Generate, type);
  static readonly Amortization = BaseRoute.buildURL(ReportRoute.Main, 'amortization');
  static readonly Depreciation = BaseRoute.buildURL(ReportRoute.Main, 'depreciation');
  static readonly PropertyMarket = BaseRoute.buildURL(ReportRoute.Main, 'rentrange', 'purchase');
  static readonly TaxForm = BaseRoute.buildURL(ReportRoute.Main, 'tax-form', 'purchase');
  static readonly TaxFormWizard = BaseRoute.buildURL(ReportRoute.Main, 'tax-form', 'wizard');
  static readonly Tenant = ReportRoute.GenerateReport(ReportType.TenantStatement);
  static readonly PropertyOwner = ReportRoute.GenerateReport(ReportType.PropertyOwnerStatement);
  static readonly ProviderStatement = ReportRoute.GenerateReport(ReportType.ProviderStatement);
}

/**
 * Kinds that are absent here fall back to GenerateReport in reportPage. A new kind needs an entry
 * only if it has a page of its own.
 */
const ownPages: Partial<Record<ReportType, string>> = {
  [ReportType.Amortization]: ReportRoute.Amortization,
  [ReportType.Depreciation]: ReportRoute.Depreciation,
  [ReportType.PropertyMarket]: ReportRoute.PropertyMarket,
  [ReportType.TaxForm]: ReportRoute.TaxForm,
};

/** Where a report is made. */
export const reportPage = (type: ReportType): string => ownPages[type] ?? ReportRoute.GenerateReport(type);
