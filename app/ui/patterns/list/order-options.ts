import type { HeaderPageSortOption } from '../../lists/header/header-page-sort.component';
import type { ListPage } from './list-page';

/** The orders that the columns of a list allow. None for a list whose columns can't be sorted. */
export function orderOptions<Row>({ form, table }: Pick<ListPage<Row>, 'form' | 'table'>): HeaderPageSortOption<string | null>[] {
  const columns = table?.columns.filter(({ isShown = true, sort }) => isShown && sort) ?? [];
  if (!columns.length) return [];
  const isActive = (key: string | null) => () => ((form.value['sort'] as string | undefined) ?? null) === key;
  return [
    { key: null, label: $localize`Default order`, isActive: isActive(null) },
    ...columns.flatMap(({ sort, title }) => [
      { key: sort!, label: $localize`${title}:column:, ascending`, isActive: isActive(sort!) },
      { key: `-${sort}`, label: $localize`${title}:column:, descending`, isActive: isActive(`-${sort}`) },
    ]),
  ];
}
