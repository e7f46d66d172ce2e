import type { ReportType } from './report-type';

/** What a report is about. In the catalogue, the last one comes first. */
export enum ReportFunctionalityType {
  Finance = 'finance',
  Property = 'property',
  Tax = 'tax',
  Tenant = 'tenant',
}

export const reportFunctionalityTypeI18n: Record<ReportFunctionalityType, string> = {
  [ReportFunctionalityType.Finance]: $localize`Finances`,
  [ReportFunctionalityType.Property]: $localize`Properties`,
  [ReportFunctionalityType.Tax]: $localize`Taxes`,
  [ReportFunctionalityType.Tenant]: $localize`Tenants`,
};

export interface ReportItem {
  key: ReportType;
  name: string;
  type: ReportFunctionalityType;
  /** A favourite of the user. */
  is_active: boolean;
  is_best_seller: boolean;
}
