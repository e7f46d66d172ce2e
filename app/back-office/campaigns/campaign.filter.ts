/*
 * Defines the one filter that the campaign list and its route share.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const campaignFilter = new ListFilter({}, { searchKey: '' });
