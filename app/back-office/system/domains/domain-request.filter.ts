/*
 * Filters the domain requests by status, with one option for each entry of domainEStatus, so that
 * a status added there can be chosen here too.
 */
import type { DomainRequestRecord } from '@app/features/website/api/domain-request';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { domainEStatus } from '../api/domain-request.api';

const options = Object.entries(domainEStatus).map(([key, { text: value }]) => ({ key, value }));

export const domainRequestFilter = new ListFilter<DomainRequestRecord>(
  { status: { label: $localize`Status`, options, isAlwaysVisible: true } },
  { searchKey: '' },
);
