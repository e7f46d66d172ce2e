/*
 * Fills the demonstration with three accounts: two companies of one user and an individual of
 * another. Each is seeded twice, as a row that says whose it is and as the provider's account with
 * its status, and the two are joined by the token. People point to their account by the same
 * token. The specs lean on these values, so a change of status, phone or deadline here can break
 * them.
 */
import { PaymentAccountBusinessType } from '@app/features/payments/api/stripe-connect-account';
import { StripeConnectAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import { seeds } from '../../core/feature';
import {
  type ProviderAccount,
  type ProviderPerson,
  emptyAccount,
  emptyPerson,
  providerAccounts,
  providerPeople,
} from '../payment-provider/provider-accounts';
import { type AccountRow, paymentAccounts } from './accounts';

/**
 * Ids of seeded users, who sign in as pm and pro in the specs.
 */
const PM = 2;
const PRO = 6;

/** The accounts of the demonstration, each with the name of its token. */
export const [MAPLE, OAK, MORENO] = ['acct_maple_holdings', 'acct_oak_trust', 'acct_moreno'] as const;

const { Company, Individual } = PaymentAccountBusinessType;
const { Enabled, Verified } = StripeConnectAccountStatus;

const austin = (line1: string) => ({ line1, city: 'Austin', state: 'TX', postal_code: '78701', country: 'US' });
const tax = { tax_info_confirmed_at: null, paperless_consented_at: null };

/**
 * Each user needs exactly one row with is_main, since the routes take the first account for the
 * main one.
 */
export const paymentAccountSeeds = seeds(paymentAccounts, (seeded): AccountRow[] => [
  {
    id: 1,
    accountId: PM,
    gateway_account_id: MAPLE,
    is_main: true,
    tax: { tax_info_confirmed_at: seeded.time(-200), paperless_consented_at: seeded.time(-200) },
  },
  { id: 2, accountId: PM, gateway_account_id: OAK, is_main: false, tax },
  { id: 3, accountId: PRO, gateway_account_id: MORENO, is_main: true, tax },
]);

export const providerAccountSeeds = seeds(providerAccounts, (seeded): ProviderAccount[] => {
  const company = (name: string, tax_id: string, street: string) => ({ name, tax_id, phone: '15125550140', address: austin(street) });
  // Two things are open for Oak, and accounts.spec.ts hands in both to get it verified. The second
  // matches the missing phone of person 4 below.
  const due = ['company.verification.document', 'representative.phone'];
  return [
    {
      ...emptyAccount,
      id: 1,
      token: MAPLE,
      business_type: Company,
      status: Verified,
      email: 'pm@demo.test',
      company: company('Maple Holdings LLC', '74-2810044', '410 Congress Avenue'),
    },
    {
      ...emptyAccount,
      id: 2,
      token: OAK,
      business_type: Company,
      status: Enabled,
      email: 'pm@demo.test',
      company: company('Oak Trust', '74-3920155', '98 Rainey Street'),
      asked: ['verification.document'],
      due,
      deadline: seeded.time(14),
    },
    { ...emptyAccount, id: 3, token: MORENO, business_type: Individual, status: Verified, email: 'pro@demo.test' },
  ];
});

export const providerPersonSeeds = seeds(providerPeople, (): ProviderPerson[] => {
  const none = { title: null, owner: false, director: false, executive: false };
  const person = (id: number, account: string, role: ProviderPerson['role'], name: string, dob: string, more: Partial<ProviderPerson>) => {
    const [first_name = '', last_name = ''] = name.split(' ');
    const email = `${first_name.toLowerCase()}.${last_name.toLowerCase()}@example.test`;
    const rest = { phone: '15125550141', address: austin('1200 Barton Springs Road'), id_number_provided: true };
    return { ...emptyPerson, ...rest, id, token: `person_seed_${id}`, account, role, first_name, last_name, email, dob, ...more };
  };
  // Shared by both entries of Marcus Reed, who represents Maple and Oak as two separate people
  // with tokens of their own.
  const lead = { email: 'pm@demo.test', relationship: { ...none, title: 'Managing member', executive: true } };
  return [
    person(1, MAPLE, 'representative', 'Marcus Reed', '1979-04-12', lead),
    person(2, MAPLE, 'owners', 'Priya Raman', '1984-09-30', { relationship: { ...none, title: 'Partner', owner: true } }),
    person(3, MAPLE, 'owners', 'Walter Kim', '1961-01-05', { relationship: { ...none, title: 'Partner', owner: true, director: true } }),
    person(4, OAK, 'representative', 'Marcus Reed', '1979-04-12', { ...lead, phone: null }),
    person(5, MORENO, 'individual', 'Diego Moreno', '1988-07-21', { email: 'pro@demo.test' }),
  ];
});
