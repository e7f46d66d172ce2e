/*
 * Turns an account into a workbook with a sheet for each chosen section. The route checks the wish
 * against the sheets that the caller's role has, and starts an export with it as a `Wanted`. The
 * job then acts as that caller, narrows the rows of each sheet by days and properties, and makes
 * cells of them, telling its progress between sheets. The finished workbook is stored as a file of
 * the account, and handed to the export last.
 */
import { setImmediate } from 'node:timers/promises';
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { ExportableType } from '@app/features/exports/api/export-record';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { routes } from '../../core/feature';
import { anything, choice, date, idOf, list, maybe, optional, receive, record } from '../../core/fields';
import { type Cell, writeBookBeside } from '../../core/spreadsheet';
import { startOfDay } from '../../core/time';
import type { User } from '../../core/user';
import { type ExportTask, exportJob, startExport, tellExport } from '../exports/kept-exports';
import { addFile } from '../files/stored-files';
import { type ExportSheet, landlordSheets, professionalSheets } from './export-sheets';

interface Wanted extends ExportTask {
  readonly types: readonly string[];
  /**
   * `null` here and in `properties` means no narrowing at all, which an empty list of properties
   * does not.
   */
  readonly days: { readonly gte: string; readonly lte: string } | null;
  readonly properties: readonly number[] | null;
}

/** After so many rows clients hear how far it is, and others have their turn. */
const STEP = 500;

const sheetsOf = ({ role }: User): Readonly<Record<string, ExportSheet>> =>
  UserRoleHelper.isProfessionalRole(role) ? professionalSheets : landlordSheets;

function rowsOf(sheet: ExportSheet, call: Call, { days, properties }: Wanted) {
  const { day, property } = sheet;
  // `until` is where the day after the last one begins, so that the whole last day counts by the
  // clocks of the account.
  const [from, until] = days ? [startOfDay(call.zone, days.gte), startOfDay(call.zone, days.lte, 1)] : [];
  const isWithin = (when: string | null | undefined): boolean => {
    // Without chosen days every row passes; with them, a row without a date drops out.
    if (!days || !when) return !days;
    // Ten characters are a bare day, compared as text with both ends included. Anything longer is
    // a moment, which must lie before `until`.
    return when.length === 10 ? days.gte <= when && when <= days.lte : from! <= when && when < until!;
  };
  // A sheet without `day` or `property` isn't narrowed by it. A row that belongs to no property is
  // looked up as 0.
  return sheet
    .rows(call)
    .filter((row) => (!day || isWithin(day(row))) && (!property || !properties || properties.includes(property(row, call) ?? 0)));
}

export const makingAccountExport = exportJob<Wanted>('export an account', async (wanted, work) => {
  const call = callAs(work, wanted);
  const sheets: Record<string, Cell[][]> = {};
  for (const [index, type] of wanted.types.entries()) {
    // The route lets through no type but the keys of these sheets, hence the `!`.
    const sheet = sheetsOf(call.me)[type]!;
    const lines: Cell[][] = [Object.keys(sheet.columns)];
    for (const row of rowsOf(sheet, call, wanted)) {
      lines.push(Object.values(sheet.columns).map((value) => value(row, call) ?? null));
      // The titles count as a line, so the first pause comes after 499 rows.
      if (lines.length % STEP === 0) await setImmediate();
    }
    sheets[sheet.name] = lines;
    // Stays below 90, as the workbook is still to be written: four types give 0, 22, 45 and 67.
    tellExport(work, wanted, { percent: Math.floor((index / wanted.types.length) * 90) });
    await setImmediate();
  }
  const content = await writeBookBeside(sheets);
  const media = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
  const file = addFile(work, content, { accountId: call.me.accountId, type: 0, name: 'account.xlsx', ext: 'xlsx', media });
  tellExport(work, wanted, {}, file);
});

export const accountExportRoutes = routes((api) => {
  /** Of the account's owner alone: a member may not see all of it. */
  api.post('/exports', { roles: [UserRole.Landlord, UserRole.Professional] }, (call) => {
    // The attributes pass unchecked here, because which types are allowed depends on the role.
    // `receive` checks them below.
    const { data } = call.body({ data: record({ type: anything, attributes: anything, relationships: optional(anything) }) });
    const fields = {
      types: list(choice(Object.keys(sheetsOf(call.me)))),
      date: maybe(record({ gte: date, lte: date })),
      property_ids: maybe(list(idOf('property'))),
    };
    const { types, date: days = null, property_ids = null } = receive(call, fields, data.attributes as object);
    const made = { exportable_type: ExportableType.UserExport, name: 'account', ext: 'xlsx' };
    const { id } = startExport(call, made, makingAccountExport, { types, days, properties: property_ids });
    return { data: { type: 'user_export', id: String(id), attributes: { exportable: { id }, meta: { name: made.name, ext: made.ext } } } };
  });
});
