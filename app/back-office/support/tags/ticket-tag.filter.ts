/*
 * Makes the one filter that tag and contributor lists share.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const ticketTagFilter = new ListFilter({}, { searchKey: '' });
