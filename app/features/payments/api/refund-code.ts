/** Why the payment provider can't give money back. */
export enum RefundCode {
  AccountNotExists = 'stripe_connect::errors.refund.account_not_exists',
  InitiationTimeLimit = 'stripe_connect::errors.refund.initiation_time_limit',
}

export const refundCodeI18n: Partial<Record<string, string>> = {
  [RefundCode.AccountNotExists]: $localize`Original account not exists`,
  [RefundCode.InitiationTimeLimit]: $localize`Refund for payment paid via ACH more than 170 days ago is not allowed`,
} satisfies Record<RefundCode, string>;
