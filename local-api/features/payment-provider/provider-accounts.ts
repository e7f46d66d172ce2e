import { PaymentAccountBusinessType, type StripeConnectAddress } from '@app/features/payments/api/stripe-connect-account';
import { StripeConnectAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import { job, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { MILLISECONDS_PER_DAY, toServerTime } from '../../core/time';
import type { Work } from '../../core/work';
import { newToken, refuse } from './provider';
import { accountListener } from './provider-events.part';

const { Enabled, Pending, Rejected, Unverified, Verified } = StripeConnectAccountStatus;

/** What has become of a number that somebody has typed. The number itself is forgotten. */
interface Judged {
  readonly is_rejected: boolean;
  /** Documents that shall prove it, such as "verification.document". */
  readonly asked: readonly string[];
}

interface Holder {
  readonly phone: string | null;
  readonly address: Readonly<StripeConnectAddress> | null;
}

export interface ProviderPerson extends Row, Judged, Holder {
  token: string;
  account: string;
  /** How requirements call the person: the holder, the representative of a company, or one of its owners. */
  role: 'individual' | 'representative' | 'owners';
  first_name: string | null;
  last_name: string | null;
  email: string | null;
  dob: string | null;
  id_number_provided: boolean;
  relationship: { readonly title: string | null; readonly owner: boolean; readonly director: boolean; readonly executive: boolean };
}

export interface ProviderAccount extends Row, Judged {
  token: string;
  business_type: PaymentAccountBusinessType;
  status: StripeConnectAccountStatus;
  email: string;
  doing_business_as: string | null;
  company: (Holder & { readonly name: string | null; readonly tax_id: string | null }) | null;
  /** What was still to be provided when it was judged last, and until when. */
  due: readonly string[];
  deadline: string | null;
}

export const providerAccounts = table<ProviderAccount>('provider_account');
export const providerPeople = table<ProviderPerson>('provider_person');

export const TYPED_NUMBERS = [
  { numbers: ['111-11-1111', '11-1111111'], what: 'a document is needed, within 20 days' },
  { numbers: ['222-22-2222', '22-2222222'], what: 'rejected' },
] as const;

export function judgeNumber(typed: string): Judged {
  const [asking, rejected] = TYPED_NUMBERS.map(({ numbers: [known] }) => known.replace(/-/g, '') === typed.replace(/\D/g, ''));
  return { is_rejected: !!rejected, asked: asking ? ['verification.document'] : [] };
}

export const accountOf = ({ store }: { store: Rows }, token: string): ProviderAccount => {
  const account = store.by(providerAccounts, 'token', token)[0];
  if (!account) throw refuse('This account does not exist.');
  return account;
};

export const peopleOf = ({ store }: { store: Rows }, token: string): readonly ProviderPerson[] =>
  store.by(providerPeople, 'account', token);

const ADDRESS = ['line1', 'city', 'state', 'postal_code', 'country'] as const;
const missingOf = (holder: Holder | null, fields: object): string[] => [
  ...Object.entries({ ...fields, phone: holder?.phone }).flatMap(([name, value]) => (value ? [] : name)),
  ...ADDRESS.filter((part) => !holder?.address?.[part]).map((part) => `address.${part}`),
];

/** Fields that nobody has filled in. */
export function missingFrom(work: { store: Rows }, account: ProviderAccount): string[] {
  const people = peopleOf(work, account.token);
  const ofPeople = people.flatMap((person) => {
    const { first_name, last_name, dob, id_number_provided: id_number } = person;
    return missingOf(person, { first_name, last_name, dob, id_number }).map((field) => `${pathOf(person)}.${field}`);
  });
  const lead = account.business_type === PaymentAccountBusinessType.Individual ? 'individual' : 'representative';
  if (!people.some(({ role }) => role === lead)) ofPeople.push(lead);
  if (lead === 'individual') return ofPeople;
  const { name, tax_id } = account.company ?? {};
  return [...missingOf(account.company, { name, tax_id }).map((field) => `company.${field}`), ...ofPeople];
}

export const pathOf = ({ role, token }: ProviderPerson): string => (role === 'owners' ? `owners.${token}` : role);

function judgedIn(work: { store: Rows }, account: ProviderAccount): (Judged & { path: string; number: string })[] {
  const people = peopleOf(work, account.token).map((person) => ({ ...person, path: pathOf(person), number: 'id_number' }));
  return [{ ...account, path: 'company', number: 'tax_id' }, ...people];
}

/** Before the account is judged nobody has looked at a number. */
const isJudged = ({ status }: ProviderAccount): boolean => status !== Unverified && status !== Pending;

export const dueOf = (work: { store: Rows }, account: ProviderAccount): string[] => [
  ...missingFrom(work, account),
  ...(isJudged(account)
    ? judgedIn(work, account).flatMap(({ path, number, is_rejected, asked }) =>
        [...(is_rejected ? [number] : []), ...asked].map((name) => `${path}.${name}`),
      )
    : []),
];

export const errorsOf = (work: { store: Rows }, account: ProviderAccount): { requirement: string; reason: string }[] =>
  isJudged(account)
    ? judgedIn(work, account).flatMap(({ path, number, is_rejected, asked }) => [
        ...(is_rejected ? [{ requirement: `${path}.${number}`, reason: 'This number belongs to somebody else.' }] : []),
        ...asked.map((name) => ({ requirement: `${path}.${name}`, reason: 'The details could not be confirmed. Please add a document.' })),
      ])
    : [];

export function openAccount({ store }: Work, { email, business_type }: Pick<ProviderAccount, 'email' | 'business_type'>): ProviderAccount {
  return store.add(providerAccounts, { ...emptyAccount, token: newToken('acct'), email, business_type });
}

export const emptyAccount = {
  status: Unverified,
  doing_business_as: null,
  company: null,
  is_rejected: false,
  asked: [],
  due: [],
  deadline: null,
};

export const emptyPerson = {
  first_name: null,
  last_name: null,
  email: null,
  dob: null,
  phone: null,
  address: null,
  id_number_provided: false,
  is_rejected: false,
  asked: [],
  relationship: { title: null, owner: false, director: false, executive: false },
};

export function closeAccount(work: Work, token: string): void {
  for (const { id } of peopleOf(work, token)) work.store.remove(providerPeople, id);
  work.store.remove(providerAccounts, accountOf(work, token).id);
}

export function changeAccount(work: Work, token: string, changes: Partial<ProviderAccount>): void {
  work.store.change(providerAccounts, accountOf(work, token).id, changes);
  judge(work, token);
}

export function keepPerson(work: Work, known: ProviderPerson | Pick<ProviderPerson, 'account' | 'role'>, changes: Partial<ProviderPerson>) {
  const person =
    'token' in known
      ? work.store.change(providerPeople, known.id, changes)
      : work.store.add<ProviderPerson>(providerPeople, { ...emptyPerson, ...changes, ...known, token: newToken('person') });
  judge(work, person.account);
  return person;
}

export function removePerson(work: Work, { id, account }: ProviderPerson): void {
  work.store.remove(providerPeople, id);
  judge(work, account);
}

const DAYS_FOR_DETAILS = 20;
const MINUTES_TO_JUDGE = 10;

export function submitAccount(work: Work, token: string): void {
  const account = accountOf(work, token);
  if (account.status !== Unverified) return;
  work.store.change(providerAccounts, account.id, { status: Pending });
  work.later(judgeJob, MINUTES_TO_JUDGE, token);
  tell(work, token);
}

export const judgeJob = job('judge an account of the payment provider', (token: string, work) => {
  const account = work.store.by(providerAccounts, 'token', token)[0];
  if (account?.status === Pending) decide(work, account);
});

/** Whatever is handed in later is looked at once. */
function judge(work: Work, token: string): void {
  const account = accountOf(work, token);
  if (isJudged(account)) decide(work, account);
}

function decide(work: Work, account: ProviderAccount): void {
  const due = dueOf(work, { ...account, status: Verified });
  const isRejected = judgedIn(work, account).some(({ is_rejected }) => is_rejected);
  const status = isRejected ? Rejected : due.length ? Enabled : Verified;
  if (status === account.status && due.join() === account.due.join()) return;
  const deadline = due.length ? (account.deadline ?? toServerTime(work.time + DAYS_FOR_DETAILS * MILLISECONDS_PER_DAY)) : null;
  work.store.change(providerAccounts, account.id, { status, due, deadline });
  tell(work, account.token);
}

const tell = (work: Work, token: string): void => work.registry.of(accountListener).forEach(({ hear }) => hear(work, token));

export type Decision = 'approve' | 'reject' | 'ask';

/** By whoever plays the provider. */
export function decideByHand(work: Work, token: string, decision: Decision): void {
  const account = accountOf(work, token);
  const judged = { is_rejected: decision === 'reject', asked: decision === 'ask' ? ['verification.document'] : [] };
  const [accepted, changes] = [{ is_rejected: false, asked: [] }, judged];
  const people = peopleOf(work, token);
  const isCompany = account.business_type === PaymentAccountBusinessType.Company;
  for (const { id } of people) work.store.change(providerPeople, id, isCompany ? accepted : changes);
  decide(work, work.store.change(providerAccounts, account.id, isCompany ? changes : accepted));
}
