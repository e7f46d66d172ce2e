/** Of the paid verification programme for service professionals. */
export enum ProvettaStatus {
  Declined = 'declined',
  Unverified = 'unverified',
  Verified = 'verified',
  Expired = 'expired',
  Skipped = 'skipped',
  InProgress = 'in_progress',
  Requested = 'requested',
  ReportOrdered = 'report_ordered',
  LicenseDeclined = 'license_declined',
  LicenseExpired = 'license_expired',
  LicenseUpdated = 'license_updated',
}
