import { FcaPermission } from '@app/features/payments/api/fca';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { demandOneself } from '../../core/personal';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { type ProviderMethod, type ProviderSetup, methodOf, newToken, providerMethods, providerSetups, refuse } from './provider';
import { setupListener } from './provider-events.part';
import { connectBank } from './provider-statements';
import { DEPOSITS, TEST_BANKS, TEST_ROUTING, testBankOf } from './test-banks';

const { Canceled, RequiresAction, RequiresPaymentMethod, Succeeded } = PaymentIntentStatus;

/** So many wrong answers end the verification. */
const TRIES = 3;

export function startBankSetup(work: Work, key: string, customer: number, only?: string): ProviderSetup {
  demandOneself(work, 'money');
  return work.store.add(providerSetups, {
    token: newToken('seti'),
    secret: newToken('secret'),
    key,
    customer,
    method: '',
    status: RequiresPaymentMethod,
    ...(only && { only }),
  });
}

export const setupOf = (store: Rows, token: string): ProviderSetup | undefined => store.by(providerSetups, 'token', token)[0];

function setupBy({ store }: Work, key: string, secret: string): ProviderSetup {
  const setup = store.by(providerSetups, 'secret', secret)[0];
  if (setup?.key !== key) throw refuse('There is nothing to confirm.');
  return setup;
}

interface TypedBank {
  last4: string;
  routing_number: string;
  /** By the credentials of online banking: nothing is left to be proven. */
  is_instant: boolean;
}

/** The page of the payer has seen the number, and nobody else will. */
export function takeBank(work: Work, key: string, secret: string, { last4, routing_number, is_instant }: TypedBank): ProviderSetup {
  const setup = setupBy(work, key, secret);
  if (setup.status !== RequiresPaymentMethod) return setup;
  if (setup.only && is_instant) return reconnect(work, key, setup, setup.only, last4);
  const known = testBankOf(last4);
  if (!known) throw refuse(`Only test accounts are taken here, such as ${TEST_BANKS[0]!.number}.`);
  const { token } = work.store.add(providerMethods, {
    token: newToken('pm'),
    key,
    type: PaymentSourceType.BankAccount,
    last4,
    routing_number,
    bank_name: known.bank,
    ...(known.wants_proof && { wants_proof: true }),
  });
  if (is_instant) connectBank(work, token, [FcaPermission.PaymentMethod]);
  return work.store.change(providerSetups, setup.id, { method: token, status: is_instant ? Succeeded : RequiresAction });
}

/** Whoever signs in at the bank once more grants its statement, too. */
function reconnect(work: Work, key: string, setup: ProviderSetup, token: string, last4: string): ProviderSetup {
  if (methodOf(work, key, token).last4 !== last4) throw refuse('This is another bank account.');
  connectBank(work, token, [FcaPermission.Transactions]);
  return work.store.change(providerSetups, setup.id, { method: token, status: Succeeded });
}

/** Those that the provider's window offers. */
export function banksFor(store: Rows, secret: string | undefined): { bank: string; last4: string; routing_number: string }[] {
  const [{ key = '', only = '' } = {}] = store.by(providerSetups, 'secret', secret);
  if (!only) return TEST_BANKS.map(({ bank, number }) => ({ bank, last4: number.slice(-4), routing_number: TEST_ROUTING }));
  const { bank_name = '', last4, routing_number = TEST_ROUTING } = methodOf({ store }, key, only);
  return [{ bank: bank_name, last4, routing_number }];
}

export const depositOf = (store: Rows, { key, method }: ProviderSetup): 'descriptor_code' | 'amounts' =>
  testBankOf(methodOf({ store }, key, method).last4)?.code ? 'descriptor_code' : 'amounts';

export interface ProvenDeposits {
  amounts: readonly number[];
  descriptor_code?: string;
}

/** By whoever can read the statement of the account. */
export function verifyDeposits(work: Work, key: string, secret: string, { amounts, descriptor_code }: ProvenDeposits): ProviderSetup {
  const setup = setupBy(work, key, secret);
  if (setup.status !== RequiresAction) throw refuse('This bank account waits for no verification.');
  const { code } = testBankOf(methodOf(work, key, setup.method).last4) ?? {};
  const isRight = code ? descriptor_code === code : [...amounts].sort((one, other) => one - other).join() === DEPOSITS.join();
  const tries = (setup.tries ?? 0) + 1;
  const status = isRight ? Succeeded : tries < TRIES ? RequiresAction : Canceled;
  const changed = work.store.change(providerSetups, setup.id, { tries, status });
  if (status !== RequiresAction) work.registry.of(setupListener).forEach(({ hear }) => hear(work, setup.token, status));
  return changed;
}

/** The bank account that the customer has named, proven or not yet. */
export function bankOfSetup({ store }: Work, customer: number, token: string): { setup: ProviderSetup; method: ProviderMethod } {
  const setup = setupOf(store, token);
  if (setup?.customer !== customer || !setup.method) throw refuse('This bank account has not been confirmed.');
  return { setup, method: methodOf({ store }, setup.key, setup.method) };
}
