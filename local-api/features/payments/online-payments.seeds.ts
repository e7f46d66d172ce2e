import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { CheckoutStatus } from '@app/features/payments/api/checkout';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { payments } from '../accounting/payments';
import { plainInvoice, plainPayment } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { leases } from '../leases/leases';
import { newToken, publishableKey } from '../payment-provider/provider';
import { bankJob, providerPayments } from '../payment-provider/provider-payments';
import { checkouts } from './checkout-rows';
import { methodOf } from './customer-sources.seeds';
import { millisecondsOf } from '../../core/time';

const PM = 2;
const [ETHAN, NAOMI] = [211, 212];
const [ETHANS_ACCOUNT, NAOMIS_ACCOUNT] = [4, 13];
const OAK_HOUSE = 10101;
const FIRST = 9950;

const card = { method: PaymentMethod.PaymentsCard, method_details: '•••• 4242' };
const bank = { method: PaymentMethod.PaymentsACH, method_details: '•••• 6789' };
const { Failed, Cancelled, Success, Pending } = PaymentStatus;

interface Paid {
  readonly amount: number;
  readonly by: typeof card;
  readonly status: PaymentStatus;
  readonly refunded?: number;
  readonly info?: string;
}

/** What has come of payments for Oak House. All but the last invoice are paid in the end. */
const paid: readonly (readonly [amount: number, details: string, due: number, payments: readonly Paid[]])[] = [
  [
    60,
    'Storage room',
    -44,
    [
      { amount: 60, by: bank, status: Failed, info: 'The bank has refused this payment.' },
      { amount: 60, by: card, status: Success },
    ],
  ],
  [
    45,
    'Parking for guests',
    -73,
    [
      { amount: 45, by: bank, status: Cancelled },
      { amount: 45, by: card, status: Success },
    ],
  ],
  [
    90,
    'Cleaning',
    -101,
    [
      { amount: 90, by: card, status: Success, refunded: 90 },
      { amount: 90, by: bank, status: Success },
    ],
  ],
  [
    40,
    'Bicycle room',
    -132,
    [
      { amount: 40, by: card, status: Success, refunded: 15 },
      { amount: 15, by: card, status: Success },
    ],
  ],
];

const SPARE_KEY = FIRST + paid.length;
const spareKey = { amount: 24, details: 'Spare key', token: 'pi_seed_spare_key' };

export const paidOnlineSeeds = seeds(transactions, [FIRST, FIRST + 49], (seeded) => {
  const lease = seeded.find(leases, OAK_HOUSE);
  if (!lease) return [];
  const invoices = [...paid, [spareKey.amount, spareKey.details, 3, []] as const];
  return invoices.map(([amount, details, due], index) => ({
    ...plainInvoice,
    id: FIRST + index,
    accountId: PM,
    section: Section.PropertyIncome,
    category: TransactionCategory.Income,
    account_id: Account.IncomeTenantChargesAndFees,
    amount,
    details,
    date: seeded.day(due),
    created_at: seeded.time(due - 10),
    client_ids: [ETHAN, NAOMI],
    currency: 'USD',
    property_id: lease.property_id,
    unit_id: lease.unit_id,
    lease_id: lease.id,
  }));
});

export const onlinePaymentSeeds = seeds(payments, [99_500, 99_999], (seeded) => {
  const gateway = PaymentGateway.StripeConnect;
  const settled = paid.flatMap(([, , due, made], index) =>
    made.flatMap(({ amount, by, status, refunded, info = null }, place) => {
      const payment = {
        ...plainPayment,
        ...by,
        id: 99_500 + index * 10 + place * 2,
        accountId: PM,
        transaction_id: FIRST + index,
        client_id: ETHAN,
        date: seeded.day(due + place * 6),
        amount,
        online: { gateway, status, status_info: info, payer_id: ETHANS_ACCOUNT },
      };
      const refund = { ...payment, id: payment.id + 1, amount: refunded ?? 0, is_refund: true, refund_of: payment.id };
      return refunded ? [payment, { ...refund, date: seeded.day(due + 3) }] : [payment];
    }),
  );
  const waiting = {
    ...plainPayment,
    ...bank,
    id: 99_500 + paid.length * 10,
    accountId: PM,
    transaction_id: SPARE_KEY,
    client_id: NAOMI,
    date: seeded.day(),
    amount: spareKey.amount,
    method_details: '•••• 3307',
    online: { gateway, token: spareKey.token, status: Pending, made_at: seeded.time(), payer_id: NAOMIS_ACCOUNT },
  };
  return [...settled, waiting];
});

/** Naomi's is on its way. */
export const providerPaymentSeeds = seeds(providerPayments, (seeded) => [
  {
    id: 1,
    token: spareKey.token,
    secret: newToken('secret'),
    key: publishableKey('keystead'),
    customer: NAOMIS_ACCOUNT,
    method: methodOf(7),
    amount: spareKey.amount * 100,
    currency: 'USD',
    status: PaymentIntentStatus.Processing,
    taken: 0,
    given_back: 0,
    created_at: seeded.time(),
  },
]);

export const checkoutSeeds = seeds(checkouts, () => [
  {
    id: 1,
    token: 'checkout_seed_spare_key',
    payerId: NAOMIS_ACCOUNT,
    receiverId: PM,
    gateway: PaymentGateway.StripeConnect,
    currency: 'USD',
    items: [{ transaction_id: SPARE_KEY, amount: spareKey.amount }],
    status: CheckoutStatus.Captured,
    payment: { token: spareKey.token, method: methodOf(7), type: PaymentSourceType.BankAccount, last4: '3307' },
  },
]);

export const arrivalSeeds = seeds(jobTable, [811, 811], (seeded) => [
  { id: 811, name: bankJob.name, payload: 1, due: millisecondsOf(seeded.time(5)) },
]);
