import type { Pagination } from '@app/core/http/json-api.service';

export class PaginationConfig {
  static readonly PER_PAGE = 12;
}

type Counted = Pick<Pagination, 'current_page' | 'per_page' | 'total'>;

/** Pages of lists that are held whole, and what a pagination record says. */
export class PaginationHelper {
  static createPagination(list: readonly unknown[], page = 1, perPage = PaginationConfig.PER_PAGE): Counted {
    return { current_page: page, per_page: perPage, total: list.length };
  }

  static paginate<Row>(
    list: readonly Row[],
    { per_page = PaginationConfig.PER_PAGE, current_page = 1 }: Partial<Pick<Pagination, 'per_page' | 'current_page'>> = {},
  ): Row[] {
    return list.slice(per_page * (current_page - 1), per_page * current_page);
  }

  /** A list without a record counts as loaded. */
  static isLoadedAll(pagination?: Partial<Pagination> | null): boolean {
    return (pagination?.current_page ?? 0) >= (pagination?.total_pages ?? 0);
  }

  /** Whether there is more than one page. */
  static hasPagination(pagination?: Partial<Pagination> | null): boolean {
    return (pagination?.total ?? 0) > (pagination?.per_page ?? 0);
  }
}

/**
 * The page numbers that a pager shows, seven places at the most: the first, the last, and those around the current one.
 * Nothing stands for the pages left out.
 */
export function shownPages(current: number, count: number): (number | undefined)[] {
  const all = Array.from({ length: count }, (_, index) => index + 1);
  if (count <= 7) return all;

  if (current <= 4) return [...all.slice(0, 5), undefined, count];
  if (current >= count - 3) return [1, undefined, ...all.slice(-5)];
  return [1, undefined, current - 1, current, current + 1, undefined, count];
}
