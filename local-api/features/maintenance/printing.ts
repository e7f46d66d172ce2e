import { UserRoleHelper } from '@app/core/user/user-role';
import {
  maintenanceAvailableOnI18n,
  maintenancePriorityI18n,
  maintenanceStatusI18n,
} from '@app/features/maintenance/api/maintenance-labels';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { printMarkup } from '../../core/pdf';
import { contentOf } from '../files/drawn-pictures';
import { tellPdf } from '../files/pdf-files';
import { files as fileTable } from '../files/stored-files';
import { assigneeItem } from './request-parts';
import { type RequestRow, assigneeOf, requests } from './requests';

const dayOf = (day: string | null | undefined): string => (day ? DateTime.fromISO(day).toFormat('MMMM d, yyyy') : '');

const linesOf = (facts: Readonly<Record<string, string | null | undefined>>): string =>
  Object.entries(facts)
    .flatMap(([name, value]) => (value ? `<strong>${name}:</strong> ${escapeHtml(value)}` : []))
    .join('<br>');

/** What whoever has done the work says of it. Tenants don't learn that. */
function reportOf({ from, has_returned_key, labor_time_hours, labor_time_minutes, to }: RequestRow, { me, zone }: Call): string {
  if (UserRoleHelper.isTenantRole(me.role)) return '';
  const momentOf = (time: string | null) => time && DateTime.fromSQL(time, { zone: 'utc' }).setZone(zone).toFormat('MMMM d, yyyy, h:mm a');
  return linesOf({
    'Started work': momentOf(from),
    'Ended work': momentOf(to),
    'Labor time': [labor_time_hours && `${labor_time_hours} h`, labor_time_minutes && `${labor_time_minutes} min`]
      .filter(Boolean)
      .join(' '),
    'Key returned': has_returned_key === null ? null : has_returned_key ? 'Yes' : 'No',
  });
}

/** On paper, for whoever does the work: as the reader sees it. */
export async function printRequest(call: Call, row: RequestRow): Promise<{ file_url: string }> {
  // Both ways lead to the address of the file.
  void call.query['file_url'];
  const request = call.record(requests, row, ['categories', 'files', 'materials', 'property', 'unit']);
  const assignee = assigneeOf(row);
  const { available_on, categories, created_at, due, entry_allowed, files, initiated_at, materials } = request;
  const { original_id, priority, property, status, text, title, unit } = request;
  const facts = {
    Status: maintenanceStatusI18n[status],
    Priority: maintenancePriorityI18n[priority],
    'Done by': assignee ? (assigneeItem(assignee, call)?.name ?? 'Hidden from you') : 'Nobody yet',
    Category: categories?.map(({ name }) => name).join(' / '),
    Property: PropertyHelper.getName(property, unit?.name),
    Address: property?.fullAddress,
    Reported: DateTime.fromSQL(created_at, { zone: 'utc' }).setZone(call.zone).toFormat('MMMM d, yyyy'),
    'To be started': dayOf(initiated_at),
    Due: dayOf(due),
    'Permission to enter': entry_allowed ? 'Yes' : 'Only when somebody is home',
    Available: available_on
      .map(({ date, periods }) => `${dayOf(date)}: ${periods.map((period) => maintenanceAvailableOnI18n[period]).join(', ')}`)
      .join('; '),
  };
  const report = reportOf(row, call);
  const used = materials?.map(({ name, quantity }) => `<li>${quantity} × ${escapeHtml(name)}</li>`) ?? [];
  const pictures = await Promise.all(
    (files ?? []).flatMap(({ id, is_image }) => (is_image ? contentOf(call, call.store.find(fileTable, id)!) : [])),
  );
  const heading = `#${original_id} ${title}`;
  const content = await printMarkup(
    [
      `<h1>${escapeHtml(heading)}</h1><p>${linesOf(facts)}</p>`,
      text ?? '',
      report && `<h3>Report</h3><p>${report}</p>`,
      used.length && `<h3>Materials</h3><ul>${used.join('')}</ul>`,
      ...pictures.map((picture) => picture && `<img width="320" src="data:image/png;base64,${picture.toString('base64')}">`),
    ]
      .filter(Boolean)
      .join(''),
  );
  return { file_url: tellPdf(call, heading, content) };
}
