import { SortDirection } from './sort-direction';

/** Between a sort key of the wire, where a leading "-" sorts descending, and a key with its direction. */
export class SortDirectionHelper {
  static getKeyValue({ key, direction }: { key: string; direction?: SortDirection | null }): string | null {
    if (!direction) return null;
    return direction === SortDirection.DESC ? `-${key}` : key;
  }

  static getSortDirection(value: string | null | undefined): Record<string, SortDirection> {
    if (!value) return {};
    return value.startsWith('-') ? { [value.slice(1)]: SortDirection.DESC } : { [value]: SortDirection.ASC };
  }
}
