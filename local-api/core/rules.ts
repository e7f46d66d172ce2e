import { toPlain } from '@app/ui/services/text/to-plain';
import type { Call } from './call';
import { invalid } from './errors';
import type { AttributeRule, FilterTest, FilterValue, MetaRule, Resource } from './feature';
import { isRecord, readRange } from './query';
import type { Row } from './store';
import { isWithin } from './time';
import { beginsAll, withJoined, wordsIn } from './words';

/** What was asked for in a list, which may be as long as the one that it filters. */
const askedLists = new WeakMap<object, ReadonlySet<string>>();

/** Whether a filter asks for this value, alone or among others. Yes and no are asked for as "1" and "0". */
export function isAsked(asked: FilterValue, value: unknown): boolean {
  const own = String(typeof value === 'boolean' ? Number(value) : value);
  if (!Array.isArray(asked)) return String(asked) === own;
  const values = askedLists.get(asked) ?? new Set(asked.map(String));
  askedLists.set(asked, values);
  return values.has(own);
}

/** A filter that keeps rows with any of the asked values. */
export const oneOf =
  <R extends Row>(value: (row: R, call: Call) => unknown): FilterTest<R> =>
  (row, asked, call) =>
    isAsked(asked, value(row, call));

/** More than anybody types. */
const MOST_TYPED = 200;

interface Typed {
  readonly asked: FilterValue;
  readonly text: string;
  readonly words: readonly string[];
  /** Lists write "+1 512 555 0221" where rows hold no blanks. */
  readonly number: string;
}

function readTyped(asked: FilterValue): Typed {
  const text = toPlain(String(asked).trim().slice(0, MOST_TYPED));
  const number = /^[\d\s().+-]{4,}$/.test(text) ? text.replace(/\D/g, '') || text : text;
  return { asked, text, number, words: [...new Set(wordsIn(text))] };
}

/** One search looks into many rows, and is read once for all of them. */
let typed = readTyped('');

/**
 * A filter that looks into several texts, whatever their case and accents: one has to hold what was typed, or words that begin with each
 * of the typed ones. What a list shows of a row is to be found, so give it as it stands there.
 */
export const containing =
  <R extends Row>(texts: (row: R, call: Call) => readonly (string | null | undefined)[]): FilterTest<R> =>
  (row, asked, call) => {
    if (typed.asked !== asked) typed = readTyped(asked);
    const { text: whole, words, number } = typed;
    return texts(row, call).some((text) => {
      const plain = withJoined(toPlain(text ?? ''));
      const holdsAll = words.length > 0 && words.every((word) => plain.includes(word));
      return plain.includes(whole) || plain.includes(number) || (holdsAll && beginsAll(words, wordsIn(plain)));
    });
  };

/** A filter by days, asked for as `gte` and `lte`. A moment belongs to the day that the account's own calendar showed. */
export const during =
  <R extends Row>(value: (row: R) => string | null | undefined): FilterTest<R> =>
  (row, asked, call, name) => {
    const own = value(row);
    return !!own && testFor(name, asked, call)(own);
  };

/** A filter by amounts, asked for as `gte` and `lte`. */
export const between =
  <R extends Row>(value: (row: R) => number): FilterTest<R> =>
  (row, asked, _call, name) => {
    if (!isRecord(asked)) throw invalid({ [name]: 'This is no range of amounts.' });
    return value(row) >= Number(asked['gte'] ?? -Infinity) && value(row) <= Number(asked['lte'] ?? Infinity);
  };

/** Made once for all rows. */
const tests = new WeakMap<object, (when: string) => boolean>();

function testFor(name: string, asked: FilterValue, { zone }: Call): (when: string) => boolean {
  const test = tests.get(asked as object) ?? isWithin(zone, readRange(name, asked));
  tests.set(asked as object, test);
  return test;
}

/** Marks a costly value: only for whoever asks for that name in `with_meta` or `with_counts`. */
export const onDemand = <Given extends unknown[], Value>(name: string, rule: (...given: Given) => Value) =>
  Object.assign((...given: Given) => rule(...given), { onDemand: name });

/**
 * How many rows of another resource hold the id of this one, for whoever asks for that name in `with_counts`; `with_counts_filters` narrows
 * them.
 */
export const counted = <R extends Row>(name: string, resource: Resource<R>, key: keyof R & string): AttributeRule<Row, number> =>
  onDemand(
    name,
    ({ id }, call) => call.rows(resource, call.countFilter(name), call.store.by<R, typeof key>(resource, key, id as never)).length,
  );

/** How many of a list's rows have each value, whatever value the list itself is narrowed to by that filter. */
export const countBy =
  <R extends Row>(filter: string, value: (row: R) => string | number): MetaRule<R, Record<string, number>> =>
  (_found, _call, foundWithout) => {
    const counts: Record<string, number> = {};
    for (const row of foundWithout(filter)) counts[value(row)] = (counts[value(row)] ?? 0) + 1;
    return counts;
  };
