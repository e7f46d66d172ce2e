/*
 * Translates between the accounts and persons that the payment provider keeps and what the pages
 * show and send. On the way out, requirements are worked out anew from the account, and those of a
 * person are cut from the account's list by their path. On the way in, savePerson and saveCompany
 * lay what was sent over what is known, and both leave it to judgedBy to say whether a number is
 * rejected and which documents are still asked for.
 */
import type { StripeConnectEntity, StripeConnectPerson } from '@app/features/payments/api/stripe-connect-account';
import type { Frozen } from '../../core/declaration';
import type { Sent } from '../../core/fields';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import {
  type ProviderAccount,
  type ProviderPerson,
  accountOf,
  changeAccount,
  dueOf,
  errorsOf,
  judgeNumber,
  keepPerson,
  peopleOf,
} from '../payment-provider/provider-accounts';
import type { companyFields, personFields } from './person-fields';

/**
 * The fields are picked by name, so the role, the judgement and the documents asked for do not go
 * out with them.
 */
const detailsOf = ({ first_name, last_name, email, dob, phone, address, id_number_provided }: ProviderPerson) => ({
  first_name,
  last_name,
  email,
  dob,
  phone,
  address,
  id_number_provided,
});

/** What requirements of the whole account say of one person. */
export function tellPerson(person: ProviderPerson, store: Rows): Frozen<StripeConnectPerson> {
  const { token, account, role, relationship } = person;
  // There can be several owners, so their keys carry the token; for other roles the role alone is
  // enough. For an owner p1, 'owners.p1.phone' is told as 'phone'.
  const path = role === 'owners' ? `owners.${token}.` : `${role}.`;
  const due = dueOf({ store }, accountOf({ store }, account)).filter((key) => key.startsWith(path));
  return { id: token, ...detailsOf(person), relationship, requirements: { eventually_due: due.map((key) => key.slice(path.length)) } };
}

export const representativeOf = (token: string, store: Rows): ProviderPerson | undefined =>
  peopleOf({ store }, token).find(({ role }) => role === 'representative');

export function tellEntity(token: string, store: Rows, withRepresentative = false): Frozen<StripeConnectEntity> {
  const account = accountOf({ store }, token);
  const { business_type, status, email, doing_business_as, company, deadline } = account;
  const holder = peopleOf({ store }, token).find(({ role }) => role === 'individual');
  const representative = representativeOf(token, store);
  // Company and individual are left out when there are none. The representative is told on request
  // only, and is then null if nobody has that role.
  return {
    id: token,
    business_type,
    status,
    email,
    doing_business_as,
    ...(company && { company }),
    ...(holder && { individual: detailsOf(holder) }),
    requirements: { eventually_due: dueOf({ store }, account), current_deadline: deadline, errors: errorsOf({ store }, account) },
    ...(withRepresentative && { meta: { representative: representative ? tellPerson(representative, store) : null } }),
  };
}

type Judged = Pick<ProviderPerson, 'is_rejected' | 'asked'>;

interface Verification {
  document?: boolean;
  additional_document?: boolean;
}

/** A new number is judged anew, and each document is asked for once. */
function judgedBy(known: Judged | undefined, number: Judged | null | undefined, verification: Verification = {}): Judged {
  // A fresh judgement replaces the known one as a whole, with its list of documents. Without
  // either, nothing is rejected and nothing asked for.
  const { is_rejected, asked } = number ?? known ?? { is_rejected: false, asked: [] };
  // The part after the first dot decides: with { document: true }, 'x.document' is dropped and
  // 'x.additional_document' stays.
  return { is_rejected, asked: asked.filter((name) => !verification[name.split('.')[1] as keyof Verification]) };
}

type SentPerson = Sent<typeof personFields>;

export function savePerson(
  work: Work,
  known: ProviderPerson | Pick<ProviderPerson, 'account' | 'role'>,
  { first_name, last_name, email, dob, phone, address, relationship, id_number, verification }: SentPerson,
): ProviderPerson {
  const before = 'token' in known ? known : undefined;
  const entered = { first_name, last_name, email, dob, phone, address };
  // Fields that were not sent must not overwrite what is known; null is passed on.
  const changes = Object.fromEntries(Object.entries(entered).filter(([, value]) => value !== undefined));
  // For the relationship the order of the spreads matters: defaults, then what is known, then what
  // was sent. A number once provided stays marked as provided.
  return keepPerson(work, known, {
    ...changes,
    ...judgedBy(before, id_number, verification),
    ...(relationship && {
      relationship: { title: null, owner: false, director: false, executive: false, ...before?.relationship, ...relationship },
    }),
    id_number_provided: !!id_number || !!before?.id_number_provided,
  });
}

export function saveCompany(work: Work, token: string, { verification, ...sent }: Sent<typeof companyFields>): void {
  const account: ProviderAccount = accountOf(work, token);
  const company = { name: null, tax_id: null, phone: null, address: null, ...account.company, ...sent };
  // An unchanged or empty tax number is not judged; the null makes judgedBy keep the known
  // judgement.
  const number = company.tax_id !== account.company?.tax_id && company.tax_id ? judgeNumber(company.tax_id) : null;
  changeAccount(work, token, { company, ...judgedBy(account, number, verification) });
}
