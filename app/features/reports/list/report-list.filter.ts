/*
 * Holds the filter of the list, whose search text goes by `q`.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const reportListFilter = new ListFilter({}, { searchKey: 'q' });
