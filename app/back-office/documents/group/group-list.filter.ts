import { ListFilter } from '@app/ui/patterns/list/list-filter';

/** Few enough to be found by eye: the address holds the page alone. */
export const groupListFilter = new ListFilter({}, { searchKey: '' });
