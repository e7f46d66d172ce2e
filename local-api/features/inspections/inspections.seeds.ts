/*
 * Builds example inspections for existing leases, and from them what hangs on them: timeline
 * entries, sections, records, repair requests and photos. The rest starts from the items, read
 * back through seeded. Records, requests and photos share one function that must give the same
 * rows on each call, because they refer to one another by computed ids. Those ids are sums over
 * the id of the item or record, so renumbering items moves their dependents too.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { InspectionCondition, InspectionRecordType, InspectionType } from '@app/features/inspections/api/inspection-terms';
import { MaintenanceStatus, Priority } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceMainCategory } from '@app/features/maintenance/category/api/maintenance-category';
import { RoomKind } from '@app/features/properties/api/unit-terms';
import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { leaseRoommates, leases } from '../leases/leases';
import { requests } from '../maintenance/requests';
import { emptyRequest } from '../maintenance/saving';
import { history } from '../timeline/history';
import { type ItemRow, inspectionItems, inspectionRecords, inspectionSections } from './inspections';

const PM = { id: 2, name: 'Marcus Reed' };
/** Its tenant has just been asked. */
const NEW = 10101;
/** Each with both kinds. */
const OTHERS = [10201, 10202, 10203, 10204, 10205, 10206, 10301, 10302, 10303, 10304, 10305, 10306, 10401, 10402];
/** Which of them nobody has signed in time, and which have time left. */
const [LATE, OPEN] = [
  [10204, 10304, 10402],
  [10206, 10305],
];
/** Move-out inspections: most are still to come, and one has begun. */
const [LEFT, BEGUN] = [[10205, 10303], 10203];

const { LivingRoom, Kitchen, Bathroom } = RoomKind;
const { In, Out } = InspectionType;
const { Good, Fair, Damaged } = InspectionCondition;

export const inspectionSeeds = seeds(inspectionItems, (seeded) => {
  // The unit argument is looked up as the id of a lease, and unit_id then comes from that lease.
  // Both numbers must agree for BEGUN, which is compared with unit_id further down. A signature
  // follows four days after the request, so an item of -6 days is signed at -2. Only move-in
  // inspections get a last day and rooms that must be filled.
  const item = (id: number, unit: number, type: InspectionType, days: number, signed: boolean): ItemRow => {
    const { accountId, property_id, unit_id } = seeded.find(leases, unit)!;
    // The first roommate stands for the lease; one without roommates would make this throw.
    const client_id = seeded.by(leaseRoommates, 'lease_id', unit)[0]!.contact_id;
    const name = type === In ? nameOf(seeded.find(clients, client_id)!) : PM.name;
    const isIn = type === In;
    return {
      id,
      accountId,
      property_id,
      unit_id,
      lease_id: unit,
      client_id,
      sender_id: PM.id,
      type,
      requested_at: seeded.time(days),
      updated_at: seeded.time(signed ? days + 4 : days),
      expired_at: isIn ? seeded.day(days + 10) : null,
      required_sections: isIn ? [LivingRoom, Kitchen, Bathroom] : [],
      signed_at: signed ? seeded.time(days + 4) : null,
      signed_by: signed ? name : null,
    };
  };
  // After item 1, even ids are move-ins and odd ones move-outs. 10204 stands at index 3 and gets 8
  // and 9; its move-in was requested at -60 - 27 = -87 days and stays unsigned, being in LATE. A
  // home inserted into OTHERS renumbers those behind it.
  return [
    item(1, NEW, In, -1, false),
    ...OTHERS.flatMap((unit, index) => [
      item(2 + 2 * index, unit, In, OPEN.includes(unit) ? -3 - index : -60 - 9 * index, ![...LATE, ...OPEN].includes(unit)),
      item(3 + 2 * index, unit, Out, -2 - index, LEFT.includes(unit)),
    ]),
  ];
});

export const inspectionHistorySeeds = seeds(history, [5000, 5099], (seeded) =>
  seeded.all(inspectionItems).flatMap((item) => {
    const about = { accountId: item.accountId, entity_id: item.id, entity_type: EntityKind.Inspection };
    // Requests and signatures stay apart, and within the range given to seeds, up to item 49: its
    // signature would be 5099.
    const requested = { ...about, id: 5000 + item.id, action: TimelineAction.Requested, author_id: PM.id, created_at: item.requested_at };
    // Most tenants have no account.
    const author_id = item.type === Out ? PM.id : (seeded.find(clients, item.client_id)?.relation_id ?? null);
    const signed = item.signed_at && { ...about, id: 5050 + item.id, action: TimelineAction.Signed, author_id, created_at: item.signed_at };
    return signed ? [requested, signed] : [requested];
  }),
);

const rooms = Object.values(RoomKind);
/**
 * Ten numbers per item keep these ids distinct for up to ten rooms; the second room of item 3 is
 * 31.
 */
const sectionId = (item: number, room: RoomKind): number => item * 10 + rooms.indexOf(room);

export const inspectionSectionSeeds = seeds(inspectionSections, (seeded) =>
  seeded.all(inspectionItems).flatMap(({ id, accountId }) => rooms.map((key) => ({ id: sectionId(id, key), accountId, item_id: id, key }))),
);

/** With the view that its photos show. */
const found = [
  {
    room: LivingRoom,
    type: InspectionRecordType.FloorCovering,
    condition: Fair,
    view: 0,
    description: 'Long scratches beside the window, the rest is fine.',
  },
  { room: LivingRoom, type: InspectionRecordType.WallsAndCeiling, condition: Good },
  {
    room: Kitchen,
    type: InspectionRecordType.Refrigerator,
    condition: Damaged,
    view: 1,
    description: 'Dent in the door and a scratch below it. It cools well.',
  },
  { room: Kitchen, type: InspectionRecordType.SinkGarbageDisposalFaucet, condition: Good, view: 2 },
  { room: Bathroom, type: InspectionRecordType.ShowerAndTub, condition: Good },
  { room: Bathroom, type: InspectionRecordType.Toilet, condition: Good },
];

const FIRST_REQUEST = 1400;

/** Every third home has a damaged refrigerator, which was reported with the signature. */
const recordsOf = (seeded: SeededRows) =>
  seeded.all(inspectionItems).flatMap(({ id, accountId, signed_at, type, unit_id }) => {
    const isBegun = type === Out && unit_id === BEGUN;
    // Signed inspections have all six records, the begun one the first three, which include the
    // refrigerator, and others none.
    const seen = signed_at ? found : isBegun ? found.slice(0, 3) : [];
    return seen.map(({ room, view, ...record }, index) => {
      // Unit 10204 leaves a remainder of 1, so its refrigerator is whole; 10203 leaves 0 and keeps
      // the dent.
      const isWhole = record.condition === Damaged && !isBegun && unit_id % 3 > 0;
      // The order counts: record may replace the empty description, and a whole refrigerator
      // overrides condition and text last.
      const row = {
        id: id * 10 + index,
        accountId,
        section_id: sectionId(id, room),
        title: null,
        description: '',
        ...record,
        ...(isWhole && { condition: Good, description: '' }),
      };
      // Null where nothing is wrong, false for a fair condition, true for a damaged one.
      const need_to_create_mr = row.condition === Good ? null : row.condition === Damaged;
      // The begun inspection shows its damage but has no request, because it isn't signed.
      const request_id = signed_at && need_to_create_mr ? FIRST_REQUEST + id : null;
      return { row: { ...row, need_to_create_mr, request_id }, view: isWhole ? undefined : view };
    });
  });

export const inspectionRecordSeeds = seeds(inspectionRecords, (seeded) => recordsOf(seeded).map(({ row }) => row));

export const repairSeeds = seeds(requests, [FIRST_REQUEST, 1499], (seeded) =>
  recordsOf(seeded).flatMap(({ row: { description, request_id, section_id } }) => {
    // A record knows just its section, so the item is reached through that.
    const item = seeded.find(inspectionItems, seeded.find(inspectionSections, section_id)!.item_id)!;
    if (!request_id) return [];
    // signed_at can't be null from here on, since request_id is set only for signed items.
    return {
      ...emptyRequest,
      id: request_id,
      title: 'Kitchen: Refrigerator',
      text: `<p>${description}</p>`,
      category_id: MaintenanceMainCategory.Other,
      priority: Priority.Normal,
      status: MaintenanceStatus.New,
      property_id: item.property_id,
      unit_id: item.unit_id,
      author_id: PM.id,
      landlord_id: PM.id,
      accounts: [PM.id],
      numbers: [request_id],
      created_at: item.signed_at!,
      initiated_at: item.signed_at!.slice(0, 10),
    };
  }),
);

/**
 * View 0 is a real view, hence the test for undefined. Good records get one photo, others two, and
 * doubling the record id leaves room for both: record 62 gets 20124 and 20125. The range lasts up
 * to record 499.
 */
export const inspectionPhotoSeeds = seeds(files, [20_000, 20_999], (seeded) =>
  recordsOf(seeded).flatMap(({ row, view }) =>
    (view === undefined ? [] : row.condition === Good ? [0] : [0, 1]).map((position) => ({
      id: 20_000 + row.id * 2 + position,
      token: `inspection-${row.id}-${position}`,
      accountId: row.accountId,
      type: ImageType.InspectionRecordPhoto,
      position,
      name: `Photo ${position + 1}.jpg`,
      ext: 'jpg',
      media: 'image/jpeg',
      size: 240_000,
      created_at: seeded.time(-2),
      owner: { type: inspectionRecords.type, id: row.id },
      place: placeOf(inspectionRecords.type, row.id, 'photos'),
      ...drawnContent('room', [view!, row.id + position], ImageType.InspectionRecordPhoto),
    })),
  ),
);
