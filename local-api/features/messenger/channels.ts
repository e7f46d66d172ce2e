/*
 * Decides which conversations the caller sees, which channel each stands in and how many unread
 * messages there are. ownThreads gathers the caller's threads and isIn sorts them; the list, the
 * channel flags and the counters by channel rest on both. A thread's channel isn't read from the
 * thread: it follows from its type, the caller's role, the archive and the role of the other side.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { CountryHelper } from '@app/core/model/country.helper';
import { UserLandlordMode, UserRoleHelper } from '@app/core/user/user-role';
import {
  ARCHIVE_CHANNEL,
  MessengerChannelName as Channel,
  type MessengerChannels,
  MessengerThreadType as Type,
} from '@app/features/messenger/api/messenger-channel';
import { toTypedText } from '@app/features/messenger/api/message-text';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { type FilterValue, counters } from '../../core/feature';
import { isRecord, readRange } from '../../core/query';
import { isWithin } from '../../core/time';
import { userTable } from '../../core/user';
import { leads } from '../leads/leads';
import { numberFor, requests } from '../maintenance/requests';
import { counterpartOf, isArchived, messagesOf, tellThread, titleOf, unreadIn } from './records';
import { jobs } from './requests';
import { type ThreadRow, marks, messages, threads } from './threads';

/** Also those that the account has left: they stay readable. */
const ownThreads = (call: Call): readonly ThreadRow[] => {
  const { accountId, id } = call.me;
  // A member is looked up under the account and under their own id. Where the two are the same,
  // the Set saves the second lookup.
  const found = [...new Set([accountId, id])].flatMap((person) => [
    ...call.rowsBy(threads, 'people', person),
    ...call.rowsBy(threads, 'left', person),
  ]);
  // A talk that names both the account and the member is found twice. The Set compares by
  // identity, so it counts on the lookups giving the same row object.
  return [...new Set(found)];
};

const typesOf: Partial<Record<string, readonly Type[]>> = {
  [Channel.Admins]: [Type.Team, Type.PrivateSubAdmin],
  [Channel.Workorders]: [Type.MaintenanceRequests],
  [Channel.Biddings]: [Type.MaintenanceRequestsBidding],
  [Channel.Leads]: [Type.Leads],
};

/** Landlords have a channel for each role of their contacts, and for leads; everybody else has one for all. */
function isIn(call: Call, thread: ThreadRow, channel: string): boolean {
  // The order of the checks matters: leads of those who aren't landlords are settled before the
  // table of types could claim them, and only private client threads get past the fourth line.
  const isLandlord = UserRoleHelper.isLandlordStackRole(call.me.role);
  if (thread.type === Type.Leads && !isLandlord) return !typesOf[channel];
  if (typesOf[channel]) return typesOf[channel].includes(thread.type);
  if (thread.type !== Type.PrivateClient) return false;
  if (!isLandlord) return channel !== ARCHIVE_CHANNEL;
  // This comes before the role is asked, so an archived thread leaves the channel of its role and
  // stands in the archive alone.
  if (isArchived(call, thread)) return channel === ARCHIVE_CHANNEL;
  const role = call.store.find(userTable, counterpartOf(call, thread))?.role;
  return UserRoleHelper.fromClient(channel) === role;
}

/**
 * A thread without messages counts from its own creation, so it still has a place in the order.
 */
const latest = (call: Call, { id, created_at }: ThreadRow): string => messagesOf(call, id).at(-1)?.created_at ?? created_at;

/**
 * Takes a lone value, a list or nothing: '7' and ['7'] both give [7], and undefined gives an empty
 * list, which listThreads treats as no filter.
 */
const numbers = (asked: unknown): number[] => [asked ?? []].flat().map(Number);

/** Those with the last message come first. */
export function listThreads(call: Call) {
  const { channel, q, includeIds, excludeIds, clientId, date, property_id, assignee, listing_id } = call.query;
  const [asked, ids, others] = [String(q ?? '').toLowerCase(), numbers(includeIds), numbers(excludeIds)];
  const isAsked = isWithin(call.zone, readRange('date', date));
  // A link may name a thread and no channel.
  const isAnywhere = !channel && UserRoleHelper.isLandlordStackRole(call.me.role);
  // A landlord who names no channel searches all their threads, the archived ones too; anybody
  // else gets Chat.
  const found = ownThreads(call).filter((thread) => isAnywhere || isIn(call, thread, String(channel ?? Channel.Chat)));
  // The time of the last message is worked out once and carried along, as the date filter and the
  // sort both need it. At equal times the higher id comes first.
  const told = found
    .filter(({ id }) => (!ids.length || ids.includes(id)) && !others.includes(id))
    .filter((thread) => !clientId || isWith(call, thread, Number(clientId)))
    .filter((thread) => !property_id || thread.property_id === Number(property_id))
    .filter((thread) => !assignee || isDoneBy(call, thread, assignee))
    .filter((thread) => !listing_id || !!call.store.find(leads, thread.lead_id)?.listing_ids?.includes(Number(listing_id)))
    .map((thread) => ({ thread, at: latest(call, thread) }))
    .filter(({ at }) => isAsked(at))
    .sort((one, other) => other.at.localeCompare(one.at) || other.thread.id - one.thread.id);
  // The search by text comes after the other filters, since it puts together every text of a
  // thread, and before the paging, so that the pages are cut from matches alone.
  const matching = asked ? told.filter(({ thread }) => textsOf(call, thread).includes(asked)) : told;
  const { list: shown, pagination } = call.page(matching.map(({ thread }) => thread));
  return { data: shown.map((thread) => tellThread(call, thread)), pagination: { ...pagination, last_page: pagination.total_pages } };
}

/** Who works on the request: a service pro may have the number of a colleague. */
function isDoneBy({ store }: Call, { request_id }: ThreadRow, asked: FilterValue): boolean {
  // Expects a nested value such as assignee[type]=UserClient&assignee[item][id]=205. Type and id
  // must both fit, as the same number may exist under either type.
  if (!isRecord(asked) || !isRecord(asked['item'])) throw invalid({ assignee: 'This is nobody who could work.' });
  const request = store.find(requests, request_id);
  return request?.assignee_type === asked['type'] && request?.assignee_id === Number(asked['item']['id']);
}

/** Links name what they have at hand: a request, a lead, a contact or its account. */
function isWith(call: Call, thread: ThreadRow, asked: number): boolean {
  // A thread with a request is decided by the request alone, through its id or the number this
  // caller has for it; ids of contacts aren't compared then.
  const request = call.store.find(requests, thread.request_id);
  if (request) return [request.id, numberFor(request, call)].includes(asked);
  if (thread.type === Type.Leads && thread.lead_id === asked) return true;
  return tellThread(call, thread).client?.id === asked || counterpartOf(call, thread) === asked;
}

function textsOf(call: Call, thread: ThreadRow): string {
  const told = tellThread(call, thread);
  const people = told.participants.map(({ contact }) => contact?.name);
  const names = [told.client?.name, titleOf(told), told.maintenance_request?.property.name, ...people];
  // A deleted message gives an empty text, so a search can't find it by what it once said. The
  // result is in lower case to fit the query, which listThreads has lowered too.
  const bodies = messagesOf(call, thread.id).map(({ body, is_deleted }) => (is_deleted ? '' : toTypedText(body)));
  return [...names, ...bodies].filter(Boolean).join('\n').toLowerCase();
}

export function tellChannels(call: Call): MessengerChannels & Record<typeof ARCHIVE_CHANNEL, boolean> {
  const { accountId, country, mode, role } = call.me;
  const own = ownThreads(call);
  const has = (channel: string) => own.some((thread) => isIn(call, thread, channel));
  const isLandlord = UserRoleHelper.isLandlordStackRole(role);
  const isPro = UserRoleHelper.isProfessionalRole(role);
  // The mode is read from the user whose id is the account's, so that members are judged like the
  // account they work for; their own mode is the fallback.
  const isManager = (call.store.find(userTable, accountId)?.mode ?? mode) === UserLandlordMode.PM;
  // Admins and Workorders don't ask for this right here, they only need a thread: talks with
  // colleagues stay open to a member who may not read those with contacts.
  const mayRead = call.may('messages', 'view');
  const isContacts = isLandlord && mayRead;
  return {
    [Channel.Admins]: isLandlord && has(Channel.Admins),
    [Channel.Tenant]: isContacts || !isLandlord,
    [Channel.TenantChat]: !isLandlord,
    [Channel.Professional]: isContacts,
    [Channel.Biddings]: isLandlord
      ? mayRead && !!call.store.by(jobs, 'accountId', accountId).length
      : isPro && CountryHelper.isUSA(country),
    [Channel.Owner]: isContacts && (isManager || has(Channel.Owner)),
    [Channel.Publications]: isContacts,
    [Channel.Workorders]: has(Channel.Workorders),
    [Channel.Chat]: !isLandlord,
    [Channel.Leads]: isContacts && has(Channel.Leads),
    [ARCHIVE_CHANNEL]: isContacts && has(ARCHIVE_CHANNEL),
  };
}

const unread = (call: Call, isCounted: (thread: ThreadRow) => boolean): number =>
  ownThreads(call)
    .filter(isCounted)
    .reduce((sum, { id }) => sum + unreadIn(call, id), 0);

/**
 * Counts by the type of thread and not by channel, so for a landlord the archived client threads
 * are counted as well.
 */
const unreadOf =
  (...types: Type[]) =>
  (call: Call) =>
    unread(call, ({ type }) => types.includes(type));

/** Others have no such channel. */
const unreadInChannel = (channel: Channel) => (call: Call) =>
  UserRoleHelper.isLandlordStackRole(call.me.role) ? unread(call, (thread) => isIn(call, thread, channel)) : 0;

export const messengerCounters = counters([messages, marks], {
  [CounterType.MessagesAdmin]: unreadInChannel(Channel.Admins),
  [CounterType.MessagesTenant]: unreadInChannel(Channel.Tenant),
  [CounterType.MessagesProfessional]: unreadInChannel(Channel.Professional),
  [CounterType.MessagesOwner]: unreadInChannel(Channel.Owner),
  [CounterType.LeadsMessages]: unreadInChannel(Channel.Leads),
  [CounterType.MessagesClient]: unreadOf(Type.PrivateClient, Type.Leads),
  [CounterType.MaintenanceRequestsMessages]: unreadOf(Type.MaintenanceRequests),
  [CounterType.MaintenanceRequestsBiddingsMessages]: unreadOf(Type.MaintenanceRequestsBidding),
  [CounterType.Messages]: (call) => unread(call, (thread) => !isIn(call, thread, ARCHIVE_CHANNEL)),
});
