/*
 * Creates one list filter when the module loads, shared by its importers.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const helpItemFilter = new ListFilter({}, { searchKey: '' });
