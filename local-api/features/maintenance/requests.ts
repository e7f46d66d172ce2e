/*
 * Declares the maintenance request as one stored row that several accounts hold together, and
 * derives from it what a given reader gets. `requests` lets a reader in by `accounts`, and its
 * relations go through the small functions above it, which take the row and the current call and
 * look up the other tables. A row with a `place` carries its own address, so `propertyOf` makes a
 * property out of it; otherwise the row points to a stored one. Filters and search reuse the
 * functions behind the relations, so a change in one of these alters both what is shown and what
 * is found. The declarations at the end link requests to the tables they refer to.
 */
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import type { MaintenanceRecord } from '@app/features/maintenance/api/maintenance';
import { MaintenanceAssigneeType, MaintenanceAssignmentState, MaintenanceListMeta } from '@app/features/maintenance/api/maintenance-terms';
import type { GeoAddress } from '@app/ui/forms/address/address-formatter';
import { Currency } from '@app/ui/services/currency/currency.options';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { PropertyType } from '@app/features/properties/api/property-terms';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import {
  type FilterValue,
  type Resource,
  type RowOf,
  dependents,
  extend,
  goesWith,
  resource,
  staysWithout,
  usedBy,
} from '../../core/feature';
import { containing, counted, isAsked, onDemand, oneOf } from '../../core/rules';
import type { Row, Rows, Table } from '../../core/store';
import { type User, fullName, userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { contactOf } from '../contacts/connected';
import { equipment } from '../equipment/equipment';
import { rowFiles } from '../files/row-files';
import { threads } from '../messenger/threads';
import { ownerships } from '../properties/ownership';
import { type PropertyRow, type UnitRow, emptyProperty, fullAddress, properties, units } from '../properties/properties';
import { categories, chainOf } from './categories';
import { type AssigneeRow, approvals, closedOwner, closedUser, requestReviews, requestTenants } from './request-parts';
import { type SeriesRow, series } from './series';
import { reachOf, settingsOf } from './settings';

/** One for all who have it. */
export interface RequestRow extends Omit<RowOf<MaintenanceRecord>, 'original_id' | 'conf'> {
  /** Who has it. */
  readonly accounts: readonly number[];
  /** By which each of them knows it, in the same order. Its author knows it by its id. */
  readonly numbers: readonly number[];
  /**
   * Null if no unit is named; the `unit_id` filter then compares 0.
   */
  readonly unit_id: number | null;
  /** Where a service pro's own job is. */
  readonly place: Place | null;
  /** In the address book of the service pro. */
  readonly client_id: number | null;
  /**
   * Tells what `assignee_id` refers to: a row of `clients` for a service pro, a row of `userTable`
   * for the landlord's own people. Neither field means anything without the other, and
   * `assigneeOf` gives null unless both are set.
   */
  readonly assignee_type: AssigneeType | null;
  /**
   * While this is false, `proOf` gives null although a service pro is assigned, and `assigneeOf`
   * still shows the assignment.
   */
  readonly is_assignee_shared: boolean;
  /** The service pro has deleted it since it was closed, and has it again if it is reopened. */
  readonly is_given_up?: boolean;
  /** The connected owners of the property have it too. */
  readonly is_owner_shared: boolean;
  /**
   * Null and an empty list mean the same to the filters: no equipment.
   */
  readonly equipment_ids: readonly number[] | null;
}

/**
 * Takes precedence over `property_id`: `propertyOf` doesn't look for a stored property when there
 * is a place.
 */
export interface Place {
  readonly name: string;
  readonly address: Frozen<GeoAddress>;
}

export const requestFiles = rowFiles('maintenance_request');

/**
 * Needs the id alone, so it can be asked before there is a whole row. The ids are those of
 * contacts in `clients`, not of users.
 */
export const tenantIdsOf = ({ id }: Pick<RequestRow, 'id'>, store: Rows): number[] =>
  store.by(requestTenants, 'request_id', id).map(({ contact_id }) => contact_id);

/** As the landlord's record would be, which tells the place to others too. */
function propertyOf({ id, accounts, place, property_id }: RequestRow, { store }: Call): PropertyRow | undefined {
  if (!place) return store.find(properties, property_id);
  const { street_address, city, state, zip, country, county } = place.address;
  // The empty property is spread first, so that the fields below replace its values and the rest
  // keep them. `accounts` must not be empty: its first entry becomes the owner, by which
  // `closedProperty` tells the owner's people from other readers. Missing parts of the address
  // become empty strings, except the county, which becomes null.
  return {
    ...emptyProperty,
    // No property has the id of a request.
    id,
    accountId: accounts[0]!,
    name: place.name,
    type: PropertyType.Single,
    currency: Currency.USA,
    address1: street_address ?? '',
    city: city ?? '',
    state: state ?? '',
    zip: zip ?? '',
    country: country ?? '',
    county: county ?? null,
  };
}

/**
 * Turns the flat columns of a property into the nested form that `place.address` has, so stored
 * and made-up properties give their address alike.
 */
export const addressOf = ({ address1, city, state, zip, country, county }: PropertyRow): GeoAddress => ({
  street_address: address1,
  city,
  state,
  zip,
  country,
  county,
});

/** Landlords show their own people their homes by the rights of each; everybody else learns where the request is. */
const closedProperty = (property: PropertyRow, { me }: Call): object | null =>
  property.accountId === me.accountId
    ? null
    : {
        name: property.name,
        type: property.type,
        currency: property.currency,
        city: property.city,
        address1: property.address1,
        address: addressOf(property),
        fullAddress: fullAddress(property),
      };

/**
 * Null for the landlord's own people, as in `closedProperty`; readers from other accounts get the
 * name and nothing else of the unit.
 */
const closedUnit = ({ accountId, name }: UnitRow, { me }: Call): object | null => (accountId === me.accountId ? null : { name });

/** For whom a service pro does it: the landlord, unless they say otherwise. What another one has said before them is theirs. */
function clientOf({ client_id, landlord_id }: RequestRow, call: Call): ClientRow | undefined {
  const { accountId } = call.me;
  // `client_id` may point into the address book of another account, so the row counts only if it
  // belongs to the reader's. If client 7 is of account 3 and the reader is of account 5, client 7
  // is passed over and the landlord's contact is looked for in the address book of account 5.
  // Without a landlord there is nobody to fall back on.
  const client = call.store.find(clients, client_id);
  if (client?.accountId === accountId) return client;
  return landlord_id ? contactOf(call, accountId, landlord_id) : undefined;
}

/**
 * An assignee has no row of its own: it is put together from the request and borrows the request's
 * id, while `item_id` holds the id of the contact or user.
 */
export const assigneeOf = ({ id, assignee_id, assignee_type, is_assignee_shared }: RequestRow): AssigneeRow | null =>
  assignee_id && assignee_type ? { id, type: assignee_type, shared: is_assignee_shared, item_id: assignee_id } : null;

/** Of the landlord's own people, who does it. */
export const colleagueOn = ({ assignee_id, assignee_type }: RequestRow): number | null =>
  assignee_type === AssigneeType.Landlord ? assignee_id : null;

/** With whom the landlord shares it for the work. */
export const proOf = ({ assignee_id, assignee_type, is_assignee_shared, is_given_up }: RequestRow): number | null =>
  assignee_type === AssigneeType.Professional && is_assignee_shared && !is_given_up ? assignee_id : null;

/**
 * If there are several approvals, the last one counts. The `approval_status` filter asks the same
 * one, so an earlier approval is never matched.
 */
const approvalOf = ({ id }: RequestRow, { store }: Call) => store.by(approvals, 'request_id', id).at(-1);

/** The one into which the landlord has made it, or else the one that has posted it. */
const seriesOf = ({ id, recurring_id }: RequestRow, { store }: Call): SeriesRow | undefined =>
  store.by(series, 'request_id', id).at(-1) ?? store.find(series, recurring_id);

/**
 * Goes from the property through its ownerships to contacts. An owner without a contact row drops
 * out, since the empty list in its place is flattened away: owners 4 and 9, of whom only 4 is
 * found, give one contact. Somebody named in two ownerships comes twice.
 */
const ownersOf = ({ property_id }: RequestRow, { store }: Call): ClientRow[] =>
  store
    .by(ownerships, 'property_id', property_id)
    .flatMap(({ owners }) => owners.flatMap(({ owner_id }) => store.find(clients, owner_id) ?? []));

/** Nobody whom the landlord hides from the reader. */
function authorOf({ author_id, landlord_id }: RequestRow, call: Call): User | undefined {
  // `accountId` must come after the spread, so that `reachOf` is asked about the author as one of
  // the landlord's people, whatever account they are of. If the request has no landlord, the
  // author is given without asking.
  const author = call.store.find(userTable, author_id);
  return author && landlord_id && !reachOf({ ...author, accountId: landlord_id }, call) ? undefined : author;
}

/** Others learn from the request what the landlord's own people see by their rights alone. */
const isTold = <R extends Row & { accountId: number }>(call: Call, resource: Resource<R>, row: R | undefined): row is R =>
  !!row && (row.accountId !== call.me.accountId || call.sees(resource, row));

/** In the landlord's address book. */
export const peopleOf = (request: RequestRow, { store }: Call): number[] => {
  // Tenants come first, then the service pro. A colleague is left out because `assignee_id` is
  // then the id of a user, which would pick an unrelated contact in `clients`.
  const { assignee_id, assignee_type } = request;
  return [...tenantIdsOf(request, store), ...(assignee_id && assignee_type === AssigneeType.Professional ? [assignee_id] : [])];
};

/** By which a reader can find it. */
function namesOf(request: RequestRow, call: Call): string[] {
  const { unit_id } = request;
  const { store } = call;
  const client = call.seen(clients, clientOf(request, call)?.id);
  const property = propertyOf(request, call);
  // Whatever is missing becomes an empty list and leaves no gap among the names. `isTold` lets
  // through each row of another account, so such contacts must pass `reachOf` as well; otherwise a
  // search would betray people whom the reader isn't shown.
  return [
    ...(isTold(call, properties, property) ? [PropertyHelper.getName(property, store.find(units, unit_id)?.name)] : []),
    ...peopleOf(request, call)
      .map((id) => store.find(clients, id))
      .filter((contact) => isTold(call, clients, contact))
      .filter((contact) => contact.accountId === call.me.accountId || reachOf(contact, call))
      .map(nameOf),
    ...[client ?? []].flat().map(nameOf),
    ...[authorOf(request, call) ?? [], store.find(userTable, colleagueOn(request)) ?? []].flat().map(fullName),
  ];
}

/**
 * Looks along the whole chain of the request's category, not just at the category itself. If the
 * chain holds categories 12 and 3, asking for either finds the request, which is why one function
 * serves both category filters.
 */
const isBelow = ({ category_id }: RequestRow, asked: FilterValue, { store }: Call): boolean =>
  chainOf(store, category_id).some(({ id }) => isAsked(asked, id));

/**
 * `accounts` and `numbers` are read by the same index and have to be changed together. With
 * accounts [4, 9], numbers [31, 2] and id 31, account 9 gets 2. An account that isn't in the list
 * has index -1, finds no number and gets the id.
 */
export const numberAt = ({ id, accounts, numbers }: RequestRow, accountId: number): number => numbers[accounts.indexOf(accountId)] ?? id;

/** By which the reader's account knows it. */
export const numberFor = (request: RequestRow, { me }: Call): number => numberAt(request, me.accountId);

/**
 * The columns under `hidden` still steer what is shown: `accounts` decides who reads the request,
 * `place` makes the property, and `assignee_type` tells whose id `assignee_id` is.
 */
export const requests = resource<RequestRow, MaintenanceRecord>({
  type: 'maintenance_request',
  section: 'workorders',
  property: 'property_id',
  numbers: { all: 'numbers', own: numberFor },
  // Membership is the whole test here, so adding an account to the list is what shares a request
  // with it.
  visible: ({ accounts }, { me }) => accounts.includes(me.accountId),
  hidden: {
    accounts: true,
    numbers: true,
    unit_id: true,
    place: true,
    client_id: true,
    assignee_type: true,
    is_assignee_shared: true,
    is_given_up: true,
    is_owner_shared: true,
    equipment_ids: true,
  },
  attributes: {
    // The same for all accounts, unlike the number from `numberFor`.
    original_id: ({ id }) => id,
    // Shown to two accounts: the landlord's and the one to which the assigned contact is linked.
    // With landlord 1 and a contact whose `relation_id` is 6, accounts 1 and 6 get it and others
    // get null. Without an assignee even the landlord gets null.
    agreement: ({ agreement, assignee_id, landlord_id }, { me, store }) =>
      (assignee_id && [landlord_id, store.find(clients, assignee_id)?.relation_id].includes(me.accountId) && agreement) || null,
    // Taken from the landlord's settings at each reading and not stored with the request, so a
    // changed setting holds for old requests too.
    conf: ({ landlord_id }, { store }) => {
      const { show_tenant, should_be_reviewed } = settingsOf(store, landlord_id);
      return { show_tenant, should_be_reviewed };
    },
  },
  relations: {
    meta: {
      of: 'maintenance_request_meta',
      attributes: {
        // One other account is enough to forbid it: for author 1, accounts [1] allow deletion and
        // [1, 6] don't.
        can_destroy: ({ accounts, author_id }) => ({ allowed: accounts.every((id) => id === author_id) }),
        // The same lookup by which `addReview` refuses a second review.
        is_reviewed: ({ id }, { store }) => store.by(requestReviews, 'request_id', id).length > 0,
        categories: onDemand(MaintenanceListMeta.Categories, ({ category_id }, { store }) => chainOf(store, category_id)),
      },
    },
    property: { of: 'property', found: propertyOf, closed: closedProperty },
    unit: { of: 'units', one: 'unit_id', closed: closedUnit },
    categories: { of: 'maintenance_request_category', found: ({ category_id }, { store }) => chainOf(store, category_id) },
    author: { of: 'user', found: authorOf, closed: closedUser },
    client: { of: 'userClient', found: clientOf },
    assignee: { of: 'assignee', found: assigneeOf },
    approval: { of: 'maintenance_request_approval', found: approvalOf },
    owners: { of: 'userClient', found: ownersOf, closed: closedOwner },
    tenants: { of: 'maintenance_request_contact', by: 'request_id' },
    materials: { of: 'maintenance_request_material', by: 'request_id' },
    equipment: { of: 'property_equipment', many: 'equipment_ids' },
    files: requestFiles.many('files'),
    video: {
      of: 'file',
      // Stored as a list like other files, but shown as one: the first, or null if there is none.
      made: (request, call) => requestFiles.many('video').made(request, call)[0] ?? null,
      // Nobody here takes pictures of videos.
      further: { preview: { of: 'avatar', made: () => null } },
    },
    thread: { of: 'thread', found: ({ id }, { store }) => store.by(threads, 'request_id', id)[0] },
    recurring: { of: 'maintenance_request_recurring', found: seriesOf },
  },
  filters: {
    search: containing((request, call) => [
      `#${request.id}`,
      `#${numberFor(request, call)}`,
      request.title,
      request.text?.replace(/<[^<>]*>/g, ' '),
      ...namesOf(request, call),
    ]),
    statuses: oneOf(({ status }) => status),
    property_id: oneOf(({ property_id }) => property_id ?? 0),
    unit_id: oneOf(({ unit_id }) => unit_id ?? 0),
    priority: oneOf(({ priority }) => priority),
    assignee_type: oneOf((request) => assigneeOf(request)?.type ?? MaintenanceAssigneeType.Unassigned),
    // Only service pros can be named.
    assignee_id: oneOf(({ assignee_id, assignee_type }) => (assignee_type === AssigneeType.Professional ? assignee_id : 0)),
    // Finds a request by its tenants as well as by its client. A missing client counts as 0, so
    // asking for 0 finds requests without one.
    client_id: (request, asked, call) =>
      [...tenantIdsOf(request, call.store), clientOf(request, call)?.id].some((id) => isAsked(asked, id ?? 0)),
    category_id: isBelow,
    sub_category_id: isBelow,
    // Compares two yes-or-no answers: `Assigned` finds requests with equipment, and another value
    // finds those without.
    equipment_status: ({ equipment_ids }, asked) => (asked === MaintenanceAssignmentState.Assigned) === !!equipment_ids?.length,
    // `includes` doesn't convert types, so the asked value has to become a number first.
    equipment_id: ({ equipment_ids }, asked) => !!equipment_ids?.includes(Number(asked)),
    recurring_id: oneOf(({ recurring_id }) => recurring_id ?? 0),
    // Goes through `seriesOf`, so it finds both the request that was made into a series and those
    // that the series has posted. Without a series the period is undefined, which equals no
    // number.
    schedule: (request, asked, call) => seriesOf(request, call)?.period === Number(asked),
    // A request without an approval matches no status.
    approval_status: (request, asked, call) => approvalOf(request, call)?.status === asked,
  },
  // Numbers are faster to sort than texts.
  sorts: { created_at: ({ created_at }) => Date.parse(created_at) },
});

export const categoryOfRequest = usedBy(categories, requests, 'category_id');
export const requestsOfProperty = goesWith(properties, requests, 'property_id');
export const requestsWithoutUnit = staysWithout(units, requests, 'unit_id');
/**
 * The column holds a list here, so a request can name several pieces of equipment.
 */
export const requestsWithoutEquipment = staysWithout(equipment, requests, 'equipment_ids');
export const requestsWithoutSeries = staysWithout(series, requests, 'recurring_id');
/**
 * The opposite link: a series names its request in `request_id`, while a request names its series
 * in `recurring_id`. `seriesOf` follows both.
 */
export const seriesWithoutRequest = staysWithout(requests, series, 'request_id');
export const requestsWithoutClient = staysWithout(clients, requests, 'client_id');

/**
 * `assignee_id` points to one of two tables, so each link is narrowed by the type. Without `only`,
 * user 6 would be taken for the assignee of requests that belong to contact 6.
 */
const unassignedWithout = ({ type: of }: Table, assignee_type: AssigneeType) =>
  dependents({ of, table: requests, key: 'assignee_id', only: { assignee_type }, isStaying: () => true });
export const requestsWithoutPro = unassignedWithout(clients, AssigneeType.Professional);
export const requestsWithoutMember = unassignedWithout(userTable, AssigneeType.Landlord);

/**
 * Requests are counted by `property_id`, so one that has just a `place` adds to no property's
 * count.
 */
export const requestsAtProperty = extend(properties, {
  attributes: { address: addressOf },
  relations: {
    meta: { of: 'property_meta', attributes: { workorders_count: counted('workorders', requests, 'property_id') } },
  },
});
