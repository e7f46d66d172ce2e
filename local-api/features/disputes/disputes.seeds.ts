import {
  DisputeResolutionStatus as Resolution,
  DisputeStatus,
  ReversalBalanceStatus,
  TransferStatus,
} from '@app/back-office/disputes/api/dispute';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { providerMethods, publishableKey } from '../payment-provider/provider';
import { type CustomerSourceRow, customerSources } from '../payments/customer-sources';
import { methodOf } from '../payments/customer-sources.seeds';
import { type DisputeRow, type ReversalRow, disputes, payoutReversals } from './disputes';

const PM = 2;
const LANDLORDS = [1, PM, 12];
const PAYERS = [5, 13];
const { Canceled, Failed, InTransit, Paid } = PaymentPayoutStatus;
const what = ['Rent', 'Security deposit', 'Pet fee', 'Late payment fee', 'Parking'];
const sources = [
  { bank_name: 'First Harbor Bank', account_name: 'Checking', last4: '6789' },
  { bank_name: 'Prairie Credit Union', account_name: 'Savings', last4: '1116' },
];

/** What became of the money: still held, being taken back, back, or lost at a bank that gave nothing. */
const fates = [Canceled, InTransit, Paid, Failed, Failed] as const;

const amountOf = (index: number): number => 100 + ((index * 137) % 900);
const dayOf = (index: number): number => -3 - index * 5;

const charged = (index: number, seeded: SeededRows, status: PaymentStatus, amount: number) => ({
  amount,
  currency: 'USD',
  status,
  token: `pi_dispute_${index}`,
  created_at: seeded.time(dayOf(index) + 2),
  status_info: status === PaymentStatus.Failed ? 'The card was declined.' : null,
});

export const disputeSeeds = seeds(disputes, (seeded): DisputeRow[] =>
  Array.from({ length: 20 }, (_, index) => {
    const [amount, created_at] = [amountOf(index), seeded.time(dayOf(index))];
    const fate = fates[index % fates.length]!;
    const isPartial = index === 7;
    const isReturned = index === 2;
    return {
      id: index + 1,
      amount: isPartial ? amount / 2 : amount,
      currency: 'USD',
      created_at,
      is_partial: isPartial,
      gateway_dispute_id: `dp_${1000 + index}`,
      status: Object.values(DisputeStatus)[index % 5]!,
      resolution_status: Object.values(Resolution)[index % 3]!,
      description: what[index % what.length]!,
      user_id: index % 3 === 1 ? PM : LANDLORDS[(index * 2) % 3]!,
      payer_id: PAYERS[index % PAYERS.length]!,
      assignee_id: null,
      fee_id: null,
      ticket_id: null,
      charges: index === 4 ? [charged(index, seeded, PaymentStatus.Failed, amount)] : [],
      transfers: [
        {
          id: index + 1,
          amount: isReturned ? 100 : amount,
          currency: 'USD',
          created_at,
          account: 'Main account',
          status: TransferStatus.Paid,
          stripe_transfer_id: `tr_${1000 + index}`,
          reversals: isReturned ? [{ id: 1, amount: 30, created_at, item_id: 900, is_done: true, message: null }] : [],
        },
      ],
      payouts: [
        {
          id: index + 1,
          amount,
          currency: 'USD',
          created_at,
          payment_id: index + 1,
          message: null,
          status: fate === Canceled ? Canceled : Paid,
          gateway_payout_id: `po_${1000 + index}`,
          source: sources[index % 2]!,
        },
      ],
    };
  }),
);

export const payoutReversalSeeds = seeds(payoutReversals, (seeded): ReversalRow[] =>
  Array.from({ length: 30 }, (_, index) => {
    const isDisputed = index < 20;
    const status = isDisputed ? fates[index % fates.length]! : [Failed, Paid, InTransit][index % 3]!;
    return {
      id: index + 1,
      amount: amountOf(index),
      currency: 'USD',
      status,
      created_at: seeded.time(dayOf(index) + 1),
      balance_status: status === Paid ? ReversalBalanceStatus.Available : ReversalBalanceStatus.Pending,
      gateway_reversal_id: status === Failed && index % 2 ? null : `por_${1000 + index}`,
      message: status === Failed ? 'The bank account could not be debited.' : null,
      reattempts: index % 10 === 8 ? [charged(index, seeded, PaymentStatus.Pending, amountOf(index))] : [],
      dispute_id: isDisputed ? index + 1 : null,
      payout_id: isDisputed ? index + 1 : null,
      user_id: isDisputed && index % 3 === 1 ? PM : LANDLORDS[(index * 2) % 3]!,
      ticket_id: null,
    };
  }).filter(({ status }) => status !== Canceled),
);

/** Marcus keeps a card for what goes wrong. */
const card = { last4: '4242', funding: 'credit', exp_month: 8, exp_year: 2031 };

export const disputedCardMethodSeeds = seeds(providerMethods, [8800, 8809], () => [
  { ...card, id: 8800, token: methodOf(8800), key: publishableKey('keystead'), type: PaymentSourceType.Card, brand: 'visa' },
]);

export const disputedCardSeeds = seeds(customerSources, [8800, 8809], (seeded): CustomerSourceRow[] => [
  {
    id: 8800,
    userId: PM,
    type: PaymentSourceType.Card,
    last4: card.last4,
    is_default: true,
    created_at: seeded.time(-200),
    method: methodOf(8800),
    setup: { token: 'seti_seed_8800', status: PaymentIntentStatus.Succeeded },
    details: { ...card, card_brand: 'visa', owner: { first_name: 'Marcus', last_name: 'Reed' } },
  },
]);
