import { ContactErrorCode } from '@app/features/contacts/contact/api/contact-error-code';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserClientRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { Refusal, invalid } from '../../core/errors';
import { extend, goesWith, routes } from '../../core/feature';
import { type Fields, type Sent, allOptional, anything, list } from '../../core/fields';
import { isRecord } from '../../core/query';
import { onDemand } from '../../core/rules';
import { sentRecord } from '../../core/sent-attributes';
import type { Row } from '../../core/store';
import { dayIn } from '../../core/time';
import { goneFrom, userTable } from '../../core/user';
import { keepSpent } from '../accounting/held';
import { transactionTable } from '../accounting/rows';
import { demandDistributed, demandRemovable } from '../accounting/undistributed';
import { dayText } from '../feed/texts';
import { importForbidReason } from '../imports/import-rows';
import { isCurrent } from '../leases/lease-status';
import { hasPendingAgreements, leaseRoommates, leases, leasesOfContact } from '../leases/leases';
import { removeLease } from '../leases/removal';
import { peopleOf, requests } from '../maintenance/requests';
import { agreements } from '../owner-agreements/owner-agreements';
import { leaveProperties, ownershipsOf } from '../properties/ownership';
import { properties } from '../properties/properties';
import { history, remember, rememberFiles } from '../timeline/history';
import { notes } from '../timeline/notes';
import { timeline } from '../timeline/timeline.part';
import { shownVerification } from '../verification/records';
import { type ClientRow, byName, clientFiles, clients, hasActiveLease, isOfContacts, mayResend, meantBy, petPlace } from './clients';
import { demandAllHomes } from './closed-homes';
import { nameOf } from './name-of';
import { changeContact, disconnect } from './connecting';
import { refuse } from './connections';
import { clientFields, email, furtherFields, ownerFields, professionalFields, tenantFields } from './contact-fields';
import { type BookRole, emptyClients } from './empty-client';
import { provettaOf, provettas } from './real-users';

const section = 'contacts';

export const contactTimeline = timeline(EntityKind.Contact, clients);
export const notesOfContact = goesWith(clients, notes, 'entity_id', { entity_type: EntityKind.Contact });
export const historyOfContact = goesWith(clients, history, 'entity_id', { entity_type: EntityKind.Contact });

export const roommatesOfClient = goesWith(clients, leaseRoommates, 'contact_id');

export const tenantsOfProperty = extend(properties, {
  relations: {
    meta: {
      of: 'property_meta',
      attributes: {
        tenants_count: onDemand('tenants', ({ id }: Row, call: Call) => {
          const filter = call.countFilter('tenants');
          return call.rows(clients, filter, meantBy(filter, call, id)).length;
        }),
      },
    },
  },
});

/** What forms of all roles send alike. */
type SentClient = Partial<Sent<typeof tenantFields & typeof furtherFields>>;

/** Files know to which row they belong, also those of its pets. */
function keepFiles(call: Call, id: number, { avatar, files, pets }: SentClient): void {
  rememberFiles(call, EntityKind.Contact, id, files);
  clientFiles.keep(call, id, { avatar, files });
  if (pets) {
    const before = call.store.find(clients, id)?.pets?.length ?? 0;
    const places = Array.from({ length: Math.max(before, pets.length) }, (_, index) => [petPlace(index), pets[index]?.avatar ?? null]);
    clientFiles.keep(call, id, Object.fromEntries(places));
  }
}

const toRow = ({ avatar: _avatar, files: _files, more_emails, more_phones, pets, ...sent }: SentClient): Partial<ClientRow> =>
  ({
    ...sent,
    ...more_emails,
    ...more_phones,
    ...(pets && { pets: pets.map(({ avatar: _photo, ...pet }) => ({ weight: null, breed: null, ...pet })) }),
  }) as Partial<ClientRow>;

/** A company has a name of its own, a person two. */
function demandName({ isCompany, company, firstName, lastName }: Partial<ClientRow>): void {
  const missing = isCompany ? { company } : { firstName, lastName };
  const errors = Object.entries(missing).flatMap(([key, name]) => (name?.trim() ? [] : [[key, 'Required field']]));
  if (errors.length) throw invalid(Object.fromEntries(errors));
}

const addressInUse = 'This contact signs in with another address: only they can change it.';

function demandOwnAddress(client: ClientRow, sent: string | null | undefined, field: string): void {
  if (!client.relation_id || sent === undefined || sent?.toLowerCase() === client.email?.toLowerCase()) return;
  const code = ContactErrorCode.NoPossibilityToChangeEmail;
  throw new Refusal(422, { code, message: addressInUse, errors: { [field]: [addressInUse] } });
}

const formRecord = (call: Call, client: ClientRow) => call.record(clients, client, ['avatar', 'files', 'thread']);

/** Told on the page of a contact, and sent back by nobody who means it. */
function wholeRecord(call: Call, client: ClientRow) {
  const roommates = call.related(clients, client, 'roommates') as readonly ClientRow[];
  const { meta, ...record } = call.record(clients, client, ['avatar', 'files', 'meta', 'rules', 'real_user', 'thread']);
  return {
    ...record,
    ...(client.role === UserClientRole.Professional && proofsOf(call, client)),
    meta,
    canResendInvite: mayResend(client, call),
    has_active_lease: meta!.has_active_lease,
    has_not_draft_lease: meta!.has_not_draft_lease,
    roommates: roommates.map((each) => ({ id: each.id, name: nameOf(each), avatar: clientFiles.one('avatar').made(each, call) })),
  };
}
const derived = ['canResendInvite', 'has_active_lease', 'has_not_draft_lease', 'provetta', 'verification'];

/** What is verified about a service pro, once they are connected. */
function proofsOf(call: Call, { relation_id }: ClientRow) {
  const provetta = provettaOf(relation_id, call);
  return {
    verification: shownVerification(call, call.store.find(userTable, relation_id)),
    provetta: provetta && call.record(provettas, provetta, ['license']),
  };
}

function rowOf(call: Call, role: UserClientRole, id?: number): ClientRow {
  const client = call.row(clients, id);
  // Each role has addresses of its own.
  return client.role === role ? client : call.row(clients, 0);
}

/** Somebody new in the address book of whoever asks. */
export function addClient(call: Call, role: BookRole, fields: Partial<ClientRow>): ClientRow {
  const { me, now, store } = call;
  const row = { ...emptyClients[role], ...fields, accountId: me.accountId, role, created_at: now } as Omit<ClientRow, 'id'>;
  const client = store.add(clients, row);
  remember(call, EntityKind.Contact, client.id, TimelineAction.Created);
  return client;
}

function create(call: Call, role: BookRole, fields: Fields) {
  const sent = sentRecord(call, clients, fields) as SentClient;
  demandName(toRow(sent));
  const client = addClient(call, role, toRow(sent));
  keepFiles(call, client.id, sent);
  return wholeRecord(call, client);
}

function change(call: Call, role: BookRole, fields: Fields) {
  const client = rowOf(call, role);
  const sent = sentRecord(call, clients, { ...allOptional(fields), ...furtherFields }) as SentClient;
  call.sent((key) => derived.includes(key));
  demandOwnAddress(client, sent.email, 'email');
  demandName({ ...client, ...toRow(sent) });
  remember(call, EntityKind.Contact, client.id, TimelineAction.Changed);
  keepFiles(call, client.id, sent);
  return wholeRecord(call, changeContact(call, client, toRow(sent)));
}

/** A lease stays as long as somebody else stands on it. */
function remove(call: Call, role: BookRole): void {
  const { id } = rowOf(call, role);
  const { store } = call;
  const own = store.by(transactionTable, 'client_ids', id).filter(({ client_ids }) => client_ids.length === 1);
  demandAllHomes(call, id, own);
  const agreed = store.by(agreements, 'owners', id).find(({ owners, status }) => status === AgreementStatus.Active && owners.length === 1);
  if (agreed) throw invalid({}, `End agreement #${agreed.number} first.`);
  // Nobody's signature holds for less than was signed.
  const sent = store.by(agreements, 'owners', id).find(({ owners, status }) => status === AgreementStatus.Signature && owners.length > 1);
  if (sent)
    throw invalid({}, `Agreement #${sent.number} is being signed by this owner and others. Delete it before you delete the contact.`);
  for (const { property_id } of ownershipsOf(id, store)) demandDistributed(property_id, call);
  const ending = store.by(leaseRoommates, 'contact_id', id).flatMap(({ lease_id }) => {
    const isAlone = store.by(leaseRoommates, 'lease_id', lease_id).length === 1;
    if (!isAlone && hasPendingAgreements({ id: lease_id }, store))
      throw invalid({}, 'Agreements of a lease with this tenant are being signed. Cancel them before you delete the contact.');
    return isAlone ? lease_id : [];
  });
  demandRemovable([...own, ...ending.flatMap((leaseId) => store.by(transactionTable, 'lease_id', leaseId))], call);
  // What renews another one can't be deleted before that.
  const inOrder = ending.map((leaseId) => store.find(leases, leaseId)!).sort((one, other) => one.rent_from.localeCompare(other.rent_from));
  for (const lease of inOrder) removeLease(call, lease);
  keepSpent(own, store);
  disconnect(call, id);
  leaveProperties(call, id);
  call.removeWhole(clients, id);
}

/** Of a service pro. What is shared with whoever is connected would lose its other side, until their account is gone for good. */
function removeClient(call: Call): void {
  const { me, store, time } = call;
  const { relation_id, status } = rowOf(call, UserClientRole.Client);
  const user = status === ContactStatus.Accepted ? store.find(userTable, relation_id) : undefined;
  const gone = user && goneFrom(user, store);
  if (user && !gone) throw refuse(ContactErrorCode.StatusNotAllowed, 'A connected client cannot be deleted.');
  if (gone && gone > time) {
    const last = dayText(dayIn(me.time_zone, gone, -1), me.id, store);
    throw refuse(ContactErrorCode.StatusNotAllowed, `Their account can be restored until ${last}. You can delete this contact afterwards.`);
  }
  remove(call, UserClientRole.Client);
}

function listClients(call: Call) {
  const { search } = call.query;
  const filter = { roles: UserClientRole.Client, ...(search && { search }) };
  const { list: found, pagination } = call.page(byName(call.rows(clients, filter)));
  const meta = { pagination, import_forbid_reason: importForbidReason(call, isOfContacts) };
  return { list: found.map((client) => formRecord(call, client)), pagination, meta };
}

function archive(call: Call, role: BookRole): void {
  const client = rowOf(call, role);
  if (hasActiveLease(client, call)) throw invalid({}, 'A tenant with an active lease cannot be archived.');
  const next = leasesOfContact(client.id, call.store).find((lease) => isCurrent(lease, call));
  if (next) throw invalid({}, `Lease #${next.name} is about to begin with this tenant. Delete it first, then archive the contact.`);
  call.store.change(clients, client.id, { archived_at: call.now });
  remember(call, EntityKind.Contact, client.id, TimelineAction.Archived);
}

function unarchive(call: Call, role: BookRole): void {
  const { id, archived_at } = rowOf(call, role);
  if (!archived_at) throw refuse(ContactErrorCode.NoAccessNotArchived, 'This contact is not archived.');
  call.store.change(clients, id, { archived_at: null });
  remember(call, EntityKind.Contact, id, TimelineAction.Unarchived);
}

const openOnes = (call: Call, role: BookRole) => byName(call.rows(clients, { roles: role }, meantBy({}, call)));

function options(call: Call, role: BookRole) {
  const list = call.page(openOnes(call, role)).list.map((client) => {
    const value = nameOf(client);
    const services = role === UserClientRole.Professional && { category: client.category ?? null };
    return { id: client.id, key: client.id, name: value, value, ...services };
  });
  return { list };
}

/** Of several at once. Their records may come along as a whole. */
function changeEmails(call: Call, key: 'tenants' | 'owners', role: BookRole): void {
  const sent = call.body({ [key]: list(anything) })[key] as unknown[];
  const errors: Record<string, string> = {};
  const changes = sent.map((each, index) => {
    const { id, email: address } = isRecord(each) ? each : {};
    const client = rowOf(call, role, Number(id));
    const field = `${key}.${index}.email`;
    const value = email(127).read(address, { call, path: field, errors });
    if (value) demandOwnAddress(client, value, field);
    return () => changeContact(call, client, { email: value });
  });
  if (Object.keys(errors).length) throw invalid(errors);
  changes.forEach((make) => make());
}

const books = [
  ['tenants', UserClientRole.Tenant, tenantFields],
  ['owners', UserClientRole.Owner, ownerFields],
  ['professionals', UserClientRole.Professional, professionalFields],
] as const;

/** Those who stand on the maintenance request that a filter names. */
function peopleFirst(call: Call, contacts: readonly ClientRow[]): readonly ClientRow[] {
  const { maintenance_request_id } = call.filter;
  if (!maintenance_request_id) return contacts;
  const people = peopleOf(call.row(requests, Number(maintenance_request_id)), call);
  const [first, others] = [true, false].map((isOn) => contacts.filter(({ id }) => people.includes(id) === isOn));
  return [...first!, ...others!];
}

export const contactRoutes = routes((api) => {
  api.get('/contacts', { section }, (call) => {
    const meant = meantBy(call.filter, call);
    return listDocument(call, clients, call.query['sort'] ? meant : peopleFirst(call, byName(meant)));
  });
  api.get('/contacts/:id', { section }, (call) => itemDocument(call, clients, call.row(clients)));

  for (const [segment, role, fields] of books) {
    const path = `/landlord/${segment}`;
    api.post(path, { section }, (call) => create(call, role, fields));
    api.get(`${path}/filter`, { section }, (call) => options(call, role));
    api.get(`${path}/:id`, { section }, (call) => wholeRecord(call, rowOf(call, role)));
    api.put(`${path}/:id`, { section }, (call) => change(call, role, fields));
    api.delete(`${path}/:id`, { section }, (call) => remove(call, role));
    api.post(`${path}/:id/archive`, { section, action: 'edit' }, (call) => archive(call, role));
    api.delete(`${path}/:id/archive`, { section, action: 'edit' }, (call) => unarchive(call, role));
  }
  const own = '/professional/contacts';
  api.get(own, {}, listClients);
  api.post(own, {}, (call) => create(call, UserClientRole.Client, clientFields));
  api.get(`${own}/filter`, {}, (call) => options(call, UserClientRole.Client));
  api.get(`${own}/:id`, {}, (call) => wholeRecord(call, rowOf(call, UserClientRole.Client)));
  api.put(`${own}/:id`, {}, (call) => change(call, UserClientRole.Client, clientFields));
  api.delete(`${own}/:id`, {}, removeClient);

  api.get('/landlord/tenants', { section }, (call) => {
    const { list: found, pagination } = call.page(openOnes(call, UserClientRole.Tenant));
    return { list: found.map((client) => formRecord(call, client)), pagination };
  });
  api.get('/landlord/tenants/:id/edit', { section }, (call) => formRecord(call, rowOf(call, UserClientRole.Tenant)));
  api.put('/landlord/tenants/email/update', { section }, (call) => changeEmails(call, 'tenants', UserClientRole.Tenant));
  api.put('/landlord/owners/email/update', { section }, (call) => changeEmails(call, 'owners', UserClientRole.Owner));
  api.patch('/professionals/:id', { section }, (call) => change(call, UserClientRole.Professional, professionalFields));
});
