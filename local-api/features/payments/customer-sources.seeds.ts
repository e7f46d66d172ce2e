import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { seeds } from '../../core/feature';
import { type ProviderMethod, type ProviderSetup, providerMethods, providerSetups, publishableKey } from '../payment-provider/provider';
import { type CustomerSourceRow, customerSources } from './customer-sources';

const ETHAN = 4;
const NAOMI = 13;

export const methodOf = (id: number) => `pm_seed_${id}`;

/** Ethan's cards: one to use, one in its last month, and one that is over. */
const cards = [
  { id: 1, last4: '4242', funding: 'credit', months: 20 },
  { id: 2, last4: '5556', funding: 'debit', months: 0 },
  { id: 3, last4: '4242', funding: 'credit', months: -14 },
];

/** Of Ethan: one that works, one whose payments bounce, and one that was never verified. */
const banks = [
  { id: 4, userId: ETHAN, account: 'Ethan Brooks', last4: '6789', name: 'Hill Country Bank' },
  { id: 5, userId: ETHAN, account: 'Ethan Brooks', last4: '1116', name: 'Lakeside Savings' },
  {
    id: 6,
    userId: ETHAN,
    account: 'Ethan Brooks',
    last4: '0420',
    name: 'Prairie Credit Union',
    status: PaymentIntentStatus.RequiresAction,
  },
  { id: 7, userId: NAOMI, account: 'Naomi Brooks', last4: '3307', name: 'Hill Country Bank' },
];

export function monthFrom(today: string, months: number): { exp_month: number; exp_year: number } {
  const [year = 0, month = 1] = today.split('-').map(Number);
  const all = year * 12 + month - 1 + months;
  return { exp_year: Math.floor(all / 12), exp_month: (all % 12) + 1 };
}

export const providerMethodSeeds = seeds(providerMethods, (seeded) => [
  ...banks.map(({ id, last4 }): ProviderMethod => ({
    id,
    token: methodOf(id),
    key: publishableKey('keystead'),
    type: PaymentSourceType.BankAccount,
    last4,
  })),
  ...cards.map(({ id, last4, funding, months }): ProviderMethod => ({
    id,
    token: methodOf(id),
    key: publishableKey('keystead'),
    type: PaymentSourceType.Card,
    last4,
    funding,
    brand: 'visa',
    ...monthFrom(seeded.day(), months),
  })),
]);

/** By which the one that was never verified can be. */
export const bankSetupSeeds = seeds(providerSetups, () =>
  banks.flatMap(({ id, userId, status }) => (status ? seededSetup(id, userId, status) : [])),
);

export const seededSetup = (id: number, customer: number, status: PaymentIntentStatus): ProviderSetup => ({
  id,
  token: `seti_seed_${id}`,
  secret: `secret_seed_${id}`,
  key: publishableKey('keystead'),
  customer,
  method: methodOf(id),
  status,
});

export const customerSourceSeeds = seeds(customerSources, (seeded) => [
  ...banks.map(({ id, userId, account, last4, name, status = PaymentIntentStatus.Succeeded }): CustomerSourceRow => ({
    id,
    userId,
    type: PaymentSourceType.BankAccount,
    last4,
    is_default: false,
    created_at: seeded.time(-300 + id),
    method: methodOf(id),
    setup: { token: `seti_seed_${id}`, status },
    routing_number: '110000000',
    details: { bank_name: name, account_name: account },
  })),
  ...cards.map(({ id, last4, funding, months }): CustomerSourceRow => ({
    id,
    userId: ETHAN,
    type: PaymentSourceType.Card,
    last4,
    is_default: id === 1,
    created_at: seeded.time(-300 + id),
    method: methodOf(id),
    setup: { token: `seti_seed_${id}`, status: PaymentIntentStatus.Succeeded },
    details: {
      card_brand: 'visa',
      funding,
      ...monthFrom(seeded.day(), months),
      owner: { first_name: 'Ethan', last_name: 'Brooks' },
    },
  })),
]);
