/*
 * Turns the defects found in an inspection into maintenance requests and keeps both sides linked.
 * reportRepairs walks through the rooms of an item and their records, and writes the id of each
 * new request back into its record. copiedFiles later follows that id the other way, to recognise
 * the request's files as copies of the record's.
 */
import { elementName } from '@app/features/inspections/api/inspection-labels';
import { MaintenanceConfig, Priority } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceMainCategory } from '@app/features/maintenance/category/api/maintenance-category';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { closedFiles } from '../files/file-owner.part';
import { requests } from '../maintenance/requests';
import { addRequest } from '../maintenance/saving';
import { type ItemRow, filesOfRecord, inspectionRecords, inspectionSections } from './inspections';

/** Whatever the signer wants to have repaired becomes a request of its own. */
export function reportRepairs(call: Call, { id, property_id, unit_id }: ItemRow): void {
  const { store, today } = call;
  for (const { id: section_id, key } of store.by(inspectionSections, 'item_id', id)) {
    for (const record of store.by(inspectionRecords, 'section_id', section_id)) {
      // Skips both false, a declined repair, and null, which stands for good condition.
      if (!record.need_to_create_mr) continue;
      // Cutting the title can split a character made of two code units, such as an emoji; the
      // replacement removes the half that is left. The description is escaped before its line
      // breaks become tags, since the other order would escape the tags as well.
      const request = addRequest(call, {
        title: `${RoomKindLabels[key]}: ${elementName(record)}`.slice(0, MaintenanceConfig.MAX_TITLE).replace(/\p{Surrogate}/u, ''),
        text: record.description ? `<p>${escapeHtml(record.description).replaceAll('\n', '<br>')}</p>` : null,
        category_id: MaintenanceMainCategory.Other,
        priority: Priority.Normal,
        initiated_at: today,
        property_id,
        unit_id,
        files: filesOfRecord(record, 'photos', call),
        video: filesOfRecord(record, 'video', call)[0] ?? null,
      });
      store.change(inspectionRecords, record.id, { request_id: request.id });
    }
  }
}

/** Its request has a copy of each: whoever looks for the photo finds it once. */
export const copiedFiles = closedFiles(requests, ({ id }, call, { content }) => {
  const [record] = call.store.by(inspectionRecords, 'request_id', id);
  // The copy is held back only if the viewer can see the original. Somebody without access to the
  // inspection still gets it from the request.
  if (!record || !call.seen(inspectionRecords, record.id)) return false;
  // Compares content, because the copy is a file row of its own with another id.
  return (['photos', 'video'] as const).some((name) => filesOfRecord(record, name, call).some((file) => file.content === content));
});
