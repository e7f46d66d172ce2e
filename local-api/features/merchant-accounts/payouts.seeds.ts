/*
 * Seeds a pet deposit that was paid online by card, and payouts in each status of the list below.
 * The deposit is spread over four tables: invoice, payment, provider payment and checkout, of
 * which the last three are tied together by the same token. The payouts lean on payments and banks
 * that must be there first, and the two jobs at the end point at payouts by their place in the
 * list.
 */
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { CheckoutStatus } from '@app/features/payments/api/checkout';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { payments } from '../accounting/payments';
import { plainInvoice, plainPayment } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { leases } from '../leases/leases';
import { publishableKey } from '../payment-provider/provider';
import { providerPayments } from '../payment-provider/provider-payments';
import { checkouts } from '../payments/checkout-rows';
import { methodOf } from '../payments/customer-sources.seeds';
import { accountBanks } from './bank-rows';
import { payouts, toBank } from './payout-rows';
import { arrivalJob, payoutJob } from './payouts';
import { millisecondsOf } from '../../core/time';

const PM = 2;
const [ETHAN, ETHANS_ACCOUNT] = [211, 4];
const OAK_HOUSE = 10101;
/**
 * These ids also start the ranges that are given to the seeds of the two tables.
 */
const [DEPOSIT, DEPOSIT_PAYMENT] = [41_000, 98_000];
/**
 * The amount is in whole units of the currency, while the provider counts in hundredths: 800
 * becomes 80,000 there. The day of payment is an offset, so the deposit moves along with the clock
 * of the seeds.
 */
const deposit = { amount: 800, token: 'pi_seed_deposit', paid: -60 };
const { Canceled, Failed, InTransit, New, Paid, Pending } = PaymentPayoutStatus;

/** Paid by card, so that it can go back the way it came. */
export const paidDepositSeeds = seeds(transactions, [DEPOSIT, DEPOSIT + 49], (seeded) => {
  // Without the lease there is no property or unit to put the invoice on, so none is made.
  const lease = seeded.find(leases, OAK_HOUSE);
  if (!lease) return [];
  return [
    {
      ...plainInvoice,
      id: DEPOSIT,
      accountId: PM,
      section: Section.Deposits,
      category: TransactionCategory.Income,
      account_id: Account.LiabilityPetDeposit,
      amount: deposit.amount,
      details: 'Pet deposit',
      date: seeded.day(deposit.paid),
      created_at: seeded.time(deposit.paid),
      client_ids: [ETHAN],
      currency: 'USD',
      property_id: lease.property_id,
      unit_id: lease.unit_id,
      lease_id: lease.id,
    },
  ];
});

export const depositPaymentSeeds = seeds(payments, [DEPOSIT_PAYMENT, DEPOSIT_PAYMENT + 49], (seeded) => [
  {
    ...plainPayment,
    id: DEPOSIT_PAYMENT,
    accountId: PM,
    transaction_id: DEPOSIT,
    client_id: ETHAN,
    date: seeded.day(deposit.paid),
    amount: deposit.amount,
    method: PaymentMethod.PaymentsCard,
    method_details: '•••• 4242',
    online: {
      gateway: PaymentGateway.StripeConnect,
      token: deposit.token,
      status: PaymentStatus.Success,
      made_at: seeded.time(deposit.paid),
      payer_id: ETHANS_ACCOUNT,
    },
  },
]);

/**
 * Taken in full and nothing given back yet, so the whole 800 can still be returned by card.
 */
export const depositAtProviderSeeds = seeds(providerPayments, [50, 99], (seeded) => [
  {
    id: 50,
    token: deposit.token,
    secret: 'secret_seed_deposit',
    key: publishableKey('keystead'),
    customer: ETHANS_ACCOUNT,
    method: methodOf(1),
    amount: deposit.amount * 100,
    currency: 'USD',
    status: PaymentIntentStatus.Succeeded,
    taken: deposit.amount * 100,
    given_back: 0,
    created_at: seeded.time(deposit.paid),
  },
]);

/**
 * The checkout has a token of its own; the one inside its payment is what leads from the payment
 * to it. It names no destination, as it was not a move between own banks.
 */
export const depositCheckoutSeeds = seeds(checkouts, [50, 99], () => [
  {
    id: 50,
    token: 'checkout_seed_deposit',
    payerId: ETHANS_ACCOUNT,
    receiverId: PM,
    gateway: PaymentGateway.StripeConnect,
    currency: 'USD',
    items: [{ transaction_id: DEPOSIT, amount: deposit.amount }],
    status: CheckoutStatus.Captured,
    payment: { token: deposit.token, method: methodOf(1), type: PaymentSourceType.Card, last4: '4242' },
  },
]);

/**
 * Ids of bank accounts, which are looked up when the payouts are seeded.
 */
const [MAIN_BANK, RENTS, DEPOSITS] = [1, 2, 4];

/** [payment, status, amount, bank] of what tenants have paid online so far. */
const paidOut: readonly (readonly [number, PaymentPayoutStatus, number, number?])[] = [
  [DEPOSIT_PAYMENT, Paid, deposit.amount, MAIN_BANK],
  [99_502, Paid, 60, RENTS],
  [99_512, Failed, 45, RENTS],
  [99_520, Canceled, 90],
  [99_522, InTransit, 90, DEPOSITS],
  [99_530, Pending, 25],
  [99_532, New, 15],
];

/**
 * The id comes from the place in the list, counted from 1. An entry whose payment is missing is
 * skipped without moving the ids of those after it, but inserting or reordering entries would
 * change what the jobs below refer to.
 */
export const payoutSeeds = seeds(payouts, (seeded) =>
  paidOut.flatMap(([payment_id, status, amount, bankId], index) => {
    const payment = seeded.find(payments, payment_id);
    const bank = seeded.find(accountBanks, bankId);
    if (!payment) return [];
    // Canceled, pending and new ones have no bank in the list, and so neither an entity nor a
    // source.
    const to = bank ? toBank(bank, seeded) : { gateway_account_id: null, bank_id: null, source: null };
    return [
      { ...to, id: index + 1, accountId: PM, payment_id, currency: 'USD', fee: 0, amount, status, created_at: `${payment.date} 15:00:00` },
    ];
  }),
);

/**
 * Payload 5 is the fifth payout, 90 in transit, which is to arrive; payload 7 is the seventh, 15
 * and new, which is to be sent. If the list above changes, these must follow.
 */
export const payoutJobSeeds = seeds(jobTable, [880, 889], (seeded) => [
  { id: 880, name: arrivalJob.name, payload: 5, due: millisecondsOf(seeded.time(1)) },
  { id: 881, name: payoutJob.name, payload: 7, due: millisecondsOf(seeded.time(1)) },
]);
