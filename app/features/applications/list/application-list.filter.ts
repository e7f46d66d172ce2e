import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { ApplicationRecord } from '../api/application';

/** A renter has few of them. */
export const applicationListFilter = new ListFilter<ApplicationRecord>({}, { searchKey: '' });
