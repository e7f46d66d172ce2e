import { BaseRoute } from '@app/core/links/base-route';
import type { ReportType } from './report-type';

export class ReportRoute extends BaseRoute {
  static readonly Main = '/reports';
  static readonly Generate = BaseRoute.buildURL(ReportRoute.Main, 'generate');
  static readonly GenerateReport = (type: ReportType) => BaseRoute.buildURL(ReportRoute.Generate, type);
  static readonly Amortization = BaseRoute.buildURL(ReportRoute.Main, 'amortization');
  static readonly Depreciation = BaseRoute.buildURL(ReportRoute.Main, 'depreciation');
  static readonly PropertyMarket = BaseRoute.buildURL(ReportRoute.Main, 'rentrange', 'purchase');
  static readonly TaxForm = BaseRoute.buildURL(ReportRoute.Main, 'tax-form', 'purchase');
}
