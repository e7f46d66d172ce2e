/*
 * Serves the way of a checkout from opening it to capturing or cancelling its payment. setAside is
 * the one place here that authorizes: it checks method and fee, then writes the payment to the
 * checkout, from where capture and release go on. Paying with a saved source and transferring
 * between banks do both steps in one call. Rows are read again after setAside, because the earlier
 * one lacks the new payment.
 */
import { CheckoutCode, CheckoutStatus } from '@app/features/payments/api/checkout';
import { type CardSource, isSourceVerified } from '@app/features/payments/api/customer-source';
import { payingSection } from '@app/features/payments/api/paying-section';
import { feeOf, isDebitCard } from '@app/features/payments/api/payment-fee';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import type { Call } from '../../core/call';
import { Refusal, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, list, money, number, optional, record, text } from '../../core/fields';
import { type ProviderMethod, methodOf } from '../payment-provider/provider';
import { type ProviderPayment, authorizePayment, paymentOf } from '../payment-provider/provider-payments';
import { transactions } from '../accounting/transactions';
import { onlineRules } from '../accounting/online-rules';
import { type CheckoutItem, type CheckoutRow, checkouts } from './checkout-rows';
import {
  capture,
  changeItems,
  ownCheckout,
  demandOpen,
  feesOf,
  isBlocked,
  isTransfer,
  keyOf,
  openCheckouts,
  release,
  releaseJob,
  tellCheckout,
  totalOf,
} from './checkouts';
import { customerSources, ownerSent } from './customer-sources';

/** What is paid says which right it takes besides. */
const access = { section: 'accounting', action: 'view', isPersonal: 'money' } as const;
const items = (amount = money) => list(record({ transaction_id: number(1, Infinity), amount }), 100);

/**
 * Asks the edit right once for each item, by the section of its transaction. Without items it
 * still asks once, with an empty form, so an empty checkout isn't open to everybody.
 */
function demandPayer(call: Call, paid: readonly CheckoutItem[]): void {
  const forms = paid.map(({ transaction_id }) => [call.store.find(transactions, transaction_id)?.section]);
  // Each for itself: the right to one opens no other.
  for (const form of forms.length ? forms : [[]]) call.demand(payingSection(form), 'edit');
}

/**
 * The right is asked at each step and not just on opening, as it may have been withdrawn in
 * between.
 */
function payersCheckout(call: Call): CheckoutRow {
  const checkout = ownCheckout(call);
  demandPayer(call, checkout.items);
  return checkout;
}

const tell = ({ token, status }: ProviderPayment) => ({ id: token, status });

/**
 * funding is the kind of card the sender reckoned with; setAside compares its fee with that of the
 * real card.
 */
interface PayWith {
  method: ProviderMethod;
  funding?: string;
  save?: CardSource['details']['owner'];
}

function savedMethod(call: Call, checkout: CheckoutRow, id: number | undefined): ProviderMethod {
  const source = call.store.find(customerSources, id);
  // Somebody else's source gets the same answer as a missing one, so ids can't be probed.
  if (source?.userId !== call.me.id) throw notFound();
  if (source.type === PaymentSourceType.BankAccount && !isSourceVerified(source.setup.status)) {
    throw invalid({}, 'This bank account has not been verified yet.');
  }
  return methodOf(call, keyOf(checkout, call.store), source.method);
}

/** With what is paid: something saved, or a card that was typed. */
function methodFor(call: Call, checkout: CheckoutRow): PayWith {
  const { source_id, payment_method, funding, save } = call.body({
    source_id: optional(number(1, Infinity)),
    payment_method: optional(text(100)),
    funding: optional(choice(['credit', 'debit'])),
    save: optional(ownerSent),
  });
  // A typed card wins if both are sent, and source_id is then ignored. Saving makes sense only for
  // a typed card, so the wish is dropped for a saved source.
  const method = payment_method ? methodOf(call, keyOf(checkout, call.store), payment_method) : savedMethod(call, checkout, source_id);
  return { method, funding, save: payment_method ? save : undefined };
}

/** The same card again has the same payment. Another one takes its place, as long as nothing is taken or on its way. */
function setAside(call: Call, checkout: CheckoutRow, { method, funding, save }: PayWith) {
  // Sending it again after the capture answers with the finished payment, before any check could
  // refuse it or a second payment be made.
  if (checkout.status === CheckoutStatus.Captured) return tell(paymentOf(call, checkout.payment!.token));
  demandMethod(call, checkout, method.type);
  demandOpen(checkout, call);
  const fees = feesOf(checkout, call.store);
  const fee = feeOf(fees, method.type, method.funding);
  // Compares fees and not kinds: a wrong guess passes as long as both kinds cost the same. This
  // comes before the authorization, so no payment is made for a total the payer hasn't seen.
  if (funding && fee !== feeOf(fees, method.type, funding)) {
    const message = `This is a ${isDebitCard(method.funding) ? 'debit' : 'credit'} card, and its fee is another one. Please look at the new total.`;
    throw new Refusal(422, { message, code: CheckoutCode.Funding });
  }
  const asked = {
    key: method.key,
    customer: call.me.id,
    method: method.token,
    amount: totalOf(checkout, fee, call.store),
    currency: checkout.currency,
  };
  const known = checkout.payment && paymentOf(call, checkout.payment.token);
  // Method, amount and a living status must all agree. The same card with a total of 105 keeps its
  // payment; if changed items make it 110, a new one is authorized.
  const isSame = known?.method === asked.method && known.amount === asked.amount && !GONE.includes(known.status);
  const payment = isSame ? known : replace(call, checkout, () => authorizePayment(call, asked));
  const { last4, type } = method;
  const status = CheckoutStatus.Authorized;
  // Written for a kept payment too, so that the latest wish to save the card counts.
  call.store.change(checkouts, checkout.id, { status, payment: { token: payment.token, method: method.token, type, last4, save } });
  return { ...tell(payment), client_secret: payment.secret };
}

/** As the payer would do it by hand. Answers with the payment as it is then. */
export function payWithSource(call: Call, checkout: CheckoutRow, sourceId: number): ProviderPayment {
  // No funding is passed here, so the comparison of fees in setAside is skipped.
  const { status } = setAside(call, checkout, { method: savedMethod(call, checkout, sourceId) });
  const current = call.store.find(checkouts, checkout.id)!;
  // A payment that still needs the payer can't be captured yet, so it is given back as it stands.
  return status === PaymentIntentStatus.RequiresAction ? paymentOf(call, current.payment!.token) : capture(call, current);
}

function authorize(call: Call) {
  const checkout = payersCheckout(call);
  // Authorize and transfer each refuse the other's checkouts, so a checkout has just one way to be
  // paid.
  if (isTransfer(checkout, call.store)) throw invalid({}, 'Management fees are moved between your own bank accounts.');
  return setAside(call, checkout, methodFor(call, checkout));
}

/** Between own banks, in one step. */
function transfer(call: Call) {
  const checkout = payersCheckout(call);
  if (!isTransfer(checkout, call.store)) throw notFound();
  const { source_id, destination_id } = call.body({ source_id: number(1, Infinity), destination_id: number(1, Infinity) });
  // Both ids go through savedMethod, so the destination must belong to the payer as well. Only the
  // first method is needed for paying.
  const [from] = [source_id, destination_id].map((id) => savedMethod(call, checkout, id));
  if (source_id === destination_id) throw invalid({ destination_id: 'Please choose another bank account than the first one.' });
  setAside(call, checkout, { method: from! });
  // Has to be stored before the capture, which gets the row read anew with payment and destination
  // in it.
  call.store.change(checkouts, checkout.id, { destination_id });
  return tell(capture(call, ownCheckout(call)));
}

/**
 * A payment in one of these states can't be carried on, so even the same card and amount need a
 * new one.
 */
const GONE = [PaymentIntentStatus.Canceled, PaymentIntentStatus.RequiresPaymentMethod];

function replace(call: Call, checkout: CheckoutRow, make: () => ProviderPayment): ProviderPayment {
  // Also what this payer has left behind in other tabs.
  for (const other of call.store.by(checkouts, 'payerId', checkout.payerId)) {
    // The checkout itself is among them, so its former payment is released here too. That is why
    // the new payment comes as a function: it must not be made before the old ones are let go.
    if (other.status === CheckoutStatus.Authorized) release(call, other);
  }
  const payment = make();
  // The job carries the payment's token besides the checkout's id, because the checkout may have
  // another payment by the time it runs.
  call.later(releaseJob, 60, { id: checkout.id, payment: payment.token });
  return payment;
}

function demandMethod(call: Call, checkout: CheckoutRow, type: PaymentSourceType): void {
  const rule = type === PaymentSourceType.Card ? 'can_pay_card' : 'can_pay_bank';
  // One item that forbids the method refuses the whole checkout. A transaction that isn't found
  // doesn't object, and neither does an empty list; a checkout with an invoice_id is then limited
  // to cards below.
  const isPossible = checkout.items.every(({ transaction_id }) => {
    const invoice = call.store.find(transactions, transaction_id);
    return !invoice || onlineRules(invoice, call)[rule].allowed;
  });
  if (!isPossible || (checkout.invoice_id && type !== PaymentSourceType.Card) || isBlocked(checkout, type, call.store)) {
    throw invalid({}, `The receiver takes no payments by ${type === PaymentSourceType.Card ? 'card' : 'bank account'}.`);
  }
}

/** Whoever pays for a product names its invoice too. */
function productOf(call: Call): CheckoutRow {
  const checkout = payersCheckout(call);
  const { invoice_id } = call.body({ invoice_id: optional(number(1, Infinity)) });
  // Without an invoice on the checkout, none may be sent either; a missing or different one is
  // answered as not found.
  if (invoice_id !== checkout.invoice_id) throw notFound();
  return checkout;
}

export const checkoutRoutes = routes((api) => {
  api.post('/transactions/checkout/batch', access, (call) => {
    const { payments } = call.body({ payments: items() });
    // Asked before anything is opened. One batch can give several checkouts, hence the list in the
    // answer.
    demandPayer(call, payments);
    return openCheckouts(call, payments).map((checkout) => tellCheckout(call, checkout));
  });
  // Looking at a checkout doesn't ask for the right to pay its items.
  api.get('/transactions/checkout/:token', { section: 'accounting' }, (call) => tellCheckout(call, ownCheckout(call)));
  api.put('/transactions/checkout/:token', access, (call) =>
    tellCheckout(call, changeItems(call, payersCheckout(call), call.body({ payments: items() }).payments)),
  );

  const path = '/payments/:gateway/checkout/:token';
  api.post(`${path}/authorize`, access, authorize);
  api.post(`${path}/transfer`, access, transfer);
  api.post(`${path}/capture`, access, (call) => tell(capture(call, productOf(call))));
  /** Answers with what has become of the payment. */
  api.post(`${path}/cancel`, access, (call) => {
    const checkout = productOf(call);
    // Nothing was authorized, so there is nothing to release, and the answer keeps its usual
    // shape.
    if (!checkout.payment) return { id: null, status: PaymentIntentStatus.Canceled };
    release(call, checkout);
    return tell(paymentOf(call, checkout.payment.token));
  });
});
