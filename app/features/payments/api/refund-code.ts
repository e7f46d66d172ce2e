/** Why money can't go back online. */
export enum RefundCode {
  AccountNotExists = 'stripe_connect::errors.refund.account_not_exists',
  InitiationTimeLimit = 'stripe_connect::errors.refund.initiation_time_limit',
  PaidToOthers = 'transactions::errors.refund.paid_to_others',
}

/**
 * Typed for lookup by any string, so an unknown code gives undefined and callers need a text to
 * fall back on. `satisfies` still demands a message for each member of the enum.
 */
export const refundCodeI18n: Partial<Record<string, string>> = {
  [RefundCode.AccountNotExists]: $localize`Original account not exists`,
  [RefundCode.InitiationTimeLimit]: $localize`Refund for payment paid via ACH more than 170 days ago is not allowed`,
  [RefundCode.PaidToOthers]: $localize`Only whoever was paid can send this back`,
} satisfies Record<RefundCode, string>;
