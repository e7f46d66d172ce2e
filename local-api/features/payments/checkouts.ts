import { isDeepStrictEqual } from 'node:util';
import { sum, toCents } from '@app/core/model/money';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { BlockedPaymentMethodHelper } from '@app/features/payments/api/blocked-payment-method.helper';
import { type Checkout, CheckoutStatus } from '@app/features/payments/api/checkout';
import { isEnoughOnline } from '@app/features/payments/api/online-minimum';
import { type FeeSettings, calculateFee } from '@app/features/payments/api/payment-fee';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import type { ProductInvoice } from '@app/features/payments/api/payment-product';
import { type PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { job } from '../../core/feature';
import type { Rows } from '../../core/store';
import { fullName, isResting, todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { accounts } from '../accounting/accounts';
import { figuresOf } from '../accounting/figures';
import { isManagementFee, onlineRules, sidesOf } from '../accounting/online-rules';
import { addPayment } from '../accounting/payments';
import type { TransactionRow } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { type MerchantRow, isFaster, isSwitchedOff, isTaking, merchantOf, merchants } from '../accounts/merchants';
import { contactIn } from '../contacts/connected';
import { nameOf } from '../contacts/name-of';
import { moneyText } from '../feed/texts';
import { blockedOf } from './blocked-payments';
import { type CheckoutItem, type CheckoutRow, checkouts } from './checkout-rows';
import { keepCard } from './customer-sources';
import { methodsOf } from '../payment-provider/charge';
import { newToken, publishableKey } from '../payment-provider/provider';
import { type ProviderPayment, capturePayment, paymentOf, releasePayment } from '../payment-provider/provider-payments';
import { amountOfProduct, offered, productInvoices } from './product-invoices';
import { properties, units } from '../properties/properties';

const PRIORITY = [PaymentGateway.StripeConnect, PaymentGateway.Stripe];

/** All that take the currency for the receiver, also while staff have switched them off. */
export function merchantsFor(receiverId: number, currency: string, store: Rows): MerchantRow[] {
  const active = store.by(merchants, 'userId', receiverId).filter((row) => isTaking(row) && row.currencies.includes(currency));
  return PRIORITY.flatMap((gateway) => active.find((row) => row.gateway === gateway) ?? []);
}

/** The one that takes a payment now. */
export const merchantFor = (receiverId: number, currency: string, store: Rows): MerchantRow | undefined =>
  merchantsFor(receiverId, currency, store).find((row) => !isSwitchedOff(row, store));

/** For whatever is new: as long as either side rests, nothing begins between them. */
export const openMerchantFor = (payerId: number, receiverId: number, currency: string, store: Rows): MerchantRow | undefined =>
  [payerId, receiverId].some((id) => isResting(id, store)) ? undefined : merchantFor(receiverId, currency, store);

const refuse = (message: string) => invalid({}, message);
const OFFLINE = "Receiver doesn't accept online payments.";

/** An invoice that the one who asks may pay now. */
function payable(call: Call, id: number, isOfflineToo: boolean): { invoice: TransactionRow; receiverId: number; merchant?: MerchantRow } {
  const { me, store } = call;
  const invoice = call.row(transactions, id);
  const sides = sidesOf(invoice, store);
  if (!sides.payers.includes(me.accountId)) throw notFound();
  // The manager moves it from the owners' money to the own.
  const receiver = isManagementFee(invoice) ? invoice.accountId : sides.receiver;
  demandBalance(invoice, 0, store);
  const merchant = receiver ? openMerchantFor(me.accountId, receiver, invoice.currency, store) : undefined;
  if (!receiver || !(merchant || isOfflineToo)) throw refuse(OFFLINE);
  return { invoice, receiverId: receiver, merchant };
}

/** By which the payer knows it: no list of theirs shows its number. */
const titleOf = ({ account_id, date }: TransactionRow, store: Rows): string =>
  `"${store.find(accounts, account_id)!.name}", due on ${DateTime.fromISO(date).toFormat('MMMM d, yyyy')},`;

/** Somebody else may have paid it meanwhile: in another tab, from another account, or in cash. */
function demandBalance(invoice: TransactionRow | undefined, amount: number, store: Rows): void {
  if (!invoice) throw refuse('This invoice was deleted. No money was taken.');
  const { balance, status } = figuresOf(invoice, store);
  if (status === TransactionStatus.Void) throw refuse(`${titleOf(invoice, store)} is void. No money was taken.`);
  if (balance <= 0) {
    const isOver = status === TransactionStatus.Refunded;
    throw refuse(`${titleOf(invoice, store)} ${isOver ? 'was refunded, and asks for nothing' : 'is paid already'}. No money was taken.`);
  }
  if (toCents(amount) > toCents(balance)) {
    throw refuse(`${titleOf(invoice, store)} has only ${moneyText(balance, invoice.currency)} left to pay. No money was taken.`);
  }
}

export function demandOpen({ is_offline, items, invoice_id, payerId, receiverId }: CheckoutRow, call: Call): void {
  const { store } = call;
  if (is_offline || [payerId, receiverId].some((id) => isResting(id, store))) throw refuse(OFFLINE);
  for (const { transaction_id, amount } of items) demandBalance(store.find(transactions, transaction_id), amount, store);
  // Whoever sells it says whether it was paid already.
  if (invoice_id) offered(call, invoice_id);
}

function demandEnough(items: readonly CheckoutItem[], which = ''): void {
  if (!isEnoughOnline(sum(items.map(({ amount }) => amount)))) {
    throw refuse(`${which}You can't pay online amount equal to or less than 0.50.`);
  }
}

/** As much as is left to pay, or the part that was asked for where that may be. */
function itemFor(call: Call, invoice: TransactionRow, asked: number): CheckoutItem {
  const { balance } = figuresOf(invoice, call.store);
  const isPart = toCents(asked) < toCents(balance);
  return { transaction_id: invoice.id, amount: isPart && onlineRules(invoice, call).can_partially_pay_online.allowed ? asked : balance };
}

/** One for each receiver, currency and home. */
function checkoutsOf(call: Call, asked: readonly CheckoutItem[], isOfflineToo = false): Omit<CheckoutRow, 'id'>[] {
  const groups = new Map<string, Omit<CheckoutRow, 'id'>>();
  for (const { transaction_id, amount } of asked) {
    const { invoice, receiverId, merchant } = payable(call, transaction_id, isOfflineToo);
    const { currency, property_id } = invoice;
    const key = [receiverId, currency, property_id].join();
    const items = [...(groups.get(key)?.items ?? []), itemFor(call, invoice, amount)];
    groups.set(key, {
      token: newToken('checkout'),
      payerId: call.me.accountId,
      receiverId,
      gateway: merchant?.gateway ?? PaymentGateway.StripeConnect,
      ...(!merchant && { is_offline: true }),
      currency,
      items,
      fees: merchant?.fees,
      status: CheckoutStatus.Draft,
      payment: null,
    });
  }
  for (const { items } of groups.values()) {
    const first = call.store.find(transactions, items[0]!.transaction_id)!;
    demandEnough(items, groups.size > 1 ? `${titleOf(first, call.store)} is paid separately. ` : '');
  }
  return [...groups.values()];
}

export const openCheckouts = (call: Call, asked: readonly CheckoutItem[]): CheckoutRow[] =>
  checkoutsOf(call, asked).map((checkout) => call.store.add(checkouts, checkout));

/** An account that the service has opened takes payments through the service's own. */
export const keyOf = ({ gateway, receiverId }: CheckoutRow, store: Rows): string =>
  gateway === PaymentGateway.Stripe
    ? (merchantOf(receiverId, gateway, store)?.config?.pk ?? '')
    : publishableKey(store.find(userTable, receiverId)!.organization);

export function ownCheckout(call: Call): CheckoutRow {
  const { token, gateway } = call.asked.params;
  const checkout = call.store.by(checkouts, 'token', token)[0];
  if (checkout?.payerId !== call.me.accountId || (gateway && checkout.gateway !== gateway)) throw notFound();
  return checkout;
}

/** For one invoice and all that is left of it, also where its receiver takes money by hand alone. Whoever asks again gets the same one. */
export function checkoutFor(call: Call, transaction_id: number): CheckoutRow {
  const wanted = checkoutsOf(call, [{ transaction_id, amount: Infinity }], true)[0]!;
  const known = call.store
    .by(checkouts, 'payerId', wanted.payerId)
    .find(
      ({ gateway, is_offline, items, fees, status }) =>
        status !== CheckoutStatus.Captured &&
        isDeepStrictEqual([gateway, is_offline, items, fees], [wanted.gateway, wanted.is_offline, wanted.items, wanted.fees]),
    );
  return known ?? call.store.add(checkouts, wanted);
}

/** The payer pays a part, or leaves an invoice out. */
export function changeItems(call: Call, checkout: CheckoutRow, asked: readonly CheckoutItem[]): CheckoutRow {
  if (checkout.status === CheckoutStatus.Captured) throw refuse('This was paid already.');
  const items = asked.map(({ transaction_id, amount }) => {
    const known = checkout.items.find((item) => item.transaction_id === transaction_id);
    const invoice = known && call.store.find(transactions, transaction_id);
    if (!invoice) throw notFound();
    demandBalance(invoice, amount, call.store);
    const item = itemFor(call, invoice, amount);
    if (toCents(item.amount) !== toCents(amount)) throw refuse(`${titleOf(invoice, call.store)} can only be paid in full.`);
    return item;
  });
  demandEnough(items);
  return call.store.change(checkouts, release(call, checkout).id, { items });
}

const settingsOf = ({ receiverId, currency }: CheckoutRow, store: Rows): MerchantRow => {
  const merchant = merchantFor(receiverId, currency, store);
  if (!merchant) throw refuse(OFFLINE);
  return merchant;
};

const amountOf = ({ items, invoice_id }: CheckoutRow, store: Rows): number => {
  const invoice = store.find(productInvoices, invoice_id);
  return invoice ? amountOfProduct(invoice) : sum(items.map(({ amount }) => amount));
};

/** The service bears those of what it sells, and whatever is paid by hand has none. */
function feeSettingsOf(checkout: CheckoutRow, store: Rows): FeeSettings {
  if (checkout.invoice_id || checkout.is_offline) return { charge_responsible: 'receiver', ach_responsible: 'receiver' };
  // What was paid can be read, whatever the receiver takes by now.
  if (checkout.status === CheckoutStatus.Captured && checkout.fees) return checkout.fees;
  const { fees } = settingsOf(checkout, store);
  return checkout.fees ?? fees;
}

export const feesOf = (checkout: CheckoutRow, store: Rows) => calculateFee(amountOf(checkout, store), feeSettingsOf(checkout, store));

export function tellCheckout(call: Call, checkout: CheckoutRow): Checkout {
  const { store } = call;
  const { token, status, currency, gateway, items, payerId, receiverId, invoice_id } = checkout;
  const receiver = store.find(userTable, receiverId)!;
  return {
    token,
    gateway,
    status,
    amount: amountOf(checkout, store),
    currency,
    transactions: items.flatMap((item) => {
      const invoice = store.find(transactions, item.transaction_id);
      return invoice ? tellInvoice(call, invoice, item.amount) : [];
    }),
    receiver: { name: nameOf(receiver) || fullName(receiver) },
    sender: { blocked_payments: blockedOf(payerId, receiverId, store) },
    meta: {
      fee_settings: { [gateway]: feeSettingsOf(checkout, store) },
      calculated_fee: { [gateway]: feesOf(checkout, store) },
      key: keyOf(checkout, store),
      ndp_settings: { receiver: { is_enabled: isFaster(receiverId, store) } },
    },
    is_transfer: isTransfer(checkout, store),
    invoice: invoice_id ? (call.record(productInvoices, call.row(productInvoices, invoice_id)) as unknown as ProductInvoice) : null,
  };
}

/** Of management fees: money moves between own banks. */
export const isTransfer = ({ items }: CheckoutRow, store: Rows): boolean =>
  items.some(({ transaction_id }) => isManagementFee(store.find(transactions, transaction_id)!));

function tellInvoice(call: Call, invoice: TransactionRow, amount: number): Checkout['transactions'][number] {
  const { store } = call;
  const { id, date, currency, is_latefee, account_id, property_id, unit_id } = invoice;
  const account = store.find(accounts, account_id)!;
  const home = store.find(properties, property_id);
  const unit = store.find(units, unit_id);
  const { item_id, item_category } = call.record(transactions, invoice);
  return {
    id,
    date,
    currency,
    is_latefee,
    item_id,
    item_category,
    balance: figuresOf(invoice, store).balance,
    account: { name: account.name },
    account_sub: null,
    property: home ? { name: home.name, type: home.type } : null,
    unit: unit ? { name: unit.name } : null,
    meta: { rules: onlineRules(invoice, call) },
    checkout: { amount },
  };
}

/** Lets go of what is neither taken, nor on its way, nor held for a seller. */
export function release(work: Work, checkout: CheckoutRow): CheckoutRow {
  if (!checkout.payment || checkout.status === CheckoutStatus.Captured) return checkout;
  const { status } = releasePayment(work, checkout.payment.token);
  if (status !== PaymentIntentStatus.Canceled) return checkout;
  return work.store.change(checkouts, checkout.id, { payment: null, status: CheckoutStatus.Draft });
}

/** Whoever has closed the page before the money was taken has paid nothing. */
export const releaseJob = job('release what was set aside', ({ id, payment }: { id: number; payment: string }, work) => {
  const checkout = work.store.find(checkouts, id);
  if (checkout?.payment?.token === payment) release(work, checkout);
});

/** Takes the money, and writes it into the books: both, or neither. */
export function capture(call: Call, checkout: CheckoutRow): ProviderPayment {
  if (checkout.status === CheckoutStatus.Captured) return paymentOf(call, checkout.payment!.token);
  try {
    demandOpen(checkout, call);
  } catch (refusal) {
    release(call, checkout);
    // The refusal itself would leave the money set aside.
    call.land();
    throw refusal;
  }
  if (!checkout.payment) throw refuse('You have begun another payment meanwhile. No money was taken by this one: please try again.');
  const { token, type, last4, method, save } = checkout.payment;
  const offer = checkout.invoice_id ? offered(call, checkout.invoice_id) : undefined;
  const sold = offer && 'price' in offer ? offer : undefined;
  const payment = sold?.isHeld ? heldPayment(call, token) : capturePayment(call, token);
  const status = payment.status === PaymentIntentStatus.Succeeded ? PaymentStatus.Success : PaymentStatus.Pending;
  for (const { transaction_id, amount } of checkout.items) {
    const invoice = call.store.find(transactions, transaction_id)!;
    const contact = contactIn(call, invoice.accountId, checkout.payerId);
    const today = todayOf(invoice.accountId, call);
    const arrived = status === PaymentStatus.Success && { arrived_on: today };
    addPayment(call, invoice, {
      amount,
      date: today,
      method: methodsOf[type],
      method_details: `•••• ${last4}`,
      online: { gateway: checkout.gateway, token, status, made_at: call.now, payer_id: checkout.payerId, ...arrived },
      ...(contact && invoice.client_ids.includes(contact.id) && { client_id: contact.id }),
      files: undefined,
    });
  }
  sold?.deliver?.(token);
  // The payment was the consent.
  if (save) keepCard(call, method, { token, status: PaymentIntentStatus.Succeeded }, save);
  call.store.change(checkouts, checkout.id, { status: CheckoutStatus.Captured });
  return payment;
}

function heldPayment(call: Call, token: string): ProviderPayment {
  const payment = paymentOf(call, token);
  if (payment.status !== PaymentIntentStatus.RequiresCapture) throw refuse('This payment was released. No money was taken.');
  return payment;
}

/** In cents, with what the payer bears of its fee. */
export const totalOf = (checkout: CheckoutRow, fee: number, store: Rows): number => toCents(amountOf(checkout, store)) + toCents(fee);

export const isBlocked = ({ payerId, receiverId }: CheckoutRow, type: PaymentSourceType, store: Rows): boolean =>
  BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(blockedOf(payerId, receiverId, store), type);
