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

/** What reports of a type are good for. */
export const reportListDescriptionI18n: Record<ReportFunctionalityType, string> = {
  [ReportFunctionalityType.Finance]: $localize`What comes in, what goes out, and what is left.`,
  [ReportFunctionalityType.Property]: $localize`What happens at your properties, and what they bring.`,
  [ReportFunctionalityType.Tax]: $localize`What you need for your tax return.`,
  [ReportFunctionalityType.Tenant]: $localize`Who lives with you, what they owe, and what you hold for them.`,
};

export interface ReportItem {
  key: ReportType;
  name: string;
  type: ReportFunctionalityType;
  /** A favourite of the user. */
  is_active: boolean;
  is_best_seller: boolean;
}
