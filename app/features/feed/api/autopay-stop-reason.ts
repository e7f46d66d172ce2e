/** Why an automatic payment goes out no more. */
export enum AutopayStopReason {
  /**
   * The strings on the right are the values compared and used as keys at run time, so renaming a
   * member is harmless while changing its string breaks the match with stored or received reasons.
   */
  AccountRemovedByTenant = 'account_removed_by_tt',
  Expired = 'expired',
  LandlordAccountFrozenByCa = 'll_account_frozen_by_ca',
  /**
   * Has a text of its own about a removed account, unlike the other landlord account reasons,
   * which share one general sentence.
   */
  LandlordAccountNotActive = 'll_account_not_active',
  LandlordBankAccountSuspended = 'll_bank_account_suspended',
  LandlordKSPaymentsNotActive = 'll_kspayments_not_active',
  LeaseDeleted = 'lease_deleted',
  LeaseEnded = 'lease_ended',
  ManuallyByTenant = 'manually_by_tt',
  /**
   * This and the next two reasons differ only as values: all three read the same to the user.
   */
  RecurringAmountChanged = 'recurring_amount_changed',
  RecurringCategoryChanged = 'recurring_category_changed',
  RecurringChanged = 'recurring_changed',
  TenantAccountFrozenByCa = 'tt_account_frozen_by_ca',
  TenantBankAccountRemoved = 'tt_bank_account_removed',
  TenantBankAccountSuspended = 'tt_bank_account_suspended',
  TenantConnectionRemovedByLandlord = 'tt_connection_removed_by_ll',
  TenantKSPaymentsNotActive = 'tt_kspayments_not_active',
}

/**
 * Shared by three landlord reasons: account frozen, bank account suspended and payments not
 * active. It is built once when the module loads, so a language switched later at run time would
 * not reach it.
 */
const recipient = $localize`The recipient's payment account is not active`;
const recurring = $localize`Recurring invoice information changed`;
/**
 * Covers both a removed and a suspended bank account of the tenant.
 */
const bank = $localize`The bank account has been removed or not verified`;

/**
 * A function because two of the texts contain the brand; each call builds a new table. The Record
 * type makes the compiler reject a new reason that has no text here.
 */
export const autopayStopReasonI18n = (brand: string): Record<AutopayStopReason, string> => ({
  [AutopayStopReason.AccountRemovedByTenant]: $localize`${brand} account has been removed by Tenant`,
  [AutopayStopReason.Expired]: $localize`Auto Pay has been stopped`,
  [AutopayStopReason.LandlordAccountFrozenByCa]: recipient,
  [AutopayStopReason.LandlordAccountNotActive]: $localize`The recipient's account has been removed`,
  [AutopayStopReason.LandlordBankAccountSuspended]: recipient,
  [AutopayStopReason.LandlordKSPaymentsNotActive]: recipient,
  [AutopayStopReason.LeaseDeleted]: $localize`The lease has been removed`,
  [AutopayStopReason.LeaseEnded]: $localize`The lease has expired or ended`,
  [AutopayStopReason.ManuallyByTenant]: $localize`Deactivated manually by a tenant`,
  [AutopayStopReason.RecurringAmountChanged]: recurring,
  [AutopayStopReason.RecurringCategoryChanged]: recurring,
  [AutopayStopReason.RecurringChanged]: recurring,
  [AutopayStopReason.TenantAccountFrozenByCa]: $localize`${brand} account has been suspended`,
  [AutopayStopReason.TenantBankAccountRemoved]: bank,
  [AutopayStopReason.TenantBankAccountSuspended]: bank,
  [AutopayStopReason.TenantConnectionRemovedByLandlord]: $localize`Connection with recipient has been removed`,
  [AutopayStopReason.TenantKSPaymentsNotActive]: $localize`Payment account has been suspended`,
});
