import type { Call } from './call';
import { invalid } from './errors';
import type { AttributeRule, FilterTest, FilterValue, MetaRule, Resource } from './feature';
import { isRecord, readRange } from './query';
import type { Row } from './store';
import { isWithin } from './time';
import { beginsAll, wordsIn } from './words';

/** A filter that keeps rows with any of the asked values. Yes and no are asked for as "1" and "0". */
export const oneOf =
  <R extends Row>(value: (row: R) => unknown): FilterTest<R> =>
  (row, asked) => {
    const own = value(row);
    return [asked]
      .flat()
      .map(String)
      .includes(String(typeof own === 'boolean' ? Number(own) : own));
  };

/**
 * A filter that looks into several texts, whatever their case: one has to hold what was typed, or words that begin with each of the typed
 * ones. What a list shows of a row is to be found, so give it as it stands there.
 */
export const containing =
  <R extends Row>(texts: (row: R, call: Call) => readonly (string | null | undefined)[]): FilterTest<R> =>
  (row, asked, call) => {
    const typed = String(asked).trim().toLowerCase();
    const words = wordsIn(typed);
    // Lists write "+1 512 555 0221" where rows hold no blanks.
    const number = /^[\d\s().+-]{4,}$/.test(typed) ? typed.replace(/\D/g, '') || typed : typed;
    return texts(row, call).some((text) => {
      const plain = text?.toLowerCase() ?? '';
      const holdsAll = words.length > 0 && words.every((word) => plain.includes(word));
      return plain.includes(typed) || plain.includes(number) || (holdsAll && beginsAll(words, wordsIn(plain)));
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
