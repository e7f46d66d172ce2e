import type { ApiRecord, Model, RelationsOf } from '@app/core/http/api-record';
import type { Call } from './call';
import type { Frozen } from './declaration';
import { unanswered } from './errors';
import type { AttributeRule, Relation, Resource, RowOf } from './feature';
import type { Row } from './store';

type Values = Record<string, unknown>;

/** One record of an answer: a row, or what exists only there. */
export interface Told {
  readonly type: string;
  readonly id: number;
  /** All values, or those asked for. */
  readonly read: (asked?: readonly string[]) => Values;
  /** What a relation leads to, as far as the user may see it. */
  readonly follow: (name: string) => Told | Told[] | null;
}

export function tell<R extends Row>(call: Call, resource: Resource<R>, row: R): Told {
  return {
    type: resource.type,
    id: resource.numbers?.own(row, call) ?? row.id,
    read: (asked) => attributesOf(call, resource, row, asked),
    follow: (name) => related(call, resource, row, call.registry.whole(resource).relations![name]!),
  };
}

export type PlainRecord<D extends ApiRecord> = RowOf<D> & Partial<Frozen<Model<D, number>>>;

/** A plain record: its id, all attributes and the named relations in their places. */
export function plainRecord<R extends Row, D extends ApiRecord>(
  call: Call,
  resource: Resource<R, D>,
  row: R,
  include: readonly (keyof RelationsOf<D> & string)[] = [],
): PlainRecord<D> {
  const told = tell(call, resource, row);
  const plain = ({ id, read }: Told) => ({ id, ...read() });
  const linked = include.map((name) => [name, each(told.follow(name), plain)]);
  return { ...plain(told), ...Object.fromEntries(linked) };
}

/** One value of it; nothing that it doesn't have. Forms write some names in another way than records: "unit_single" for "unitSingle". */
export function valueOf(call: Call, resource: Resource, row: Row, name: string): unknown {
  const { relations = {} } = call.registry.whole(resource);
  const told = tell(call, resource, row);
  const known = [name, name.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())].find((each) => isTold(call, resource, each));
  if (!known) return row[name as 'id'];
  const value = Object.hasOwn(relations, known)
    ? each(told.follow(known), ({ id, read }) => ({ id, ...read() }))
    : told.read([known])[known];
  return value ?? null;
}

/** Maps one record, each of a list, or none. */
export const each = <From, To>(found: From | readonly From[] | null | undefined, map: (one: From) => To): To | To[] | null =>
  Array.isArray(found) ? found.map(map) : found ? map(found as From) : null;

function related<R extends Row>(call: Call, resource: Resource<R>, row: R, relation: Relation<R>): Told | Told[] | null {
  const { of: type } = relation;
  const made = (id: number, rules: Rules<R>): Told => ({
    type,
    id,
    read: (asked) => computed(call, resource, row, rules, type, asked),
    follow: (name) => (relation.further?.[name] ? related(call, resource, row, relation.further[name]) : null),
  });
  if ('attributes' in relation) return made(row.id, relation.attributes);
  const whole = (id: number, values: object) =>
    made(id, Object.fromEntries(Object.entries(values).map(([name, value]) => [name, () => value])));
  // Without an id of its own, it is known by that of its owner.
  if ('made' in relation) {
    return each<Partial<Row>, Told>(relation.made(row, call), ({ id = row.id, ...values }) => whole(id, values));
  }
  const target = call.registry.byType(type)!;
  const found = relatedRows(call, target, row, relation);
  const seen = [found ?? []].flat().flatMap((other) => {
    if (call.sees(target, other)) return tell(call, target, other);
    const told = relation.closed?.(other, call);
    return told ? whole(other.id, told) : [];
  });
  return Array.isArray(found) ? seen : (seen[0] ?? null);
}

export type ToRows<R extends Row> = Exclude<Relation<R>, { attributes: object } | { made: object }>;

export function relatedRows<R extends Row>(
  call: Call,
  target: Resource,
  row: R,
  relation: ToRows<R>,
): Row | readonly Row[] | null | undefined {
  const { store } = call;
  if ('one' in relation) return store.find(target, row[relation.one as keyof R] as number | null);
  if ('many' in relation) return ((row[relation.many as keyof R] ?? []) as readonly number[]).flatMap((id) => store.find(target, id) ?? []);
  if ('by' in relation) return store.by(target, relation.by as 'id', row.id);
  return relation.found(row, call);
}

type Rules<R extends Row> = Readonly<Record<string, AttributeRule<R>>>;

function attributesOf<R extends Row>(call: Call, resource: Resource<R>, row: R, asked?: readonly string[]): Values {
  const { attributes = {}, relations = {}, hidden = {} } = call.registry.whole(resource);
  const others = ['id', 'accountId', ...[attributes, relations, hidden].flatMap(Object.keys)];
  const isHeld = (key: string) => Object.hasOwn(row, key) || isHeldByAny(call.store.all(resource), key);
  const held = (asked ?? Object.keys(row)).filter((key) => !others.includes(key) && isHeld(key));
  const rest = asked?.filter((key) => key !== 'id' && !held.includes(key) && !Object.hasOwn(relations, key));
  return {
    ...Object.fromEntries(held.map((key) => [key, row[key as keyof R] ?? null])),
    ...computed(call, resource, row, attributes, resource.type, rest),
  };
}

/** Costly values only for whoever asks for them by name. */
function computed<R extends Row>(
  call: Call,
  resource: Resource<R>,
  row: R,
  rules: Rules<R>,
  type: string,
  asked?: readonly string[],
): Values {
  const missing = asked?.find((name) => !Object.hasOwn(rules, name));
  if (missing) throw unanswered(`the field "${missing}" of "${type}"`);
  const told = Object.entries(rules).filter(
    ([name, { onDemand }]) => asked?.includes(name) || (onDemand ? call.asksFor(onDemand) : !asked),
  );
  return Object.fromEntries(told.map(([name, rule]) => [name, rule(row, call, resource)]));
}

/** Whether clients may have read something of that name in a record. */
export function isTold(call: Call, resource: Resource, name: string): boolean {
  const { attributes = {}, relations = {}, hidden = {} } = call.registry.whole(resource);
  if (name === 'id' || Object.hasOwn(attributes, name) || Object.hasOwn(relations, name)) return true;
  return name !== 'accountId' && !Object.hasOwn(hidden, name) && isHeldByAny(call.store.all(resource), name);
}

const heldKeys = new WeakMap<readonly Row[], Map<string, boolean>>();

/** Some rows lack what others have. Each key is looked for once, until a row changes. */
function isHeldByAny(rows: readonly Row[], key: string): boolean {
  const known = heldKeys.get(rows) ?? new Map<string, boolean>();
  heldKeys.set(rows, known);
  const isHeld = known.get(key) ?? rows.some((row) => Object.hasOwn(row, key));
  known.set(key, isHeld);
  return isHeld;
}
