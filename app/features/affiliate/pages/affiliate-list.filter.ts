import { ListFilter } from '@app/ui/patterns/list/list-filter';

/** Nothing but an order: there is little to search. */
export const affiliateListFilter = new ListFilter({}, { searchKey: '' });
