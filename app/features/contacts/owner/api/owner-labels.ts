/*
 * Gives the stages of an agreement, the types of owner and the reports their translated labels,
 * and the stages a colour as well. Each table is typed by the keys it must cover, so a value added
 * to one of the enums or to `ownerReports` does not compile until it is named here.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { ReportType } from '@app/features/reports/api/report-type';
import { AgreementStatus, OwnerType } from './owner-agreement';
import type { OwnerReportsPermission } from './owner-reports-permission';

export const agreementStatusI18n: Record<AgreementStatus, string> = {
  [AgreementStatus.Draft]: $localize`Draft`,
  [AgreementStatus.Active]: $localize`Active`,
  [AgreementStatus.Signature]: $localize`Signature`,
  [AgreementStatus.Ended]: $localize`Ended`,
};

/**
 * Takes its texts from `agreementStatusI18n`, so that a stage reads the same with and without its
 * colour: `Signature`, for example, has the same label in both and the colour `progress` here.
 */
export const agreementEStatus: Record<AgreementStatus, EStatusOption> = {
  [AgreementStatus.Draft]: { text: agreementStatusI18n[AgreementStatus.Draft], color: 'inactive' },
  [AgreementStatus.Active]: { text: agreementStatusI18n[AgreementStatus.Active], color: 'primary' },
  [AgreementStatus.Signature]: { text: agreementStatusI18n[AgreementStatus.Signature], color: 'progress' },
  [AgreementStatus.Ended]: { text: agreementStatusI18n[AgreementStatus.Ended], color: 'master' },
};

export const ownerTypeI18n: Record<OwnerType, string> = {
  [OwnerType.WithAgreement]: $localize`With agreement`,
  [OwnerType.WithoutAgreement]: $localize`Without agreement`,
};

/**
 * Serves for looking up a label by report. The order in which reports are shown belongs to
 * `ownerReports`, not to these keys.
 */
export const ownerReportI18n: Record<keyof OwnerReportsPermission, string> = {
  [ReportType.PropertyOwnerStatement]: $localize`Property owner statement`,
  [ReportType.RentRoll]: $localize`Rent roll`,
  [ReportType.OperatingStatement]: $localize`Operating statement`,
  [ReportType.PropertyExpense]: $localize`Property expenses`,
  [ReportType.LeaseStatement]: $localize`Lease statement`,
  [ReportType.DepositDetails]: $localize`Deposit details`,
  [ReportType.Maintenance]: $localize`Maintenance`,
  [ReportType.OnlinePayments]: $localize`Online payments`,
  [ReportType.Screening]: $localize`Screening`,
  [ReportType.TaxPreparer]: $localize`Tax preparer`,
};
