import { CountryHelper } from '@app/core/model/country.helper';
import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { MaintenanceBidPriceType, MaintenanceListMeta, MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import {
  JobMeta,
  type MaintenanceBidRecord,
  type MaintenanceBidRequestRecord,
  MaintenanceBidRequestStatus,
} from '@app/features/maintenance/jobs/api/maintenance-bid';
import { MaintenanceBidDataState, MaintenanceBidHelper } from '@app/features/maintenance/jobs/api/maintenance-bid.helper';
import type { Call } from '../../core/call';
import { type RowOf, extend, goesWith, resource } from '../../core/feature';
import { onDemand } from '../../core/rules';
import type { Rows } from '../../core/store';
import { isResting, userTable } from '../../core/user';
import { users } from '../accounts/users';
import { provettaOf } from '../contacts/real-users';
import { clients } from '../contacts/clients';
import { positionOf } from '../geocode/positions';
import { bareZip } from '../geocode/zip-codes';
import { unreadIn } from '../messenger/records';
import { threads } from '../messenger/threads';
import { profileOf } from '../on-boarding/professional-profile';
import { type PropertyRow, cityAddress, properties } from '../properties/properties';
import { chainOf } from './categories';
import { closedUser } from './request-parts';
import { type RequestRow, numberFor, requestFiles, requests } from './requests';
import { shownVerification } from '../verification/records';
import { professionalSite } from '../websites/site-address';

/** A request that its landlord offers to the service pros nearby. It stays when it has ended, so that late answers can be told so. */
export interface BidRow extends RowOf<MaintenanceBidRecord> {
  readonly accountId: number;
  readonly request_id: number;
  readonly property_id: number;
  /** After its life time, or with whatever ends it sooner. */
  readonly ends_at: string;
  /** Service pros who have opened it. */
  readonly viewed_by: readonly number[];
}

export interface BidRequestRow extends Omit<RowOf<MaintenanceBidRequestRecord>, 'site_url'> {
  /** The service pro. */
  readonly accountId: number;
  /** Whoever has the landlord's e-mail may answer, once. */
  readonly link_token?: string | null;
}

/** "$45.00 per hour" */
export const priceOf = ({ amount, price_type }: Pick<BidRequestRow, 'amount' | 'price_type'>): string =>
  `$${amount.toFixed(2)} ${price_type === MaintenanceBidPriceType.PerHour ? 'per hour' : 'in total'}`;

export const isOpen = ({ ends_at }: BidRow, { now }: Pick<Call, 'now'>): boolean => ends_at > now;

export const openJobOf = ({ id }: Pick<RequestRow, 'id'>, call: Pick<Call, 'now' | 'store'>): BidRow | undefined =>
  call.store.by(bids, 'request_id', id).find((bid) => isOpen(bid, call));

/** Only for those can it be posted. */
export const canBeOffered = ({ assignee_id, property_id, status }: RequestRow, store: Rows): boolean =>
  status === MaintenanceStatus.New && !assignee_id && CountryHelper.isUSA(store.find(properties, property_id)?.country);

const placeOf = ({ property_id }: BidRow, { store }: Call): PropertyRow => store.find(properties, property_id)!;

/** Of the service pro who asks. */
export const ownRequestFor = ({ id }: BidRow, { me, store }: Call): BidRequestRow | undefined =>
  store.by(bidRequests, 'bid_id', id).find(({ accountId }) => accountId === me.accountId);

export const conversationAbout = ({ id }: BidRow, { store }: Pick<Call, 'store'>, professionalId: number) =>
  store.by(threads, 'bid_id', id).find(({ people }) => people.includes(professionalId));

/** Whoever does it for the price that was agreed on. */
export const contractorOf = ({ agreement, assignee_id }: RequestRow, store: Rows): number | null =>
  (agreement && store.find(clients, assignee_id)?.relation_id) || null;

/** By zip codes: those that the service pro has listed, or else where the business is. */
function areaOf(call: Call): readonly string[] {
  const { id, zip, zip_codes = [] } = call.store.find(users, call.me.accountId)!;
  const codes = zip_codes.length ? zip_codes : [profileOf(call, id)?.zip, zip];
  return codes.flatMap((code) => (code ? bareZip(code) : []));
}

const zipOf = (bid: BidRow, call: Call): string => bareZip(placeOf(bid, call).zip);

/** Nobody gets jobs, or is hired, without being verified and having a page. */
export function isReady(accountId: number, store: Rows): boolean {
  const { provetta, settings, verified_at } = store.find(users, accountId)!;
  const state = MaintenanceBidHelper.getDataState({ provetta, settings, verification: { verified_at } });
  return state === MaintenanceBidDataState.Ready && !isResting(accountId, store);
}

/** One on which somebody has bid stays, whatever becomes of them and their service area: they can withdraw. */
function isOffered(bid: BidRow, call: Call): boolean {
  const { me, store } = call;
  if (!isOpen(bid, call)) return false;
  const own = ownRequestFor(bid, call);
  if (own) return own.status !== MaintenanceBidRequestStatus.Ignored;
  return isReady(me.accountId, store) && areaOf(call).includes(zipOf(bid, call)) && !isResting(bid.accountId, store);
}

/** The number of the request for the service pro who was hired: their job has ended, and still leads there. */
export function hiredFor(bid: BidRow, call: Call): number | null {
  const request = requestOf(bid, call);
  const isTheirs = !isOpen(bid, call) && ownRequestFor(bid, call) && contractorOf(request, call.store) === call.me.accountId;
  return isTheirs ? numberFor(request, call) : null;
}

/** Whoever has bid, or posts the job: they may be strangers. */
const person = {
  of: 'user',
  made: ({ accountId }: Pick<BidRow, 'accountId'>, call: Call) => {
    const user = call.store.find(userTable, accountId);
    return user ? { id: user.id, role: user.role as UserRole, ...closedUser(user, call) } : null;
  },
  further: {
    // Users have no pictures yet.
    avatar: { of: 'avatar', made: () => null },
    verification: {
      of: 'verification',
      made: ({ accountId }: Pick<BidRow, 'accountId'>, call: Call) => shownVerification(call, call.store.find(userTable, accountId)),
    },
    provetta: { of: 'provetta', found: ({ accountId }: Pick<BidRow, 'accountId'>, call: Call) => provettaOf(accountId, call) },
  },
} as const;

export const bidRequests = resource<BidRequestRow, MaintenanceBidRequestRecord>({
  type: 'maintenance_request_bid_request',
  section: 'workorders',
  visible: ({ accountId, bid_id, status }, { me, store }) =>
    accountId === me.accountId ||
    (status === MaintenanceBidRequestStatus.Pending && store.find(bids, bid_id)?.accountId === me.accountId && isReady(accountId, store)),
  hidden: { link_token: true },
  attributes: { site_url: ({ accountId }, call) => professionalSite(call, call.store.find(users, accountId)) },
  relations: { user: person },
});

const requestOf = ({ request_id }: BidRow, { store }: Call): RequestRow => store.find(requests, request_id)!;

/** Until somebody is hired, this is all that anybody else learns of the request, whatever they ask for. */
function tellRequest(bid: BidRow, call: Call) {
  const { id, title, text, due, priority, initiated_at } = requestOf(bid, call);
  return { id, original_id: id, title, text, due, priority, initiated_at };
}

function isWithin(bid: BidRow, asked: unknown, call: Call): boolean {
  const [west, south, east, north] = String(asked).split(',').map(Number);
  const [longitude, latitude] = positionOfJob(bid, call) ?? [];
  return longitude! >= west! && longitude! <= east! && latitude! >= south! && latitude! <= north!;
}

/** Strangers learn its ZIP code, and not its street. */
export function positionOfJob(bid: BidRow, call: Call): [number, number] | undefined {
  const { city, state, zip } = placeOf(bid, call);
  return positionOf({ city, state, zip });
}

export const bids = resource<BidRow, MaintenanceBidRecord>({
  type: 'maintenance_request_bid',
  section: 'workorders',
  property: 'property_id',
  visible: (bid, call) => (UserRoleHelper.isProfessionalRole(call.me.role) ? isOffered(bid, call) : bid.accountId === call.me.accountId),
  hidden: { request_id: true, property_id: true, ends_at: true, viewed_by: true },
  relations: {
    meta: {
      of: 'maintenance_request_bid_meta',
      attributes: {
        hired_request_id: hiredFor,
        has_bid_request: onDemand(JobMeta.HasBidRequest, (bid, call) => !!ownRequestFor(bid, call)),
        is_viewed: onDemand(JobMeta.IsViewed, ({ viewed_by }, { me }) => viewed_by.includes(me.accountId)),
        unread_messages_count: onDemand(JobMeta.UnreadMessagesCount, (bid, call) => {
          const thread = conversationAbout(bid, call, call.me.accountId);
          return thread ? unreadIn(call, thread.id) : 0;
        }),
      },
    },
    bid_requests: { of: 'maintenance_request_bid_request', by: 'bid_id' },
    thread: { of: 'thread', found: (bid, call) => conversationAbout(bid, call, call.me.accountId) },
    maintenance_request: {
      of: 'maintenance_request',
      made: tellRequest,
      further: {
        meta: {
          of: 'maintenance_request_meta',
          attributes: {
            category_full_name: onDemand(JobMeta.CategoryFullName, (bid, { store }) =>
              chainOf(store, store.find(requests, bid.request_id)!.category_id)
                .map(({ name }) => name)
                .join(' / '),
            ),
          },
        },
        gallery: {
          of: 'file',
          made: (bid, call) =>
            requestFiles
              .many('files')
              .made(requestOf(bid, call), call)
              .filter(({ is_image }) => is_image),
        },
        video: {
          of: 'file',
          made: (bid, call) => requestFiles.many('video').made(requestOf(bid, call), call)[0] ?? null,
          further: { preview: { of: 'avatar', made: () => null } },
        },
        property: { of: 'property', made: (bid, call) => ({ cityAddress: cityAddress(placeOf(bid, call)) }) },
        user_landlord: person,
      },
    },
  },
  params: { bounds: isWithin },
  // Those that are alike stay as they come: the newest first.
  sorts: {
    new_first: ({ created_at }) => -Date.parse(created_at),
    old_first: ({ created_at }) => Date.parse(created_at),
    zip_codes: (bid, call) => areaOf(call).indexOf(zipOf(bid, call)) >>> 0,
    submitted: (bid, call) => !ownRequestFor(bid, call),
  },
});

export const jobOfRequest = extend(requests, {
  relations: {
    bid: { of: 'maintenance_request_bid', found: openJobOf },
    meta: {
      of: 'maintenance_request_meta',
      attributes: { has_bid: onDemand(MaintenanceListMeta.HasBid, (request, call) => !!openJobOf(request, call)) },
    },
  },
});

export const jobsGoWithRequest = goesWith(requests, bids, 'request_id');
export const answersGoWithJob = goesWith(bids, bidRequests, 'bid_id');
export const conversationsGoWithJob = goesWith(bids, threads, 'bid_id');
