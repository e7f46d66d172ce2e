/*
 * Spreads one list of banks over four tables: the provider's methods and setups, the customer
 * sources and the banks of the accounts. The rows belong together by their place in the list, so
 * the ids and tokens derived from it must be built alike in each seed. A new bank in the middle
 * shifts the ids of those after it, and tests name some of them.
 */
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { StripeConnectBankAccountType } from '@app/features/payments/api/stripe-connect-account-bank';
import { seeds } from '../../core/feature';
import { type ProviderMethod, providerMethods, providerSetups, publishableKey } from '../payment-provider/provider';
import { customerSources } from '../payments/customer-sources';
import { methodOf, seededSetup } from '../payments/customer-sources.seeds';
import { MAPLE, MORENO, OAK } from './accounts.seeds';
import { accountBanks } from './bank-rows';

const { Canceled, RequiresAction, Succeeded } = PaymentIntentStatus;

interface SeededBank {
  userId: number;
  account: string;
  bank: string;
  name: string;
  last4: string;
  /**
   * Left out for a bank that is verified: its source then counts as Succeeded, and no setup is
   * seeded at the provider.
   */
  status?: PaymentIntentStatus;
  /**
   * Copied to the provider's method, where wantsProof reads it. Such a bank is not verified even
   * though its setup has succeeded.
   */
  wants_proof?: true;
}

const pm = { userId: 2, account: MAPLE };
const oak = { userId: 2, account: OAK };

/** The first of each account is its main one. */
const banks: readonly SeededBank[] = [
  { ...pm, bank: 'Hill Country Bank', name: 'Operating', last4: '6789' },
  { ...pm, bank: 'Lone Star Savings', name: 'Rents', last4: '1111' },
  { ...oak, bank: 'Hill Country Bank', name: 'Trust', last4: '4021' },
  { ...oak, bank: 'Lone Star Savings', name: 'Deposits', last4: '4022' },
  { ...oak, bank: 'Prairie Credit Union', name: 'Repairs', last4: '6789', status: RequiresAction },
  { ...oak, bank: 'Lakeside Savings', name: 'Reserve', last4: '4024', status: Canceled },
  { ...oak, bank: 'Pecan Street Bank', name: 'Taxes', last4: '3335', wants_proof: true },
  { ...oak, bank: 'Pecan Street Bank', name: 'Insurance', last4: '4026' },
  { ...oak, bank: 'Colorado River Bank', name: 'Payroll', last4: '4027' },
  { userId: 6, account: MORENO, bank: 'Hill Country Bank', name: 'Business', last4: '5501' },
];

const FIRST = 200;
/**
 * The range the ids fall in, 200 to 249, which leaves room for fifty banks.
 */
const IDS = [FIRST, FIRST + 49] as const;

/**
 * The token has to equal the method of the source with the same id, since the provider's row is
 * found by it.
 */
export const bankMethodSeeds = seeds(providerMethods, IDS, () =>
  banks.map(({ bank, last4, wants_proof }, index): ProviderMethod => ({
    id: FIRST + index,
    token: methodOf(FIRST + index),
    key: publishableKey('keystead'),
    type: PaymentSourceType.BankAccount,
    last4,
    bank_name: bank,
    ...(wants_proof && { wants_proof }),
  })),
);

/**
 * Just the banks with a status of their own lead to a setup: Repairs with id 204 and Reserve with
 * 205.
 */
export const bankSetupSeeds = seeds(providerSetups, IDS, () =>
  banks.flatMap(({ userId, status }, index) => (status ? seededSetup(FIRST + index, userId, status) : [])),
);

export const bankSourceSeeds = seeds(customerSources, IDS, (seeded) =>
  banks.map(({ userId, bank, name, last4, status = Succeeded }, index) => ({
    id: FIRST + index,
    userId,
    type: PaymentSourceType.BankAccount as const,
    last4,
    is_default: false,
    created_at: seeded.time(-200 + index),
    method: methodOf(FIRST + index),
    setup: { token: `seti_seed_${FIRST + index}`, status },
    routing_number: '110000000',
    details: { bank_name: bank, account_name: name },
  })),
);

/**
 * A bank is main when its index is the first one of its account. For Oak that is index 2, so Trust
 * becomes ba_seed_3 with source 202 and is main, while Deposits at index 3 is a property bank.
 */
export const accountBankSeeds = seeds(accountBanks, (seeded) =>
  banks.map(({ userId, account }, index) => ({
    id: index + 1,
    accountId: userId,
    source_id: `ba_seed_${index + 1}`,
    gateway_account_id: account,
    account_type:
      banks.findIndex((other) => other.account === account) === index
        ? StripeConnectBankAccountType.Main
        : StripeConnectBankAccountType.Property,
    customer_source_id: FIRST + index,
    account_holder_name: account === MORENO ? 'Diego Moreno' : account === MAPLE ? 'Maple Holdings LLC' : 'Oak Trust',
    currency: 'USD',
    created_at: seeded.time(-200 + index),
  })),
);
