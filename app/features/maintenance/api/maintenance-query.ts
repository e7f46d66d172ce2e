/*
 * Describes, for each maintenance screen, which attributes, related records, order and extra meta
 * are requested. Every exported class extends a base made by fieldSet, which fixes the screen's
 * part once, as the module loads, and merges in the caller's part whenever a query is constructed.
 * Fields are listed by record type, while include lists paths of relationships, so a related
 * record usually needs a look at both. Parts that several screens share are constants spread into
 * their definitions, and these have to be declared above the classes, whose extends clauses are
 * evaluated at load.
 */
import { JsonApiFilterQuery, type JsonApiQuery } from '@app/core/http/json-api-query';
import { avatarFields } from '@app/features/contacts/contact/api/contact-list-query';
import { InspectionQueryHelper } from '@app/features/inspections/api/inspection-query';
import type { MaintenanceRecord } from './maintenance';
import { MaintenanceListMeta } from './maintenance-terms';

/**
 * Every part is optional, since a screen sets only what it needs: MaintenanceEditQuery has neither
 * sort nor filter, and leaves both to the caller. In fields, an empty list such as thread: []
 * names a record type without asking for any of its attributes, which is enough where a screen
 * only needs to know that the record is there.
 */
type Query = Partial<JsonApiQuery<MaintenanceRecord>>;

/** What a screen asks for, whatever the caller adds. Menus need the meta everywhere. */
const fieldSet = ({ filter, ...asked }: Query) =>
  class extends JsonApiFilterQuery<MaintenanceRecord> {
    /**
     * Callers pass only what varies between requests, such as a search. The argument may be left
     * out, and the screen's own part then makes up the whole query. Because asked and filter were
     * captured when the class was made, all instances hand the same fields and include objects to
     * the base class. Treat them as read-only: a change made through one query could show up in
     * the next one.
     */
    constructor(query: Query = {}) {
      // The order of the spreads decides who wins. The screen's sort, fields and include come
      // after the caller's and replace them whole, so a caller cannot drop an attribute that the
      // screen reads. Filters go the other way, key by key: { search: 'tap' } on
      // MaintenanceListQuery keeps its with_meta, while { with_meta: [] } replaces that list with
      // an empty one. A key passed as undefined also replaces the default. Other parts of the
      // caller's query pass through untouched, as does a sort where the screen sets none. Either
      // filter may be missing, since spreading undefined adds nothing.
      super({ ...query, ...asked, filter: { ...filter, ...query.filter } });
    }
  };

/**
 * For the screens that show an approval with its comment and the amounts of its bids: the owner's
 * list and page, and the landlord's page. The landlord's list and board need just the status and
 * write that out themselves. In an object literal the later of two equal keys wins, so a screen
 * that spreads this and also names maintenance_request_approval would lose one of the two lists,
 * not join them.
 */
const approvalFields = {
  maintenance_request_approval: ['status', 'comment'],
  maintenance_request_approval_bid: ['amount', 'currency'],
} satisfies Query['fields'];
/**
 * The related records of an approval, for the pages of landlord and owner. Each step of a path is
 * listed too, as approval, approval.approved_bid and approval.approved_bid.file, so keep the
 * parents when adding a deeper path. The approved bid is a relationship of its own beside bids,
 * and its file has to be asked for separately. The owner's list spells out a shorter selection,
 * without the approval's author or the avatars. The const assertions keep the paths as literal
 * types instead of widening them to string.
 */
const approvalParts = [
  ...(['approval', 'approval.approved_bid', 'approval.approved_bid.file', 'approval.author', 'approval.author.avatar'] as const),
  ...(['approval.bids', 'approval.bids.file', 'approval.owner', 'approval.owner.avatar'] as const),
] as const;

/**
 * The leading minus means descending in JSON:API. Lists and boards set this as their sort, and
 * since the screen's part wins, a caller's sort of 'title' would still be sent as '-created_at'.
 * The host does the sorting: MaintenanceBoardQuery and RelatedMaintenanceRequestQuery do not ask
 * for created_at at all, so their records cannot be put back into this order from the attributes
 * received. Keep the order in which they arrive.
 */
const newestFirst = '-created_at';

/** The landlord's list. */
export class MaintenanceListQuery extends fieldSet({
  sort: newestFirst,
  filter: { with_meta: [MaintenanceListMeta.HasBid, MaintenanceListMeta.Categories] },
  fields: {
    maintenance_request: ['author_id', 'category_id', 'title', 'status', 'original_id', 'priority', 'status_changed_at', 'created_at'],
    property: ['currency', 'name', 'type'],
    units: ['name'],
    assignee: ['type', 'shared'],
    assignee_item: ['name', 'status'],
    avatar: avatarFields,
    maintenance_request_approval: ['status'],
    thread: [],
    userClient: ['name', 'status'],
    maintenance_request_recurring: ['end_date', 'start_date'],
  },
  include: [
    ...(['meta', 'property', 'unit', 'assignee', 'assignee.item', 'assignee.item.avatar'] as const),
    ...(['approval', 'owners', 'thread', 'recurring', 'recurring.meta'] as const),
  ],
}) {}

/** The tenant's list, and short ones. */
export class MaintenanceCompactListQuery extends fieldSet({
  sort: newestFirst,
  fields: {
    maintenance_request: ['title', 'status', 'original_id', 'priority', 'author_id', 'created_at'],
    property: ['name', 'type'],
    units: ['name'],
    assignee: [],
    assignee_item: ['name'],
    avatar: avatarFields,
    thread: [],
  },
  include: ['meta', 'property', 'unit', 'assignee', 'assignee.item', 'assignee.item.avatar', 'thread'],
}) {}

/** On the pages of what they concern. */
export class RelatedMaintenanceRequestQuery extends fieldSet({
  sort: newestFirst,
  fields: {
    maintenance_request: ['title', 'status', 'original_id', 'initiated_at'],
    property: ['name', 'type'],
    units: ['name'],
    assignee: [],
    assignee_item: ['name'],
    maintenance_request_recurring: [],
  },
  include: ['property', 'unit', 'assignee', 'assignee.item', 'recurring', 'recurring.meta'],
}) {}

/** The owner's list. */
export class MaintenanceShortListQuery extends fieldSet({
  sort: newestFirst,
  fields: {
    maintenance_request: ['title', 'status', 'priority', 'original_id', 'created_at'],
    property: ['name', 'type'],
    units: ['name'],
    assignee: ['type', 'shared'],
    assignee_item: ['name'],
    avatar: avatarFields,
    ...approvalFields,
    userClient: ['name'],
  },
  include: [
    'meta',
    'property',
    'unit',
    'assignee',
    'assignee.item',
    'assignee.item.avatar',
    'approval',
    'approval.owner',
    'approval.bids',
    'approval.bids.file',
  ],
}) {}

/** The landlord's board. */
export class MaintenanceBoardQuery extends fieldSet({
  sort: newestFirst,
  filter: { with_meta: [MaintenanceListMeta.HasBid] },
  fields: {
    maintenance_request: ['author_id', 'original_id', 'priority', 'status', 'status_changed_at', 'text', 'title'],
    property: ['currency', 'name', 'type'],
    units: ['name'],
    assignee: ['type', 'shared'],
    assignee_item: ['name', 'status'],
    avatar: avatarFields,
    maintenance_request_approval: ['status'],
    thread: [],
    maintenance_request_recurring: [],
    userClient: ['name', 'status'],
  },
  include: [
    ...(['meta', 'property', 'unit', 'assignee', 'assignee.item', 'assignee.item.avatar'] as const),
    ...(['approval', 'owners', 'thread', 'recurring', 'recurring.meta'] as const),
  ],
}) {}

/**
 * Shared by the service pro's list and board; it asks for the client where the landlord's queries
 * ask for the assignee. The board spreads it first and then sets fields again, because a spread
 * placed after would undo the change. There, the seven request attributes are copied into a new
 * array with 'text' as the eighth, so the list's own array stays as it is. Using satisfies rather
 * than a type annotation matters: annotated as Query, fields would be optional, and the board
 * could not read ofPro.fields.maintenance_request without a check.
 */
const ofPro = {
  sort: newestFirst,
  fields: {
    maintenance_request: ['title', 'status', 'priority', 'original_id', 'landlord_id', 'author_id', 'created_at'],
    property: ['name', 'type', 'address1'],
    units: ['name'],
    userClient: ['name'],
    avatar: avatarFields,
    thread: [],
  },
  include: ['meta', 'property', 'unit', 'thread', 'client', 'client.avatar'],
} satisfies Query;

/** The service pro's list. */
export class MaintenanceProListQuery extends fieldSet(ofPro) {}

/** The service pro's board. */
export class MaintenanceProBoardQuery extends fieldSet({
  ...ofPro,
  fields: { ...ofPro.fields, maintenance_request: [...ofPro.fields.maintenance_request, 'text'] },
}) {}

/** Everything that the form holds. */
export class MaintenanceEditQuery extends fieldSet({
  fields: {
    maintenance_request: [
      ...(['available_on', 'category_id', 'due', 'entry_allowed', 'initiated_at', 'priority', 'residence_alarm_code'] as const),
      ...(['residence_pets', 'status', 'text', 'title', 'original_id', 'landlord_id', 'property_id'] as const),
    ],
    maintenance_request_category: ['level', 'name'],
    property: ['name', 'type', 'address'],
    units: ['name'],
    maintenance_request_material: ['name', 'quantity'],
    maintenance_request_contact: ['shared'],
    userClient: ['name', 'email', 'email_2', 'status'],
    property_equipment: [],
  },
  include: [
    ...(['meta', 'categories', 'client', 'equipment', 'files', 'property', 'unit', 'video', 'video.preview'] as const),
    ...(['tenants', 'tenants.user_client', 'materials'] as const),
  ],
}) {}

/** The landlord's page of a request. */
export class MaintenanceViewQuery extends fieldSet({
  fields: {
    maintenance_request: [
      ...(['agreement', 'available_on', 'created_at', 'due', 'entry_allowed', 'from', 'has_returned_key', 'initiated_at'] as const),
      ...([
        'author_id',
        'labor_time_hours',
        'labor_time_minutes',
        'original_id',
        'assignee_id',
        'priority',
        'residence_alarm_code',
      ] as const),
      ...(['residence_pets', 'status', 'status_changed_at', 'text', 'title', 'to', 'recurring_id', 'property_id'] as const),
    ],
    maintenance_request_category: ['level', 'name'],
    property: ['country', 'currency', 'fullAddress', 'name', 'ownerSettings', 'type'],
    units: ['name'],
    assignee: ['type', 'shared'],
    assignee_item: ['name', 'phone', 'role', 'email', 'category', 'status'],
    verification: ['status', 'verified_at'],
    provetta: ['status', 'verified_at'],
    provetta_license: ['expire_date'],
    ...approvalFields,
    property_equipment: ['category_id', 'make'],
    maintenance_request_material: ['name', 'quantity'],
    user: ['name', 'email', 'phone'],
    maintenance_request_bid: ['created_at', 'life_time', 'size'],
    maintenance_request_bid_request: ['amount', 'price_type', 'text', 'site_url'],
    maintenance_request_contact: ['shared'],
    userClient: ['name', 'phone', 'phone_2', 'phone_3', 'email', 'relation_id', 'status'],
    maintenance_request_recurring: ['end_date', 'period', 'start_date'],
  },
  include: [
    ...InspectionQueryHelper.ofRequest,
    ...approvalParts,
    ...(['meta', 'author', 'owners', 'owners.avatar', 'equipment'] as const),
    ...(['assignee', 'assignee.item', 'assignee.item.avatar', 'assignee.item.provetta'] as const),
    ...(['assignee.item.provetta.license', 'assignee.item.thread', 'assignee.item.verification', 'categories', 'files'] as const),
    ...([
      'materials',
      'property',
      'tenants',
      'tenants.user_client',
      'tenants.user_client.avatar',
      'thread',
      'thread.meta',
      'unit',
      'video',
      'video.preview',
    ] as const),
    ...(['recurring', 'recurring.meta', 'bid', 'bid.bid_requests', 'bid.bid_requests.user'] as const),
    ...(['bid.bid_requests.user.avatar', 'bid.bid_requests.user.verification'] as const),
    ...(['bid.bid_requests.user.provetta', 'bid.bid_requests.user.provetta.license'] as const),
  ],
}) {}

/** The tenant's page of a request. */
export class MaintenanceTenantViewQuery extends fieldSet({
  fields: {
    maintenance_request: [
      ...(['author_id', 'available_on', 'created_at', 'due', 'entry_allowed', 'initiated_at', 'original_id', 'priority'] as const),
      ...(['recurring_id', 'residence_alarm_code', 'residence_pets', 'status', 'text', 'title'] as const),
    ],
    maintenance_request_category: ['level', 'name'],
    property: ['fullAddress', 'name', 'type'],
    units: ['name'],
    assignee: ['type', 'shared'],
    assignee_item: ['name', 'phone', 'role', 'email', 'category', 'status'],
    verification: ['status', 'verified_at'],
    user: ['name'],
    maintenance_request_contact: ['shared'],
    userClient: ['name', 'phone', 'email'],
  },
  include: [
    ...InspectionQueryHelper.ofRequest,
    ...(['meta', 'author', 'assignee', 'assignee.item', 'assignee.item.avatar', 'assignee.item.verification', 'categories'] as const),
    ...(['files', 'property', 'tenants', 'tenants.user_client', 'tenants.user_client.avatar', 'thread', 'thread.meta', 'unit'] as const),
    ...(['video', 'video.preview'] as const),
  ],
}) {}

/** What a series of the same work starts with. */
export class MaintenanceRecurringQuery extends fieldSet({
  fields: { maintenance_request: ['category_id', 'text', 'title'], property: [], units: [] },
  include: ['property', 'unit'],
}) {}

/** The owner's page of a request. */
export class MaintenanceOwnerViewQuery extends fieldSet({
  fields: {
    maintenance_request: [
      ...(['author_id', 'available_on', 'created_at', 'due', 'entry_allowed', 'from', 'has_returned_key', 'initiated_at'] as const),
      ...(['labor_time_hours', 'labor_time_minutes', 'original_id', 'priority', 'recurring_id', 'status', 'text', 'title', 'to'] as const),
    ],
    maintenance_request_category: ['level', 'name'],
    property: ['fullAddress', 'name', 'type'],
    units: ['name'],
    assignee: ['type', 'shared'],
    assignee_item: ['name', 'phone', 'role', 'email', 'category', 'status'],
    verification: ['status', 'verified_at'],
    ...approvalFields,
    maintenance_request_material: ['name', 'quantity'],
    user: ['name', 'email', 'phone'],
    maintenance_request_contact: ['shared'],
    userClient: ['name', 'phone', 'email'],
  },
  include: [
    ...approvalParts,
    ...(['meta', 'author', 'assignee', 'assignee.item', 'assignee.item.avatar', 'assignee.item.verification', 'categories'] as const),
    ...(['files', 'materials', 'property', 'tenants', 'tenants.user_client', 'tenants.user_client.avatar', 'unit'] as const),
    ...(['video', 'video.preview'] as const),
  ],
}) {}

/** What the landlord's report of the work starts with. */
export class MaintenanceWorkReportQuery extends fieldSet({
  fields: {
    maintenance_request: ['original_id', 'from', 'to', 'labor_time_hours', 'labor_time_minutes', 'has_returned_key'],
    thread: [],
    maintenance_request_material: ['name', 'quantity'],
    assignee: ['type', 'shared'],
    assignee_item: ['name', 'role', 'email', 'status'],
    avatar: avatarFields,
  },
  include: ['meta', 'materials', 'thread', 'assignee', 'assignee.item', 'assignee.item.avatar'],
}) {}

/** The service pro's page of a request. */
export class MaintenanceProViewQuery extends fieldSet({
  fields: {
    maintenance_request: [
      ...(['author_id', 'available_on', 'created_at', 'due', 'entry_allowed', 'from', 'has_returned_key', 'initiated_at'] as const),
      ...(['labor_time_hours', 'labor_time_minutes', 'landlord_id', 'original_id', 'priority', 'recurring_id'] as const),
      ...(['agreement', 'residence_alarm_code', 'residence_pets', 'status', 'text', 'title', 'to', 'conf'] as const),
    ],
    maintenance_request_category: ['level', 'name'],
    property: ['fullAddress', 'name', 'type'],
    units: ['name'],
    user: ['name', 'email', 'phone'],
    maintenance_request_material: ['name', 'quantity'],
    maintenance_request_contact: ['shared'],
    userClient: ['name', 'phone', 'phone_2', 'phone_3', 'email', 'email_2', 'status'],
  },
  include: [
    ...([
      'meta',
      'author',
      'categories',
      'client',
      'client.avatar',
      'client.thread',
      'files',
      'property',
      'thread',
      'thread.meta',
      'unit',
    ] as const),
    ...(['video', 'video.preview', 'tenants', 'tenants.user_client', 'tenants.user_client.avatar', 'materials'] as const),
  ],
}) {}

/** What the service pro's report of the work starts with. */
export class MaintenanceProWorkReportQuery extends fieldSet({
  fields: {
    maintenance_request: ['original_id', 'conf', 'from', 'to', 'labor_time_hours', 'labor_time_minutes', 'has_returned_key'],
    thread: [],
    maintenance_request_material: ['name', 'quantity'],
    userClient: ['name', 'phone', 'email', 'email_2', 'status'],
    avatar: avatarFields,
  },
  include: ['meta', 'materials', 'thread', 'client', 'client.avatar'],
}) {}
