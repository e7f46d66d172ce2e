/*
 * Fills the store with sample requests and what hangs on them: tenants, approvals with quotes,
 * materials, conversations, settings, photos and videos. Three lists hold the requests in short
 * form, two for landlords and one for a service pro; seededRequests adds to each entry its id,
 * landlord and position. The seeds then derive full rows, so ids and dates follow from where an
 * entry stands in its list. Tenants, service pros and owners are contacts, and their relation_id
 * decides which further accounts have a request.
 */
import { toCents } from '@app/core/model/money';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import {
  MaintenanceApprovalStatus as Approval,
  MaintenanceAvailableTime as Time,
  MaintenanceConfig,
  MaintenanceResidencePet as Pet,
  Priority,
  MaintenanceStatus as Status,
} from '@app/features/maintenance/api/maintenance-terms';
import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { Currency } from '@app/ui/services/currency/currency.options';
import { FileOther } from '@app/ui/services/media/file-other';
import { FileProcessingState } from '@app/ui/services/media/file-processing-state';
import { VideoType } from '@app/ui/services/media/video-type';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { clients } from '../contacts/clients';
import { equipment } from '../equipment/equipment';
import { SEEDED_VIDEO, drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { leaseRoommates } from '../leases/leases';
import { threads } from '../messenger/threads';
import { approvalBids, approvals, requestMaterials, requestTenants } from './request-parts';
import { type RequestRow, requests } from './requests';
import { emptyRequest } from './saving';
import { maintenanceSettings, usualSettings } from './settings';

/**
 * These are account ids, as author_id, landlord_id and accounts hold them. Contacts have numbers
 * of their own: the same person is 5 as GRACE and 201 as GRACE_CONTACT, and mixing the two would
 * link a request to somebody else.
 */
const [OLIVIA, MARCUS, ETHAN, DIEGO] = [1, 2, 4, 6] as const;
const GRACE = 5;
/** In the address book of Marcus. */
const GRACE_CONTACT = 201;
/**
 * Requests that requestThreads leaves out, so that they don't get a second conversation.
 */
const TALKED_ABOUT = [1201, 1202, 1203];

const { New, InProgress, InReview, Resolved, Canceled, Archived } = Status;
const { Low, High, Critical } = Priority;

/**
 * The short form of a request. What it leaves out comes from emptyRequest and the defaults in
 * requestSeeds; the fields declared here in addition are mostly instructions that requestSeeds
 * takes out again before it builds the row.
 */
interface Seeded extends Partial<RequestRow> {
  readonly title: string;
  readonly category_id: number;
  /** For a service pro's own job. */
  readonly street?: string;
  /** Those of the unit. */
  readonly withTenants?: boolean;
  readonly withEquipment?: boolean;
  /**
   * Anything set here also yields an approval, two quotes and their files, and lets the owner have
   * the request.
   */
  readonly approval?: Approval;
  /** So many days ago whoever did it wrote the report. */
  readonly doneFor?: number;
}

/**
 * The id is that of a contact. Contact 204 gets the job without sharing, so request 1204 has an
 * assignee but gives no account to them.
 */
const pro = (assignee_id: number) => ({ assignee_id, assignee_type: AssigneeType.Professional, is_assignee_shared: assignee_id !== 204 });
/**
 * Here the id is that of a user, which assigneeItem looks up in userTable. Without
 * is_assignee_shared, requestSeeds adds no account for a colleague.
 */
const colleague = (assignee_id: number) => ({ assignee_id, assignee_type: AssigneeType.Landlord });

/**
 * The position makes the id: the first entry is 1201, the 22nd 1222. INTERCOM, TALKED_ABOUT, the
 * materials, the photos and the tests refer to these numbers, so a new entry belongs at the end;
 * one put in between would shift all that follow.
 */
const managed: readonly Seeded[] = [
  {
    title: 'Kitchen tap drips',
    text: '<p>It has become worse since <strong>Sunday</strong>.</p>',
    category_id: 129,
    property_id: 101,
    unit_id: 10101,
    status: InProgress,
    author_id: ETHAN,
    ...pro(205),
    withTenants: true,
    approval: Approval.Pending,
    entry_allowed: true,
    residence_alarm_code: '4711',
    residence_pets: [Pet.Dog],
  },
  {
    title: 'No hot water',
    text: '<p>The boiler shows a red light.</p>',
    category_id: 328,
    property_id: 101,
    unit_id: 10101,
    status: Resolved,
    priority: High,
    ...pro(205),
    approval: Approval.Approved,
    doneFor: 1,
  },
  {
    title: 'Gutter is loose',
    category_id: 624,
    property_id: 102,
    unit_id: 10203,
    ...pro(205),
    status: InProgress,
    approval: Approval.Declined,
  },
  { title: 'Elevator stops between two floors', category_id: 26, property_id: 102, priority: Critical, status: InProgress, ...pro(204) },
  { title: 'Light in the hallway flickers', category_id: 556, property_id: 102, recurring_id: 1, approval: Approval.Canceled },
  { title: 'Toilet keeps running', category_id: 116, property_id: 102, unit_id: 10201, withTenants: true },
  {
    title: 'Refrigerator is too warm',
    category_id: 219,
    property_id: 102,
    unit_id: 10202,
    priority: High,
    withEquipment: true,
    withTenants: true,
  },
  { title: 'Window in the bedroom does not close', category_id: 357, property_id: 102, unit_id: 10204, status: InReview, ...pro(205) },
  {
    title: 'Ants in the kitchen',
    category_id: 432,
    property_id: 102,
    unit_id: 10205,
    status: Resolved,
    recurring_id: 2,
    withTenants: true,
  },
  { title: 'Smoke alarm beeps', category_id: 607, property_id: 102, unit_id: 10206, priority: High, status: Canceled },
  { title: 'Bins were not emptied', category_id: 519, property_id: 102, status: Archived, priority: Low },
  {
    title: 'Air conditioning blows warm air',
    category_id: 267,
    property_id: 103,
    unit_id: 10301,
    priority: High,
    withEquipment: true,
    withTenants: true,
  },
  { title: 'Shower head is blocked', category_id: 175, property_id: 103, unit_id: 10302, priority: Low, withTenants: true },
  { title: 'Entry door does not lock', category_id: 350, property_id: 103, priority: Critical, status: InProgress, ...colleague(2) },
  { title: 'Water stain on the ceiling', category_id: 157, property_id: 103, unit_id: 10303, status: InReview, ...pro(205) },
  {
    title: 'Carpet has to be cleaned',
    category_id: 420,
    property_id: 103,
    unit_id: 10304,
    status: Resolved,
    priority: Low,
    recurring_id: 8,
  },
  { title: 'Radiator stays cold', category_id: 281, property_id: 104, unit_id: 10401, withEquipment: true },
  { title: 'Tiles in the bathroom are cracked', category_id: 189, property_id: 104, unit_id: 10402, status: Canceled },
  { title: 'Hedge grows over the path', category_id: 442, property_id: 106 },
  {
    title: 'Garage door does not open',
    category_id: 542,
    property_id: 106,
    unit_id: 10601,
    status: InProgress,
    ...colleague(2),
    withEquipment: true,
  },
  { title: 'Outlet without power', category_id: 569, property_id: 107, unit_id: 10702, priority: High },
  { title: 'Intercom is silent', category_id: 371, property_id: 107, status: Resolved },
  { title: 'Pothole in front of Hall A', category_id: 546, property_id: 108, priority: Low, status: Archived },
  { title: 'Washing machine leaks', category_id: 291, property_id: 109, withEquipment: true },
  { title: 'Fence has fallen over in the storm', category_id: 588, property_id: 112, status: InReview, priority: High },
  { title: 'Roof leaks above the stairs', category_id: 619, property_id: 113, priority: Critical },
  { title: 'Dishwasher does not drain', category_id: 246, property_id: 114, status: Resolved, ...pro(205), doneFor: 21 },
  { title: 'Front door needs painting', category_id: 681, property_id: 116, status: Canceled, priority: Low },
  { title: 'Steps at the back are loose', category_id: 528, property_id: 117, status: Archived },
  { title: 'Chimney needs sweeping', category_id: 632, property_id: 119, recurring_id: 7, approval: Approval.Pending },
];

/**
 * Numbered from 1101 in the same way. The photo and the video of 1101 belong to the first entry,
 * so that one has to keep its place.
 */
const own: readonly Seeded[] = [
  {
    title: 'Heating makes a knocking noise',
    text: '<p>Mostly in the morning, and in the living room.</p>',
    category_id: 283,
    property_id: 1,
    unit_id: 101,
    author_id: ETHAN,
    withTenants: true,
    priority: High,
  },
  { title: 'Bathroom sink is clogged', category_id: 125, property_id: 1, unit_id: 101, status: InProgress, ...pro(400), withTenants: true },
  { title: 'Doorbell does not ring', category_id: 371, property_id: 2, status: Resolved, priority: Low },
  { title: 'Wasps below the roof', category_id: 25, property_id: 2, priority: High },
  { title: 'Ceiling fan wobbles', category_id: 583, property_id: 3, status: Canceled },
  { title: 'Boat house needs new locks', category_id: 350, property_id: 4, status: InProgress, ...colleague(3) },
  { title: 'Staircase has to be painted', category_id: 370, property_id: 5 },
  { title: 'Washing machine does not spin', category_id: 290, property_id: 5, unit_id: 501, withTenants: true, withEquipment: true },
  { title: 'Kitchen drawer is stuck', category_id: 395, property_id: 5, unit_id: 502, status: InReview, ...pro(400) },
  { title: 'Shop window is cracked', category_id: 361, property_id: 6, unit_id: 601, priority: Critical, withTenants: true },
  { title: 'Leaves in the gutters', category_id: 623, property_id: 6, status: Archived, priority: Low },
  { title: 'Oven heats too much', category_id: 312, property_id: 6, unit_id: 602, status: Resolved },
];

/** Service pros keep their own jobs. */
const jobs: readonly Seeded[] = [
  { title: 'Pool pump is noisy', category_id: 501, street: '41 Creek Road', client_id: 602 },
  { title: 'New faucet in the kitchen', category_id: 133, street: '18 Barton Row', client_id: 604, status: InProgress },
  { title: 'Burst pipe in the laundry', category_id: 166, street: '7 Avenue G', client_id: 610, status: Resolved, priority: High },
];

/**
 * Each group has a hundred numbers before the next begins: managed may grow up to 1300, and one
 * entry more would collide with the first job. Jobs have no landlord, which is what makes them a
 * service pro's own.
 */
const groups = [
  { first: 1101, landlord_id: OLIVIA, requests: own },
  { first: 1201, landlord_id: MARCUS, requests: managed },
  { first: 1301, landlord_id: null, requests: jobs },
];

/** With everything that belongs to them. */
const seededRequests = groups.flatMap(({ first, landlord_id, requests: all }) =>
  all.map((request, index) => ({ ...request, id: first + index, landlord_id, index })),
);

/** Everybody who could not hear the intercom: the last three have moved out since. */
const INTERCOM = { id: 1222, tenants: [232, 233, 234, 235, 256, 257, 258, 251, 253, 254] };

/**
 * Gives contact ids, not accounts. Both tenantSeeds and requestSeeds ask here, so the tenants
 * named on a request and the accounts that have it come from the same people.
 */
const tenantsIn = (seeded: SeededRows, { id, unit_id, withTenants }: Partial<Seeded>): readonly number[] => {
  // This request is for a whole property and names no unit, so its tenants can't be found through
  // a lease and are listed by hand.
  if (id === INTERCOM.id) return INTERCOM.tenants;
  // The unit's number serves as the lease's number, so the seeded leases have to be numbered like
  // their units. Each entry with withTenants names a unit; the 0 only stands in for the type.
  return withTenants ? seeded.by(leaseRoommates, 'lease_id', unit_id ?? 0).map(({ contact_id }) => contact_id) : [];
};

/**
 * Ids are counted after flattening, over all requests: if 1101 had two tenants, they would be 1
 * and 2, and the next request would go on with 3. A tenant counts as shared only if the contact
 * has a relation_id, as there is no account to share with otherwise.
 */
export const tenantSeeds = seeds(requestTenants, (seeded) =>
  seededRequests
    .flatMap((request) => tenantsIn(seeded, request).map((contact_id) => ({ request_id: request.id, contact_id })))
    .map((tenant, index) => ({ id: index + 1, ...tenant, shared: !!seeded.find(clients, tenant.contact_id)?.relation_id })),
);

/**
 * Approvals, quotes and quote files all start from this list, which keeps them in step.
 */
const askedOwners = seededRequests.filter(({ approval }) => approval);
/** Two for each approval. */
const QUOTES = [480, 355.5];
/**
 * Ids are derived, so that approvalSeeds can name a quote without looking it up: request 1202 has
 * 12020 for 480 and 12021 for 355.5. With ten ids for each request, QUOTES may hold ten amounts at
 * most before they run into those of the next one.
 */
const quotesOf = ({ id }: { id: number }) => QUOTES.map((amount, index) => ({ id: id * 10 + index, approval_id: id, amount }));

/**
 * An approval takes the id of its request, which quotesOf relies on when it sets approval_id from
 * the same number. For an approved one the second quote is chosen: 12021, the cheaper, for request
 * 1202.
 */
export const approvalSeeds = seeds(approvals, () =>
  askedOwners.map(({ id, approval }) => ({
    id,
    request_id: id,
    owner_id: GRACE_CONTACT,
    status: approval!,
    approved_bid_id: approval === Approval.Approved ? quotesOf({ id })[1]!.id : null,
    comment: approval === Approval.Declined ? 'Please ask one more company.' : null,
  })),
);

/**
 * The rows come from quotesOf like approved_bid_id above, so the chosen id does exist among them.
 */
export const quoteSeeds = seeds(approvalBids, () => askedOwners.flatMap(quotesOf).map((quote) => ({ ...quote, currency: Currency.USA })));

/**
 * One picture for each quote. The flattened order gives the file ids, and the five approvals with
 * two quotes each take 94100 to 94109 of the range. The owner and the place both name the quote;
 * the amount is drawn into the receipt, so picture and row agree.
 */
export const quoteFiles = seeds(files, [94100, 94149], (seeded) =>
  askedOwners.flatMap(quotesOf).map(({ id, amount }, index) => ({
    id: 94100 + index,
    token: `quote-${id}`,
    accountId: MARCUS,
    type: FileOther.WorkOrderApprovalBids,
    position: 0,
    name: 'Quote.jpg',
    ext: 'jpg',
    media: 'image/jpeg',
    size: 61_000,
    created_at: seeded.time(-2),
    owner: { type: approvalBids.type, id },
    place: placeOf(approvalBids.type, id, 'file'),
    ...drawnContent('receipt', [toCents(amount)], FileOther.WorkOrderApprovalBids),
  })),
);

/**
 * The instructions are taken out of the entry here and what remains is spread into the row. The
 * order of the spreads matters: emptyRequest first, then the defaults for status and priority,
 * then the entry, and last what is computed, which must win.
 */
export const requestSeeds = seeds(requests, (seeded) =>
  seededRequests.map(({ approval, doneFor, index, street, withEquipment, withTenants, ...request }) => {
    const { id, landlord_id, property_id = null } = request;
    // Without an author the landlord has written it, and for a job without a landlord the service
    // pro has.
    const author_id = request.author_id ?? landlord_id ?? DIEGO;
    // Contacts who get the request besides its author and landlord. An assignee counts only if the
    // job is shared with them, and the owner only if there is an approval.
    const people = [
      ...tenantsIn(seeded, { ...request, withTenants }),
      ...(request.is_assignee_shared ? [request.assignee_id] : []),
      ...(approval ? [GRACE_CONTACT] : []),
    ];
    // From contacts to accounts. Whoever has no relation_id falls out through the empty list, so
    // they may be named on the request without having it.
    const others = people.flatMap((contactId) => seeded.find(clients, contactId)?.relation_id ?? []);
    // The author stands first and nobody twice. For request 1201 that is 4, then 2, then the
    // others; for a job, author and landlord both come out as 6, which leaves a single account.
    const accounts = [...new Set([author_id, landlord_id ?? DIEGO, ...others])];
    // At most two pieces, taken from the request's property, so that the equipment belongs to the
    // place it is reported for.
    const pieces = withEquipment ? seeded.by(equipment, 'property_id', property_id).slice(0, 2) : [];
    // Further down the list means longer ago, counted anew in each group. The first entry is from
    // yesterday and starts tomorrow; the fifth, with index 4, was created 13 days ago, starts 11
    // days ago and changed its status 6.5 days ago if it names one. A due date goes to each third
    // entry, 14 days after its start.
    const days = -3 * index - 1;
    return {
      ...emptyRequest,
      status: New,
      priority: Priority.Normal,
      ...request,
      author_id,
      accounts,
      // The others have numbers of their own.
      numbers: accounts.map((_, place) => (place ? id * 10 + place : id)),
      created_at: seeded.time(days),
      initiated_at: seeded.day(days + 2),
      due: index % 3 ? null : seeded.day(days + 16),
      status_changed_at: request.status ? seeded.time(days / 2) : null,
      equipment_ids: pieces.map((piece) => piece.id),
      ...(doneFor && {
        status_changed_at: seeded.time(-doneFor),
        from: seeded.time(-doneFor - 0.15),
        to: seeded.time(-doneFor - 0.05),
        labor_time_hours: 2,
        labor_time_minutes: 30,
        has_returned_key: true,
      }),
      ...(street && {
        place: { name: street, address: { street_address: street, city: 'Austin', state: 'TX', zip: '78704', country: 'US' } },
      }),
      ...(index === 0 && {
        available_on: [
          { id: 1, date: seeded.day(2), periods: [Time.Morning, Time.Day] },
          { id: 2, date: seeded.day(3), periods: [Time.Evening] },
          { id: 3, date: seeded.day(5), periods: [Time.Morning] },
        ],
      }),
    };
  }),
);

/** Whoever has a request besides talks about it; of some, the messenger has conversations already. */
export const requestThreads = seeds(threads, [300, 399], (seeded) =>
  seeded.all(requests).flatMap(({ id, accounts, created_at, property_id }, index) => {
    // The owner has the request for its approval but takes no part in the conversation. A service
    // pro's own job has one account, so nobody is left to talk to.
    const people = accounts.filter((account) => account !== GRACE);
    if (people.length < 2 || TALKED_ABOUT.includes(id)) return [];
    const type = MessengerThreadType.MaintenanceRequests;
    // The index counts skipped requests too, so the ids have gaps. All 45 requests fit into the
    // range, from 300 to 344 at most. Without a property the key is left out instead of being set
    // to null.
    return { id: 300 + index, type, people, left: [], created_at, request_id: id, ...(property_id && { property_id }) };
  }),
);

/**
 * Ids of the full list start at 10, clear of those written by hand. Request 1225 is at the limit,
 * so one more material there would exceed it.
 */
export const materialSeeds = seeds(requestMaterials, () => [
  { id: 1, request_id: 1202, name: 'Pressure switch', quantity: 1 },
  { id: 2, request_id: 1202, name: 'Copper pipe, 15 mm', quantity: 3 },
  { id: 3, request_id: 1303, name: 'Copper pipe, 22 mm', quantity: 2 },
  // As many as there can be.
  ...Array.from({ length: MaintenanceConfig.MAX_MATERIALS }, (_, index) => ({
    id: 10 + index,
    request_id: 1225,
    name: `Fence panel ${index + 1}`,
    quantity: 1,
  })),
]);

/** Olivia looks at what was done before she calls it resolved, and keeps her tenants' names to herself. */
export const settingsSeeds = seeds(maintenanceSettings, () => [
  { id: 1, accountId: OLIVIA, ...usualSettings, show_tenant: false, should_be_reviewed: true },
]);

/** What is broken. */
export const requestPhotos = seeds(files, [8800, 8899], (seeded) =>
  [1101, 1201, 1202, 1207].map((id, index) => ({
    id: 8800 + index,
    token: `request-${id}`,
    accountId: seeded.find(requests, id)!.author_id,
    type: FileOther.WorkAttachments,
    position: 0,
    name: 'Photo.jpg',
    ext: 'jpg',
    media: 'image/jpeg',
    size: 88_000,
    created_at: seeded.time(-2),
    owner: { type: requests.type, id },
    place: placeOf(requests.type, id, 'files'),
    ...drawnContent('appliance', [index === 3 ? 0 : 2, id], FileOther.WorkAttachments),
  })),
);

/**
 * Files 8900 and 8901, one for each request, both with the same content. The account is the
 * request's author, so both requests must have been seeded; the place is the single field for a
 * video, unlike the one for photos.
 */
export const requestVideos = seeds(files, [8900, 8909], (seeded) =>
  [1101, 1201].map((id, index) => ({
    id: 8900 + index,
    token: `request-video-${id}`,
    accountId: seeded.find(requests, id)!.author_id,
    type: VideoType.Workorder,
    position: 0,
    name: 'Video.mp4',
    ext: 'mp4',
    media: 'video/mp4',
    size: 6747,
    created_at: seeded.time(-2),
    processing: FileProcessingState.Finished,
    owner: { type: requests.type, id },
    place: placeOf(requests.type, id, 'video'),
    content: SEEDED_VIDEO,
  })),
);
