type Sort = string | string[] | null | undefined;

/** Over one sort key or a list of them. A key is the same in both directions. */
export class SortKeyArrayHelper {
  static toASC(key: string): string {
    return key.replace(/^-/, '');
  }

  static isSameKey(a: string, b: string): boolean {
    return SortKeyArrayHelper.toASC(a) === SortKeyArrayHelper.toASC(b);
  }

  static has(sort: Sort, key: string): boolean {
    return !!sort && [sort].flat().some((item) => SortKeyArrayHelper.isSameKey(item, key));
  }

  /** Adds the key, or gives the one that is there its new direction. */
  static append(sort: Sort, key: string): string | string[] {
    if (!sort) return key;
    if (SortKeyArrayHelper.has(sort, key)) {
      return Array.isArray(sort) ? sort.map((item) => (SortKeyArrayHelper.isSameKey(item, key) ? key : item)) : key;
    }
    return [sort, key].flat();
  }
}
