import type {
  InspectionItemRecord,
  InspectionRecord,
  InspectionRoomRecord,
  InspectionRoommate,
  InspectionSectionRecord,
} from '@app/features/inspections/api/inspection';
import { InspectionHelper } from '@app/features/inspections/api/inspection.helper';
import { InspectionStatus, InspectionType } from '@app/features/inspections/api/inspection-terms';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { type RowOf, extend, goesWith, resource } from '../../core/feature';
import { containing, counted, oneOf } from '../../core/rules';
import { type User, userTable } from '../../core/user';
import { clientFiles, clients, nameOf } from '../contacts/clients';
import { sealedFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { type Clock, todayOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { fullAddress, properties, propertyFiles, units } from '../properties/properties';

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

export interface RecordRow extends RowOf<InspectionSectionRecord> {
  accountId: number;
  section_id: number;
}

const section = 'properties';

/** A day without a time: it ends with the account's own calendar. */
export function statusOf({ accountId, expired_at, signed_at }: ItemRow, clock: Clock): InspectionStatus {
  if (signed_at) return InspectionStatus.Ready;
  return expired_at && expired_at < todayOf(accountId, clock) ? InspectionStatus.Expired : InspectionStatus.Pending;
}

export const signedAlready = () => invalid({}, 'This inspection is signed, and stays as it is.');

export const isLandlordOf = ({ accountId }: ItemRow, { me }: Call): boolean => accountId === me.accountId;

/** The landlord's side and the tenant whom it names. Once it is signed, everybody on the lease. */
function isParty(item: ItemRow, call: Call): boolean {
  if (isLandlordOf(item, call)) return true;
  const { client_id, lease_id, signed_at } = item;
  const tenants = signed_at ? [client_id, ...tenantsOf({ id: lease_id }, call.store)] : [client_id];
  return tenants.some((id) => call.store.find(clients, id)?.relation_id === call.me.id);
}

const itemOf = ({ item_id }: SectionRow, { store }: Call): ItemRow => store.find(inspectionItems, item_id)!;

export const itemOfRecord = ({ section_id }: RecordRow, call: Call): ItemRow =>
  itemOf(call.store.find(inspectionSections, section_id)!, call);

export const recordFiles = rowFiles('inspection_record');

export const inspectionRecords = resource<RecordRow, InspectionSectionRecord>({
  type: 'inspection_record',
  section,
  visible: (record, call) => call.sees(inspectionItems, itemOfRecord(record, call)),
  hidden: { section_id: true },
  relations: { photos: recordFiles.many('photos'), video: recordFiles.one('video') },
});

export const inspectionSections = resource<SectionRow, InspectionRoomRecord>({
  type: 'inspection_section',
  section,
  visible: (room, call) => call.sees(inspectionItems, itemOf(room, call)),
  hidden: { item_id: true },
  relations: { records: { of: 'inspection_record', by: 'section_id' } },
});

export const itemFiles = rowFiles('inspection_item');

export const homeOf = ({ property_id, unit_id }: ItemRow, { store }: Call): string =>
  PropertyHelper.getName(store.find(properties, property_id), store.find(units, unit_id)?.name);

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
      ...Object.values(peopleOf(item, call)).map((person) => person?.name),
      homeOf(item, call),
      leaseOf(item, call)?.name,
    ]),
    status: (item, asked, call) => statusOf(item, call) === asked,
    type: oneOf(({ type }) => type),
    unit_id: oneOf(({ unit_id }) => unit_id),
    lease_id: oneOf(({ lease_id }) => lease_id),
  },
});

const personOf = (user: User | undefined) =>
  user ? { id: user.id, name: nameOf(user), email: user.email, phone: user.phone || null } : null;

/** Tenants see what it names, whatever else of it is closed to them; a team member lacks what rights are needed for. */
const mayKnow = (item: ItemRow, call: Call, needed: string): boolean => !isLandlordOf(item, call) || call.may(needed, 'view');

function clientOf(item: ItemRow, call: Call) {
  const client = isLandlordOf(item, call) && mayKnow(item, call, 'contacts') && call.store.find(clients, item.client_id);
  if (!client) return null;
  const { id, email = null, phone = null } = client;
  return { id, name: nameOf(client), email, phone, avatar: clientFiles.one('avatar').made(client, call) };
}

function recipientOf(item: ItemRow, call: Call) {
  const { relation_id } = call.store.find(clients, item.client_id) ?? {};
  return isLandlordOf(item, call) ? null : personOf(call.store.find(userTable, relation_id));
}

const senderOf = ({ sender_id }: ItemRow, { store }: Call) => personOf(store.find(userTable, sender_id));

const peopleOf = (item: ItemRow, call: Call) => ({
  client: clientOf(item, call),
  recipient: recipientOf(item, call),
  sender: senderOf(item, call),
});

function leaseOf(item: ItemRow, call: Call) {
  const lease = mayKnow(item, call, 'leases') ? call.store.find(leases, item.lease_id) : undefined;
  if (!lease) return null;
  const { id, name, rent_from, rent_to } = lease;
  const roommates = tenantsOf(lease, call.store).flatMap((contact): InspectionRoommate | [] => {
    const client = mayKnow(item, call, 'contacts') && call.store.find(clients, contact);
    return client
      ? { id: contact, name: nameOf(client), avatar: clientFiles.one('avatar').made(client, call) as InspectionRoommate['avatar'] }
      : [];
  });
  return { id, name, rent_from, rent_to, roommates };
}

function propertyOf({ property_id }: ItemRow, call: Call) {
  const property = call.store.find(properties, property_id)!;
  const { id, name, type } = property;
  return { id, name, type, fullAddress: fullAddress(property), avatar: propertyFiles.one('avatar').made(property, call) };
}

function unitOf({ unit_id }: ItemRow, { store }: Call) {
  const { id, name } = store.find(units, unit_id)!;
  return { id, name };
}

const itemsOfLease = ({ lease_id }: ItemRow, call: Call): readonly ItemRow[] => call.rowsBy(inspectionItems, 'lease_id', lease_id);

/** The lease's inspection, as each of its items has it: the two may name different people. It has the id of that item. */
export const inspections = resource<ItemRow, InspectionRecord>({
  type: 'inspection',
  section,
  property: 'property_id',
  visible: isParty,
  hidden: {
    ...{ property_id: true, unit_id: true, lease_id: true, client_id: true, sender_id: true, type: true, requested_at: true },
    ...{ expired_at: true, required_sections: true, signed_at: true, signed_by: true, updated_at: true },
  },
  relations: {
    property: { of: 'property', made: propertyOf },
    unit: { of: 'units', made: unitOf },
    lease: { of: 'leases', made: leaseOf },
    sender: { of: 'user', made: senderOf },
    client: { of: 'userClient', made: clientOf },
    recipient: { of: 'user', made: recipientOf },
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
export const sectionsGo = goesWith(inspectionItems, inspectionSections, 'item_id');
export const recordsGo = goesWith(inspectionSections, inspectionRecords, 'section_id');

/** What was signed stays as it is. */
export const sealedPhotos = sealedFiles(inspectionRecords, (record, call) =>
  InspectionHelper.isReady(statusOf(itemOfRecord(record, call), call)),
);
export const sealedReports = sealedFiles(inspectionItems, () => true);
