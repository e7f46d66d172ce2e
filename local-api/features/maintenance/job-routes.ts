/*
 * Lets landlords offer a maintenance request to service pros, who can then look at it, ask
 * questions and bid. A job starts in `post`, which also schedules its expiry; a bid made in
 * `bidOn` stays pending until it is withdrawn, ignored or hired. Answers to a single bid go
 * through `answered`, which refuses them once the job is over. Hiring changes the request, and the
 * job ends as a consequence of that change. `tellOfJob` reaches those who see the job at that
 * moment, so it runs before a step that takes the job out of somebody's sight.
 */
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { randomUUID } from 'node:crypto';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { MaintenanceBidPriceType, MaintenanceJobSize } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { BID_TEXT_LIMIT, MaintenanceBidRequestStatus } from '@app/features/maintenance/jobs/api/maintenance-bid';
import { MessengerConst } from '@app/features/messenger/api/messenger-const';
import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, choice, date, maybe, money, record, text, whole } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import { MILLISECONDS_PER_HOUR, toServerTime } from '../../core/time';
import { fullName, userTable } from '../../core/user';
import { mailNews } from '../feed/feed';
import { acquaint } from '../contacts/connecting';
import { sayAsUser } from '../messenger/messenger';
import { threads } from '../messenger/threads';
import { homeOf } from '../properties/properties';
import { remember } from '../timeline/history';
import { siteUrl } from '../websites/site-address';
import { endJob, jobExpiry, tellOfJob } from './job-ending';
import {
  type BidRequestRow,
  type BidRow,
  bidRequests,
  bids,
  canBeOffered,
  conversationAbout,
  hiredFor,
  isOpen,
  openJobOf,
  ownRequestFor,
  positionOfJob,
  priceOf,
} from './jobs';
import { share } from './request-access';
import { numberFor, requests } from './requests';
import { assign } from './working';

/** Two weeks: service pros don't look for jobs every day. */
const HOURS = 14 * 24;

function post(call: Call): BidRow {
  // The request is taken out of `sent` because the row stores it as `request_id`; what remains is
  // spread into the new row as it is.
  const { maintenance_request, ...sent } = sentAttributes(call, bids, {
    maintenance_request: record({ type: anything, id: whole(1, Infinity) }),
    date,
    size: choice(Object.values(MaintenanceJobSize)),
  });
  const request = call.row(requests, maintenance_request.id);
  // Asked before `canBeOffered`, so that a request already on offer gets the more precise message.
  if (openJobOf(request, call)) throw invalid({}, 'This request is offered to service pros already.');
  if (!canBeOffered(request, call.store)) {
    throw invalid({}, 'Only new requests in the USA that nobody is assigned to can be offered to service pros.');
  }
  // Today itself is still accepted, only earlier days are refused.
  if (sent.date < call.today) throw invalid({ date: 'This day has passed.' });
  // `ends_at` has to be `created_at` plus `life_time`, here 336 hours. `jobExpiry` compares the
  // three, and takes an `ends_at` before that sum as a sign that the job was ended early.
  const bid = call.store.add(bids, {
    ...sent,
    accountId: call.me.accountId,
    request_id: request.id,
    property_id: request.property_id!,
    created_at: call.now,
    life_time: HOURS,
    ends_at: toServerTime(call.time + HOURS * MILLISECONDS_PER_HOUR),
    viewed_by: [],
  });
  // 336 hours are 20,160 minutes. The expiry isn't cancelled when a job ends sooner; it finds the
  // earlier `ends_at` and does nothing.
  call.later(jobExpiry, HOURS * 60, { id: bid.id });
  tellOfJob(call, bid);
  return bid;
}

/** Whoever opens a job has seen it. */
function open(call: Call): BidRow {
  // Read from the store first, so that whoever was hired can still open the job after it has
  // ended. Everybody else gets it through `call.row`.
  const known = call.store.find(bids, call.id);
  const bid = known && hiredFor(known, call) ? known : call.row(bids);
  const { accountId } = call.me;
  // The landlord's own look is not recorded, and a second look by the same account changes
  // nothing, so an account is added at most once.
  if (accountId === bid.accountId || bid.viewed_by.includes(accountId)) return bid;
  return call.store.change(bids, bid.id, { viewed_by: [...bid.viewed_by, accountId] });
}

/**
 * Checks the job, then the bidder, then the amount, stores the bid as pending and mails the
 * landlord's side. The added row is used for the mail, so the price and words there are those that
 * were saved.
 */
function bidOn(call: Call): BidRequestRow {
  const sent = sentAttributes(call, bidRequests, {
    bid_id: whole(1, Infinity),
    amount: money,
    price_type: choice(Object.values(MaintenanceBidPriceType)),
    text: maybe(text(BID_TEXT_LIMIT, 0)),
  });
  // `seen` leaves it to the next line to answer for a job that is out of reach, so the bidder
  // reads why instead of getting a bare "not found".
  const bid = call.seen(bids, sent.bid_id);
  if (!bid) throw invalid({}, 'This job is no longer offered.');
  if (ownRequestFor(bid, call)) throw invalid({}, 'You have requested this job already.');
  if (sent.amount < 1) throw invalid({ amount: 'Ask for at least 1.00.' });
  const { accountId } = call.me;
  // Kept in a variable because the row and the link in the mail must carry the same token.
  const link_token = randomUUID();
  const added = call.store.add(bidRequests, {
    ...sent,
    text: sent.text || null,
    accountId,
    status: MaintenanceBidRequestStatus.Pending,
    created_at: call.now,
    link_token,
  });
  tellOfJob(call, bid);
  const request = call.store.find(requests, bid.request_id)!;
  const { property_id } = bid;
  // Addressed to the account's work orders for this property and not to one person, so several
  // members of a team may get it.
  mailNews(call, { accountId: bid.accountId, section: 'workorders', property_id }, NotificationGroupKey.MaintenanceStatusChanges, {
    subject: `${fullName(call.me)} would like to do a job for you`,
    text: [
      `${fullName(call.me)} would do "${request.title}" for ${priceOf(added)}.`,
      ...(added.text ? [`"${added.text}"`] : []),
      'Hire them, ask them something or wait for others:',
    ].join('\n\n'),
    // Landlords answer from there without a sign-in.
    link: `${siteUrl(call, 'www')}/bids/${link_token}`,
  });
  return added;
}

/** The landlord's own, whose job may have ended since. */
function answered(call: Call, id?: number): { bid: BidRow; bidRequest: BidRequestRow } {
  // Without an `id`, the one in the route counts. Both rows are looked up through the call, so the
  // bid and its job must each be within the caller's reach.
  const bidRequest = call.row(bidRequests, id);
  const bid = call.row(bids, bidRequest.bid_id);
  // A landlord can still reach a job that has ended, so finding the row is not enough. This stops
  // a second hire after the first.
  if (!isOpen(bid, call)) throw invalid({}, 'This job has ended. Somebody may have been hired for it already.');
  return { bid, bidRequest };
}

/** The request is theirs from now on, and both sides know each other. */
export function hire(call: Call, id?: number): void {
  // The contact comes first because the assignee refers to it. Then the request gets assignee,
  // agreement and due date in one change, is shared, and only then is read again for the mail.
  const { store } = call;
  const { bid, bidRequest } = answered(call, id);
  // Looked up by account id, so both are the users whose id equals that of the account, even if
  // another member of the team does the hiring.
  const [landlord, professional] = [bid.accountId, bidRequest.accountId].map((id) => store.find(userTable, id)!);
  const contact = acquaint(call, landlord!, professional!);
  const request = store.find(requests, bid.request_id)!;
  const assignee = { item: { id: contact.id }, type: AssigneeType.Professional, shared: true };
  // With it, the job ends.
  const { amount, price_type, text: words = null } = bidRequest;
  // There is no call to `endJob` here: once the request can't be offered any more,
  // `jobsEndWithRequest` ends the job before the work lands.
  store.change(requests, request.id, {
    ...assign(call, request, assignee),
    agreement: { amount, price_type, text: words },
    due: bid.date,
  });
  share(call, request.id);
  // Reads like "$180.00 in total, due December 31, 2099: Includes the way there"; without words
  // from the bidder it stops after the date.
  const agreed = `${priceOf(bidRequest)}, due ${DateTime.fromISO(bid.date).toFormat('MMMM d, yyyy')}${words ? `: ${words}` : ''}`;
  // Each side gets an entry of its own, since a history belongs to an account.
  for (const accountId of [bid.accountId, bidRequest.accountId]) {
    remember(call, EntityKind.Workorder, request.id, TimelineAction.Agreed, { accountId, text: agreed });
  }
  // `request` was read before the change and the sharing. The number in the link is the one under
  // which the professional knows the request, which can differ from the landlord's.
  const shared = store.find(requests, request.id)!;
  call.mail({
    about: NotificationGroupKey.MaintenanceStatusChanges,
    to: professional!.email,
    subject: `${fullName(landlord!)} has hired you`,
    text: `"${request.title}" is yours, for ${priceOf(bidRequest)}: ${homeOf(shared, store)}\nAll that you need to know stands in the request:`,
    link: MaintenanceRoute.View(numberFor(shared, call.seenBy(professional!.id))),
  });
}

/** They don't see the job any more, and can't bid on it again. */
function ignore(call: Call, bid: BidRow, ignored: readonly BidRequestRow[]): void {
  // Told first, while the ignored bidders still see the job. Afterwards the news would miss them.
  tellOfJob(call, bid);
  for (const { id, accountId } of ignored) {
    call.store.change(bidRequests, id, { status: MaintenanceBidRequestStatus.Ignored });
    const thread = conversationAbout(bid, call, accountId);
    if (thread) call.removeWhole(threads, thread.id);
  }
}

export function ignoreOne(call: Call, id?: number): void {
  const { bid, bidRequest } = answered(call, id);
  ignore(call, bid, [bidRequest]);
}

/** A question, or its answer, between the landlord and one service pro. */
function say(call: Call, bid: BidRow, professionalId: number, words?: string): void {
  // Asked on top of what the route demands, so the right to edit work orders alone doesn't allow
  // writing messages.
  call.demand('messages', 'create');
  const body = words ?? call.body({ body: text(MessengerConst.CHARACTER_LIMIT) }).body;
  const about = { type: MessengerThreadType.MaintenanceRequestsBidding, bid_id: bid.id, property_id: bid.property_id };
  // A job has one conversation per service pro. Whoever writes first opens it, and the other
  // side's answer goes into the same one.
  const thread =
    conversationAbout(bid, call, professionalId) ??
    call.store.add(threads, { ...about, people: [bid.accountId, professionalId], left: [], created_at: call.now });
  sayAsUser(call, thread, body);
}

/**
 * For callers that bring the words themselves; the routes below leave them out and `say` reads
 * them from the body.
 */
export function sayTo(call: Call, id: number, words: string): void {
  const { bid, bidRequest } = answered(call, id);
  say(call, bid, bidRequest.accountId, words);
}

const section = 'workorders';
const offering = { section, action: 'edit', roles: [UserRole.Landlord, UserRole.LandlordAdmin] } as const;
const bidding = { section, roles: [UserRole.Professional] };

export const jobRoutes = routes((api) => {
  const path = '/maintenance_requests/bids';
  // Spread into a new array because `reverse` works in place and would otherwise turn round the
  // array it was given.
  const newestFirst = ({ store }: Call) => [...store.all(bids)].reverse();
  api.get(path, bidding, (call) => listDocument(call, bids, newestFirst(call)));
  // Stands before `/:id`, whose pattern would fit `points` as well.
  api.get(`${path}/points`, bidding, (call) =>
    call.rows(bids).flatMap((bid) => {
      // A job without a position is left out of the map; it still stands in the list.
      const coordinates = positionOfJob(bid, call);
      return coordinates ? { id: bid.id, coordinates } : [];
    }),
  );
  // Names no roles, as landlords and service pros both open jobs here.
  api.get(`${path}/:id`, { section }, (call) => itemDocument(call, bids, open(call)));
  api.post(path, offering, (call) => itemDocument(call, bids, post(call)));
  // Ends the job but keeps its row, which `open` may still need.
  api.delete(`${path}/:id`, offering, (call) => endJob(call, call.row(bids)));
  api.put(`${path}/:id/requests/ignore`, offering, (call) => {
    const bid = call.row(bids);
    ignore(call, bid, call.rowsBy(bidRequests, 'bid_id', bid.id));
  });
  api.post(`${path}/:id/messages`, bidding, (call) => say(call, call.row(bids), call.me.accountId));

  api.post(`${path}/requests`, bidding, (call) => itemDocument(call, bidRequests, bidOn(call)));
  api.delete(`${path}/requests/:id`, bidding, (call) => {
    const { id, bid_id } = call.row(bidRequests);
    // Told before the bid is removed: it may be the only reason why its owner still sees the job.
    tellOfJob(call, call.row(bids, bid_id));
    call.store.remove(bidRequests, id);
  });
  api.put(`${path}/requests/:id/hire`, offering, (call) => hire(call));
  api.put(`${path}/requests/:id/ignore`, offering, (call) => ignoreOne(call));
  api.post(`${path}/requests/:id/messages`, offering, (call) => {
    const { bid, bidRequest } = answered(call);
    say(call, bid, bidRequest.accountId);
  });
});
