import {
  DisputeResolutionStatus as Resolution,
  DisputeStatus,
  ReversalBalanceStatus,
  TransferStatus,
} from '@app/back-office/disputes/api/dispute';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';
import { providerMethods, publishableKey } from '../payment-provider/provider';
import { type CustomerSourceRow, customerSources } from '../payments/customer-sources';
import { methodOf, monthFrom } from '../payments/customer-sources.seeds';
import { DISPUTE_FEE, type DisputeRow, type ReversalRow, disputes, payoutReversals } from './disputes';

const PM = 2;
const [OLIVIA, RAFAEL, CLARA, PETER, SERVICE] = [1, 12, 9703, 9713, 7];
const OTHERS = [OLIVIA, RAFAEL, CLARA, PETER];
const PAYERS = [4, 13, 20];
const SALE = [9101, 9111, 9112];
const { Canceled, Failed, InTransit, Paid } = PaymentPayoutStatus;
const what = ['Rent', 'Security deposit', 'Pet fee', 'Late payment fee', 'Parking'];
const sources = [
  { bank_name: 'First Harbor Bank', account_name: 'Checking', last4: '6789' },
  { bank_name: 'Prairie Credit Union', account_name: 'Savings', last4: '1116' },
];

const COUNT = 20;
/** Those that show something of their own, by their place in the list. */
const [RETURNED, DECLINED, PARTIAL, AMONG_LANDLORDS, SCREENING] = [2, 4, 7, 9, 14];

/** What became of the money: still held, being taken back, back, or lost at a bank that gave nothing. */
const fates = [Canceled, InTransit, Paid, Failed, Failed] as const;
const fateOf = (index: number) => fates[index % fates.length]!;

const amountOf = (index: number): number => (index === RETURNED ? 100 : 100 + ((index * 137) % 900));
const dayOf = (index: number): number => -3 - index * 5;

/** Six are of Marcus. */
const landlordOf = (index: number): number => {
  if (index === SCREENING) return SERVICE;
  return index % 3 === 1 && index < 18 ? PM : OTHERS[index % OTHERS.length]!;
};

/** Every sixth landlord has written about the money. */
const ticketOf = (index: number): number | null => (index % 6 === 2 ? 2005 + ((index - 2) / 6) * 14 : null);

/** Some money went to the bank in two parts. */
function partsOf(index: number): { id: number; amount: number }[] {
  const [id, amount] = [index + 1, amountOf(index)];
  if (index === SCREENING) return [];
  const first = index === RETURNED ? 30 : index % 7 === 3 ? 60 : amount;
  return first === amount
    ? [{ id, amount }]
    : [
        { id, amount: first },
        { id: 100 + id, amount: amount - first },
      ];
}

const charged = (index: number, seeded: SeededRows, status: PaymentStatus, amount: number) => ({
  amount,
  currency: 'USD',
  status,
  token: `pi_dispute_${index}`,
  created_at: seeded.time(dayOf(index) + 2),
  status_info: status === PaymentStatus.Failed ? 'The card was declined.' : null,
});

const FIRST_FEE = 88_050;
const FEES = [FIRST_FEE, FIRST_FEE + 49] as const;
const disputed = Array.from({ length: COUNT }, (_, index) => index).filter((index) => index !== SCREENING);

export const disputeFeeSeeds = seeds(transactionTable, FEES, (seeded) =>
  disputed.map((index) => ({
    ...plainInvoice,
    id: FIRST_FEE + index,
    accountId: landlordOf(index),
    account_id: TransactionAccount.ExpenseDisputeFee,
    amount: DISPUTE_FEE,
    currency: 'USD',
    date: seeded.day(dayOf(index)),
    created_at: seeded.time(dayOf(index)),
    details: 'Fee for a disputed payment',
    section: TransactionAccountSection.GeneralExpense,
    category: TransactionCategory.Expense,
    client_ids: [],
    property_id: null,
    unit_id: null,
    lease_id: null,
  })),
);

/** The older ones are settled. */
export const paidDisputeFeeSeeds = seeds(paymentTable, FEES, (seeded) =>
  disputed
    .filter((index) => index > 9)
    .map((index) => ({
      ...plainPayment,
      id: FIRST_FEE + index,
      accountId: landlordOf(index),
      transaction_id: FIRST_FEE + index,
      client_id: null,
      date: seeded.day(dayOf(index) + 10),
      amount: DISPUTE_FEE,
    })),
);

export const disputeSeeds = seeds(disputes, (seeded): DisputeRow[] =>
  Array.from({ length: COUNT }, (_, index) => {
    const [amount, created_at] = [amountOf(index), seeded.time(dayOf(index))];
    const isSystem = index === SCREENING;
    const transfer = {
      id: index + 1,
      amount,
      currency: 'USD',
      created_at,
      account: 'Main account',
      status: TransferStatus.Paid,
      stripe_transfer_id: `tr_${1000 + index}`,
      reversals: index === RETURNED ? [{ id: 1, amount: 30, created_at, item_id: RETURNED + 1, is_done: true, message: null }] : [],
    };
    return {
      id: index + 1,
      amount: index === PARTIAL ? amount / 2 : amount,
      currency: 'USD',
      created_at,
      is_partial: index === PARTIAL,
      is_system: isSystem,
      payment_status: PaymentStatus.Success,
      gateway_dispute_id: `dp_${1000 + index}`,
      status: Object.values(DisputeStatus)[index % 5]!,
      resolution_status: Object.values(Resolution)[index % 3]!,
      description: isSystem ? 'Screening' : what[index % what.length]!,
      user_id: landlordOf(index),
      payer_id: index === AMONG_LANDLORDS ? PM : PAYERS[index % PAYERS.length]!,
      assignee_id: index % 4 === 1 ? SALE[index % SALE.length]! : null,
      fee_id: isSystem ? null : FIRST_FEE + index,
      ticket_id: ticketOf(index),
      charges: index === DECLINED ? [charged(index, seeded, PaymentStatus.Failed, amount)] : [],
      transfers: isSystem ? [] : [transfer],
      payouts: partsOf(index).map(({ id, amount: part }) => ({
        id,
        amount: part,
        currency: 'USD',
        created_at,
        payment_id: index + 1,
        message: null,
        status: fateOf(index) === Canceled ? Canceled : Paid,
        gateway_payout_id: `po_${1000 + id}`,
        source: sources[index % 2]!,
      })),
    };
  }),
);

const reversalOf = (index: number, id: number, amount: number, status: PaymentPayoutStatus, seeded: SeededRows) => ({
  id,
  amount,
  currency: 'USD',
  status,
  created_at: seeded.time(dayOf(index) + 1),
  balance_status: status === Paid ? ReversalBalanceStatus.Available : ReversalBalanceStatus.Pending,
  gateway_reversal_id: status === Failed && index % 2 ? null : `por_${1000 + id}`,
  message: status === Failed ? 'The bank account could not be debited.' : null,
  ticket_id: ticketOf(index),
});

/** Ten are about payments that bounced after they had been paid out. */
export const payoutReversalSeeds = seeds(payoutReversals, (seeded): ReversalRow[] => [
  ...disputed
    .filter((index) => fateOf(index) !== Canceled)
    .flatMap((index) =>
      partsOf(index).map(({ id, amount }) => ({
        ...reversalOf(index, id, amount, fateOf(index), seeded),
        reattempts: [
          ...(index === 3 ? [charged(index, seeded, PaymentStatus.Failed, amount)] : []),
          ...(index % 10 === 8 ? [charged(index, seeded, PaymentStatus.Pending, amount)] : []),
        ],
        dispute_id: index + 1,
        payout_id: id,
        user_id: landlordOf(index),
      })),
    ),
  ...Array.from({ length: 10 }, (_, place) => {
    const index = COUNT + place;
    return {
      ...reversalOf(index, index + 1, amountOf(index), [Failed, Paid, InTransit][index % 3]!, seeded),
      reattempts: place === 4 ? [charged(index, seeded, PaymentStatus.Success, amountOf(index))] : [],
      dispute_id: null,
      payout_id: null,
      user_id: place % 2 ? PM : OTHERS[index % OTHERS.length]!,
    };
  }),
]);

/** Marcus keeps a card for what goes wrong. */
const cardOn = (today: string) => ({ last4: '4242', funding: 'credit', ...monthFrom(today, 56) });

export const disputedCardMethodSeeds = seeds(providerMethods, [8800, 8809], (seeded) => [
  {
    ...cardOn(seeded.day()),
    id: 8800,
    token: methodOf(8800),
    key: publishableKey('keystead'),
    type: PaymentSourceType.Card,
    brand: 'visa',
  },
]);

export const disputedCardSeeds = seeds(customerSources, [8800, 8809], (seeded): CustomerSourceRow[] => [
  {
    id: 8800,
    userId: PM,
    type: PaymentSourceType.Card,
    last4: '4242',
    is_default: true,
    created_at: seeded.time(-200),
    method: methodOf(8800),
    setup: { token: 'seti_seed_8800', status: PaymentIntentStatus.Succeeded },
    details: { ...cardOn(seeded.day()), card_brand: 'visa', owner: { first_name: 'Marcus', last_name: 'Reed' } },
  },
]);
