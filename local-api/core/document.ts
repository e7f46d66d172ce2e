import type { Call } from './call';
import { invalid, unanswered } from './errors';
import type { FilterValue, Relation, Resource } from './feature';
import { listed, tellEach } from './listing';
import { DEMANDS, isRecord, splitList } from './query';
import { type Told, each, tell } from './record';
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

const OWN_KEYS = ['fields', 'include', 'filter', 'sort', 'page', 'take', 'organization', ...DEMANDS];

export function itemDocument<R extends Row>(call: Call, resource: Resource<R>, row: R): Document {
  const writer = new Writer(call);
  const data = writer.entry(tell(call, resource, row), writer.paths(resource));
  return { data, ...writer.rest() };
}

export function listDocument<R extends Row>(call: Call, resource: Resource<R>, from?: readonly R[]): Document | Promise<Document> {
  const others = Object.fromEntries(Object.entries(call.query).filter(([key]) => !OWN_KEYS.includes(key)));
  const { list, pagination, meta } = listed(call, resource, call.filter, others, from);
  const writer = new Writer(call);
  const paths = writer.paths(resource);
  const whole = (data: Entry[]): Document => ({ data, ...writer.rest(), meta: { ...meta, pagination } });
  const data = tellEach(call, resource, list, (row) => writer.entry(tell(call, resource, row), paths));
  return Array.isArray(data) ? whole(data) : data.then(whole);
}

/** For a list without pages. */
export function wholeListDocument<R extends Row>(call: Call, resource: Resource<R>, rows: readonly R[]): Document {
  const writer = new Writer(call);
  const paths = writer.paths(resource);
  const data = rows.map((row) => writer.entry(tell(call, resource, row), paths));
  return { data, ...writer.rest() };
}

/** The most steps of an include such as "lease.property.owner". No screen takes more than four. */
const MOST_STEPS = 10;

class Writer {
  private readonly included = new Map<string, Entry>();
  private readonly followed = new Map<Paths, Set<string>>();
  /** Read at once: an empty list has no entry that would ask for it. */
  private readonly fields = this.call.query['fields'];

  constructor(private readonly call: Call) {}

  rest(): Pick<Document, 'included'> {
    return this.call.query['include'] === undefined ? {} : { included: [...this.included.values()] };
  }

  /** The asked includes, each step of which must be declared. */
  paths(resource: Resource): Paths {
    const root: Paths = new Map();
    for (const path of splitList(this.call.query['include'])) {
      if (path.split('.').length > MOST_STEPS) throw invalid({ include: `There can be ${MOST_STEPS} steps at most.` });
      let here = root;
      let { relations } = this.call.registry.whole<Row>(resource);
      for (const step of path.split('.')) {
        const relation: Relation | undefined = relations?.[step];
        if (!relation) throw unanswered(`the include "${path}" of "${resource.type}"`);
        const from = this.call.registry.byType(relation.of);
        // What is closed to one is open to another.
        relations = 'made' in relation && relation.further ? relation.further : { ...from?.relations, ...relation.further };
        if (!from && !('made' in relation || 'attributes' in relation)) {
          throw unanswered(`the type "${relation.of}" of the include "${path}"`);
        }
        here.set(step, here.get(step) ?? new Map());
        here = here.get(step)!;
      }
    }
    return root;
  }

  entry({ type, id, read, follow }: Told, paths: Paths): Entry {
    const entry: Entry = { type, id: String(id), attributes: read(this.asked(type)) };
    if (!paths.size) return entry;
    const linked = [...paths].map(([name, further]) => {
      const data = each(follow(name), (found: Told) => this.include(found, further));
      return [name, { data }];
    });
    return { ...entry, relationships: Object.fromEntries(linked) };
  }

  /** The same record may be reached by several paths: it is told once, with the relations of all. */
  private include(found: Told, paths: Paths): Pick<Entry, 'type' | 'id'> {
    const [type, id] = [found.type, String(found.id)];
    const key = `${type} ${id}`;
    const followed = this.followed.get(paths) ?? new Set();
    this.followed.set(paths, followed);
    // Many records may lead to it by the same path.
    if (followed.has(key)) return { type, id };
    followed.add(key);
    const entry = this.entry(found, paths);
    const known = this.included.get(key);
    if (!known) this.included.set(key, entry);
    else if (entry.relationships) known.relationships = { ...known.relationships, ...entry.relationships };
    return { type, id };
  }

  private asked(type: string): string[] | undefined {
    return isRecord(this.fields) && type in this.fields ? splitList(this.fields[type] as FilterValue) : undefined;
  }
}
