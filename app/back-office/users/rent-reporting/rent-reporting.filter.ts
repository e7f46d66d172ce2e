/*
 * Holds the one filter that the rent reporting route and its list share.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const rentReportingFilter = new ListFilter({}, { searchKey: '' });
