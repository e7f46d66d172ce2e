import { ReportType } from '../api/report-type';

/** What each kind is good for, in a few short sentences. */
export const reportDescriptions: Partial<Record<ReportType, readonly string[]>> = {
  [ReportType.Amortization]: [
    $localize`Shows what each payment of a loan takes off the debt, and what it costs in interest.`,
    $localize`Takes the details from a loan of a property, or from what you enter.`,
  ],
  [ReportType.Depreciation]: [
    $localize`Shows how much of a property's price you can write off in each year.`,
    $localize`Takes the details from the purchase of a property, or from what you enter.`,
  ],
};
