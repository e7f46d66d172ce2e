/*
 * Gives the list and its route one filter to share.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { CompanyRecord } from '../api/company-configuration';

export const companyFilter = new ListFilter<CompanyRecord>();
