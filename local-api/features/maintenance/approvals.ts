/*
 * Lets a landlord ask a property's owner to choose among quotes for a repair, and lets that owner
 * approve one or decline. ask stores the approval with its bids, shares the request and mails the
 * owner; decide and cancel work on a pending approval and refuse any other. lostOwners ends
 * approvals whose owner can no longer answer, before the change that caused it lands. Every status
 * change is told to both sides through tellOfApproval or endApproval where a call is at hand.
 */
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { CounterType } from '@app/core/counters/counter-type';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceApprovalStatus as Status } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { beforeLanding, counters, routes } from '../../core/feature';
import { choice, list, maybe, money, record, text, whole } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import type { Rows } from '../../core/store';
import { isClosed, isWithdrawn, userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { fileSent } from '../files/row-files';
import { belongsTo, ownerships } from '../properties/ownership';
import { homeOf, properties } from '../properties/properties';
import { remember } from '../timeline/history';
import { endApproval, pendingApprovalOf, tellOfApproval } from './approval-ending';
import { share } from './request-access';
import { type ApprovalBidRow, type ApprovalRow, approvalBidFiles, approvalBids, approvals } from './request-parts';
import { type RequestRow, numberFor, requests } from './requests';
import { demandEditable } from './saving';

const FEWEST_BIDS = 2;
const kind = EntityKind.Workorder;

/**
 * Covers the shape of each field alone. The number of quotes and the choice of owner are checked
 * in ask, where the request is known.
 */
const asked = {
  maintenance_request_id: whole(1, Infinity),
  owner_id: whole(1, Infinity),
  bids: list(record({ amount: money, file: fileSent })),
};

/** A connected one of the property: nobody else could answer. */
function ownerOf({ property_id }: RequestRow, ownerId: number, store: Rows): ClientRow | undefined {
  const owner = store.find(clients, ownerId);
  // Looks at the first ownership row of the property; whether the contact belongs to it is for
  // belongsTo to say.
  const isTheirs = belongsTo(store.by(ownerships, 'property_id', property_id)[0], ownerId);
  return isTheirs && owner?.status === ContactStatus.Accepted ? owner : undefined;
}

/**
 * Two refusals with different words: the first for a contact who isn't a connected owner, the
 * second for one whose account can't answer now. The accepted status checked in ownerOf is what
 * the assertion on relation_id relies on.
 */
function demandOwner({ store }: Call, request: RequestRow, ownerId: number) {
  const owner = ownerOf(request, ownerId, store);
  if (!owner) throw invalid({ owner_id: 'Choose a connected owner of this property.' });
  if (isWithdrawn(owner.relation_id!, store)) throw invalid({ owner_id: `${nameOf(owner)} can’t answer now. Choose somebody else.` });
  return owner;
}

/**
 * All checks come before the first store.add, so a refused ask leaves no approval without bids.
 * From there the order is store, share, remember, announce, mail.
 */
function ask(call: Call) {
  const { store } = call;
  const { maintenance_request_id, owner_id, bids } = sentAttributes(call, approvals, asked);
  const request = call.row(requests, maintenance_request_id);
  demandEditable(call, request);
  const owner = demandOwner(call, request, owner_id);
  if (bids.length < FEWEST_BIDS) throw invalid({ bids: `Add at least ${FEWEST_BIDS} quotes.` });
  // Keeps one pending approval for each request; pendingApprovalOf returns the first it finds and
  // counts on this.
  if (pendingApprovalOf(call, request)) {
    throw invalid({}, 'An owner is deciding already. Cancel that approval request first.');
  }
  // The currency is written on each bid, so priceOf needs no look at the property later.
  const { currency } = store.find(properties, request.property_id)!;
  const approval = store.add(approvals, { request_id: request.id, owner_id, status: Status.Pending, comment: null, approved_bid_id: null });
  // The bid is added first because its file is kept under bid.id.
  for (const { amount, file } of bids) {
    const bid = store.add(approvalBids, { approval_id: approval.id, amount, currency });
    approvalBidFiles.keep(call, bid.id, { file });
  }
  share(call, request.id);
  remember(call, kind, request.id, TimelineAction.AskedOwner, { accountId: call.me.accountId, text: nameOf(owner) });
  tellOfApproval(call, approval);
  // The mail is written as the owner sees things: their address, and through numberFor their
  // number of the request. The request is read from the store again for that, after share has run.
  const reader = call.seenBy(owner.relation_id!);
  call.mail({
    about: NotificationGroupKey.BidsApproval,
    to: reader.me.email,
    subject: `Please choose a quote: ${request.title}`,
    text: `${nameOf(store.find(userTable, call.me.accountId)!)} asks you to approve one of ${bids.length} quotes for a repair at ${homeOf(request, store)}.`,
    link: MaintenanceRoute.View(numberFor(store.find(requests, request.id)!, reader)),
  });
  return itemDocument(call, approvals, approval);
}

/**
 * An amount of 99.5 in USD becomes "$99.50".
 */
const priceOf = ({ amount, currency }: ApprovalBidRow): string => amount.toLocaleString('en-US', { style: 'currency', currency });

/** What is decided stays so. */
function demandPending({ status }: ApprovalRow): void {
  if (status !== Status.Pending) throw invalid({}, 'This approval request is closed already.');
}

/**
 * Two guards come before the sent fields are read: another owner's approval gives 404, and one
 * that is decided or canceled gives 422.
 */
function decide(call: Call) {
  const { me, store } = call;
  const approval = call.row(approvals);
  if (store.find(clients, approval.owner_id)?.relation_id !== me.accountId) throw notFound();
  demandPending(approval);
  const { status, approved_bid_id, comment } = sentAttributes(call, approvals, {
    status: choice([Status.Approved, Status.Declined]),
    approved_bid_id: maybe(whole(1, Infinity)),
    comment: maybe(text(500, 0)),
  });
  const isApproved = status === Status.Approved;
  // Looked up for an approval only. When the owner declines, a sent approved_bid_id is ignored and
  // null is stored.
  const bid = isApproved ? store.find(approvalBids, approved_bid_id) : undefined;
  // Catches a missing bid too: undefined never equals approval.id. Without the comparison, a quote
  // of another approval could be chosen by its id.
  if (isApproved && bid?.approval_id !== approval.id) throw invalid({ approved_bid_id: 'Choose one of the quotes.' });
  // An empty comment is stored as null, so there is one way to say that nothing was written.
  const changed = store.change(approvals, approval.id, { status, approved_bid_id: bid?.id ?? null, comment: comment || null });
  tellOfApproval(call, changed);
  const { landlord_id, id } = store.find(requests, approval.request_id)!;
  // The landlord and the owner have separate timelines, so each gets an entry of their own.
  for (const accountId of [landlord_id!, me.accountId]) {
    // bid is set exactly when the owner approved, as the check above threw otherwise, so it also
    // tells the two kinds of entry apart.
    if (bid) remember(call, kind, id, TimelineAction.WorkorderApprovalApproved, { accountId, text: priceOf(bid) });
    else remember(call, kind, id, TimelineAction.WorkorderApprovalDeclined, { accountId });
  }
  return itemDocument(call, approvals, changed);
}

function cancel(call: Call): void {
  const approval = call.row(approvals);
  demandPending(approval);
  endApproval(call, approval);
}

/** Whoever has sold, is disconnected or has left decides nothing any more, and somebody else can be asked. */
export const lostOwners = beforeLanding((work) => {
  const { store } = work;
  // Skips the walk over pending approvals unless one of the three tables that decide about an
  // owner has changed.
  if (![clients, ownerships, userTable].some(({ type }) => store.changes.has(type))) return;
  for (const approval of store.by(approvals, 'status', Status.Pending)) {
    // Asks ownerOf again, the same test as when the owner was asked, so a sold property or a lost
    // connection ends the approval.
    const owner = ownerOf(store.find(requests, approval.request_id)!, approval.owner_id, store);
    if (!owner || isClosed(owner.relation_id!, store)) endApproval(work, approval);
  }
});

/** What an owner has to decide. */
function pendingOf({ me, store }: Call): number {
  // One account can be a contact of several landlords, so the approvals of all these contacts are
  // added up: two from one and one from another make 3.
  const contacts = store.by(clients, 'relation_id', me.accountId);
  return contacts.flatMap(({ id }) => store.by(approvals, 'owner_id', id)).filter(({ status }) => status === Status.Pending).length;
}

/**
 * The two tables named are those pendingOf reads.
 */
export const approvalCounters = counters([approvals, clients], { [CounterType.MaintenancePendingOwnerApproval]: pendingOf });

export const approvalRoutes = routes((api) => {
  const PATH = '/maintenance_requests/owner_approvals';
  // Asking and taking back need the right to edit workorders; deciding goes by the owner's role,
  // and decide itself checks which owner it is.
  const landlords = { section: 'workorders', action: 'edit', roles: [UserRole.Landlord, UserRole.LandlordAdmin] } as const;
  const owners = { roles: [UserRole.Owner] };
  api.post(PATH, landlords, ask);
  api.put(`${PATH}/:id`, owners, decide);
  api.delete(`${PATH}/:id`, landlords, cancel);
  api.get('/statistics/owner_approvals', owners, (call) => ({ data: [], meta: { pending: pendingOf(call) } }));
});
