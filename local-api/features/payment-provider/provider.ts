import { randomBytes } from 'node:crypto';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { invalid } from '../../core/errors';
import { table } from '../../core/feature';
import { demandOneself } from '../../core/personal';
import type { Row, Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { TEST_CARDS, type TestCard, lastFourOf } from './test-cards';

/** What the payment provider keeps, and what the API host asks it for. */

export interface ProviderMethod extends Row {
  token: string;
  /** The publishable key of the account that it was made for: no other can use it. */
  key: string;
  type: PaymentSourceType;
  last4: string;
  /** Of cards. */
  brand?: string;
  funding?: string;
  exp_month?: number;
  exp_year?: number;
  /** Of bank accounts. */
  bank_name?: string;
  routing_number?: string;
  /** Papers shall show whose it is. */
  wants_proof?: boolean;
}

export const providerMethods = table<ProviderMethod>('provider_method');

/** The consent to use a payment method again. */
export interface ProviderSetup extends Row {
  token: string;
  /** Whoever has it may confirm it. */
  secret: string;
  key: string;
  /** Nothing until the page has told it. */
  method: string;
  /** Whom the host has named. */
  customer: number;
  /** The bank account that alone can be chosen, to read its statement. */
  only?: string;
  status: PaymentIntentStatus;
  /** Wrong answers to the question of which deposits a bank account has got. */
  tries?: number;
}

export const providerSetups = table<ProviderSetup>('provider_setup');

export const newToken = (prefix: string): string => `${prefix}_${randomBytes(12).toString('hex')}`;

export const refuse = (message: string) => invalid({}, message);

export const testCardOf = (last4: string): TestCard | undefined => TEST_CARDS.find((card) => lastFourOf(card) === last4);

export const publishableKey = (account: string): string => `pk_local_${account}`;

const hasExpired = ({ exp_month = 0, exp_year }: Pick<ProviderMethod, 'exp_month' | 'exp_year'>, time: number): boolean =>
  !!exp_year && Date.UTC(exp_year, exp_month) <= time;

/** A card may have been good when it was saved. */
export function demandValid(method: ProviderMethod, { time }: Work): void {
  if (hasExpired(method, time)) throw refuse('Your card has expired. No money was taken: please use another card.');
}

type NewCard = Required<Pick<ProviderMethod, 'key' | 'last4' | 'exp_month' | 'exp_year'>>;

/** Its card's frame has seen the number, and nobody else will. */
export function makeMethod({ store, time }: Work, card: NewCard): ProviderMethod {
  const known = testCardOf(card.last4);
  if (!known) throw refuse('The card number is not valid.');
  if (hasExpired(card, time)) throw refuse('The card has expired.');
  return store.add(providerMethods, {
    ...card,
    token: newToken('pm'),
    type: PaymentSourceType.Card,
    brand: 'visa',
    funding: known.funding,
  });
}

export function methodOf({ store }: { store: Rows }, key: string, token: string): ProviderMethod {
  const method = store.by(providerMethods, 'token', token)[0];
  if (method?.key !== key) throw refuse('This payment method does not exist.');
  return method;
}

/** The bank has sent the customer a new one with the same number. */
export function renewCard(work: Work, key: string, token: string, { exp_month, exp_year }: Pick<NewCard, 'exp_month' | 'exp_year'>): void {
  work.store.change(providerMethods, methodOf(work, key, token).id, { exp_month, exp_year });
}

export function startSetup(work: Work, key: string, customer: number, token: string): ProviderSetup {
  demandOneself(work, 'money');
  const method = methodOf(work, key, token);
  const card = testCardOf(method.last4);
  demandValid(method, work);
  if (card?.isDeclined === 'always') throw refuse('Your card was declined.');
  const status = card?.isAsking ? PaymentIntentStatus.RequiresAction : PaymentIntentStatus.Succeeded;
  return work.store.add(providerSetups, { token: newToken('seti'), secret: newToken('secret'), key, customer, method: token, status });
}

/** That the customer has finished. */
export function finishedSetup({ store }: Work, customer: number, token: string): ProviderSetup {
  const setup = store.by(providerSetups, 'token', token)[0];
  if (setup?.customer !== customer || setup.status !== PaymentIntentStatus.Succeeded) throw refuse('This card has not been confirmed.');
  return setup;
}
