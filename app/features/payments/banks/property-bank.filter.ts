/*
 * Creates one list filter, which all modules that import it share.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const propertyBankFilter = new ListFilter();
