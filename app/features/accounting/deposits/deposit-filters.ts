import { ListFilter } from '@app/ui/patterns/list/list-filter';

/** The contact, whom a link may name, and the account on which the money is held. That stands there with its currency: "12|USD". */
export const depositReturnFilter = new ListFilter({}, { searchKey: '', addressKeys: ['client_id', 'account_id', 'lease_id'] });
