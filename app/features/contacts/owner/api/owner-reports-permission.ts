import { ReportType } from '@app/features/reports/api/report-type';

/** What an owner can be shown, in the order of the dialog. */
export const ownerReports = [
  ReportType.PropertyOwnerStatement,
  ReportType.RentRoll,
  ReportType.OperatingStatement,
  ReportType.PropertyExpense,
  ReportType.LeaseStatement,
  ReportType.DepositDetails,
  ReportType.Maintenance,
  ReportType.OnlinePayments,
  ReportType.Screening,
  ReportType.TaxPreparer,
] as const;

export type OwnerReportsPermission = Record<(typeof ownerReports)[number], boolean>;
