import { setImmediate } from 'node:timers/promises';
import {
  IMPORT_LIMITS,
  IMPORT_STARTED,
  ImportErrorCode,
  ImportEvent,
  ImportRowStatus,
  type MappedTitles,
} from '@app/ui/import/import-record';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { readContent } from '../../core/data';
import { itemDocument, listDocument } from '../../core/document';
import { Refusal, forbidden, invalid, isDiskFull, notFound } from '../../core/errors';
import { job, routes } from '../../core/feature';
import { anything, choice, nullable, receive, recordOf, text, whole, yesNo } from '../../core/fields';
import { splitList } from '../../core/query';
import { userChannel } from '../../core/realtime';
import { sentAttributes } from '../../core/sent-attributes';
import { readSheetBeside, writeSheet } from '../../core/spreadsheet';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { files, isOwn } from '../files/stored-files';
import type { ImportKind } from './import-kind.part';
import { type ImportedFile, type ImportedRow, faultsOf, importRows, imports, kindOf } from './import-rows';

interface Following {
  readonly id: number;
  readonly userId: number;
  readonly host: string;
}

interface Taking extends Following {
  /** How many rows there were at the start. */
  readonly total: number;
}

/** After so many rows clients hear how far it is, and others have their turn. */
const STEP = 50;

const refuse = (code: ImportErrorCode, message: string): Refusal => new Refusal(422, { message, code });

async function upload(call: Call) {
  const { file_id, type } = sentAttributes(call, imports, { file_id: whole(1, Infinity), type: text(50) });
  const kind = kindOf(call, type);
  if (kind.roles && !kind.roles.some((role) => role === call.me.role)) throw forbidden();
  if (kind.section) call.demand(kind.section, 'create');
  const file = call.store.find(files, file_id);
  const content = file && isOwn(call, file) && readContent(call, file.content);
  if (!file || !content) throw notFound('There is no such file.');
  demandTurn(call, type);

  const { titles, rows } = await readSheetBeside(content, file.ext, IMPORT_LIMITS.rows * 2);
  // The titles don't count.
  if (rows.length > IMPORT_LIMITS.rows) throw refuse(ImportErrorCode.TooManyRows, 'The file has too many rows.');
  if (titles.length >= IMPORT_LIMITS.columns) throw refuse(ImportErrorCode.TooManyColumns, 'The file has too many columns.');
  if (rows.length < 2) throw refuse(ImportErrorCode.NotEnoughRows, 'The file has too few rows.');
  const { accountId, id: userId } = call.me;
  const told = { type, titles, mapped_titles: null, import_first_row: false };
  return itemDocument(call, imports, call.store.add(imports, { accountId, userId, lines: rows, is_running: false, ...told }));
}

function demandTurn(call: Call, type: string): void {
  if (!call.rows(imports).some((other) => other.type === type && other.is_running)) return;
  throw refuse(ImportErrorCode.NotAvailable, 'Another import is still running.');
}

/** The rows as the mapping reads them, to be checked in the background. */
function map(call: Call) {
  const file = idle(call.row(imports));
  const kind = kindOf(call, file.type);
  const fields = { mapped_titles: recordOf(nullable(whole(0, file.titles.length - 1))), import_first_row: yesNo };
  const mapping = sentAttributes(call, imports, fields);
  const missing = Object.entries(kind.titles).filter(([key, title]) => title.endsWith('*') && mapping.mapped_titles[key] == null);
  if (missing.length) throw invalid(Object.fromEntries(missing.map(([key]) => [`mapped_titles.${key}`, 'Required field'])));

  const rows = file.lines
    .map((line, index) => ({ row_number: index + 1, mapped_data: readLine(call, kind, mapping.mapped_titles, line) }))
    .slice(mapping.import_first_row ? 0 : 1);
  const { address = [] } = kind;
  const isLost = ({ mapped_data }: (typeof rows)[number]): boolean => {
    const faults = faultsOf(call, kind, mapped_data);
    return address.some((field) => field in faults);
  };
  if (address.length && rows.filter(isLost).length > rows.length / 2) {
    throw refuse(ImportErrorCode.TooManyAddressErrors, 'Too many addresses are wrong.');
  }
  call.store.by(importRows, 'import_id', file.id).forEach(({ id }) => call.store.remove(importRows, id));
  const { accountId, id: import_id } = file;
  for (const row of rows) call.store.add(importRows, { accountId, import_id, status: ImportRowStatus.Validating, errors: {}, ...row });
  check(call, file);
  return itemDocument(call, imports, call.store.change(imports, file.id, mapping));
}

function readLine(call: Call, kind: ImportKind, mapped: MappedTitles, line: readonly (string | null)[]) {
  const cells = Object.fromEntries(Object.keys(kind.titles).map((key) => [key, line[mapped[key] ?? -1] ?? null]));
  return { ...(kind.read?.(cells, call) ?? cells) };
}

function idle(file: ImportedFile): ImportedFile {
  if (file.is_running) throw new Refusal(409, { message: 'This import has been started.' });
  return file;
}

const check = (call: Call, { id }: ImportedFile): void => call.later(validating, 0, { id, userId: call.me.id, host: call.asked.host });

/** As whoever follows the import, or as the account once that member has left the team. */
const callFor = (work: Work, { userId, host }: Following, { accountId }: ImportedFile): Call =>
  callAs(work, { userId: work.store.find(userTable, userId) ? userId : accountId, host });

export const validating = job<Following>('check the rows of an import', async (by, work) => {
  const tell = (event: ImportEvent): void => {
    work.emit(userChannel(by.userId), event, { import_id: by.id });
    work.land();
  };
  const { Validating, Valid, Invalid } = ImportRowStatus;
  const rows = work.store.by(importRows, 'import_id', by.id).filter(({ status }) => status === Validating);
  for (const [index, { id }] of rows.entries()) {
    // It may have been deleted or corrected meanwhile.
    const row = work.store.find(importRows, id);
    const file = work.store.find(imports, by.id);
    if (!row || !file) continue;
    const above = work.store.by(importRows, 'import_id', file.id).filter(({ row_number }) => row_number < row.row_number);
    const [call, kind] = [callFor(work, by, file), kindOf(work, file.type)];
    const mapped_data = { ...(kind.complete?.(row.mapped_data, call) ?? row.mapped_data) };
    const errors = faultsOf(
      call,
      kind,
      mapped_data,
      above.map((other) => other.mapped_data),
    );
    work.store.change(importRows, id, { mapped_data, errors, status: Object.keys(errors).length ? Invalid : Valid });
    if ((index + 1) % STEP) continue;
    tell(ImportEvent.Validation);
    await setImmediate();
  }
  tell(ImportEvent.ValidationCompleted);
});

function start(call: Call) {
  const file = idle(call.row(imports));
  sentAttributes(call, imports, { status: choice([IMPORT_STARTED]) });
  const rows = call.store.by(importRows, 'import_id', file.id);
  if (!rows.length || rows.some(({ status }) => status !== ImportRowStatus.Valid)) {
    throw invalid({}, 'Correct or delete the rows with errors first.');
  }
  demandTurn(call, file.type);
  call.later(taking, 0, { id: file.id, userId: call.me.id, host: call.asked.host, total: rows.length });
  return itemDocument(call, imports, call.store.change(imports, file.id, { is_running: true }));
}

export const taking = job<Taking>('import the rows of a file', async (by, work) => {
  const { store } = work;
  const file = store.find(imports, by.id);
  if (!file) return;
  const kind = kindOf(work, file.type);
  const left = (): readonly ImportedRow[] => store.by(importRows, 'import_id', by.id);
  const tell = (percent: number): void => {
    const left_out = left().flatMap(({ row_number, status }) => (status === ImportRowStatus.Invalid ? row_number : []));
    const progress = { type: file.type, percent, started: percent === 100, left_out };
    work.emit(userChannel(callFor(work, by, file).me.id), ImportEvent.Progress, progress);
  };
  const rows = left().filter(({ status }) => status === ImportRowStatus.Valid);
  for (const [index, { id, mapped_data, row_number }] of rows.entries()) {
    // Each row is taken whole and once, or not at all, and one that fails doesn't keep the others.
    const call = callFor(work, by, file);
    try {
      kind.take(receive(call, kind.fields, mapped_data), call);
      call.store.remove(importRows, id);
      call.land();
    } catch (error) {
      if (isDiskFull(error)) throw error;
      store.change(importRows, id, { status: ImportRowStatus.Invalid });
      work.land();
      console.error(`[local API] Row ${row_number} of the import ${by.id} was left out:`, error);
    }
    if ((index + 1) % STEP) continue;
    tell(Math.floor((1 - (rows.length - index - 1) / by.total) * 99));
    work.land();
    await setImmediate();
  }
  tell(100);
  work.removeWhole(imports, by.id);
  for (const other of store.by(imports, 'accountId', file.accountId)) if (other.type === file.type) checkAnew(work, other, by.host);
});

/** Whoever has been imported meanwhile may be whom its rows mean. */
function checkAnew(work: Work, { id: importId, userId }: ImportedFile, host: string): void {
  for (const { id } of work.store.by(importRows, 'import_id', importId)) {
    work.store.change(importRows, id, { status: ImportRowStatus.Validating });
  }
  work.later(validating, 0, { id: importId, userId, host });
}

/** Filled in, it can be sent back as it is. */
function example(call: Call): Buffer {
  const { titles, examples } = kindOf(call, call.asked.params['type']!);
  Object.assign(call.answerHeaders, {
    'content-type': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    'content-disposition': 'attachment; filename=example.xlsx',
  });
  return writeSheet([Object.values(titles), ...examples], 'xlsx');
}

export const importRoutes = routes((api) => {
  api.get('/imports/example/:type', { open: true }, example);
  api.post('/imports', upload);
  api.put('/imports/:id/mapping', map);
  api.put('/imports/:id/start', start);

  api.get('/import_rows', (call) => listDocument(call, importRows));
  api.put('/import_rows/:id', (call) => {
    const row = call.row(importRows);
    const file = idle(call.row(imports, row.import_id));
    const { mapped_data } = sentAttributes(call, importRows, { mapped_data: recordOf(anything) });
    const changed = call.store.change(importRows, row.id, { mapped_data, errors: {}, status: ImportRowStatus.Validating });
    check(call, file);
    return itemDocument(call, importRows, changed);
  });
  api.delete('/import_rows', (call) => {
    const file = idle(call.row(imports, Number(call.query['import_id'])));
    const ids = splitList(call.query['row_ids']).map(Number);
    const rows = ids.map((id) => call.row(importRows, id));
    if (rows.some(({ import_id }) => import_id !== file.id)) throw notFound();
    rows.forEach(({ id }) => call.store.remove(importRows, id));
    return { data: null, meta: { deleted: rows.length } };
  });
});
