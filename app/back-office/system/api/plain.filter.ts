import { ListFilter } from '@app/ui/patterns/list/list-filter';

/** Of short lists, which need neither filter nor search. */
export const plainFilter = new ListFilter({}, { searchKey: '' });
