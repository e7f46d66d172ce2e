/*
 * Builds one list of twenty online rent payments and spreads it over the tables that must agree
 * about them: invoice, payment, checkout and the provider's own record. The position in the list
 * ties the rows together, as every id is a fixed start plus that position, and one token is shared
 * by payment, checkout and provider. Payments still pending also get a bank job, due five days
 * after they were made, which names the provider's row by its id.
 */
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { CheckoutStatus } from '@app/features/payments/api/checkout';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { millisecondsOf } from '../../core/time';
import { paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';
import { publishableKey } from '../payment-provider/provider';
import { bankJob, providerPayments } from '../payment-provider/provider-payments';
import { checkouts } from '../payments/checkout-rows';
import { methodOf } from '../payments/customer-sources.seeds';

const { Cancelled, Failed, Pending, Success } = PaymentStatus;
const { Canceled, Processing, RequiresPaymentMethod, Succeeded } = PaymentIntentStatus;

/** People whom staff trust, distrust, or have not looked at yet. */
const LANDLORDS = [9001, 9013, 9703, 9709, 9713, 9007, 9019];
/**
 * No id stands in both lists, so nobody pays themselves. With seven receivers and six payers taken
 * in turn, no pair comes back before the 43rd payment.
 */
const TENANTS = [9000, 9012, 9024, 9712, 9700, 9004];

/**
 * Each kind of source carries its name for every table: `by` goes to the payment row, `type` to
 * the checkout, and `method` to both checkout and provider.
 */
const card = { type: PaymentSourceType.Card, last4: '4242', method: methodOf(1), by: PaymentMethod.PaymentsCard };
const bank = { type: PaymentSourceType.BankAccount, last4: '6789', method: methodOf(4), by: PaymentMethod.PaymentsACH };

/** The first three were made today, and can still be cancelled. */
const days = [0, 0, 0, -2, -3, -4, -6, -8, -9, -12, -14, -17, -19, -22, -26, -33, -41, -52, -66, -80];
/**
 * Matched to `days` by position. It is the shorter list, so the last seven payments fall back to
 * Success.
 */
const statuses = [Pending, Pending, Pending, Pending, Success, Success, Failed, Success, Cancelled, Success, Failed, Success, Failed];

/**
 * A status added to the list above needs its counterpart here, or the provider's row would be left
 * without one.
 */
const atProvider = { [Pending]: Processing, [Success]: Succeeded, [Failed]: RequiresPaymentMethod, [Cancelled]: Canceled } as const;

/**
 * Only successful payments at odd positions are by card, so whatever is pending, failed or
 * cancelled came from a bank account. Position 5, for example, is a card payment of 5200 from 9004
 * to 9007, made four days ago.
 */
const paid = days.map((day, index) => {
  const status = statuses[index] ?? Success;
  return {
    day,
    status,
    id: index,
    token: `pi_seed_online_${index}`,
    source: status === Success && index % 2 ? card : bank,
    amount: [850, 1200, 95, 2400, 640, 5200][index % 6]!,
    receiver: LANDLORDS[index % LANDLORDS.length]!,
    payer: TENANTS[index % TENANTS.length]!,
  };
});

/**
 * Invoice and payment share the first start, checkout and provider row the second: position 3
 * gives 88103 and 103. Each range below holds fifty ids, but the jobs only ten, so pending
 * payments must stay among the first ten positions.
 */
const [FIRST, FIRST_AT_PROVIDER] = [88_100, 100];

export const rentInvoiceSeeds = seeds(transactionTable, [FIRST, FIRST + 49], (seeded) =>
  paid.map(({ amount, day, id, receiver }) => ({
    ...plainInvoice,
    amount,
    id: FIRST + id,
    accountId: receiver,
    account_id: TransactionAccount.IncomeStandardRent,
    currency: 'USD',
    date: seeded.day(day),
    created_at: seeded.time(day - 10),
    section: TransactionAccountSection.GeneralIncome,
    category: TransactionCategory.Income,
    client_ids: [],
    property_id: null,
    unit_id: null,
    lease_id: null,
  })),
);

export const rentPaymentSeeds = seeds(paymentTable, [FIRST, FIRST + 49], (seeded) =>
  paid.map(({ amount, day, id, payer, receiver, source, status, token }) => ({
    ...plainPayment,
    amount,
    id: FIRST + id,
    accountId: receiver,
    transaction_id: FIRST + id,
    client_id: null,
    date: seeded.day(day),
    method: source.by,
    method_details: `•••• ${source.last4}`,
    online: {
      status,
      token,
      gateway: PaymentGateway.StripeConnect,
      made_at: seeded.time(day),
      payer_id: payer,
      status_info: status === Failed ? 'The bank has refused this payment.' : null,
    },
  })),
);

export const rentCheckoutSeeds = seeds(checkouts, [FIRST_AT_PROVIDER, FIRST_AT_PROVIDER + 49], () =>
  paid.map(({ amount, id, payer, receiver, source: { last4, method, type }, token }) => ({
    id: FIRST_AT_PROVIDER + id,
    token: `checkout_seed_online_${id}`,
    payerId: payer,
    receiverId: receiver,
    gateway: PaymentGateway.StripeConnect,
    currency: 'USD',
    items: [{ amount, transaction_id: FIRST + id }],
    status: CheckoutStatus.Captured,
    payment: { last4, method, token, type },
  })),
);

/**
 * The provider counts in cents, so 95 becomes 9500 here, and `taken` stays 0 unless the payment
 * succeeded.
 */
export const rentAtProviderSeeds = seeds(providerPayments, [FIRST_AT_PROVIDER, FIRST_AT_PROVIDER + 49], (seeded) =>
  paid.map(({ amount, day, id, payer, source, status, token }) => ({
    token,
    id: FIRST_AT_PROVIDER + id,
    secret: `secret_seed_online_${id}`,
    key: publishableKey('keystead'),
    customer: payer,
    method: source.method,
    amount: amount * 100,
    currency: 'USD',
    status: atProvider[status as keyof typeof atProvider],
    taken: status === Success ? amount * 100 : 0,
    given_back: 0,
    created_at: seeded.time(day),
  })),
);

/** Those on their way arrive. */
export const rentArrivalSeeds = seeds(jobTable, [860, 869], (seeded) =>
  paid
    .filter(({ status }) => status === Pending)
    .map(({ day, id }) => ({
      id: 860 + id,
      name: bankJob.name,
      payload: FIRST_AT_PROVIDER + id,
      due: millisecondsOf(seeded.time(day + 5)),
    })),
);
