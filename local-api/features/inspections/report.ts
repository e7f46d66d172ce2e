/*
 * Prints a signed inspection: it gathers rooms, records and pictures, builds one piece of HTML and
 * hands it to printMarkup. Pictures travel apart from the markup, in a map whose keys are the src
 * values of the img tags, so both have to be named alike. The item must already carry signed_by
 * and signed_at, while the signature's picture is passed in by the caller. Text that people typed
 * is escaped where it enters the markup.
 */
import { elementName, inspectionConditionEStatus, inspectionTypeI18n } from '@app/features/inspections/api/inspection-labels';
import { InspectionCondition, type InspectionType } from '@app/features/inspections/api/inspection-terms';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import { ImageSize } from '@app/ui/services/media/image-size';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { printMarkup } from '../../core/pdf';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { contentOf } from '../files/drawn-pictures';
import { leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { fullAddress, homeOf, properties } from '../properties/properties';
import { type ItemRow, type RecordRow, filesOfRecord, inspectionRecords, inspectionSections } from './inspections';

/** In pixels: three stand in a line. */
const PHOTO = 208;
const SIGNATURE = 220;

/**
 * Rooms without records are left out, so the report has no empty headings.
 */
const sectionsOf = (item: ItemRow, { store }: Call) =>
  store
    .by(inspectionSections, 'item_id', item.id)
    .map(({ id, key }) => ({ key, records: store.by(inspectionRecords, 'section_id', id) }))
    .filter(({ records }) => records.length);

/**
 * Lease dates are plain days and are printed without a time zone, which could move them to the day
 * before. Null stays null and is shown as a dash further down.
 */
const dayOf = (day: string | null) => (day ? DateTime.fromISO(day).toFormat('MMMM d, yyyy') : null);

/** The whole inspection on paper, as both sides keep it. */
export async function printInspection(call: Call, item: ItemRow, signature: Buffer): Promise<Buffer> {
  const { store } = call;
  const sections = sectionsOf(item, call);
  const photos = sections.flatMap(({ records }) => records.flatMap((record) => filesOfRecord(record, 'photos', call)));
  // Loads all photos side by side and pairs each with the name its img tag will use. The gallery
  // size is preferred; a photo without one is taken as it is.
  const shown = await Promise.all(
    photos.map(async (photo) => [`photo ${photo.id}`, await contentOf(call, photo.sizes?.[ImageSize.Gallery] ?? photo)] as const),
  );
  // Photos whose content can't be had are left out of the map, so that it holds nothing but real
  // content.
  const pictures = new Map([
    ['signature', signature] as const,
    ...shown.flatMap(([name, content]) => (content ? [[name, content] as const] : [])),
  ]);

  // Both sides read the same, wherever they are.
  const landlord = store.find(userTable, item.accountId)!;
  // Stored times are UTC. For a landlord in New York, 2024-05-10 02:30:00 becomes May 9, 2024,
  // 10:30 PM: the day can differ, not just the hour.
  const momentOf = (time: string) => DateTime.fromSQL(time, { zone: 'utc' }).setZone(landlord.time_zone).toFormat('MMMM d, yyyy, h:mm a');
  const lease = store.find(leases, item.lease_id)!;
  const names = tenantsOf(lease, store).flatMap((id) => store.find(clients, id) ?? []);
  const all = sections.flatMap(({ records }) => records);
  // Goes through the conditions and not the records, so one that never occurs is still printed,
  // with 0.
  const counts = Object.values(InspectionCondition).map(
    (condition) => `${inspectionConditionEStatus[condition].text}: ${all.filter((record) => record.condition === condition).length}`,
  );
  // The values are raw here and are escaped in one place, where the rows are made. Escaping a name
  // here already would do it twice.
  const facts = [
    ['Property', homeOf(item, call.store)],
    ['Address', fullAddress(store.find(properties, item.property_id)!)],
    ['Lease #', lease.name],
    ['Start date', dayOf(lease.rent_from)],
    ['End date', dayOf(lease.rent_to)],
    ['Landlord', nameOf(landlord)],
    ['Tenants', names.map(nameOf).join(', ')],
    ['Requested on', momentOf(item.requested_at)],
    ['Inspected by', item.signed_by],
    ['Condition', counts.join(', ')],
  ] as const;
  // Both null and an empty text become a dash, so each row keeps its value cell filled.
  const rows = facts.map(([label, value]) => `<tr><td>${label}</td><td><b>${escapeHtml(value || '—')}</b></td></tr>`);

  const recordOf = (record: RecordRow): string => {
    // The paragraph opened here is closed in the return below, after the description and the
    // videos have been added to it.
    const found = `<p><b>${escapeHtml(elementName(record))}</b> – ${inspectionConditionEStatus[record.condition].text}`;
    const text = record.description ? `<br>${escapeHtml(record.description).replaceAll('\n', '<br>')}` : '';
    // Paper can't play a video, so its name and time stand in for it.
    const videos = filesOfRecord(record, 'video', call).map(
      ({ name, created_at }) => `<br>Video: ${escapeHtml(name)}, ${momentOf(created_at)}`,
    );
    const images = filesOfRecord(record, 'photos', call).map(({ id }) => `<img src="photo ${id}" width="${PHOTO}">`);
    // Seven photos give three lines of 3, 3 and 1, as 7 / 3 is rounded up. Without photos the
    // length is 0 and no paragraph is made.
    const lines = Array.from(
      { length: Math.ceil(images.length / 3) },
      (_, line) => `<p>${images.slice(line * 3, line * 3 + 3).join('')}</p>`,
    );
    return `${found}${text}${videos.join('')}</p>${lines.join('')}`;
  };
  const rooms = sections.map(({ key, records }) => `<h2>${RoomKindLabels[key]}</h2>${records.map(recordOf).join('')}`);
  const kind = inspectionTypeI18n[item.type as InspectionType];
  // The two ! hold only after the signature, so an item has to be signed before it is printed.
  const signed = `<p><b>${escapeHtml(item.signed_by!)}</b> submitted and signed the ${kind} on ${momentOf(item.signed_at!)}.</p>`;
  const html = `<h1>${kind}</h1><table><colgroup><col style="width: 25%"><col style="width: 75%"></colgroup><tbody>${rows.join('')}</tbody></table>${rooms.join('')}<h2>Signature</h2>${signed}<p><img src="signature" width="${SIGNATURE}"></p>`;
  return printMarkup(html, pictures);
}
