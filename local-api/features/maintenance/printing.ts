import { maintenanceAvailableOnI18n } from '@app/features/maintenance/api/maintenance-labels';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { printMarkup } from '../../core/pdf';
import { contentOf } from '../files/drawn-pictures';
import { tellPdf } from '../files/pdf-files';
import { files as fileTable } from '../files/stored-files';
import { type RequestRow, requests } from './requests';

const dayOf = (day: string | null | undefined): string => (day ? DateTime.fromISO(day).toFormat('MMMM d, yyyy') : '');

/** On paper, for whoever does the work: as the reader sees it. */
export async function printRequest(call: Call, row: RequestRow): Promise<{ file_url: string }> {
  // Both ways lead to the address of the file.
  void call.query['file_url'];
  const request = call.record(requests, row, ['categories', 'files', 'materials', 'property', 'unit']);
  const { available_on, categories, created_at, due, files, initiated_at, materials, original_id, property, text, title, unit } = request;
  const facts = {
    Category: categories?.map(({ name }) => name).join(' / '),
    Property: PropertyHelper.getName(property, unit?.name),
    Address: property?.fullAddress,
    Reported: DateTime.fromSQL(created_at, { zone: 'utc' }).setZone(call.zone).toFormat('MMMM d, yyyy'),
    'To be started': dayOf(initiated_at),
    Due: dayOf(due),
    Available: available_on
      .map(({ date, periods }) => `${dayOf(date)}: ${periods.map((period) => maintenanceAvailableOnI18n[period]).join(', ')}`)
      .join('; '),
  };
  const lines = Object.entries(facts).flatMap(([name, value]) => (value ? `<strong>${name}:</strong> ${escapeHtml(value)}` : []));
  const used = materials?.map(({ name, quantity }) => `<li>${quantity} × ${escapeHtml(name)}</li>`) ?? [];
  const pictures = await Promise.all(
    (files ?? []).flatMap(({ id, is_image }) => (is_image ? contentOf(call, call.store.find(fileTable, id)!) : [])),
  );
  const heading = `#${original_id} ${title}`;
  const content = await printMarkup(
    [
      `<h1>${escapeHtml(heading)}</h1><p>${lines.join('<br>')}</p>`,
      text ?? '',
      used.length && `<h3>Materials</h3><ul>${used.join('')}</ul>`,
      ...pictures.map((picture) => picture && `<img width="320" src="data:image/png;base64,${picture.toString('base64')}">`),
    ]
      .filter(Boolean)
      .join(''),
  );
  return { file_url: tellPdf(call, heading, content) };
}
