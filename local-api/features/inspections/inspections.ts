/*
 * Describes how inspections are stored, who may see them and what each side is told. Items hold
 * sections and sections hold records; the lower two have no visibility rule of their own, but
 * climb to their item, where isParty decides. The status is worked out from the signature and the
 * last day whenever it is asked for. The resource of type inspection is a second view of the item
 * rows, which gathers the items of one lease. Deletion runs down from the lease to the records,
 * while a record outlives the repair request it led to.
 */
import type {
  InspectionItemRecord,
  InspectionRecord,
  InspectionRoomRecord,
  InspectionSectionRecord,
} from '@app/features/inspections/api/inspection';
import { InspectionEvent } from '@app/features/inspections/api/inspection-event';
import { InspectionHelper } from '@app/features/inspections/api/inspection.helper';
import { InspectionStatus, InspectionType } from '@app/features/inspections/api/inspection-terms';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { type RowOf, extend, goesWith, resource, staysWithout } from '../../core/feature';
import { containing, counted, oneOf } from '../../core/rules';
import type { Row } from '../../core/store';
import { type Clock, type User, todayOf, userTable } from '../../core/user';
import { type ClientRow, clientFiles, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { sealedFiles } from '../files/file-owner.part';
import { placeOf, rowFiles } from '../files/row-files';
import { type FileRow, files } from '../files/stored-files';
import { type LeaseRow, leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { requests } from '../maintenance/requests';
import { type PropertyRow, type UnitRow, fullAddress, homeOf, propertyFiles, units } from '../properties/properties';

/**
 * The status is left out because statusOf derives it. The ids below are hidden in the resource, so
 * clients meet these rows through relations instead.
 */
export interface ItemRow extends Omit<RowOf<InspectionItemRecord>, 'status'> {
  accountId: number;
  property_id: number;
  unit_id: number;
  lease_id: number;
  /** The tenant whom it names. */
  client_id: number;
  /** Who has asked for it. */
  sender_id: number;
}

export interface SectionRow extends RowOf<InspectionRoomRecord> {
  accountId: number;
  item_id: number;
}

/**
 * A null request_id means that no request belongs to this record. reportRepairs fills it in, and
 * it becomes the way back from the request to the inspection.
 */
export interface RecordRow extends RowOf<InspectionSectionRecord> {
  accountId: number;
  section_id: number;
  /** What the signature has reported for repair. */
  request_id: number | null;
}

const section = 'properties';

/** A day without a time: it ends with the account's own calendar. */
export function statusOf({ accountId, expired_at, signed_at }: ItemRow, clock: Clock): InspectionStatus {
  // The signature counts before the day: an inspection signed in time stays Ready after its last
  // day has passed.
  if (signed_at) return InspectionStatus.Ready;
  // The last day itself still counts. With expired_at 2024-05-10 the item is Pending all through
  // that day and Expired from 2024-05-11 on, by the account's calendar and not the reader's.
  // Without a day, as for move-out inspections, it stays Pending until it is signed.
  return expired_at && expired_at < todayOf(accountId, clock) ? InspectionStatus.Expired : InspectionStatus.Pending;
}

/**
 * A function, so that each refusal throws an error made on the spot. Recording and requesting
 * share it and give the same answer.
 */
export const signedAlready = () => invalid({}, 'This inspection is signed, and stays as it is.');

/**
 * Compares accounts, not users, so whoever shares the item's account counts as the landlord's
 * side. Whoever doesn't is treated as a tenant by the callers, which therefore have to make sure
 * by other means that this person may see the item.
 */
export const isLandlordOf = ({ accountId }: ItemRow, { me }: Call): boolean => accountId === me.accountId;

/** The landlord's side and the tenant whom it names. Once it is signed, everybody on the lease. */
function isParty(item: ItemRow, call: Call): boolean {
  if (isLandlordOf(item, call)) return true;
  const { client_id, lease_id, signed_at } = item;
  // The named tenant is listed apart from the lease's tenants, and so keeps access after the
  // signature even if the lease no longer has them.
  const tenants = signed_at ? [client_id, ...tenantsOf({ id: lease_id }, call.store)] : [client_id];
  // Tenants are contacts, not users: relation_id leads from the contact to the user who signs in.
  // A contact that is gone matches nobody.
  return tenants.some((id) => call.store.find(clients, id)?.relation_id === call.me.id);
}

/**
 * Relies on a section never outliving its item, which the cascade in sectionsGo provides.
 * inspectionItems is declared further down, so this may run only once the module has loaded.
 */
const itemOf = ({ item_id }: SectionRow, { store }: Call): ItemRow => store.find(inspectionItems, item_id)!;

/**
 * Climbs two steps, from record to section to item. Rights and status are both judged on the item,
 * so code that starts from a record comes through here.
 */
export const itemOfRecord = ({ section_id }: RecordRow, call: Call): ItemRow =>
  itemOf(call.store.find(inspectionSections, section_id)!, call);

export const recordFiles = rowFiles('inspection_record');

/** The files themselves, in their order. */
export const filesOfRecord = ({ id }: RecordRow, name: 'photos' | 'video', { store }: Call): FileRow[] =>
  [...store.by(files, 'place', placeOf('inspection_record', id, name))].sort((one, other) => one.position - other.position);

export const inspectionRecords = resource<RecordRow, InspectionSectionRecord>({
  type: 'inspection_record',
  section,
  // A record is as visible as its item. The roommates of the named tenant thus get to see records
  // at the moment of the signature, with no change to the records themselves.
  visible: (record, call) => call.sees(inspectionItems, itemOfRecord(record, call)),
  hidden: { section_id: true, request_id: true },
  relations: {
    photos: recordFiles.many('photos'),
    video: recordFiles.one('video'),
    maintenance_request: { of: 'maintenance_request', one: 'request_id' },
  },
});

export const inspectionSections = resource<SectionRow, InspectionRoomRecord>({
  type: 'inspection_section',
  section,
  visible: (room, call) => call.sees(inspectionItems, itemOf(room, call)),
  hidden: { item_id: true },
  relations: { records: { of: 'inspection_record', by: 'section_id' } },
});

export const itemFiles = rowFiles('inspection_item');

/**
 * The central resource: the visibility of sections and records and the cascade from the lease all
 * go through it. Its hidden ids still serve the filters, which read the row and not what is sent
 * out.
 */
export const inspectionItems = resource<ItemRow, InspectionItemRecord>({
  type: 'inspection_item',
  section,
  property: 'property_id',
  visible: isParty,
  hidden: { property_id: true, unit_id: true, lease_id: true, client_id: true, sender_id: true },
  attributes: { status: statusOf },
  relations: {
    inspection: { of: 'inspection', found: (item) => item },
    sections: { of: 'inspection_section', by: 'item_id' },
    signature: itemFiles.one('signature'),
    report: itemFiles.one('report'),
  },
  filters: {
    search: containing((item, call) => [
      ...peopleOf(item, call),
      homeOf(item, call.store),
      call.may('leases', 'view') ? call.store.find(leases, item.lease_id)?.name : null,
    ]),
    // Compares the derived status, so an item moves from Pending to Expired in the list at
    // midnight without being written.
    status: (item, asked, call) => statusOf(item, call) === asked,
    type: oneOf(({ type }) => type),
    unit_id: oneOf(({ unit_id }) => unit_id),
    lease_id: oneOf(({ lease_id }) => lease_id),
  },
});

/** Or the landlord, once a team member who has asked for it has left. */
export const senderOf = ({ accountId, sender_id }: ItemRow, { store }: Call): User =>
  store.find(userTable, sender_id) ?? store.find(userTable, accountId)!;

/**
 * The contact is told to the landlord's side alone. Tenants get recipientOf in its place, so one
 * of the two is always empty.
 */
const clientOf = (item: ItemRow, call: Call): ClientRow | undefined =>
  isLandlordOf(item, call) ? call.store.find(clients, item.client_id) : undefined;

/**
 * The user behind the named contact, told to tenants. It is undefined while the contact has no
 * user.
 */
const recipientOf = (item: ItemRow, call: Call): User | undefined =>
  isLandlordOf(item, call) ? undefined : call.store.find(userTable, call.store.find(clients, item.client_id)?.relation_id);

function peopleOf(item: ItemRow, call: Call): string[] {
  const { client_id } = item;
  // The landlord's side searches through call.seen, so that a team member finds nothing by the
  // name of a contact closed to them. Tenants have no such view of contacts, and the row is read
  // directly.
  const client = isLandlordOf(item, call) ? call.seen(clients, client_id) : call.store.find(clients, client_id);
  return [client, senderOf(item, call)].flatMap((person) => (person ? nameOf(person) : []));
}

/** Tenants learn all names, team members those of people whom they may see. */
function roommatesOf(item: ItemRow, call: Call) {
  const isTold = !isLandlordOf(item, call) || call.may('contacts', 'view');
  // An id whose contact is missing drops out, as flatMap swallows the empty list. Without the
  // right to view contacts the list is empty, not an error.
  const found = isTold ? tenantsOf({ id: item.lease_id }, call.store).flatMap((id) => call.store.find(clients, id) ?? []) : [];
  return found.map((client) => ({ id: client.id, name: nameOf(client), avatar: clientFiles.one('avatar').made(client, call) }));
}

/** What is closed to a team member stays so. */
const forTenants =
  <R extends Row & { accountId: number }>(tell: (row: R) => object) =>
  (row: Row, { me }: Call): object | null =>
    (row as R).accountId === me.accountId ? null : tell(row as R);

/**
 * Tells a tenant how to reach the other person. Within the user's own account forTenants gives
 * null instead, so these details don't get round a team member's rights.
 */
const closedUser = forTenants((user: User) => ({ name: nameOf(user), email: user.email, phone: user.phone }));

/**
 * Requesting allows one item of each type per lease. That is why is_full_inspection can compare
 * the mere number of items with the number of types.
 */
const itemsOfLease = ({ lease_id }: ItemRow, call: Call): readonly ItemRow[] => call.rowsBy(inspectionItems, 'lease_id', lease_id);

/** Both sides may have it on the screen. */
export const tellChange = (call: Call, item: ItemRow): void =>
  call.announce(InspectionEvent.Changed, inspectionItems, item, () => ({ id: item.id }));

/** The lease's inspection, as each of its items has it: the two may name different people. It has the id of that item. */
export const inspections = resource<ItemRow, InspectionRecord>({
  type: 'inspection',
  section,
  property: 'property_id',
  visible: isParty,
  hidden: {
    property_id: true,
    unit_id: true,
    lease_id: true,
    client_id: true,
    sender_id: true,
    type: true,
    requested_at: true,
    expired_at: true,
    required_sections: true,
    signed_at: true,
    signed_by: true,
    updated_at: true,
  },
  relations: {
    property: {
      of: 'property',
      one: 'property_id',
      closed: forTenants((property: PropertyRow) => ({ name: property.name, type: property.type, fullAddress: fullAddress(property) })),
    },
    avatar: { of: 'avatar', made: ({ property_id }, call) => propertyFiles.one('avatar').made({ id: property_id }, call) },
    unit: { of: 'units', one: 'unit_id', closed: forTenants(({ name }: UnitRow) => ({ name })) },
    lease: {
      of: 'leases',
      one: 'lease_id',
      closed: forTenants(({ name, rent_from, rent_to }: LeaseRow) => ({ name, rent_from, rent_to })),
    },
    roommates: { of: 'inspection_roommate', made: roommatesOf },
    sender: { of: 'user', found: senderOf, closed: closedUser },
    client: { of: 'userClient', found: clientOf },
    recipient: { of: 'user', found: recipientOf, closed: closedUser },
    items: { of: 'inspection_item', found: itemsOfLease },
    meta: {
      of: 'inspection_meta',
      attributes: { is_full_inspection: (item, call) => itemsOfLease(item, call).length === Object.keys(InspectionType).length },
    },
  },
});

export const inspectionsOfUnit = extend(units, {
  relations: { meta: { of: 'unit_meta', attributes: { inspections_count: counted('inspections', inspectionItems, 'unit_id') } } },
});

/** With its home, too. */
export const itemsGo = goesWith(leases, inspectionItems, 'lease_id');
/**
 * Second step of the cascade: lease, items, sections, records. If a step were missing, the lookups
 * marked with ! in itemOf and itemOfRecord would meet rows without a parent.
 */
export const sectionsGo = goesWith(inspectionItems, inspectionSections, 'item_id');
export const recordsGo = goesWith(inspectionSections, inspectionRecords, 'section_id');

/** What was signed stays as it is. */
export const sealedPhotos = sealedFiles(inspectionRecords, (record, call) =>
  InspectionHelper.isReady(statusOf(itemOfRecord(record, call), call)),
);
/**
 * The condition is constant: unlike photos, which are sealed by the status of their item, the
 * signature and the report are sealed as soon as they exist.
 */
export const sealedReports = sealedFiles(inspectionItems, () => true);

/** The record stays, and the request leads back to the inspection as long as it is there. */
export const requestsOfRecords = staysWithout(requests, inspectionRecords, 'request_id');
export const inspectionOfRequest = extend(requests, {
  relations: {
    inspection_record: {
      of: 'inspection_item',
      found: ({ id }, call) => {
        // The first match is enough, since reportRepairs makes a new request for each record. A
        // request that came about in another way has no record, and the relation is empty.
        const [record] = call.store.by(inspectionRecords, 'request_id', id);
        return record && itemOfRecord(record, call);
      },
    },
  },
});
