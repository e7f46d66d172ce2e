import { invalid } from './errors';
import type { FilterValue } from './feature';
import { type DayRange, isServerTime } from './time';

export type Query = Readonly<Record<string, FilterValue>>;

/** Name what is costly: values that are left out of an answer otherwise. See `onDemand`. */
export const DEMANDS = ['with_meta', 'with_counts', 'with_counts_filters'];

export const parseQuery = (text: string): Query => nest(new URLSearchParams(text));

/** `a=1&a=2` and `a[]=1&a[]=2` are lists, `a[b]=1` is a record, at any depth. A form may hold files among its texts. */
export function nest(pairs: Iterable<[string, string | File]>): Query {
  const query = emptyRecord();
  for (const [key, value] of pairs) {
    const [name = '', ...path] = key.replace(/\]/g, '').split('[');
    if (path.at(-1) === '') path.pop();
    const last = path.pop();
    put(last === undefined ? query : path.reduce(below, below(query, name)), last ?? name, value as string, key.endsWith('[]'));
  }
  return query;
}

/** Stands in each record from outside: whoever reads one as a text or a number refuses it. */
export function refuseRecord(): never {
  throw invalid({}, 'There is a record where a single value was expected.');
}

/** So no key of an address means anything to the language. */
const PROTOTYPE = { __proto__: null, [Symbol.toPrimitive]: refuseRecord };
const emptyRecord = (): Record<string, FilterValue> => Object.create(PROTOTYPE);

/** What a body says of a filter, as an address would bring it. */
export function asAsked(value: unknown): FilterValue {
  if (Array.isArray(value)) return value.map(String);
  if (!isRecord(value)) return typeof value === 'boolean' ? String(Number(value)) : String(value);
  return Object.assign(emptyRecord(), Object.fromEntries(Object.entries(value).map(([key, item]) => [key, asAsked(item)])));
}

function below(record: Record<string, FilterValue>, key: string): Record<string, FilterValue> {
  const found = record[key];
  if (isRecord(found)) return found as Record<string, FilterValue>;
  return (record[key] = emptyRecord());
}

function put(record: Record<string, FilterValue>, key: string, value: string, isList: boolean): void {
  const found = record[key];
  if (found === undefined || isRecord(found)) record[key] = isList ? [value] : value;
  else if (Array.isArray(found)) found.push(value);
  else record[key] = [found as string, value];
}

export const isRecord = (value: unknown): value is Readonly<Record<string, FilterValue>> =>
  !!value && typeof value === 'object' && !Array.isArray(value) && !(value instanceof File);

/** A list that travels as one text: "name,email". */
export const splitList = (value: FilterValue | undefined): string[] =>
  value === undefined ? [] : [value].flat().join(',').split(',').filter(Boolean);

/** A range of days from `gte` and `lte`, written as "yyyy-MM-dd" or as "MM/dd/yyyy", with or without a time. */
export function readRange(name: string, asked: FilterValue = {}): DayRange {
  if (!isRecord(asked)) throw invalid({ [name]: 'This is no range of dates.' });
  const read = (end: 'gte' | 'lte') => {
    if (!asked[end]) return undefined;
    const day = String(asked[end])
      .replace(/^(\d\d)\/(\d\d)\/(\d{4})/, '$3-$1-$2')
      .slice(0, 10);
    if (!isServerTime(`${day} 00:00:00`)) throw invalid({ [`${name}.${end}`]: 'This is no date.' });
    return day;
  };
  return { from: read('gte'), to: read('lte') };
}
