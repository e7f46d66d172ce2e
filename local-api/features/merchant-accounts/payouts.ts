import { difference, sum, toCents } from '@app/core/model/money';
import { ONLINE_METHODS } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccount, TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { receiverFee } from '@app/features/payments/api/payment-fee';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { isActiveAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import { UserRoleHelper } from '@app/core/user/user-role';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { beforeLanding, job } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import type { Rows, Table } from '../../core/store';
import { mayDo, todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { isPending, refundsOf } from '../accounting/figures';
import { sidesOf } from '../accounting/online-rules';
import { type PaymentRow, type TransactionRow, paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';
import { changesOf } from '../feed/changes';
import { publishableKey, methodOf, providerMethods } from '../payment-provider/provider';
import { accountOf, providerAccounts } from '../payment-provider/provider-accounts';
import { minutesUntil } from '../payment-provider/provider-payments';
import { bankUse } from '../payments/bank-sources';
import { type CheckoutRow, checkoutOf } from '../payments/checkout-rows';
import { merchantFor } from '../payments/checkouts';
import { customerSources, isBank } from '../payments/customer-sources';
import { type AccountRow, accountsOf, paymentAccounts } from './accounts';
import { type AccountBankRow, accountBanks, isBankVerified, mainBankOf } from './bank-rows';
import { type PayoutRow, debitedFor, isHeld, isPaidOut, payableOf, payouts, payoutOf, toBank } from './payout-rows';
import { bankForProperty, propertyBanks } from './property-banks';

const { Canceled, Failed, InTransit, New, Paid, Pending } = PaymentPayoutStatus;

/** Cards are paid out after so many working days, of which the last is on the way. Bank payments have taken theirs. */
const CARD_DAYS = 2;

/** Banks that take no money. */
export const REFUSING = '1116';

/**
 * The bank of the property, through its own entity; otherwise the main bank of the main one. Another entity has no claim to the money of
 * a property whose bank can't take it just now: that waits.
 */
export function bankFor(
  { accountId }: Pick<PayoutRow, 'accountId'>,
  { property_id }: TransactionRow,
  store: Rows,
): AccountBankRow | undefined {
  const assigned = bankForProperty(property_id, store);
  const [main] = accountsOf(accountId, store);
  const bank = assigned?.accountId === accountId ? assigned : main && mainBankOf(main.gateway_account_id, store);
  return bank && isOpen(bank, store) ? bank : undefined;
}

const isOpen = (bank: AccountBankRow, store: Rows): boolean =>
  isActiveAccountStatus(accountOf({ store }, bank.gateway_account_id).status) && isBankVerified(bank, store);

/** All money that the provider has taken is followed, whoever has written it into the books. */
export const payoutsFollow = beforeLanding((work) => {
  for (const { now: payment, before } of changesOf(work, paymentTable)) {
    if (payoutOf(payment.id, work.store)) continue;
    // A refund goes back at once. Payments from a bank arrive days later, by a change.
    if (payment.is_refund) {
      if (!before) takeBack(work, payment);
    } else if (isTaken(payment)) begin(work, payment);
  }
  tellOwners(work);
  const isOpenAgain = changesOf(work, userTable).some(({ before, now }) => before?.is_suspended && !now.is_suspended);
  if (isOpenAgain || BANKING.some(({ type }) => work.store.changes.has(type))) work.later(resumeJob, 0, null);
});

/** Their open pages show how far the money has come. */
function tellOwners(work: Work): void {
  // The books tell it themselves when a payment changes.
  if (work.store.changes.has(paymentTable.type)) return;
  const changed = [...(work.store.changes.get(payouts.type)?.values() ?? [])] as (PayoutRow | null)[];
  const owners = new Set(changed.flatMap((payout) => payout?.accountId ?? []));
  for (const id of listeners(work.data)) {
    const user = work.store.find(userTable, id);
    if (user && owners.has(user.accountId) && mayDo(user, 'accounting', 'view')) work.emit(userChannel(id), TransactionEvent.Changed);
  }
}

/** By the provider. What is returned to a tenant, or was recorded by hand, is none of that. */
const isTaken = ({ online }: PaymentRow): boolean =>
  online?.gateway === PaymentGateway.StripeConnect && online.status === PaymentStatus.Success && !!online.token;

export function begin(work: Work, payment: PaymentRow): void {
  const { store } = work;
  const checkout = checkoutOf(payment.online!.token, store);
  const receiver = store.find(userTable, checkout?.receiverId);
  if (!checkout || !receiver) return;
  const fee = feeOf(payment, checkout, store);
  const payout = store.add(payouts, {
    payment_id: payment.id,
    accountId: receiver.id,
    currency: checkout.currency,
    fee,
    amount: difference(payment.amount, fee),
    status: New,
    created_at: work.now,
    gateway_account_id: null,
    bank_id: null,
    source: null,
  });
  const own = store.find(customerSources, checkout.destination_id);
  if (own && isBank(own)) {
    store.change(payouts, payout.id, { status: Paid, source: { ...own.details, last4: own.last4 } });
    return;
  }
  if (fee && UserRoleHelper.isLandlordRole(receiver.role)) {
    store.change(payouts, payout.id, { fee_payment_id: bookFee(work, payment, receiver.id, fee).id });
  }
  const isCard = checkout.payment!.type === PaymentSourceType.Card;
  work.later(payoutJob, isCard ? minutesUntil(work.time, CARD_DAYS - 1) : 0, payout.id);
}

/** The part of the checkout's fee that falls to this payment: all of them add up to it. */
function feeOf({ transaction_id }: PaymentRow, checkout: CheckoutRow, store: Rows): number {
  const { items, payment, currency, receiverId } = checkout;
  const settings = checkout.fees ?? merchantFor(receiverId, currency, store)?.fees;
  if (!settings) return 0;
  const { funding } = methodOf({ store }, publishableKey(store.find(userTable, receiverId)!.organization), payment!.method);
  const total = sum(items.map(({ amount }) => amount));
  const fee = receiverFee(total, settings, payment!.type, funding);
  const index = items.findIndex((item) => item.transaction_id === transaction_id);
  const until = (count: number) =>
    Math.round((toCents(fee) * toCents(sum(items.slice(0, count).map(({ amount }) => amount)))) / toCents(total));
  return (until(index + 1) - until(index)) / 100;
}

/** So that the books say the same as the bank. */
function bookFee(work: Work, payment: PaymentRow, accountId: number, amount: number): PaymentRow {
  const { store, now } = work;
  const { property_id, unit_id, lease_id, currency } = store.find(transactionTable, payment.transaction_id)!;
  const date = todayOf(accountId, work);
  const expense = store.add(transactionTable, {
    ...plainInvoice,
    accountId,
    property_id,
    unit_id,
    lease_id,
    currency,
    amount,
    date,
    section: property_id ? Section.PropertyExpense : Section.GeneralExpense,
    category: TransactionCategory.Expense,
    account_id: TransactionAccount.ExpenseTransactionFee,
    details: `Fee of the online payment for invoice #${payment.transaction_id}`,
    client_ids: [],
    created_at: now,
  });
  return store.add(paymentTable, { ...plainPayment, accountId, transaction_id: expense.id, client_id: null, date, amount });
}

export const payoutJob = job('pay out a payment', (id: number, work) => {
  const payout = work.store.find(payouts, id);
  if (payout && [New, Pending].includes(payout.status)) send(work, payout);
});

export const heldFor = (accountId: number, store: Rows): number =>
  sum(
    store
      .by(payouts, 'accountId', accountId)
      .filter(isHeld)
      .map((payout) => Math.max(0, payableOf(payout, store))),
  );

function send(work: Work, payout: PayoutRow): void {
  const { store } = work;
  const left = payableOf(payout, store);
  if (left <= 0) {
    store.change(payouts, payout.id, { status: Canceled });
    return;
  }
  const { transaction_id } = store.find(paymentTable, payout.payment_id)!;
  // What is on its way arrives. The rest waits until staff let the account go on.
  const isSuspended = store.find(userTable, payout.accountId)?.is_suspended;
  const bank = isSuspended ? undefined : bankFor(payout, store.find(transactionTable, transaction_id)!, store);
  // One that has failed is sent once more as soon as another bank can have it.
  if (payout.status === Failed && (!bank || bank.id === payout.bank_id)) return;
  if (!bank) {
    store.change(payouts, payout.id, { status: Pending });
    return;
  }
  store.change(payouts, payout.id, { ...toBank(bank, store), amount: left, status: InTransit });
  work.later(arrivalJob, minutesUntil(work.time, 1), payout.id);
}

export const arrivalJob = job('let a payout arrive', (id: number, work) => {
  const { store } = work;
  const payout = store.find(payouts, id);
  if (payout?.status !== InTransit) return;
  const isRefused = payout.amount > 0 && payout.source?.last4 === REFUSING;
  store.change(payouts, id, { status: isRefused ? Failed : Paid });
  if (!isRefused) return;
  // What was refunded meanwhile is kept back when it is sent once more, and isn't debited beside that.
  for (const refund of refundsOf(store.find(paymentTable, payout.payment_id)!, store)) {
    const debit = payoutOf(refund.id, store);
    if (debit?.status === InTransit) store.remove(payouts, debit.id);
  }
  lowerFee(work, payout);
  // Another bank may have been chosen meanwhile.
  work.later(resumeJob, 0, null);
});

/** Of money that went back before it was paid out, nobody takes more of the fee than is left. */
function lowerFee(work: Work, payout: PayoutRow): void {
  const { store } = work;
  const fee = Math.max(0, sum([payout.fee, Math.min(0, payableOf(payout, store))]));
  if (fee === payout.fee) return;
  store.change(payouts, payout.id, { fee });
  const booked = store.find(paymentTable, payout.fee_payment_id);
  if (!booked) return;
  if (!fee) return work.removeWhole(transactionTable, booked.transaction_id);
  store.change(transactionTable, booked.transaction_id, { amount: fee });
  store.change(paymentTable, booked.id, { amount: fee });
}

/** What was paid out before is debited from the bank that had it, unless the landlord has given it back by hand. */
function takeBack(work: Work, refund: PaymentRow): void {
  const payout = payoutOf(refund.refund_of, work.store);
  const isOnline = ONLINE_METHODS.includes(refund.method!);
  if (!isOnline || !payout) return;
  if (isPaidOut(payout)) debit(work, payout, refund);
  else lowerFee(work, payout);
}

/** By which the books say so. */
export function debit(work: Work, payout: PayoutRow, { amount, id: payment_id }: Pick<PaymentRow, 'amount' | 'id'>): void {
  const { id: _, fee_payment_id: __, ...same } = { ...payout, ...debitedFor(payout, work.store) };
  const taken = work.store.add(payouts, { ...same, payment_id, amount: -amount, status: InTransit, created_at: work.now });
  work.later(arrivalJob, minutesUntil(work.time, 1), taken.id);
}

/** Whatever decides where money can go. */
const BANKING: readonly Table[] = [accountBanks, propertyBanks, customerSources, paymentAccounts, providerAccounts, providerMethods];

export const resumeJob = job('pay out what has waited for a bank', (_payload: null, work) => {
  for (const payout of work.store.all(payouts)) if (payout.amount > 0 && [Pending, Failed].includes(payout.status)) send(work, payout);
});

/** Through which entity the money of an invoice will go. */
function entityFor(accountId: number, { property_id }: TransactionRow, store: Rows): string | undefined {
  const assigned = bankForProperty(property_id, store);
  return assigned?.accountId === accountId ? assigned.gateway_account_id : accountsOf(accountId, store)[0]?.gateway_account_id;
}

/** Has money that has not reached its bank yet: from there it can neither be paid out nor refunded once the entity is gone. */
export function isAwaited({ accountId, gateway_account_id }: AccountRow, store: Rows): boolean {
  const bank = mainBankOf(gateway_account_id, store);
  const canTake = !!bank && isOpen(bank, store);
  const isThere = (paymentId: number): boolean => {
    const invoice = store.find(transactionTable, store.find(paymentTable, paymentId)?.transaction_id);
    if (!invoice) return false;
    // Another entity that can't take it yet would keep it waiting.
    return entityFor(accountId, invoice, store) === gateway_account_id || (canTake && !bankFor({ accountId }, invoice, store));
  };
  // What a bank has sent back goes on to one of another entity.
  const isLast = accountsOf(accountId, store).length === 1;
  const isUnderWay = ({ status, payment_id, ...to }: PayoutRow): boolean =>
    [New, Pending, InTransit, ...(isLast ? [Failed] : [])].includes(status) &&
    (to.gateway_account_id ? to.gateway_account_id === gateway_account_id : isThere(payment_id));
  const isComing = (payment: PaymentRow): boolean =>
    isPending(payment) &&
    sidesOf(store.find(transactionTable, payment.transaction_id)!, store).receiver === accountId &&
    isThere(payment.id);
  return store.by(payouts, 'accountId', accountId).some(isUnderWay) || store.all(paymentTable).some(isComing);
}

/** What was paid through an entity can't go back by it once it is deleted. */
export function forgetPayments({ store }: Work, account: string): void {
  for (const { payment_id } of store.by(payouts, 'gateway_account_id', account)) {
    const { online } = store.find(paymentTable, payment_id)!;
    if (online) store.change(paymentTable, payment_id, { online: { ...online, token: undefined, is_entity_deleted: true } });
  }
}

export const payoutsToBank = bankUse((source, { store }) => {
  const banks = store.by(accountBanks, 'customer_source_id', source.id);
  const isUsed = banks.some(({ id }) => store.by(payouts, 'bank_id', id).some(({ status }) => status === InTransit));
  return isUsed ? 'Money is on its way to this bank account.' : undefined;
});
