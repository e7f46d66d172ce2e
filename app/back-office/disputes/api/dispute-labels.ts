/*
 * Gives the texts and colours under which staff see the states of disputes, payouts, reversals and
 * transfers. The maps are keyed by the enum values that the records carry, so a status finds its
 * entry directly; optionsFrom turns such a map into choices for a select. The texts are resolved
 * once, when the module is loaded.
 */
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { DisputePayoutStatus, DisputeResolutionStatus, DisputeStatus, ReversalBalanceStatus, TransferStatus } from './dispute';

export const disputeEStatus: EStatusOptions<DisputeStatus> = {
  [DisputeStatus.NeedsResponse]: { text: $localize`Needs response`, color: 'warning' },
  [DisputeStatus.UnderReview]: { text: $localize`Under review`, color: 'progress' },
  [DisputeStatus.Won]: { text: $localize`Won`, color: 'primary' },
  [DisputeStatus.Lost]: { text: $localize`Lost`, color: 'danger' },
  [DisputeStatus.WarningClosed]: { text: $localize`Closed`, color: 'inactive' },
};

export const disputeResolutionEStatus: EStatusOptions<DisputeResolutionStatus> = {
  [DisputeResolutionStatus.New]: { text: $localize`New`, color: 'info' },
  [DisputeResolutionStatus.InProgress]: { text: $localize`In progress`, color: 'progress' },
  [DisputeResolutionStatus.Resolved]: { text: $localize`Resolved`, color: 'primary' },
};

/**
 * The payout states of payments are spread first, so on an equal key the three below would win.
 * Both sets are needed because PayoutStatusHelper can return either kind.
 */
export const disputePayoutEStatus: EStatusOptions = {
  ...paymentPayoutEStatus,
  [DisputePayoutStatus.ReversalPending]: { text: $localize`Being reversed`, color: 'progress' },
  [DisputePayoutStatus.Reversed]: { text: $localize`Reversed`, color: 'primary' },
  [DisputePayoutStatus.ReversalFailed]: { text: $localize`Reversal failed`, color: 'danger' },
};

export const reversalBalanceEStatus: EStatusOptions<ReversalBalanceStatus> = {
  [ReversalBalanceStatus.Pending]: { text: $localize`Pending`, color: 'progress' },
  [ReversalBalanceStatus.Available]: { text: $localize`Available`, color: 'primary' },
};

/**
 * PartiallyRefunded can also be derived by TransferStatusHelper, when part of the amount is back.
 */
export const disputeTransferEStatus: EStatusOptions<TransferStatus> = {
  [TransferStatus.Pending]: { text: $localize`Pending`, color: 'progress' },
  [TransferStatus.Paid]: { text: $localize`Paid`, color: 'primary' },
  [TransferStatus.Failed]: { text: $localize`Failed`, color: 'danger' },
  [TransferStatus.Reversed]: { text: $localize`Reversed`, color: 'master' },
  [TransferStatus.PartiallyRefunded]: { text: $localize`Partially refunded`, color: 'master' },
};

/**
 * Keeps the order of the map, so the order of declaration above is the order of the choices. From
 * reversalBalanceEStatus come the key pending with its text, then available with its own.
 */
export const optionsFrom = <Status extends string>(statuses: EStatusOptions<Status>): SelectOption<string>[] =>
  Object.entries(statuses).map(([key, status]) => ({ key, value: (status as { text: string }).text }));
