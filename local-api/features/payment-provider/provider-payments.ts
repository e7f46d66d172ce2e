/*
 * Keeps the provider's payments and moves them from status to status. A payment starts as
 * requiring capture, or an action if the bank asks first; capturing finishes a card at once, while
 * a bank account is processing until `bankJob` lets it succeed or bounce. Later changes go through
 * `change`, which writes an event and schedules its delivery to the listeners by the chosen mode.
 * New rows are added directly and make no event.
 */
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { DateTime } from 'luxon';
import { job, table } from '../../core/feature';
import { demandOneself } from '../../core/personal';
import type { Row } from '../../core/store';
import { HOME_ZONE, MINUTES_PER_DAY } from '../../core/time';
import type { Work } from '../../core/work';
import { demandValid, methodOf, newToken, refuse, testCardOf } from './provider';
import { providerListener } from './provider-events.part';

const { Canceled, Processing, RequiresAction, RequiresCapture, Succeeded, RequiresPaymentMethod } = PaymentIntentStatus;

/** Money that was asked for. All amounts are cents. */
export interface ProviderPayment extends Row {
  token: string;
  /**
   * Known to the page that pays; the confirm route finds the payment by it.
   */
  secret: string;
  key: string;
  customer: number;
  /**
   * The token of the method, which `methodOf` finds only together with `key`.
   */
  method: string;
  amount: number;
  currency: string;
  status: PaymentIntentStatus;
  /**
   * Zero until the money has arrived, so a payment that is processing has nothing to give back
   * yet.
   */
  taken: number;
  given_back: number;
  created_at: string;
}

export const providerPayments = table<ProviderPayment>('provider_payment');

/** When the API host hears of it. */
export enum EventDelivery {
  OnTime = 'on_time',
  Late = 'late',
  Twice = 'twice',
  Never = 'never',
}

export interface ProviderEvent extends Row {
  /**
   * The token of the payment, not its row id.
   */
  payment: string;
  status: PaymentIntentStatus;
  made_at: string;
  /** How often the host has got it. */
  delivered: number;
}

export const providerEvents = table<ProviderEvent>('provider_event');

/** One row, once somebody has chosen. */
export const eventDelivery = table<Row & { events: EventDelivery }>('provider_event_delivery');

const WORKING_DAYS = 4;

/** Bank accounts whose payments bounce. */
const BOUNCING = '1116';

/**
 * Tells the status that the event was made with, even if the payment has moved on since. The
 * event's id goes along as `order` and is the same at every repetition.
 */
export function deliver(work: Work, id: number): void {
  const event = work.store.find(providerEvents, id);
  // The event may have been dropped between scheduling and delivery.
  if (!event) return;
  work.store.change(providerEvents, id, { delivered: event.delivered + 1 });
  const { payment, status } = event;
  for (const { hear } of work.registry.of(providerListener)) hear(work, { payment, status, order: id });
}

export const deliveryJob = job('tell what became of a payment', (id: number, work) => deliver(work, id));

function change(work: Work, payment: ProviderPayment, changes: Partial<ProviderPayment>): ProviderPayment {
  const changed = work.store.change(providerPayments, payment.id, changes);
  // Without a new status or a new sum given back there is nothing to tell. A partial refund leaves
  // the status at succeeded and still makes an event.
  if (changed.status === payment.status && changed.given_back === payment.given_back) return changed;
  const event = work.store.add(providerEvents, { payment: payment.token, status: changed.status, made_at: work.now, delivered: 0 });
  // In minutes from now, one entry for each delivery: late is 2 × 1440 = 2880, twice is at once
  // and a minute later. With no entry the event row still exists, and can be delivered by hand
  // from the page.
  const delays = {
    [EventDelivery.OnTime]: [0],
    [EventDelivery.Late]: [2 * MINUTES_PER_DAY],
    [EventDelivery.Twice]: [0, 1],
    [EventDelivery.Never]: [],
  }[work.store.all(eventDelivery)[0]?.events ?? EventDelivery.OnTime];
  for (const minutes of delays) work.later(deliveryJob, minutes, event.id);
  return changed;
}

export function paymentOf({ store }: Work, token: string): ProviderPayment {
  const payment = store.by(providerPayments, 'token', token)[0];
  if (!payment) throw refuse('This payment does not exist.');
  return payment;
}

export type NewPayment = Pick<ProviderPayment, 'key' | 'customer' | 'method' | 'amount' | 'currency'>;

/** Sets the money aside, and takes none. */
export function authorizePayment(work: Work, asked: NewPayment): ProviderPayment {
  demandOneself(work, 'money');
  const method = methodOf(work, asked.key, asked.method);
  // The last digits of a bank account may happen to equal those of a test card, so they are looked
  // up for cards alone.
  const card = method.type === PaymentSourceType.Card ? testCardOf(method.last4) : undefined;
  demandValid(method, work);
  // Any kind of decline counts here, while `startSetup` refuses only `always`: a card can thus be
  // saved and fail later, when it is to pay.
  if (card?.isDeclined) throw refuse('Your card was declined. No money was taken.');
  const status = card?.isAsking ? RequiresAction : RequiresCapture;
  const made = { ...asked, token: newToken('pi'), secret: newToken('secret'), status, taken: 0, given_back: 0, created_at: work.now };
  return work.store.add(providerPayments, made);
}

/** By whoever was asked by the bank. */
export const answerBank = (work: Work, payment: ProviderPayment, isApproved: boolean): ProviderPayment =>
  change(work, payment, { status: isApproved ? RequiresCapture : RequiresPaymentMethod });

/** Takes the money that was set aside: once, however often it is asked. */
export function capturePayment(work: Work, token: string): ProviderPayment {
  const payment = paymentOf(work, token);
  // Asking again must not schedule a second `bankJob` or write a second event.
  if (payment.status === Succeeded || payment.status === Processing) return payment;
  if (payment.status !== RequiresCapture) throw refuse('This payment was released. No money was taken.');
  if (methodOf(work, payment.key, payment.method).type === PaymentSourceType.Card) {
    return change(work, payment, { status: Succeeded, taken: payment.amount });
  }
  work.later(bankJob, minutesUntil(work.time, WORKING_DAYS), payment.id);
  return change(work, payment, { status: Processing });
}

/**
 * Steps through calendar days and counts Monday to Friday (weekdays 1 to 5). Four working days
 * from a Thursday count Friday, Monday, Tuesday and Wednesday, so six days pass. Days are added in
 * the home zone and keep the time of day, so a change of the clocks makes the minutes differ from
 * days × 1440.
 */
export function minutesUntil(time: number, workingDays: number): number {
  let day = DateTime.fromMillis(time, { zone: HOME_ZONE });
  for (let days = 0; days < workingDays;) {
    day = day.plus({ days: 1 });
    if (day.weekday < 6) days++;
  }
  return (day.toMillis() - time) / 60_000;
}

export const bankJob = job('let a bank payment arrive', (id: number, work) => {
  const payment = work.store.find(providerPayments, id);
  // A payment that was stopped in the meantime is no longer processing, and its job, which stays
  // scheduled, has to leave it alone.
  if (payment?.status !== Processing) return;
  const isBouncing = methodOf(work, payment.key, payment.method).last4 === BOUNCING;
  change(work, payment, isBouncing ? { status: RequiresPaymentMethod } : { status: Succeeded, taken: payment.amount });
});

/** Lets go of what was set aside. What is taken, or on its way, stays so. */
export function releasePayment(work: Work, token: string): ProviderPayment {
  const payment = paymentOf(work, token);
  // A repeated release returns the cancelled payment as it is, without another event.
  return [Succeeded, Processing, Canceled].includes(payment.status) ? payment : change(work, payment, { status: Canceled });
}

/** A bank payment that has not arrived yet. */
export function stopPayment(work: Work, token: string): void {
  demandOneself(work, 'money');
  const payment = paymentOf(work, token);
  if (payment.status === Canceled) return;
  if (payment.status !== Processing) throw refuse('This payment can no longer be cancelled.');
  change(work, payment, { status: Canceled });
}

interface Return extends NewPayment {
  /** Of which payments, and how much. */
  refunds: readonly { token: string; amount: number }[];
}

/** Gives money back at the cost of a bank account: both happen, or neither. */
export function returnPayments(work: Work, { refunds, ...debit }: Return): void {
  // Comes before the refunds, so that a bouncing account is refused while nothing has been
  // changed.
  if (methodOf(work, debit.key, debit.method).last4 === BOUNCING) {
    throw refuse('This bank account could not be debited. Nothing was returned.');
  }
  for (const { token, amount } of refunds) refundPayment(work, token, amount);
  // The debit counts as taken at once, without the wait of `bankJob`.
  const made = { status: Succeeded, taken: debit.amount, given_back: 0, created_at: work.now };
  work.store.add(providerPayments, { ...debit, ...made, token: newToken('pi'), secret: newToken('secret') });
}

export function refundPayment(work: Work, token: string, amount: number): void {
  demandOneself(work, 'money');
  const payment = paymentOf(work, token);
  // With 5000 taken and 3000 given back, 2000 more passes and 2001 is refused. The sum is read
  // anew at each call, so two refunds of one payment in a row are checked together.
  if (payment.given_back + amount > payment.taken) throw refuse('This is more than was taken.');
  change(work, payment, { given_back: payment.given_back + amount });
}
