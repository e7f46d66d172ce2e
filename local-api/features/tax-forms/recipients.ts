/*
 * Finds whom the landlord has to send a tax form for a year, and keeps the data that it needs.
 * `list` combines the contacts of one role with what they were paid, `change` stores a corrected
 * address or tax number, and `missingOf` names what is still lacking. All three describe a contact
 * through `tell`, which gives out the tax number only masked.
 */
import { UserClientRole } from '@app/core/user/user-role';
import {
  type TaxFormData,
  type TaxFormRecipient,
  TaxIdentityType,
  hasTaxAddress,
  hasTaxNumber,
  taxFormRoles,
} from '@app/features/tax-forms/api/tax-form';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { notFound } from '../../core/errors';
import { anything, choice, maybe, money, optional, receive, record, whole, yesNo } from '../../core/fields';
import { seal, taxpayerNumber } from '../../core/secret';
import { type ClientRow, byName, clientFiles, clients } from '../contacts/clients';
import { email, ownerFields } from '../contacts/contact-fields';
import { nameOf } from '../contacts/name-of';
import { remember } from '../timeline/history';
import { type Period, paidTo, wasPaid } from './paid-amounts';
import { identities, identityOf, taxIdentity } from './tax-identities';

type Told = Frozen<TaxFormRecipient>;

export const years = whole(2020, 2100);
export const types = choice(taxFormRoles);

/**
 * Both days belong to it, and payments are compared with them as text, which works for dates
 * written year first.
 */
const periodOf = (year: number): Period => ({ gte: `${year}-01-01`, lte: `${year}-12-31` });

/**
 * Leaves out the amount, which depends on a year while the rest doesn't.
 */
function tell(client: ClientRow, call: Call): Omit<Told, 'amount'> {
  // Address fields that the contact lacks become null, so that they are present in the answer.
  const { id, role, status, address1 = null, city = null, state = null, zip = null, country = null } = client;
  // Without an identity on file the type is SSN and there is no number.
  const { identity_type = TaxIdentityType.SSN, payer_id } = identityOf(id, call) ?? {};
  return {
    id,
    name: nameOf(client),
    email: client.email,
    avatar: clientFiles.one('avatar').made(client, call),
    role,
    has_properties: role === UserClientRole.Owner && call.related(clients, client, 'properties').length > 0,
    status,
    tax: { identity_type, payer_id: taxpayerNumber.masked(payer_id) },
    address1,
    city,
    state,
    zip,
    country,
  };
}

/** Whom the landlord has paid in that year. Whose payments were all given back needs no form. */
export function list(call: Call): { recipients: Told[] } {
  const { recipient_type, year } = receive(
    call,
    { recipient_type: types, year: years },
    {
      recipient_type: call.query['recipient_type'],
      year: call.query['year'],
    },
  ) satisfies TaxFormData;
  const period = periodOf(year);
  const recipients = byName(call.rows(clients, { roles: recipient_type })).flatMap((client) => {
    const amount = paidTo(client, period, call);
    // Null means that nothing could be added up in dollars: whoever was paid otherwise is still
    // listed, with the amount left open. A sum of 0, when 500 was paid and 500 went back, leaves
    // them out.
    const isMeant = amount === null ? wasPaid(client, period, call) : amount > 0;
    return isMeant ? { ...tell(client, call), amount } : [];
  });
  return { recipients };
}

/**
 * Just these fields of an owner's form are stored by `change`.
 */
const { address1, city, state, zip, country } = ownerFields;
const stored = { address1, city, state, zip, country };

/**
 * Taken in any form, because it is never used from what was sent.
 */
const told = optional(anything);

/** Whole records, as the client has them. What the host knows better is read again. */
const recipientFields = {
  ...stored,
  id: whole(1, Infinity),
  email: maybe(email(127)),
  amount: maybe(money),
  is_shared: optional(yesNo),
  tax: told,
  name: told,
  avatar: told,
  role: told,
  has_properties: told,
  status: told,
};

export const recipientRecord = record(recipientFields);

/**
 * Contacts of a role without tax forms are answered as if they didn't exist.
 */
export function clientFor(call: Call, id: number): ClientRow {
  const client = call.row(clients, id);
  if (!taxFormRoles.some((role) => role === (client.role as string))) throw notFound();
  return client;
}

/** Number and address stay with the contact. */
export function change(call: Call): Omit<Told, 'amount'> {
  const client = clientFor(call, call.id);
  const known = identityOf(client.id, call);
  // The id sent is ignored in favor of the one in the route. Email and amount are checked, but not
  // stored.
  const { tax, ...sent } = call.body({ ...recipientFields, id: told, tax: optional(taxIdentity(known)) }, tell(client, call));
  // Only address fields that were sent are changed; the others stay as they are.
  const places = Object.fromEntries(Object.keys(stored).flatMap((key) => (key in sent ? [[key, sent[key as keyof typeof stored]]] : [])));
  // The identity is left alone unless a number comes with it. The number is sealed before it is
  // stored, and replaces the known one, so that a contact doesn't get a second.
  if (tax?.payer_id) {
    const identity = { client_id: client.id, identity_type: tax.identity_type, payer_id: seal(call, tax.payer_id) };
    if (known) call.store.change(identities, known.id, identity);
    else call.store.add(identities, identity);
  }
  remember(call, EntityKind.Contact, client.id, TimelineAction.Changed);
  // Told from the changed row, so that the answer has the new address.
  return tell(call.store.change(clients, client.id, places), call);
}

/** What a form lacks, by the field that the client has for it. */
export function missingOf(client: ClientRow, call: Call): string | undefined {
  const told = tell(client, call);
  // If both are lacking, the number is named first, and the address once that is there.
  return hasTaxNumber(told) ? (hasTaxAddress(told) ? undefined : 'address1') : 'tax.payer_id';
}
