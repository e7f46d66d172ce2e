/** The records behind the value of a select. */
export class SelectItemLookup {
  /**
   * Ids are compared as numbers, so '7' finds the record with id 7.
   */
  static getItem<Item extends { id: number | string }>(
    records: readonly Item[] | null | undefined,
    ids: number | string | readonly (number | string)[] | null | undefined,
  ): Item[] {
    // An id of 0 counts as no choice, like an empty text.
    if (!records || !ids) {
      return [];
    }
    if (typeof ids === 'object') {
      const wanted = new Set(ids.map(Number));
      return records.filter(({ id }) => wanted.has(Number(id)));
    }
    // A single id gives one record at most, even if several share it.
    return records.filter(({ id }) => Number(id) === Number(ids)).slice(0, 1);
  }
}
