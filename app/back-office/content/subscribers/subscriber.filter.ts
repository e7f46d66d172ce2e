/*
 * Builds the one filter that all subscriber lists share, with a search key.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const subscriberFilter = new ListFilter({}, { searchKey: '' });
