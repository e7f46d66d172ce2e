import { UserRoleHelper } from '@app/core/user/user-role';
import type { UserSettings } from '@app/core/user/user';
import { FeedType } from '@app/features/feed/api/feed-type';
import { MaintenanceApprovalStatus, MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { MILLISECONDS_PER_DAY, toServerTime } from '../../core/time';
import { fullName, userTable } from '../../core/user';
import type { Audience, Work } from '../../core/work';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { addedTo, changesOf } from '../feed/changes';
import { dailyNews } from '../feed/daily-news.part';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { accountName, asMarkup, listed, moneyText } from '../feed/texts';
import { messages, threads } from '../messenger/threads';
import { homeOf } from '../properties/properties';
import { bidRequests, bids } from './jobs';
import { approvalBids, approvals, requestReviews, sidesOf } from './request-parts';
import { type RequestRow, colleagueOn, numberAt, requests } from './requests';

const section = 'workorders';

/** Nobody is signed in while a job runs. */
type Doing = Work & Partial<Pick<Call, 'user'>>;

/** Links lead to it by the number of each; pages and texts call it the same for all. */
export const aboutFor = (accountId: number, request: RequestRow, { store }: { readonly store: Rows }) => ({
  maintenance_request_id: numberAt(request, accountId),
  maintenance_request_number: request.id,
  maintenance_request_title: request.title,
  has_property: !!request.property_id,
  property_info: asMarkup(homeOf(request, store)),
});

/** All of an account who may see it. Where one of them has done it, the others one by one: nobody reads of themselves. */
function readersAt(work: Doing, accountId: number, request: RequestRow): Audience[] {
  const { store, user } = work;
  const all = { accountId, section, property_id: request.property_id } as const;
  if (accountId !== user?.accountId) return [all];
  return store.by(userTable, 'accountId', accountId).flatMap(({ id }) => (id === user.id ? [] : { ...all, user_id: id }));
}

/** Colleagues know each other by name, and everybody else the account. */
export const actorFor = (accountId: number, { store, user }: Doing): string =>
  user?.accountId === accountId ? fullName(user) : accountName(user?.accountId, store);

export const newRequests = feedNews((work: Doing) => {
  for (const { now, before } of changesOf(work, requests)) {
    const { accounts, author_id, landlord_id } = now;
    for (const accountId of accounts) {
      const isPro = UserRoleHelper.isProfessionalRole(work.store.find(userTable, accountId)?.role);
      if (before?.accounts.includes(accountId) || !(isPro || accountId === landlord_id)) continue;
      // What a series posts has an e-mail of its own.
      if (accountId === author_id && !work.actor) continue;
      // A service pro gets it from the landlord, whoever has reported it.
      const creator_name = isPro && landlord_id ? accountName(landlord_id, work.store) : actorFor(accountId, work);
      const details = { ...aboutFor(accountId, now, work), creator_name };
      // Whoever is hired reads more in the e-mail about that.
      const isHired = isPro && !!now.agreement && !before?.agreement;
      for (const whom of readersAt(work, accountId, now)) {
        work.notify(whom, FeedType.NewMaintenanceRequest, details, isHired ? { about: null } : {});
      }
    }
  }
});

/** Of a new one all colleagues hear, and whoever has it reads that. */
export const givenRequests = feedNews((work: Doing) => {
  for (const { now, before } of changesOf(work, requests)) {
    const colleague = colleagueOn(now);
    if (!before || !colleague || colleague === colleagueOn(before) || colleague === work.actor) continue;
    const accountId = now.landlord_id!;
    const details = { ...aboutFor(accountId, now, work), creator_name: actorFor(accountId, work), is_given: true };
    work.notify({ accountId, user_id: colleague, section, property_id: now.property_id }, FeedType.NewMaintenanceRequest, details);
  }
});

export const resolvedRequests = feedNews((work: Doing) => {
  const by = work.user?.accountId;
  for (const { now, before } of changesOf(work, requests)) {
    const isForReview = now.status === MaintenanceStatus.InReview;
    if (!by || !before || before.status === now.status || !(isForReview || now.status === MaintenanceStatus.Resolved)) continue;
    for (const accountId of now.accounts) {
      const isLandlord = accountId === now.landlord_id;
      if (isForReview && !isLandlord) continue;
      const details = { ...aboutFor(accountId, now, work), resolver_name: actorFor(accountId, work), is_for_review: isForReview };
      const type = isLandlord ? FeedType.MaintenanceResolved : FeedType.TenantMaintenanceResolved;
      for (const whom of readersAt(work, accountId, now)) work.notify(whom, type, details);
    }
  }
});

/** A service pro offers to do a posted job, or writes about it: what follows at once belongs to the same message. */
export const jobMessages = feedNews((work) => {
  const { store } = work;
  const offers = addedTo(work, bidRequests).map(({ accountId, bid_id }) => ({ accountId, bid: store.find(bids, bid_id) }));
  const written = addedTo(work, messages).flatMap(({ id, sender_id, system_type, thread_id }) => {
    const bid = store.find(bids, store.find(threads, thread_id)?.bid_id);
    const accountId = store.find(userTable, sender_id)?.accountId;
    const last =
      bid &&
      store
        .by(messages, 'thread_id', thread_id)
        .filter((each) => each.id < id)
        .at(-1);
    return bid && accountId && !system_type && last?.sender_id !== sender_id ? { accountId, bid } : [];
  });
  for (const { accountId, bid } of [...offers, ...written]) {
    const request = store.find(requests, bid?.request_id);
    if (!bid || !request || accountId === bid.accountId) continue;
    const whom = { accountId: bid.accountId, section, property_id: bid.property_id } as const;
    const details = { ...aboutFor(bid.accountId, request, work), sender_name: accountName(accountId, store) };
    work.notify(whom, FeedType.MaintenanceJobMessage, details);
  }
});

export const decidedApprovals = feedNews((work) => {
  const { store } = work;
  for (const { now, before } of changesOf(work, approvals)) {
    const isApproved = now.status === MaintenanceApprovalStatus.Approved;
    const request = store.find(requests, now.request_id);
    if (!before || before.status === now.status || !request?.landlord_id) continue;
    if (!isApproved && now.status !== MaintenanceApprovalStatus.Declined) continue;
    const bid = store.find(approvalBids, now.approved_bid_id);
    const whom = { accountId: request.landlord_id, section, property_id: request.property_id } as const;
    work.notify(whom, FeedType.MaintenanceApprovalDecided, {
      ...aboutFor(request.landlord_id, request, work),
      owner_name: nameOf(store.find(clients, now.owner_id) ?? {}),
      is_approved: isApproved,
      amount: bid && moneyText(bid.amount, bid.currency),
    });
  }
});

/** Nobody hears of a review that staff haven't published. */
export const newReviews = feedNews((work) => {
  const { store } = work;
  for (const { before, now } of changesOf(work, requestReviews)) {
    if (!now.is_published || before?.is_published) continue;
    const { revieweeId, reviewerId } = sidesOf(now, store);
    const [pro, request] = [store.find(userTable, revieweeId), store.find(requests, now.request_id)];
    if (!pro || !request) continue;
    const isOpen = (pro.settings as UserSettings).website?.is_inited;
    work.notify(pro.id, isOpen ? FeedType.ReviewReceived : FeedType.ReviewReceivedInactiveSite, {
      reviewable_id: request.id,
      reviewable_title: request.title,
      reviewer_role: 'landlord',
      reviewer_name: accountName(reviewerId, store),
    });
  }
});

export const jobsOfTheDay = dailyNews((call) => {
  if (!UserRoleHelper.isProfessionalRole(call.me.role)) return;
  const since = toServerTime(call.time - MILLISECONDS_PER_DAY);
  const fresh = call.store.all(bids).filter(({ created_at }) => created_at >= since);
  const titles = call.rows(bids, {}, fresh).flatMap(({ request_id }) => call.store.find(requests, request_id)?.title ?? []);
  if (titles.length) call.notify(call.me.id, FeedType.NewJob, {}, { more: listed(titles) });
});

/** Somebody may have taken it over since. */
export const requestSubject = feedSubject('maintenance_request_id', (number, call) => {
  const [request] = call.rowsBy(requests, 'numbers', number);
  if (!request) return null;
  const isOpen = request.status === MaintenanceStatus.New && !request.assignee_id;
  const maintenance_request_number = request.id;
  return {
    maintenance_request_number,
    show_add_service_pro_buttons: isOpen && request.landlord_id === call.me.accountId,
    is_yours: colleagueOn(request) === call.me.id,
  };
});
