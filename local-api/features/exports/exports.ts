import { setImmediate } from 'node:timers/promises';
import { ExportableType } from '@app/features/exports/api/export-record';
import type { Call, Filter } from '../../core/call';
import { callAs } from '../../core/call-as';
import { unanswered } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, record } from '../../core/fields';
import { listed } from '../../core/listing';
import { asAsked } from '../../core/query';
import type { Row } from '../../core/store';
import { type Cell, type SheetFormat, writeSheetBeside } from '../../core/spreadsheet';
import type { Work } from '../../core/work';
import { addFile } from '../files/stored-files';
import { type ExportTask, exportJob, startExport, tellExport } from './kept-exports';
import { type ListExport, listExport } from './list-export.part';

interface Wanted extends ExportTask {
  readonly type: string;
  readonly filter: Filter;
}

/** After so many rows clients hear how far it is, and others have their turn. */
const STEP = 500;

const MEDIA: Record<SheetFormat, string> = {
  csv: 'text/csv',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

function findExport({ registry }: Work, type: string): ListExport & { ext: SheetFormat } {
  const found = registry.of(listExport).find((each) => each.type === type);
  if (!found) throw unanswered(`the export "${type}"`);
  return { ...found, ext: type.replace(/.*_/, '') as SheetFormat };
}

/** All rows that the user's list has under this filter, in its order. */
function rowsOf(work: Work, { resource }: ListExport, { filter, ...by }: Omit<Wanted, 'id' | 'type'>): [Call, readonly Row[]] {
  const { sort = '', ...narrowed } = filter;
  const call = callAs(work, by, { sort });
  return [call, listed(call, resource, narrowed, {}).rows];
}

export const making = exportJob<Wanted>('make an export', async (wanted, work) => {
  const { ext, name, columns, ...list } = findExport(work, wanted.type);
  const [call, rows] = rowsOf(work, { ...list, name, columns }, wanted);
  const lines: Cell[][] = [Object.keys(columns)];
  for (const [index, row] of rows.entries()) {
    lines.push(Object.values(columns).map((value) => value(row, call) ?? null));
    if (lines.length % STEP) continue;
    tellExport(work, wanted, { percent: Math.floor((index / rows.length) * 100) });
    await setImmediate();
  }
  const content = await writeSheetBeside(lines, ext);
  const file = addFile(work, content, { accountId: call.me.accountId, type: 0, name: `${name}.${ext}`, ext, media: MEDIA[ext] });
  tellExport(work, wanted, {}, file);
});

export const exportRoutes = routes((api) => {
  api.post('/exports/:type', (call) => {
    const type = call.asked.params['type']!;
    const found = findExport(call, type);
    if (found.resource.section) call.demand(found.resource.section, 'view');
    const { data } = call.body({ data: record({ type: anything, attributes: anything, relationships: anything }) });
    const filter = asAsked(data.attributes) as Filter;
    // Unknown filters are refused at once, and not in the background.
    rowsOf(call, found, { userId: call.me.id, filter, host: call.asked.host });
    const { name, ext } = found;
    const { id } = startExport(call, { exportable_type: ExportableType.UserExport, name, ext }, making, { type, filter });
    return { data: { type: 'user_export', id: String(id), attributes: { exportable: { id }, meta: { name, ext } } } };
  });
});
