/*
 * Declares the filters of two lists, one for disputes and one for reversed payouts. The choices
 * for a status are built from the shared label maps, so that filters and cells use the same words.
 */
import { paymentPayoutStatusI18n } from '@app/features/payments/api/payment-payout-labels';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { type DisputeRecord, DisputeStatus, type PayoutReversalRecord } from '../api/dispute';
import { disputeEStatus, disputeResolutionEStatus, optionsFrom } from '../api/dispute-labels';

/**
 * `assignee_id` has no options here. DisputeListComponent draws its control in a template that is
 * bound to this very key, so the two must be renamed together.
 */
export const disputeFilter = new ListFilter<DisputeRecord>(
  {
    resolution_status: { label: $localize`Resolution status`, options: optionsFrom(disputeResolutionEStatus), isAlwaysVisible: true },
    assignee_id: { label: $localize`Assignee`, isMultiple: true },
    date: { label: $localize`Date`, range: 'date' },
    status: {
      label: $localize`Dispute status`,
      options: optionsFrom(disputeEStatus),
      isMultiple: true,
      suggested: [DisputeStatus.Won, DisputeStatus.Lost],
    },
  },
  { searchKey: '' },
);

/**
 * Object.entries turns a map like { a: 'A' } into [{ key: 'a', value: 'A' }]. Its keys are
 * strings, and so are 'true' and 'false' below, which are not booleans.
 */
export const monitoringFilter = new ListFilter<PayoutReversalRecord>(
  {
    status: {
      label: $localize`Status`,
      options: Object.entries(paymentPayoutStatusI18n).map(([key, value]) => ({ key, value })),
      suggested: PaymentPayoutStatus.Failed,
      isAlwaysVisible: true,
    },
    dispute_related: {
      label: $localize`Dispute related`,
      options: [
        { key: 'true', value: $localize`Related to Dispute` },
        { key: 'false', value: $localize`Not Related to Dispute` },
      ],
    },
    date: { label: $localize`Date`, range: 'date' },
  },
  { searchKey: '' },
);
