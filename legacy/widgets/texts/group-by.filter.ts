/**
 * Groups the items of a list by the text of one field, and returns the earlier groups object while
 * the list, its items, their values and the field stay the same.
 */
type Item = Record<string, unknown>;
type Groups<T> = Record<string, T[]>;

interface Grouping {
  field: string;
  items: readonly Item[];
  values: readonly unknown[];
  groups: Groups<Item>;
}

/** An unchanged list keeps its groups: were they new each time, the views would never come to rest. */
export function groupByFilter() {
  const known = new WeakMap<object, Grouping>();
  return <T extends object>(list: T[] | null | undefined, field: string): Groups<T> | T[] | null | undefined => {
    if (!list?.length) return list;
    // A copy, since the list compared with itself would hide changes made in place.
    const items = [...list] as unknown as Item[];
    const values = items.map((item) => item[field]);
    const former = known.get(list);
    if (former?.field === field && isSame(former.items, items) && isSame(former.values, values)) return former.groups as Groups<T>;

    // Without a prototype, a value such as `constructor` starts a group of its own instead of
    // meeting an inherited member.
    const groups: Groups<Item> = Object.create(null);
    items.forEach((item, index) => (groups[String(values[index])] ??= []).push(item));
    known.set(list, { field, items, values, groups });
    return groups as Groups<T>;
  };
}

const isSame = (one: readonly unknown[], other: readonly unknown[]): boolean =>
  one.length === other.length && one.every((value, index) => value === other[index]);
