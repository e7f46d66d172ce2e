type Item = Record<string, unknown>;

const slices = <T>(list: T[], size: number): T[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_slice, index) => list.slice(index * size, (index + 1) * size));

/** List helpers of legacy screens. */
export const arrayUtil = {
  partition: slices,

  uniqueItems(list: Item[], key: string, isSorted = false): unknown[] {
    const values = [...new Set(list.map((item) => item[key] as string | number))];
    return isSorted ? values.sort((one, other) => (one < other ? -1 : 1)) : values;
  },

  /** At least one slice, so that an empty list is sent as well. */
  chunk<T>(list: T[], start = 0, size = 500): T[][] {
    const found = slices(list.slice(start), size);
    return found.length ? found : [[]];
  },

  /** At most so many pieces, of nearly equal length. */
  split<T>(list: T[], parts: number): T[][] {
    const pieces: T[][] = [];
    for (let start = 0; start < list.length; start += pieces.at(-1)!.length) {
      pieces.push(list.slice(start, start + Math.ceil((list.length - start) / (parts - pieces.length))));
    }
    return pieces;
  },

  convertObjectKeyToString: (record: object): Item => ({ ...record }),

  customSortPosition(items: unknown[], ids: unknown[]): Item[] {
    const records = items.filter((item): item is Item => typeof item === 'object' && item !== null);
    const first = ids.flatMap((id) => records.filter((item) => item['id'] === id));
    return [...first, ...records.filter((item) => !first.includes(item))];
  },

  sortObject: (record: Record<string, number>) =>
    Object.entries(record)
      .map(([key, value]) => ({ key, value }))
      .sort((one, other) => one.value - other.value),

  /** By the date under the key, newest first. */
  sortArray: <T extends Item>(list: T[], key: string): T[] =>
    list.sort((one, other) => new Date(other[key] as string).getTime() - new Date(one[key] as string).getTime()),

  /** Reads what a path leads to or, given a value, writes it there and answers with the record that holds the last key. */
  getByKeyNested(record: Item, path: string | string[], ...value: [unknown?]): unknown {
    const keys = typeof path === 'string' ? path.split('.') : [...path];
    const last = value.length ? keys.pop()! : undefined;
    const found = keys.reduce<unknown>((holder, key) => (holder as Item | undefined)?.[key], record);
    if (last === undefined) return found;
    // A path out of data must not reach what all records share.
    if (['__proto__', 'constructor', 'prototype'].some((key) => key === last || keys.includes(key))) return found;
    (found as Item)[last] = value[0];
    return found;
  },
};
