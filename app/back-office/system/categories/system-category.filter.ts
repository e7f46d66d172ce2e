import { ListFilter } from '@app/ui/patterns/list/list-filter';

/** One of the trees is always shown. */
export const systemCategoryFilter = new ListFilter({}, { searchKey: 'q', parts: { tab: {}, type: {} } });
