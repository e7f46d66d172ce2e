import type { ApiRecord, RelationsOf } from '@app/core/http/api-record';
import type { Call, Filter, Pagination } from './call';
import { unanswered } from './errors';
import type { Resource } from './feature';
import { DEMANDS, splitList } from './query';
import type { PlainRecord } from './record';
import type { Row } from './store';
import { inTurns } from './turns';

interface Listing<R extends Row> {
  readonly list: readonly R[];
  /** The rows of all pages. */
  readonly rows: readonly R[];
  readonly pagination: Pagination;
  readonly meta: Readonly<Record<string, unknown>>;
}

/** The asked page of these rows, narrowed and sorted. `others` are keys of the address that belong neither to filter nor page. */
export function listed<R extends Row>(
  call: Call,
  resource: Resource<R>,
  filter: Filter,
  others: Filter,
  from: readonly R[] = call.store.all(resource),
): Listing<R> {
  const { params = {}, meta = {} } = call.registry.whole(resource);
  const tests = Object.entries(others).map(([key, value]) => {
    const test = params[key];
    if (!test) throw unanswered(`the key "${key}" for a list of "${resource.type}"`);
    return (row: R) => test(row, value, call, key, filter);
  });
  const find = (by: Filter): readonly R[] => call.rows(resource, by, from).filter((row) => tests.every((test) => test(row)));
  const found = find(filter);
  const without = (name: string): readonly R[] => find(Object.fromEntries(Object.entries(filter).filter(([key]) => key !== name)));
  const told = Object.entries(meta).filter(([, { onDemand }]) => !onDemand || call.asksFor(onDemand));
  const rows = sorted(call, resource, found);
  return {
    rows,
    ...call.page(rows),
    meta: Object.fromEntries(told.map(([name, rule]) => [name, rule(found, call, without)])),
  };
}

/** A long list takes several turns. Others may change and remove its rows meanwhile: each is told as it is by then. */
export function tellEach<R extends Row, Told extends object>(
  { store }: Call,
  resource: Resource<R>,
  rows: readonly R[],
  tell: (row: R) => Told,
): Told[] | Promise<Told[]> {
  const stored = new Set(rows.filter((row) => store.find(resource, row.id) === row));
  const told = inTurns(rows, (row) => {
    const now = stored.has(row) ? store.find(resource, row.id) : row;
    return now ? [tell(now)] : [];
  });
  return Array.isArray(told) ? told.flat() : told.then((all) => all.flat());
}

const PAGE_KEYS = ['sort', 'page', 'take', ...DEMANDS];

/** A page of plain records. Filters stand at the top of the address. */
export function listRecords<R extends Row, D extends ApiRecord>(
  call: Call,
  resource: Resource<R, D>,
  include?: readonly (keyof RelationsOf<D> & string)[],
  from?: readonly R[],
) {
  const { params = {} } = call.registry.whole(resource);
  const asked = Object.entries(call.query).filter(([key]) => !PAGE_KEYS.includes(key));
  const [others, filter] = [true, false].map((isParam) => Object.fromEntries(asked.filter(([key]) => key in params === isParam)));
  const { list, pagination, meta } = listed(call, resource, filter!, others!, from);
  const whole = (records: PlainRecord<D>[]) => ({ list: records, pagination, ...(Object.keys(meta).length && { meta }) });
  const records = tellEach(call, resource, list, (row) => call.record(resource, row, include));
  return Array.isArray(records) ? whole(records) : records.then(whole);
}

function sorted<R extends Row>(call: Call, resource: Resource<R>, rows: readonly R[]): readonly R[] {
  const { sorts = {} } = call.registry.whole(resource);
  const named = new Set<string>();
  const rules = splitList(call.query['sort']).flatMap((key) => {
    const name = key.replace(/^-/, '');
    const value = sorts[name];
    if (!value) throw unanswered(`the sort "${key}" of "${resource.type}"`);
    // Rows that are equal by it stay so, however often it is named.
    if (named.has(name)) return [];
    named.add(name);
    return { value, direction: key.startsWith('-') ? -1 : 1 };
  });
  if (!rules.length) return rows;
  // Read once a row, and not once a comparison.
  const read = rows.map((row) => ({ row, values: rules.map(({ value }) => value(row, call)) }));
  read.sort((a, b) => {
    for (const [index, { direction }] of rules.entries()) {
      const order = compare(a.values[index], b.values[index]);
      if (order) return order * direction;
    }
    return 0;
  });
  return read.map(({ row }) => row);
}

/** Made once: texts that are compared with options of their own take ten times as long. */
const texts = new Intl.Collator('en', { numeric: true, sensitivity: 'base' });

function compare(a: unknown, b: unknown): number {
  if (a === b) return 0;
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  return texts.compare(String(a ?? ''), String(b ?? ''));
}
