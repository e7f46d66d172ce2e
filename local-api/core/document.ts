import type { ApiRecord, Model, RelationsOf } from '@app/core/http/api-record';
import type { Call } from './call';
import type { Frozen } from './declaration';
import { unanswered } from './errors';
import type { FilterValue, Relation, Resource, RowOf } from './feature';
import { type Query, isRecord, splitList } from './query';
import type { Row } from './store';

/** A JSON:API document, with exactly the fields and includes that the query asks for. */
export interface Document {
  data: Entry | Entry[];
  included?: Entry[];
  meta?: Record<string, unknown>;
}

interface Entry {
  type: string;
  id: string;
  attributes: Record<string, unknown>;
  relationships?: Record<string, { data: Pick<Entry, 'type' | 'id'> | Pick<Entry, 'type' | 'id'>[] | null }>;
}

/** Relations to follow, each with those that follow from there. */
type Paths = Map<string, Paths>;

const OWN_KEYS = ['fields', 'include', 'filter', 'sort', 'page', 'take', 'organization'];

export function itemDocument<R extends Row>(call: Call, resource: Resource<R>, row: R): Document {
  const writer = new Writer(call);
  const data = writer.entry(resource, row, writer.paths(resource));
  return { data, ...writer.rest() };
}

export function listDocument<R extends Row>(call: Call, resource: Resource<R>): Document {
  const { sorts = {}, params = {}, meta } = call.registry.whole(resource);
  const { filter, sort } = call.query;
  let rows = call.rows(resource, isRecord(filter) ? filter : {});
  for (const [key, value] of Object.entries(call.query).filter(([key]) => !OWN_KEYS.includes(key))) {
    const test = params[key];
    if (!test) throw unanswered(`the key "${key}" for a list of "${resource.type}"`);
    rows = rows.filter((row) => test(row, value, call));
  }
  const { list, pagination } = call.page(sorted(rows, splitList(sort), sorts, resource.type, call));
  const writer = new Writer(call);
  const paths = writer.paths(resource);
  const data = list.map((row) => writer.entry(resource, row, paths));
  return { data, ...writer.rest(), meta: { ...meta?.(rows, call), pagination } };
}

function sorted<R extends Row>(rows: readonly R[], keys: string[], sorts: NonNullable<Resource<R>['sorts']>, type: string, call: Call) {
  const rules = keys.map((key) => {
    const value = sorts[key.replace(/^-/, '')];
    if (!value) throw unanswered(`the sort "${key}" of "${type}"`);
    return { value, direction: key.startsWith('-') ? -1 : 1 };
  });
  return [...rows].sort((a, b) => {
    for (const { value, direction } of rules) {
      const order = compare(value(a, call), value(b, call));
      if (order) return order * direction;
    }
    return 0;
  });
}

function compare(a: unknown, b: unknown): number {
  if (typeof a === 'number' && typeof b === 'number') return a - b;
  return String(a ?? '').localeCompare(String(b ?? ''), 'en', { numeric: true, sensitivity: 'base' });
}

class Writer {
  private readonly included = new Map<string, Entry>();

  constructor(private readonly call: Call) {}

  rest(): Pick<Document, 'included'> {
    return this.call.query['include'] === undefined ? {} : { included: [...this.included.values()] };
  }

  /** The asked includes, each step of which must be declared. */
  paths(resource: Resource): Paths {
    const root: Paths = new Map();
    for (const path of splitList(this.call.query['include'])) {
      let here = root;
      let from: Resource | undefined = resource;
      for (const step of path.split('.')) {
        const relation: Relation | undefined = from && this.call.registry.whole(from).relations?.[step];
        if (!relation) throw unanswered(`the include "${path}" of "${resource.type}"`);
        from = this.call.registry.byType(relation.of);
        if (!from && !('made' in relation)) throw unanswered(`the type "${relation.of}" of the include "${path}"`);
        here.set(step, here.get(step) ?? new Map());
        here = here.get(step)!;
      }
    }
    return root;
  }

  entry<R extends Row>(resource: Resource<R>, row: R, paths: Paths): Entry {
    const relations = this.call.registry.whole(resource).relations ?? {};
    const entry: Entry = {
      type: resource.type,
      id: String(row.id),
      attributes: attributesOf(this.call, resource, row, this.asked(resource.type)),
    };
    if (!paths.size) return entry;
    entry.relationships = Object.fromEntries(
      [...paths].map(([name, further]) => {
        const relation = relations[name]!;
        const target = this.call.registry.byType(relation.of);
        const include = (found: Row) => this.include(target ? this.entry(target, found, further) : this.made(relation.of, found));
        const found = related(this.call, row, relation, target);
        return [name, { data: Array.isArray(found) ? found.map(include) : found ? include(found as Row) : null }];
      }),
    );
    return entry;
  }

  /** The same record may be reached by several paths: it is told once, with the relations of all. */
  private include(entry: Entry): Pick<Entry, 'type' | 'id'> {
    const { type, id } = entry;
    const known = this.included.get(`${type} ${id}`);
    if (!known) this.included.set(`${type} ${id}`, entry);
    else if (entry.relationships) known.relationships = { ...known.relationships, ...entry.relationships };
    return { type, id };
  }

  private made(type: string, { id, ...attributes }: Row): Entry {
    const asked = this.asked(type);
    const missing = asked?.find((key) => !(key in attributes));
    if (missing) throw unanswered(`the field "${missing}" of "${type}"`);
    const kept = Object.entries(attributes).filter(([key]) => !asked || asked.includes(key));
    return { type, id: String(id), attributes: Object.fromEntries(kept) };
  }

  private asked(type: string): string[] | undefined {
    const fields = this.call.query['fields'] as Query | undefined;
    return isRecord(fields) && type in fields ? splitList(fields[type] as FilterValue) : undefined;
  }
}

/** What a relation leads to, as far as the user may see it. */
function related<R extends Row>(call: Call, row: R, relation: Relation<R>, target?: Resource): Row | Row[] | null {
  const sees = (found: Row | undefined): found is Row => !!found && (!target || call.sees(target, found));
  const find = (id: unknown) => call.store.find(target!, id as number);
  if ('one' in relation) {
    const found = find(row[relation.one as keyof R]);
    return sees(found) ? found : null;
  }
  if ('many' in relation) return ((row[relation.many as keyof R] as readonly number[] | undefined) ?? []).map(find).filter(sees);
  if ('by' in relation) return call.store.by(target!, relation.by as 'id', row.id).filter(sees);
  // A record that exists only in answers is known by the id of its owner.
  const withId = (made: object): Row => ({ id: row.id, ...made });
  const made = 'found' in relation ? relation.found(row, call) : relation.made(row, call);
  if (Array.isArray(made)) return made.map(withId).filter(sees);
  const one = made ? withId(made) : undefined;
  return sees(one) ? one : null;
}

export type PlainRecord<D extends ApiRecord> = RowOf<D> & Partial<Frozen<Model<D, number>>>;

/** A plain record: its id, all attributes and the named relations in their places. */
export function plainRecord<R extends Row, D extends ApiRecord>(
  call: Call,
  resource: Resource<R, D>,
  row: R,
  include: readonly (keyof RelationsOf<D> & string)[] = [],
): PlainRecord<D> {
  const { relations = {} } = call.registry.whole(resource);
  const linked = include.map((name) => {
    const relation = relations[name]!;
    const target = call.registry.byType(relation.of);
    const found = related(call, row, relation, target);
    const plain = (other: Row) => (target ? plainRecord(call, target, other) : other);
    return [name, Array.isArray(found) ? found.map(plain) : found && plain(found)];
  });
  return { id: row.id, ...attributesOf(call, resource, row), ...Object.fromEntries(linked) } as PlainRecord<D>;
}

/** All attributes, or those asked for. */
function attributesOf<R extends Row>(call: Call, resource: Resource<R>, row: R, asked?: string[]): Record<string, unknown> {
  const { attributes = {}, relations = {}, hidden = {} } = call.registry.whole(resource);
  const own = ['id', 'accountId', ...Object.keys(hidden)];
  const isKnown = (key: string) => Object.hasOwn(row, key) || call.store.all(resource).some((other) => Object.hasOwn(other, key));
  const value = (key: string): unknown => {
    if (Object.hasOwn(attributes, key)) return attributes[key]!(row, call);
    if (own.includes(key) || !isKnown(key)) throw unanswered(`the field "${key}" of "${resource.type}"`);
    return row[key as keyof R] ?? null;
  };
  const names = asked ?? [...Object.keys(row).filter((key) => !own.includes(key)), ...Object.keys(attributes)];
  return Object.fromEntries(names.filter((key) => key !== 'id' && !Object.hasOwn(relations, key)).map((key) => [key, value(key)]));
}
