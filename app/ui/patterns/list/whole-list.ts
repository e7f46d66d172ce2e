import type { ListAnswer } from './list-page';

/** For lists that the host sends without pages. */
export function wholeList<Row>(found: readonly Row[]): ListAnswer<Row> {
  const { length: total } = found;
  return { list: [...found], pagination: { current_page: 1, per_page: total, count: total, total, total_pages: 1 } };
}
