import type { DisputePayout, DisputeRecord, PayoutReversalRecord } from '@app/back-office/disputes/api/dispute';
import { PayoutStatusHelper } from '@app/back-office/disputes/api/dispute-status';
import { DisputePayoutStatus, DisputeStatus } from '@app/back-office/disputes/api/dispute';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityKind } from '@app/core/model/entity-kind';
import { difference, sum } from '@app/core/model/money';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { type RowOf, resource } from '../../core/feature';
import { during, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { userTable } from '../../core/user';
import { figuresOf, hasFailed, isPending, refundedOnline, takenFrom } from '../accounting/figures';
import { type PaymentRow, transactionTable } from '../accounting/rows';
import { providerPayments } from '../payment-provider/provider-payments';
import { paidWith } from '../payments/checkout-rows';
import { looksAfter } from '../staff-users/looks-after';
import { timeline } from '../timeline/timeline.part';

/** Of the landlord, for the provider's work. */
export const DISPUTE_FEE = 15;

type Charges = DisputeRecord['attributes']['charges'];

export interface DisputeRow extends Omit<RowOf<DisputeRecord>, 'fee' | 'missing' | 'payouts'> {
  readonly user_id: number;
  readonly payer_id: number;
  readonly assignee_id: number | null;
  /** The invoice by which the landlord owes it. */
  readonly fee_id: number | null;
  /** Without their reversals, which are rows of their own. */
  readonly payouts: readonly Frozen<Omit<DisputePayout, 'reversals'>>[];
}

export interface ReversalRow extends RowOf<PayoutReversalRecord> {
  /** Of the dispute's payouts. Without a dispute, the one by which the money was to come back. */
  readonly payout_id: number | null;
}

const mayOpen = (user_id: number, call: Call): boolean => {
  const user = call.store.find(userTable, user_id);
  return SupportPermission.view(call.me.role) && !!user && looksAfter(call, user);
};

const isOfOrganization = ({ user_id }: { user_id: number }, asked: unknown, { store }: Call): boolean =>
  store.find(userTable, user_id)?.organization === asked;

/** A bank needs days for its answer. */
const nowOf = (charges: Frozen<Charges>, store: Rows): Charges =>
  charges.map((charge) => {
    const known = store.by(providerPayments, 'token', charge.token)[0];
    if (!known || charge.status !== PaymentStatus.Pending) return { ...charge };
    if (known.status === PaymentIntentStatus.Succeeded) return { ...charge, status: PaymentStatus.Success };
    return known.status === PaymentIntentStatus.Processing ? { ...charge } : { ...charge, status: PaymentStatus.Failed };
  });

export const payoutReversals = resource<ReversalRow, PayoutReversalRecord>({
  type: 'payout_reversal',
  visible: ({ user_id }, call) => mayOpen(user_id, call),
  hidden: { payout_id: true },
  attributes: { reattempts: ({ reattempts }, { store }) => nowOf(reattempts, store) },
  relations: { user: { of: 'user', one: 'user_id' } },
  sorts: { created_at: ({ created_at }) => created_at },
  filters: {
    status: oneOf(({ status }) => status),
    organization: isOfOrganization,
    dispute_related: ({ dispute_id }, asked) => (dispute_id !== null) === (asked === 'true'),
    date: during(({ created_at }) => created_at),
  },
});

const payoutsOf = ({ id, payouts }: DisputeRow, { store }: Pick<Call, 'store'>): DisputePayout[] =>
  payouts.map((payout) => ({
    ...payout,
    reversals: store
      .by(payoutReversals, 'dispute_id', id)
      .filter(({ payout_id }) => payout_id === payout.id)
      .map(({ payout_id: _, reattempts, ...reversal }) => ({ ...reversal, reattempts: nowOf(reattempts, store) })),
  }));

/** What was kept back, and what has come back, nobody has to be charged for. Of a won dispute the bank has given all of it back. */
export function missingOf(dispute: DisputeRow, call: Pick<Call, 'store'>): number {
  if (dispute.is_system || dispute.status === DisputeStatus.Won) return 0;
  const returned = payoutsOf(dispute, call).filter(({ reversals, status }) => {
    if (status === PaymentPayoutStatus.Canceled) return true;
    const [first] = reversals;
    return !!first && PayoutStatusHelper.getStatusFromReversal(first) !== DisputePayoutStatus.ReversalFailed;
  });
  return Math.max(0, difference(dispute.amount, sum(returned.map(({ amount }) => amount))));
}

export const disputes = resource<DisputeRow, DisputeRecord>({
  type: 'dispute',
  visible: ({ user_id }, call) => mayOpen(user_id, call),
  hidden: { user_id: true, payer_id: true, assignee_id: true, fee_id: true },
  attributes: {
    payouts: payoutsOf,
    charges: ({ charges }, { store }) => nowOf(charges, store),
    missing: missingOf,
    fee: ({ fee_id }, call) => {
      const invoice = call.store.find(transactionTable, fee_id);
      if (!invoice) return null;
      const { amount, currency, date, details, id } = invoice;
      return { id, amount, currency, date, name: details ?? '', status: figuresOf(invoice, call.store).status };
    },
  },
  relations: {
    user: { of: 'user', one: 'user_id' },
    payer: { of: 'user', one: 'payer_id' },
    assignee: { of: 'user', one: 'assignee_id' },
  },
  sorts: { created_at: ({ created_at }) => created_at },
  filters: {
    resolution_status: oneOf(({ resolution_status }) => resolution_status),
    status: oneOf(({ status }) => status),
    organization: isOfOrganization,
    assignee_id: oneOf(({ assignee_id }) => assignee_id),
    date: during(({ created_at }) => created_at),
  },
});

const { Lost, NeedsResponse, UnderReview } = DisputeStatus;

/** All that it has paid. */
export const paymentsIn = ({ gateway_dispute_id }: Pick<DisputeRow, 'gateway_dispute_id'>, store: Rows): readonly PaymentRow[] =>
  paidWith(gateway_dispute_id.replace(/^dp_/, ''), store);

/** Of a deposit. The landlord has paid for it from a bank of his own. */
export const returnedOnline = (payment: PaymentRow, store: Rows): number =>
  sum(takenFrom(payment, store).map(({ amount, online }) => (online ? amount : 0)));

/** The bank of the card knows nothing of what went back by hand. */
export const disputableOf = (payment: PaymentRow, store: Rows): number =>
  isPending(payment) || hasFailed(payment)
    ? 0
    : difference(payment.amount, sum([refundedOnline(payment, store), returnedOnline(payment, store)]));

/** The payer's bank has taken it back, and returns it only if the landlord is right. */
export function isDisputed(payment: PaymentRow, store: Rows): boolean {
  const token = payment.online?.token;
  const [dispute] = token ? store.by(disputes, 'gateway_dispute_id', `dp_${token}`) : [];
  // What was refunded before, of all that was paid together, is no part of it.
  return !!dispute && [Lost, NeedsResponse, UnderReview].includes(dispute.status) && disputableOf(payment, store) > 0;
}

export const disputeTimeline = timeline(EntityKind.Disputes, disputes, { staff: (dispute, call) => mayOpen(dispute.user_id, call) });

export type Disputed = Row & DisputeRow;
