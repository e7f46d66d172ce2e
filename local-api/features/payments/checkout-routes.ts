import { CheckoutCode, CheckoutStatus } from '@app/features/payments/api/checkout';
import { type CardSource, isSourceVerified } from '@app/features/payments/api/customer-source';
import { feeOf, isDebitCard } from '@app/features/payments/api/payment-fee';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import type { Call } from '../../core/call';
import { Refusal, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, list, money, number, optional, record, text } from '../../core/fields';
import { type ProviderMethod, methodOf } from '../payment-provider/provider';
import { type ProviderPayment, authorizePayment, paymentOf, releasePayment } from '../payment-provider/provider-payments';
import { transactions } from '../accounting/transactions';
import { onlineRules } from '../accounting/online-rules';
import {
  type CheckoutRow,
  capture,
  changeItems,
  checkoutOf,
  checkouts,
  demandOpen,
  feesOf,
  isBlocked,
  keyOf,
  openCheckouts,
  release,
  releaseJob,
  tellCheckout,
  totalOf,
} from './checkouts';
import { customerSources, ownerSent } from './customer-sources';

const access = { section: 'accounting', action: 'edit' } as const;
const items = (amount = money) => list(record({ transaction_id: number(1, Infinity), amount }), 100);

const tell = ({ token, status }: ProviderPayment) => ({ id: token, status });

const HOUR = 60;

/** With what is paid: something saved, or a card that was typed. */
function methodFor(call: Call, key: string): { method: ProviderMethod; funding?: string; save?: CardSource['details']['owner'] } {
  const { source_id, payment_method, funding, save } = call.body({
    source_id: optional(number(1, Infinity)),
    payment_method: optional(text(100)),
    funding: optional(choice(['credit', 'debit'])),
    save: optional(ownerSent),
  });
  if (payment_method) return { method: methodOf(call, key, payment_method), funding, save };
  const source = call.store.find(customerSources, source_id);
  if (source?.userId !== call.me.id) throw notFound();
  if (source.type === PaymentSourceType.BankAccount && !isSourceVerified(source.setup.status)) {
    throw invalid({}, 'This bank account has not been verified yet.');
  }
  return { method: methodOf(call, key, source.method), funding };
}

/** The same card again has the same payment. Another one takes its place, as long as nothing is taken or on its way. */
function authorize(call: Call) {
  const checkout = checkoutOf(call);
  const { method, funding, save } = methodFor(call, keyOf(checkout, call.store));
  if (checkout.status === CheckoutStatus.Captured) return tell(paymentOf(call, checkout.payment!.token));
  demandMethod(call, checkout, method.type);
  demandOpen(checkout, call);
  const fees = feesOf(checkout, call.store);
  const fee = feeOf(fees, method.type, method.funding);
  if (funding && fee !== feeOf(fees, method.type, funding)) {
    const message = `This is a ${isDebitCard(method.funding) ? 'debit' : 'credit'} card, and its fee is another one. Please look at the new total.`;
    throw new Refusal(422, { message, code: CheckoutCode.Funding });
  }
  const asked = {
    key: method.key,
    customer: call.me.id,
    method: method.token,
    amount: totalOf(checkout, fee),
    currency: checkout.currency,
  };
  const known = checkout.payment && paymentOf(call, checkout.payment.token);
  const isSame = known?.method === asked.method && known.amount === asked.amount && !GONE.includes(known.status);
  const payment = isSame ? known : replace(call, checkout, () => authorizePayment(call, asked));
  const { last4, type } = method;
  const status = CheckoutStatus.Authorized;
  call.store.change(checkouts, checkout.id, { status, payment: { token: payment.token, method: method.token, type, last4, save } });
  return { ...tell(payment), client_secret: payment.secret };
}

const GONE = [PaymentIntentStatus.Canceled, PaymentIntentStatus.RequiresPaymentMethod];

function replace(call: Call, checkout: CheckoutRow, make: () => ProviderPayment): ProviderPayment {
  // Also what this payer has left behind in other tabs.
  for (const other of call.store.by(checkouts, 'payerId', checkout.payerId)) {
    if (other.status === CheckoutStatus.Authorized) release(call, other);
  }
  const payment = make();
  call.later(releaseJob, HOUR, { id: checkout.id, payment: payment.token });
  return payment;
}

function demandMethod(call: Call, checkout: CheckoutRow, type: PaymentSourceType): void {
  const rule = type === PaymentSourceType.Card ? 'can_pay_card' : 'can_pay_bank';
  const isPossible = checkout.items.every(({ transaction_id }) => {
    const invoice = call.store.find(transactions, transaction_id);
    return !invoice || onlineRules(invoice, call)[rule].allowed;
  });
  if (!isPossible || isBlocked(checkout, type, call.store)) {
    throw invalid({}, `The receiver takes no payments by ${type === PaymentSourceType.Card ? 'card' : 'bank account'}.`);
  }
}

export const checkoutRoutes = routes((api) => {
  api.post('/transactions/checkout/batch', access, (call) =>
    openCheckouts(call, call.body({ payments: items() }).payments).map((checkout) => tellCheckout(call, checkout)),
  );
  api.get('/transactions/checkout/:token', { section: 'accounting' }, (call) => tellCheckout(call, checkoutOf(call)));
  api.put('/transactions/checkout/:token', access, (call) =>
    tellCheckout(call, changeItems(call, checkoutOf(call), call.body({ payments: items() }).payments)),
  );

  const path = '/payments/:gateway/checkout/:token';
  api.post(`${path}/authorize`, access, authorize);
  api.post(`${path}/capture`, access, (call) => tell(capture(call, checkoutOf(call))));
  /** Answers with what has become of the payment. */
  api.post(`${path}/cancel`, access, (call) => {
    const checkout = checkoutOf(call);
    if (!checkout.payment) return { id: null, status: PaymentIntentStatus.Canceled };
    const payment = releasePayment(call, checkout.payment.token);
    release(call, checkout);
    return tell(payment);
  });
});
