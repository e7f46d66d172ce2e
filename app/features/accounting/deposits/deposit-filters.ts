import { ListFilter } from '@app/ui/patterns/list/list-filter';

/** Both pages are about one contact, whom a link may name. An account stands in the address with its currency: "12|USD". */
export const depositReturnFilter = new ListFilter({}, { searchKey: '', addressKeys: ['client_id', 'account_id', 'lease_id'] });
export const depositApplyFilter = new ListFilter({}, { searchKey: '', addressKeys: ['client_id', 'lease_id'] });
