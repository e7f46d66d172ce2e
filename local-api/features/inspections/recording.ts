/*
 * Lets the side that has to complete an inspection add, change and delete its records until it is
 * signed. Each write first finds the item above the record and passes openFor, which refuses it or
 * announces the change; judge then brings what was sent into a consistent shape, and photos and
 * video are attached once the record has its id. Before the work lands, changedItems renews the
 * stamp of each unsigned item whose records or their files were touched.
 */
import {
  InspectionCondition,
  InspectionLimits,
  InspectionRecordType,
  InspectionStatus,
  InspectionType,
} from '@app/features/inspections/api/inspection-terms';
import { RoomKind } from '@app/features/properties/api/unit-terms';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { forbidden, invalid } from '../../core/errors';
import { beforeLanding, routes } from '../../core/feature';
import { allOptional, choice, idOf, maybe, type Sent, text, yesNo } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import { fileSent, filesSent } from '../files/row-files';
import { files } from '../files/stored-files';
import {
  type ItemRow,
  type RecordRow,
  inspectionItems,
  inspectionRecords,
  inspectionSections,
  isLandlordOf,
  itemOfRecord,
  recordFiles,
  signedAlready,
  statusOf,
  tellChange,
} from './inspections';

/** Whoever has to complete it writes, as long as it is open. */
export function demandOpen(call: Call, item: ItemRow): void {
  const status = statusOf(item, call);
  // Comes first, so that both sides learn of the signature before anything is said about whose
  // turn it is.
  if (status === InspectionStatus.Ready) throw signedAlready();
  // The landlord's side records move-out inspections, tenants the others. Both comparisons give a
  // yes or no, and the call is refused when they differ: a tenant at a move-out gives false
  // against true.
  if (isLandlordOf(item, call) !== (item.type === InspectionType.Out)) throw forbidden('The other side records and signs this inspection.');
  // Only a tenant gets this far with an expired item, as move-out inspections have no last day.
  // The message can therefore speak of "your landlord".
  if (status === InspectionStatus.Expired) throw invalid({}, 'The time for this inspection is over. Ask your landlord for a later day.');
}

/** For a change of its records. */
function openFor(call: Call, item: ItemRow): void {
  // Has to stand before the announcement, or a refused write would be announced too.
  demandOpen(call, item);
  tellChange(call, item);
}

const written = {
  condition: choice(Object.values(InspectionCondition)),
  description: maybe(text(InspectionLimits.DESCRIPTION, 0)),
  title: maybe(text(InspectionLimits.TITLE)),
  type: maybe(choice(Object.values(InspectionRecordType))),
  need_to_create_mr: maybe(yesNo),
  photos: filesSent,
  video: fileSent,
};
const fields = { ...written, section_id: idOf('inspection_section') };

type Found = Omit<RecordRow, 'accountId' | 'id' | 'request_id' | 'section_id'>;

/** Elements have a name in every room but the last, where people write one. */
function judge(call: Call, section_id: number, { photos, video: _video, ...sent }: Partial<Sent<typeof written>>, before?: Found): Found {
  // What was sent lies over the former values, so a change may name a single field and the rules
  // below still judge the whole record.
  const { condition, description, title, type, need_to_create_mr } = { ...before, ...sent };
  const isTitled = call.store.find(inspectionSections, section_id)!.key === RoomKind.Other;
  // Holds the name of the missing field, or false. In the room of kind Other a title is needed,
  // elsewhere a type; the error is then put at that very field.
  const missing = isTitled ? !title && 'title' : !type && 'type';
  if (missing) throw invalid({ [missing]: 'Required field' });
  // Counts what was sent. A change that leaves the photos alone counts as zero and passes.
  if ((photos?.length ?? 0) > InspectionLimits.PHOTOS) throw invalid({ photos: `There can be ${InspectionLimits.PHOTOS} at most.` });
  // Keeps one name, title or type, and clears the other. Something in good condition has null for
  // the repair. If it is later changed to a worse condition without a word on repair, null falls
  // back to true; an explicit false is kept.
  return {
    condition: condition!,
    description: description ?? '',
    title: (isTitled && title) || null,
    type: (!isTitled && type) || null,
    need_to_create_mr: condition === InspectionCondition.Good ? null : (need_to_create_mr ?? true),
  };
}

function create(call: Call) {
  const { section_id, ...sent } = sentAttributes(call, inspectionRecords, fields);
  const item = call.store.find(inspectionItems, call.row(inspectionSections, section_id).item_id)!;
  openFor(call, item);
  const record = call.store.add(inspectionRecords, {
    ...judge(call, section_id, sent),
    section_id,
    request_id: null,
    accountId: item.accountId,
  });
  // Needs the id of the new record, so the files follow after it has been added.
  recordFiles.keep(call, record.id, { photos: sent.photos, video: sent.video });
  return itemDocument(call, inspectionRecords, record);
}

/**
 * Shared by change and deletion, so that neither can skip the check or the announcement.
 */
function openRecord(call: Call): RecordRow {
  const record = call.row(inspectionRecords);
  openFor(call, itemOfRecord(record, call));
  return record;
}

function change(call: Call) {
  const before = openRecord(call);
  // It stays in its room.
  const { section_id: _section, ...sent } = sentAttributes(call, inspectionRecords, allOptional(fields));
  // Uses the room of the stored record, which also decides whether a title or a type is required.
  const record = call.store.change(inspectionRecords, before.id, judge(call, before.section_id, sent, before));
  recordFiles.keep(call, record.id, { photos: sent.photos, video: sent.video });
  return itemDocument(call, inspectionRecords, record);
}

export const recordRoutes = routes((api) => {
  const access = { section: 'properties', action: 'edit' } as const;
  api.post('/inspections/records', access, create);
  api.patch('/inspections/records/:id', access, change);
  // The argument is evaluated first: openRecord may still refuse before anything is removed.
  api.delete('/inspections/records/:id', access, (call) => call.removeWhole(inspectionRecords, openRecord(call).id));
});

/** Nobody signs what has changed since it was read, be it by a photo that was deleted without its record. */
export const changedItems = beforeLanding((work) => {
  const { data, registry, store } = work;
  const former = registry.storeOf(data);
  // A deleted file has no row among the changes, so its owners are read from the former state. If
  // photo 12 of record 5 is deleted, this yields record 5, though the record itself wasn't
  // written.
  const gone = [...(store.changes.get(files.type) ?? [])].flatMap(([id, file]) => (file ? [] : (former.find(files, id)?.owner ?? [])));
  const records = [
    ...(store.changes.get(inspectionRecords.type)?.keys() ?? []),
    ...gone.flatMap(({ id, type }) => (type === inspectionRecords.type ? id : [])),
  ].flatMap((id) => store.find(inspectionRecords, id) ?? former.find(inspectionRecords, id) ?? []);
  // A set, because several records of one inspection may change in one go and the item needs a
  // single new stamp.
  const changed = new Set(records.map(({ section_id }) => store.find(inspectionSections, section_id)?.item_id));
  for (const id of changed) {
    const item = store.find(inspectionItems, id);
    // Signed items are passed over: the signature itself writes request_id into records, and that
    // must not make the inspection look changed.
    if (item && !item.signed_at) store.change(inspectionItems, item.id, { updated_at: work.stamp(item.updated_at) });
  }
});
