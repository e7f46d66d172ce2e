import { ListFilter } from '@app/ui/patterns/list/list-filter';

/** The address holds the page alone. */
export const staffAccountFilter = new ListFilter({}, { searchKey: '' });
