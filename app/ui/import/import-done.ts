import type { ImportProgress } from './import-record';

/** Beside the page of an import: how the last one has ended. `rows` could not be taken over. */
export const IMPORT_DONE_URL = '/import/done?rows';

const DONE = /\/import\/done$/;

/** What the address tells, for whoever comes from the notice. */
export function readImportDone(path: string, { rows }: Record<string, string | undefined>, type: string): ImportProgress | undefined {
  return DONE.test(path) ? { type, percent: 100, started: true, left_out: rows?.split(',').map(Number) } : undefined;
}
