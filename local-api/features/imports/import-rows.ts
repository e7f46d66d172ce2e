import { ImportForbidReason } from '@app/features/contacts/import/api/import-entity';
import { type ImportRecord, type ImportRowRecord, ImportRowStatus } from '@app/ui/import/import-record';
import type { Call } from '../../core/call';
import { isRefusal, unanswered } from '../../core/errors';
import { type RowOf, goesWith, resource } from '../../core/feature';
import { receive } from '../../core/fields';
import { oneOf } from '../../core/rules';
import type { Work } from '../../core/work';
import { type ImportKind, importKind } from './import-kind.part';

export interface ImportedFile extends Omit<RowOf<ImportRecord>, 'empty_columns'> {
  accountId: number;
  /** Who follows it. */
  userId: number;
  /** The first one holds the titles. */
  lines: readonly (readonly (string | null)[])[];
  is_running: boolean;
}

export interface ImportedRow extends RowOf<ImportRowRecord> {
  accountId: number;
  import_id: number;
}

export const imports = resource<ImportedFile, ImportRecord>({
  type: 'import',
  visible: (file, call) => file.accountId === call.me.accountId && mayImport(call, file),
  hidden: { userId: true, lines: true, is_running: true },
  attributes: {
    empty_columns: ({ lines, titles }) => [...titles.keys()].filter((column) => !lines.slice(1).some((line) => line[column])),
  },
});

/** Whether one of these kinds is on its way: the next one has to wait. */
export const importForbidReason = (call: Call, isMeant: (type: string) => boolean): ImportForbidReason | null =>
  call.rows(imports).some(({ type, is_running }) => is_running && isMeant(type)) ? ImportForbidReason.ImportInProgress : null;

export const importRows = resource<ImportedRow, ImportRowRecord>({
  type: 'import_row',
  visible: (row, call) => !!call.seen(imports, row.import_id),
  hidden: { import_id: true },
  filters: { import_id: oneOf(({ import_id }) => import_id) },
  sorts: { status: ({ status }) => status },
  meta: {
    statuses: (rows) => {
      const count = (status: ImportRowStatus) => rows.filter((row) => row.status === status).length;
      const { Validating, Valid, Invalid } = ImportRowStatus;
      return { [Validating]: count(Validating), [Valid]: count(Valid), [Invalid]: count(Invalid) };
    },
  },
});

export const rowsOfImport = goesWith(imports, importRows, 'import_id');

export function kindOf({ registry }: Work, type: string): ImportKind {
  const kind = registry.of(importKind).find((each) => each.type === type);
  if (!kind) throw unanswered(`the import of "${type}"`);
  return kind;
}

/** Its rows hold what others may not read. */
function mayImport(call: Call, { type }: ImportedFile): boolean {
  const { roles, section } = call.registry.of(importKind).find((each) => each.type === type) ?? {};
  return (!roles || roles.some((role) => role === call.me.role)) && (!section || call.may(section, 'create'));
}

type Data = ImportedRow['mapped_data'];

/** What is wrong with a row, by field. */
export function faultsOf(
  call: Call,
  { fields, check }: Pick<ImportKind, 'check' | 'fields'>,
  data: Data,
  above: readonly Data[] = [],
): Record<string, string[]> {
  try {
    const row = receive(call, fields, data);
    check?.(row, call, above);
    return {};
  } catch (error) {
    const { errors } = (isRefusal(error) ? error.body : {}) as { errors?: Record<string, string[]> };
    if (errors) return errors;
    throw error;
  }
}
