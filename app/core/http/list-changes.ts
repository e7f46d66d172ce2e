import { isPlainObject } from '../model/object.helper';

/**
 * What somebody has changed in a list within a record. The host merges it, since others may have changed the list too; one that is sent
 * as such takes the place of the former one. Whatever was added or changed stands under its place in the form, by which refusals name it:
 *
 *     "loans": { "added": { "2": { "title": "Roof", "rate": 4 } }, "changed": { "0": { "id": 12, "rate": 5 } }, "removed": [13] }
 */
export interface ListChanges<Entry = unknown> {
  readonly added?: Readonly<Record<number, Entry>>;
  /** Their ids, and the fields that have changed. */
  readonly changed?: Readonly<Record<number, Partial<Entry>>>;
  /** The removed entries by id. Plain values, such as tags, are named themselves, here as in `order`. */
  readonly removed?: readonly unknown[];
  /** All ids, once the user has put the entries in another order. */
  readonly order?: readonly unknown[];
}

/** What has changed of a record: some of its fields, and of its lists what `ListChanges` tells. */
export type Changes<Fields> = { [Key in keyof Fields]?: ChangedField<Fields[Key]> };

type ChangedField<Value> = Value extends readonly (infer Entry)[] ? Value | ListChanges<Entry> : Value;

const isListed: Record<string, (value: unknown) => boolean> = {
  added: (value) => typeof value === 'object' && !!value,
  changed: (value) => typeof value === 'object' && !!value,
  removed: Array.isArray,
  order: Array.isArray,
};

export function isListChanges(value: unknown): value is ListChanges {
  const parts = isPlainObject(value) ? Object.entries(value) : [];
  return parts.length > 0 && parts.every(([key, part]) => Object.hasOwn(isListed, key) && isListed[key]!(part));
}

/** The same changes, with their new entries in another form. */
export const mapAdded = (changes: ListChanges, map: (entry: unknown) => unknown): ListChanges => ({
  ...changes,
  added: Object.fromEntries(Object.entries(changes.added ?? {}).map(([place, entry]) => [place, map(entry)])),
});

/** What tells an entry from all others: its id, or a plain value itself. Nothing for a record without an id. */
export function keyOf(entry: unknown): string | undefined {
  const key = typeof entry === 'object' && entry ? (entry as { id?: unknown }).id : entry;
  return key == null ? undefined : String(key);
}

/** Entries that are no longer there can't be changed. New ones follow the others. */
export function mergeList(list: readonly unknown[], { added = {}, changed = {}, removed = [], order }: ListChanges): unknown[] {
  const changes = new Map(Object.values(changed).map((entry) => [keyOf(entry), entry]));
  const gone = new Set(removed.map(String));
  const left = list
    .filter((entry) => !gone.has(keyOf(entry) ?? ''))
    .map((entry) => (changes.has(keyOf(entry)) ? { ...Object(entry), ...changes.get(keyOf(entry)) } : entry));
  const known = new Set(left.map(keyOf));
  // Two people may have added the same.
  const merged = [...left, ...Object.values(added).filter((entry) => keyOf(entry) === undefined || !known.has(keyOf(entry)))];
  return order ? arrange(merged, order.map(String)) : merged;
}

/** What the order doesn't know keeps its place. */
function arrange(list: readonly unknown[], order: readonly string[]): unknown[] {
  const places = new Map(order.map((key, place) => [key, place]));
  const placeOf = (entry: unknown) => places.get(keyOf(entry) ?? '') ?? -1;
  const known = list.filter((entry) => placeOf(entry) >= 0).sort((one, other) => placeOf(one) - placeOf(other));
  return list.map((entry) => (placeOf(entry) >= 0 ? known.shift() : entry));
}
