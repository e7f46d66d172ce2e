import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { closedStatuses } from '@app/features/maintenance/api/maintenance-permissions';
import { MessageSystemType, MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { beforeLanding, goesWith } from '../../core/feature';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { keepSpent } from '../accounting/held';
import { transactionTable } from '../accounting/rows';
import { demandRemovable } from '../accounting/undistributed';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { announceLines } from '../messenger/messenger';
import { addSystemLine, marks, messages, setPeople, threads } from '../messenger/threads';
import { type OwnershipRow, ownershipsOf, ownerships } from '../properties/ownership';
import { remember } from '../timeline/history';
import { endJob } from './job-ending';
import { openJobOf } from './jobs';
import { approvals, requestTenants } from './request-parts';
import { type RequestRow, proOf, requests } from './requests';
import { settingsOf } from './settings';

export const threadOfRequest = goesWith(requests, threads, 'request_id');
export const messagesOfThread = goesWith(threads, messages, 'thread_id');
export const marksOfThread = goesWith(threads, marks, 'thread_id');

/** The accounts of connected contacts, once each. */
const accountsOf = (store: Rows, contacts: readonly (number | null)[]): number[] => [
  ...new Set(contacts.flatMap((id) => store.find(clients, id)?.relation_id ?? [])),
];

/** Connected people with whom the landlord shares it, and who therefore talk about it too. */
function partnersOf(request: RequestRow, store: Rows): number[] {
  const tenants = store.by(requestTenants, 'request_id', request.id).flatMap(({ contact_id, shared }) => (shared ? contact_id : []));
  return accountsOf(store, [...tenants, proOf(request)]);
}

/** Whoever deletes what requests belong to: a connected service pro would lose the work, with all that was said about it. */
export function demandNobodyAtWork(call: Call, meant: readonly RequestRow[]): void {
  for (const request of meant) {
    const pro = call.store.find(clients, proOf(request));
    if (!pro?.relation_id || closedStatuses.includes(request.status)) continue;
    const isTold = call.sees(clients, pro) && call.sees(requests, request);
    const work = isTold ? `${nameOf(pro)} works on “${request.title}”.` : 'A service pro works on a request here.';
    throw invalid({}, `${work} Resolve or cancel it first.`);
  }
}

/** Of those to whom the home belongs now: who was asked, and all of them where the landlord shares every new request with owners. */
function ownersOf({ id, is_owner_shared, property_id }: RequestRow, store: Rows): number[] {
  const asked = store.by(approvals, 'request_id', id).map(({ owner_id }) => owner_id);
  const owners = store.by(ownerships, 'property_id', property_id).flatMap((ownership) => ownership.owners.map(({ owner_id }) => owner_id));
  return accountsOf(
    store,
    owners.filter((owner) => is_owner_shared || asked.includes(owner)),
  );
}

/**
 * Gives it to everybody with whom it is shared by now, and takes it from everybody else. Landlord and author keep theirs. What others have
 * reported has a conversation once somebody joins, unless told otherwise.
 */
export function share(work: Work, requestId: number, isToTalk?: boolean): void {
  const { store } = work;
  const request = store.find(requests, requestId);
  if (!request) return;
  const { accounts, author_id, landlord_id, numbers } = request;
  const partners = partnersOf(request, store);
  const meant = [...new Set([...partners, ...ownersOf(request, store)])];
  const staying = accounts.filter((account) => [author_id, landlord_id, ...meant].includes(account));
  const added = meant.filter((account) => !accounts.includes(account));
  if (added.length || staying.length < accounts.length) {
    store.change(requests, requestId, {
      accounts: [...staying, ...added],
      numbers: [...staying.map((account) => numbers[accounts.indexOf(account)]!), ...added.map(() => store.newId())],
    });
    for (const accountId of added) remember(work, EntityKind.Workorder, requestId, TimelineAction.Shared, { accountId });
  }
  converse(work, requestId, partners, isToTalk ?? added.some((account) => partners.includes(account)));
}

/** They have a conversation as soon as there are two of them. Who is no longer among them reads what was written until then. */
function converse(work: Work, requestId: number, partners: readonly number[], isToTalk: boolean): void {
  const { store, now } = work;
  const { accounts, author_id, landlord_id, property_id } = store.find(requests, requestId)!;
  const people = accounts.filter((account) => [author_id, landlord_id, ...partners].includes(account));
  let [thread] = store.by(threads, 'request_id', requestId);
  const isUsual = author_id === landlord_id || settingsOf(store, landlord_id).create_threads_by_others;
  if (!thread && people.length > 1 && (isUsual || isToTalk)) {
    const about = { request_id: requestId, ...(property_id && { property_id }) };
    const first = people.filter((account) => [author_id, landlord_id].includes(account));
    thread = store.add(threads, { type: MessengerThreadType.MaintenanceRequests, people: first, left: [], created_at: now, ...about });
  }
  if (thread) announceLines(work, thread.id, setPeople(work, thread, people));
}

/** From one account, with its conversation. With the last one it is gone for good. The invoices of a landlord go as soon as they give it up. */
export function takeAway(work: Work, request: RequestRow, accountId: number): void {
  const { store } = work;
  const { id, accounts, assignee_id, landlord_id, numbers } = request;
  const others = accounts.filter((account) => account !== accountId);
  if (!others.length || accountId === landlord_id) {
    const invoices = store.by(transactionTable, 'request_id', id);
    demandRemovable(invoices, work);
    keepSpent(invoices, store);
  }
  if (!others.length) {
    // Service pros who look for jobs hear of it.
    const bid = openJobOf(request, work);
    if (bid) endJob(work, bid);
    return work.removeWhole(requests, id);
  }
  const isTheirs = (contactId: number | null) => store.find(clients, contactId)?.relation_id === accountId;
  for (const tenant of store.by(requestTenants, 'request_id', id)) {
    if (isTheirs(tenant.contact_id)) store.change(requestTenants, tenant.id, { shared: false });
  }
  store.change(requests, id, {
    accounts: others,
    numbers: others.map((account) => numbers[accounts.indexOf(account)]!),
    ...(isTheirs(assignee_id) && { is_given_up: true }),
  });
  for (const thread of store.by(threads, 'request_id', id)) {
    if (thread.people.includes(accountId)) {
      announceLines(work, thread.id, [addSystemLine(work, thread.id, accountId, MessageSystemType.LeftConversation)]);
    }
    const [people, left] = [thread.people, thread.left].map((all) => all.filter((account) => account !== accountId));
    store.change(threads, thread.id, { people, left });
  }
}

const sharedAt = (store: Rows, { property_id }: OwnershipRow): number[] =>
  store
    .by(requests, 'property_id', property_id)
    .flatMap(({ id, is_owner_shared }) => (is_owner_shared || store.by(approvals, 'request_id', id).length ? id : []));

/** Where a contact stands on a request. */
const requestsWith = (store: Rows, contactId: number): number[] => [
  ...ownershipsOf(contactId, store).flatMap((ownership) => sharedAt(store, ownership)),
  ...store.by(requestTenants, 'contact_id', contactId).map(({ request_id }) => request_id),
  ...store.by(approvals, 'owner_id', contactId).map(({ request_id }) => request_id),
  ...store.by(requests, 'assignee_id', contactId).map(({ id }) => id),
];

/** Whoever becomes connected, or an owner, has what is shared with them, and loses it with the connection or the property. */
export const sharedWithConnected = beforeLanding((work) => {
  const { registry, data, store } = work;
  const before = registry.storeOf(data);
  const accountIn = (rows: Rows, id: number) => rows.find(clients, id)?.relation_id ?? null;
  const changed = [...(store.changes.get(clients.type)?.keys() ?? [])].filter((id) => accountIn(before, id) !== accountIn(store, id));
  const sold = [...(store.changes.get(ownerships.type)?.keys() ?? [])].flatMap((id) => store.find(ownerships, id) ?? []);
  const meant = [...changed.flatMap((contactId) => requestsWith(before, contactId)), ...sold.flatMap((each) => sharedAt(store, each))];
  for (const id of new Set(meant)) share(work, id);
});
