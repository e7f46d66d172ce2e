/*
 * Signs inspections and serves them, alone or as a list. Signing checks the row, draws the
 * signature and prints the report before it writes anything, so a failure in those steps leaves
 * the inspection unsigned. After that it changes the row, files the picture and the report, and
 * tells the other party. Reading shares the filing step: a row that is signed but has no report
 * gets one then, and later reads find it made.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { inspectionTypeI18n } from '@app/features/inspections/api/inspection-labels';
import { InspectionRoute } from '@app/features/inspections/api/inspection-route';
import { InspectionHelper } from '@app/features/inspections/api/inspection.helper';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { Refusal, invalid } from '../../core/errors';
import { goesWith, routes } from '../../core/feature';
import { record, text } from '../../core/fields';
import { fullName, isWithdrawn, userTable } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { clients } from '../contacts/clients';
import { writeByHand } from '../documents/handwriting';
import { keepPicture, pictureOf, signatureFields } from '../documents/signatures';
import { addPdf } from '../files/pdf-files';
import { homeOf } from '../properties/properties';
import { history, remember } from '../timeline/history';
import { notes } from '../timeline/notes';
import { timeline } from '../timeline/timeline.part';
import {
  type ItemRow,
  inspectionItems,
  inspectionRecords,
  inspectionSections,
  inspections,
  itemFiles,
  senderOf,
  tellChange,
} from './inspections';
import { demandOpen } from './recording';
import { reportRepairs } from './repairs';
import { printInspection } from './report';

const kind = EntityKind.Inspection;

export const inspectionTimeline = timeline(kind, inspectionItems);
export const notesOfInspection = goesWith(inspectionItems, notes, 'entity_id', { entity_type: kind });
export const historyOfInspection = goesWith(inspectionItems, history, 'entity_id', { entity_type: kind });

/** Complete, and as the signer has seen it. */
function signable(call: Call, updated_at: string): ItemRow {
  const { store } = call;
  // Throws unless the inspection is open, unchanged and complete, and writes nothing itself, so it
  // can run as often as needed.
  const item = call.row(inspectionItems);
  demandOpen(call, item);
  // The client sends back the updated_at it was shown. Any difference counts as a change, whether
  // earlier or later.
  if (item.updated_at !== updated_at) {
    throw new Refusal(409, { message: 'This inspection has been changed in the meantime. Please look at it again before you sign.' });
  }
  // The helper judges sections together with their records, which are kept in a table of their
  // own, so both are joined here first.
  const sections = store
    .by(inspectionSections, 'item_id', item.id)
    .map(({ id, key }) => ({ key, records: store.by(inspectionRecords, 'section_id', id) }));
  const missing = InspectionHelper.getMissingSections(item, sections).map(({ key }) => RoomKindLabels[key]);
  if (missing.length) throw invalid({}, `There is no record yet for: ${missing.join(', ')}.`);
  return item;
}

async function sign(call: Call) {
  const { signature, updated_at } = call.body({ signature: record(signatureFields), updated_at: text(40) });
  // A copy and not yet the stored row: the report has to show who signed and when before the store
  // knows it.
  const signed = { ...signable(call, updated_at), signed_at: call.now, signed_by: fullName(call.me) };
  const drawn = await pictureOf(call, signature);
  const report = await printInspection(call, signed, drawn);
  // Somebody may have written something meanwhile.
  signable(call, updated_at);
  // Nothing is awaited from here on, so no other request of this process can come between the
  // second check and the writes.
  const { id, signed_at, signed_by } = signed;
  reportRepairs(call, signed);
  // Only the two signature fields are written, not the whole copy that was made before the
  // waiting.
  const item = call.store.change(inspectionItems, id, { signed_at, signed_by });
  keep(call, item, drawn, report);
  remember(call, kind, id, TimelineAction.Signed);
  tellOthers(call, item);
  tellChange(call, item);
  return itemDocument(call, inspectionItems, item);
}

/** A later signature of the same account changes nothing here. */
function keep(call: Call, { id, accountId, type }: ItemRow, drawn: Buffer, report: Buffer): void {
  // The picture is filed under the account of the inspection, which need not be that of the
  // signer.
  const signature = keepPicture(call, accountId, 'Signature', drawn);
  itemFiles.keep(call, id, { signature, report: addPdf(call, inspectionTypeI18n[type], report) });
}

/** The landlord's side, or the tenant. */
function tellOthers(call: Call, item: ItemRow): void {
  const { store, me } = call;
  // Goes from the inspection to its contact and from there to the connected user. Without a
  // contact or a connection there is no tenant.
  const tenant = store.find(userTable, store.find(clients, item.client_id)?.relation_id);
  // When the tenant signs, the mail goes to the sender; when anybody else signs, it goes to the
  // tenant.
  const other = tenant?.id === me.id ? senderOf(item, call) : tenant;
  if (!other || isWithdrawn(other.id, store)) return;
  const name = inspectionTypeI18n[item.type];
  call.mail({
    to: other.email,
    subject: `${name} of ${homeOf(item, call.store)} is signed`,
    text: `${item.signed_by} has signed the ${name}. You can read and print it now.`,
    link: pageLink(call, InspectionRoute.View(item.id, item.type)),
  });
}

/** What demonstration accounts have signed is printed when somebody first looks at it. */
async function read(call: Call) {
  // A GET that may write: the missing files are made and kept before the answer goes out.
  const item = call.row(inspectionItems);
  if (item.signed_by && !itemFiles.one('report').made(item, call)) {
    // With no drawing to go by, the signature is written out from the stored name.
    const drawn = await writeByHand(item.signed_by);
    keep(call, item, drawn, await printInspection(call, item, drawn));
  }
  // The row is fetched again, because it may have changed while the report was printed.
  return itemDocument(call, inspectionItems, call.row(inspectionItems));
}

/**
 * Newest request first, and of two made at the same moment the one with the higher id.
 */
const byRequest = (one: ItemRow, other: ItemRow): number => other.requested_at.localeCompare(one.requested_at) || other.id - one.id;

export const inspectionRoutes = routes((api) => {
  const access = { section: 'properties' };
  // Sorting works in place, so it is done on a copy.
  api.get('/inspections/items', access, (call) =>
    listDocument(call, inspectionItems, [...call.store.all(inspectionItems)].sort(byRequest)),
  );
  api.get('/inspections/items/:id', access, read);
  api.post('/inspections/items/:id/sign', { ...access, action: 'edit', isPersonal: 'signature', megabytes: 4 }, sign);
  // Looks up the same row as the items route, but answers with it as a document of the other type.
  api.get('/inspections/:id', access, (call) => itemDocument(call, inspections, call.row(inspectionItems)));
});
