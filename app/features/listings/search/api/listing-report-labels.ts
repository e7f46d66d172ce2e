/*
 * Gives each reason for reporting a listing its translated label; the Record type demands one for
 * any reason added.
 */
import { ListingReportReason } from './rental';

export const ListingReportReasonLabels: Record<ListingReportReason, string> = {
  [ListingReportReason.NoLongerAvailable]: $localize`Rental is no longer available`,
  [ListingReportReason.FraudOrSpam]: $localize`Fraudulent listing or spam`,
  [ListingReportReason.Other]: $localize`Other`,
};
